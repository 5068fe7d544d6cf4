import { isIOSMobileApp } from '@/shell/device/device'
import { absoluteAddress, openUrlMobileDesktop } from '@/shell/device/phone'

/** A phone app shows the address above itself (`_blank`) or hands it to the phone's browser; the web opens a new tab. */
export function openInAppBrowser(
  address: string,
  target: '_blank' | '_system',
  options = 'location=yes',
): void {
  const browser = window.cordova?.InAppBrowser
  if (browser) browser.open(absoluteAddress(address), target, options)
  else openUrlMobileDesktop(address)
}

/** Like `openUrlMobileDesktop`, but an iPhone shows the address above the app instead of leaving it. */
export function openLinkAppQuelvo(address: string): void {
  openInAppBrowser(address, isIOSMobileApp() ? '_blank' : '_system')
}
