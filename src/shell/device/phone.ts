import type { PhonePlugins } from '@/shell/outside/phone/plugins'

declare global {
  interface Window extends PhonePlugins {}
}

export function isCordova(): boolean {
  return window.cordova !== undefined
}

/** Settles once the phone's own services can be asked. */
export function phoneReady(): Promise<void> {
  return new Promise((resolve) => document.addEventListener('deviceready', () => resolve(), { once: true }))
}

/** Tells apart the apps that show this application; nothing on the web. */
export async function getPackageName(): Promise<string | undefined> {
  if (!isCordova()) return undefined
  await phoneReady()
  return window.cordova?.getAppVersion?.getPackageName()
}

/** For whoever is not on this page: to him a path alone means nothing. */
export const absoluteAddress = (address: string) =>
  address.startsWith('/') ? location.origin + address : address

/** Opens the phone's browser, or a new tab: the application stays where it is. */
export function openUrlMobileDesktop(address: string): void {
  if (isCordova()) window.open(absoluteAddress(address), '_system', 'location=yes')
  else window.open(address, '_blank', 'noopener')
}
