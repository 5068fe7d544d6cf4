import { isIOSMobileApp } from '@/shell/device/device'
import { absoluteAddress, isCordova, openUrlMobileDesktop } from '@/shell/device/phone'

/**
 * In a phone app, opens an address in a browser within the app (`_blank`) or in the phone's browser (`_system`). In a
 * normal browser, it opens a new tab.
 */
export function openInAppBrowser(
  address: string,
  target: '_blank' | '_system',
  options = 'location=yes',
): void {
  const browser = window.cordova?.InAppBrowser
  if (browser) browser.open(absoluteAddress(address), target, options)
  else openUrlMobileDesktop(address)
}

/** Like `openUrlMobileDesktop`, but the app for iOS opens the address in a browser within the app. */
export function openLinkAppQuelvo(address: string): void {
  openInAppBrowser(address, isIOSMobileApp() ? '_blank' : '_system')
}

/** Like `openLinkAppQuelvo`, but without an address bar, as if the page were a part of the app. */
export function openBare(address: string): void {
  if (isIOSMobileApp()) openInAppBrowser(address, '_blank', 'location=no')
  else if (isCordova()) window.open(address, '_system', 'hideurlbar=yes')
  else openUrlMobileDesktop(address)
}

/**
 * Handles every click in a phone app. A link to a new window would replace the application there, so it is opened in a
 * browser. Our own files and pages open in the browser within the app, because the phone's own isn't signed in.
 */
export function openLinkInBrowser(event: MouseEvent): void {
  const link = (event.target as Element).closest<HTMLAnchorElement>('a[target="_blank"]')
  if (!link || event.defaultPrevented) return
  event.preventDefault()
  if (link.origin === location.origin) openInAppBrowser(link.href, '_blank')
  else openLinkAppQuelvo(link.href)
}

/** Handles a click on a link that a phone app has to open in another way than `openLinkInBrowser` does. */
export function followOnPhone(event: MouseEvent, open = openLinkAppQuelvo): void {
  if (!isCordova()) return
  event.preventDefault()
  open((event.currentTarget as HTMLAnchorElement).href)
}
