import { isIOSMobileApp } from '@/shell/device/device'
import { absoluteAddress, isCordova, openUrlMobileDesktop } from '@/shell/device/phone'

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

/** The same without an address bar, as if the page were a part of the app. */
export function openBare(address: string): void {
  if (isIOSMobileApp()) openInAppBrowser(address, '_blank', 'location=no')
  else if (isCordova()) window.open(address, '_system', 'hideurlbar=yes')
  else openUrlMobileDesktop(address)
}

/** For the click on a link: in the phone's web view it would take the application's place. */
export function followOnPhone(event: MouseEvent, open = openLinkAppQuelvo): void {
  if (!isCordova()) return
  event.preventDefault()
  open((event.currentTarget as HTMLAnchorElement).href)
}
