/*
 * Describes the device for the rest of the application, partly from the user agent and partly from
 * the phone app's device plugin. `setDeviceInfo` collects the details that need waiting and stores
 * them in `known`. `getDeviceInfo` is synchronous and adds what can be worked out at once, so a
 * call before the first has finished reports unknown for model, version and manufacturer.
 */
import { isCordova, phoneReady } from './phone'

interface DeviceInfo {
  deviceModel: string
  osVersion: string
  manufacturer: string
  /** The browser's name; not in the phone app. */
  qlvBrowser?: string
  from: 'App' | 'Web'
  device: 'Mobile' | 'Tablet' | 'Desktop'
  OS: string
}

const unknown = 'unknown'
let known: Pick<DeviceInfo, 'deviceModel' | 'osVersion' | 'manufacturer' | 'qlvBrowser'> = {
  deviceModel: unknown,
  osVersion: unknown,
  manufacturer: unknown,
}

/** Finds out model, system version and manufacturer of the device, for `getDeviceInfo`. */
export async function setDeviceInfo(): Promise<void> {
  if (isCordova()) {
    // `window.device` is read only after this wait, since Cordova plugins can be used only once
    // the device is ready.
    await phoneReady()
    const { model, version, manufacturer } = window.device ?? {}
    known = {
      deviceModel: model ?? unknown,
      osVersion: version ?? unknown,
      manufacturer: manufacturer ?? unknown,
    }
    return
  }
  // Loaded on demand, so the phone app, which has returned above, never fetches the parser.
  const { UAParser } = await import('ua-parser-js')
  const parser = new UAParser(navigator.userAgent)
  const { model, vendor } = parser.getDevice()
  known = {
    deviceModel: model ?? unknown,
    osVersion: parser.getOS().version ?? unknown,
    manufacturer: vendor ?? unknown,
    qlvBrowser: inAppBrowser(navigator.userAgent) ?? parser.getBrowser().name ?? 'Unknown',
  }
}

export function getDeviceInfo(): DeviceInfo {
  const { userAgent } = navigator
  const device = deviceOf(userAgent, 'ontouchend' in document)
  // The device decides which system function is asked. The desktop one would take an iPhone for
  // macOS because of "like Mac OS X" in its agent.
  const OS = device === 'Desktop' ? desktopSystem(userAgent) : mobileSystem(userAgent)
  return { ...known, from: isCordova() ? 'App' : 'Web', device, OS }
}

export function getMobileOperatingSystem(): string {
  return mobileSystem(navigator.userAgent)
}

export const isIOSMobileApp = () => isCordova() && getMobileOperatingSystem() === 'iOS'
export const isAndroidMobileApp = () => isCordova() && getMobileOperatingSystem() === 'Android'

export function deviceOf(userAgent: string, touch: boolean): DeviceInfo['device'] {
  // An iPad's agent can contain "Mobile" as well, so it is excluded here and reaches the tablet
  // test below.
  if (/Mobi|Android|iPhone|iPod/i.test(userAgent) && !/iPad/i.test(userAgent)) return 'Mobile'
  const isTablet = /iPad|Tablet|Nexus 7|Nexus 10|KFAPWI|Silk|PlayBook|Touch/i.test(userAgent)
  // A Mac agent alone means a desktop. Together with touch it means a tablet, as some tablets send
  // a Mac's agent.
  return isTablet || (touch && userAgent.includes('Mac')) ? 'Tablet' : 'Desktop'
}

export function mobileSystem(userAgent: string): string {
  // Must come first, because agents of Windows phones can also mention Android.
  if (/windows phone/i.test(userAgent)) return 'Windows Phone'
  if (/android/i.test(userAgent)) return 'Android'
  return /iPad|iPhone|iPod/.test(userAgent) ? 'iOS' : unknown
}

export function desktopSystem(userAgent: string): string {
  if (/Windows NT/i.test(userAgent)) return 'Windows'
  if (/Macintosh|Mac OS X/i.test(userAgent)) return 'macOS'
  // Android agents usually contain "Linux" too, hence the second condition.
  if (/Linux/i.test(userAgent) && !/Android/i.test(userAgent)) return 'Linux'
  return /CrOS/i.test(userAgent) ? 'Chrome OS' : unknown
}

/** The name of the browser within a social network's app. Such browsers otherwise look like the phone's own. */
export function inAppBrowser(userAgent: string): string | undefined {
  // Either mark is enough, in upper or lower case. `setDeviceInfo` asks here before it falls back
  // on the parser's browser name.
  if (/FBAN|FBAV/i.test(userAgent)) return 'Facebook In-App Browser'
  return /INSTAGRAM/i.test(userAgent) ? 'Instagram In-App Browser' : undefined
}
