/** What a phone app offers to the application that it shows; its plugins add these names to the page. */
declare global {
  interface Window {
    cordova?: { getAppVersion?: { getPackageName(): Promise<string> } }
    device?: { model: string; version: string; manufacturer: string }
  }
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

/** Opens the phone's browser, or a new tab: the application stays where it is. */
export function openUrlMobileDesktop(address: string): void {
  window.open(address, isCordova() ? '_system' : '_blank', 'noopener')
}
