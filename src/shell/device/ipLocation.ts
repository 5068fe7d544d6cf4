import type { IpInfo } from '@/records'
import { caller, qvCall } from '@/shell/live'
import { publicSettings } from '@/shell/settings'

/** The longest time to wait for the answer. Forms wait for it, but also work without it. */
const patienceMs = 3000

/** The probable location of the device; `undefined` if there is no service to ask. */
export async function getIpData(): Promise<IpInfo | undefined> {
  if (!publicSettings.ipLocationUrl) return undefined
  const answer = await fetch(publicSettings.ipLocationUrl, { signal: AbortSignal.timeout(patienceMs) })
  if (!answer.ok) throw new Error(`The place of this device is not known: ${answer.status}`)
  return answer.json()
}

/** The country of the browser's language, such as "DE". Used if the location is unknown. */
export function regionOfBrowser(): string | undefined {
  return new Intl.Locale(navigator.language).maximize().region
}

/** Looks up the signed-in professional's country and stores it, once, because their currency depends on it. */
export async function keepLocation(): Promise<void> {
  const { professional } = caller()
  const known = professional?.personalData.ipinfo
  if (!professional || (known && known.statusText !== 'error')) return
  try {
    const ipinfo = await getIpData()
    if (ipinfo && !ipinfo.error) await qvCall('checkIpExist', professional.userId, { ipinfo })
  } catch (error) {
    console.error('ipinfo error onLogin', error)
  }
}
