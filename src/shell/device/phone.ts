import type { PhonePlugins } from '@/shell/outside/phone/plugins'

declare global {
  interface Window extends PhonePlugins {}
}

export function isCordova(): boolean {
  return window.cordova !== undefined
}

/** Resolves when the functions that the phone app adds to the page can be used. */
export function phoneReady(): Promise<void> {
  return new Promise((resolve) => document.addEventListener('deviceready', () => resolve(), { once: true }))
}

/** The id of the phone app in which the page runs, as there are several; `undefined` in a browser. */
export async function getPackageName(): Promise<string | undefined> {
  if (!isCordova()) return undefined
  await phoneReady()
  return window.cordova?.getAppVersion?.getPackageName()
}

/** Adds the origin to a path, for use outside this page. */
export const absoluteAddress = (address: string) =>
  address.startsWith('/') ? location.origin + address : address

/** Opens an address in the phone's browser or in a new tab. The application stays open. */
export function openUrlMobileDesktop(address: string): void {
  if (isCordova()) window.open(absoluteAddress(address), '_system', 'location=yes')
  else window.open(address, '_blank', 'noopener')
}
