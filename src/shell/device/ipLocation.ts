import type { IpInfo } from '@/records'
import { caller, qvCall } from '@/shell/live'
import { publicSettings } from '@/shell/settings'

/** A form waits for the answer, and can do without it. */
const patienceMs = 3000

/** Where this device seems to be. */
export async function getIpData(): Promise<IpInfo | undefined> {
  if (!publicSettings.ipLocationUrl) return undefined
  const answer = await fetch(publicSettings.ipLocationUrl, { signal: AbortSignal.timeout(patienceMs) })
  if (!answer.ok) throw new Error(`The place of this device is not known: ${answer.status}`)
  return answer.json()
}

/** Where nobody can be asked: the country that its language was chosen for, "DE". */
export function regionOfBrowser(): string | undefined {
  return new Intl.Locale(navigator.language).maximize().region
}

/** Learns once in which country a professional works, since his currency depends on it. */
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
