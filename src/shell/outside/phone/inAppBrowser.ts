import { isIOSMobileApp } from '@/shell/device/device'
import { absoluteAddress, openUrlMobileDesktop } from '@/shell/device/phone'

/** Like `openUrlMobileDesktop`, but an iPhone shows the address above the app instead of leaving it. */
export function openLinkAppQuelvo(address: string): void {
  const browser = window.cordova?.InAppBrowser
  if (browser) browser.open(absoluteAddress(address), isIOSMobileApp() ? '_blank' : '_system', 'location=yes')
  else openUrlMobileDesktop(address)
}
