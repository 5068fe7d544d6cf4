import { Session } from '@/realtime'
import type { IpInfo } from '@/records'
import { REGISTER_TYPE } from '@/records/signUp'
import { now } from '@/shell/clock'
import { getIpData } from '@/shell/device/ipLocation'

/** How long to wait for the location: if the service doesn't answer, people can register without it. */
const placeWaitMs = 1500

export interface Registered {
  business: string
  email: string
  subdomain: string
  ipinfo?: IpInfo
  /** The address of the page on which the professional has registered. */
  originURL_pexo: string
}

/** The first record of a new professional. The following pages ask for the rest. */
export function newProfessional(about: Registered, source: string) {
  return {
    personalData: { ...about, colorBackground: '#000000', colorText: '#ffffff' },
    subscriptionData: { compliance: { day: 0, week: 0, month: 0 } },
    notifications: { chat: true, tasks: true },
    consents: { terms: true, communications: true, updateDate: now() },
    tracking: { registerType: REGISTER_TYPE.A },
    promoCode: Session.get('promoCode') || undefined,
    registerInfo: {
      registerStage: 0,
      ...(source === 'VELMO' && { velmoUser: true }),
      ...(source === 'SDR' && { fromSDR: true }),
    },
  }
}

export async function placeOfDevice(): Promise<IpInfo | undefined> {
  const asked = getIpData().catch((error: unknown) => void console.error('ipinfo error onLogin', error))
  const tooLate = new Promise<undefined>((resolve) => setTimeout(resolve, placeWaitMs))
  const ipinfo = await Promise.race([asked, tooLate])
  return ipinfo?.error ? undefined : ipinfo
}
