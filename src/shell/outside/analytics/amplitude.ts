import { isStaff, type Professional } from '@/records'
import { amplitudeRequest, type AmplitudeEvent, type Properties } from '@/records/outside'
import { isCordova } from '@/shell/device/phone'
import { currentUser } from '@/shell/live'
import { loadScript } from '../loadScript'
import { post, services } from '../services'
import { deviceId } from './deviceId'
import { businessOf } from './people'

/** The product analytics service. It only gets events of professionals and collaborators. */

/** An event after a pause of this length begins a new session. */
const sessionEndsMs = 30 * 60_000
const sessionKey = 'analytics-session'

function send(event: Omit<AmplitudeEvent, 'user_id'>): boolean {
  const [account, user] = [services.value.amplitude, currentUser()]
  if (!account || !isStaff(user)) return false
  const sender = { user_id: user!._id, device_id: deviceId(), session_id: sessionAt(event.time) }
  post(amplitudeRequest(account, { ...event, ...sender }))
  return true
}

/** The id of the session at a given time. It is the time at which the session began. */
function sessionAt(time: number): number {
  const [begun = time, last = 0] = (sessionStorage.getItem(sessionKey) ?? '').split(' ').map(Number)
  const session = time - last > sessionEndsMs ? time : begun
  sessionStorage.setItem(sessionKey, `${session} ${Math.max(time, last)}`)
  return session
}

/** Returns whether the event was sent. */
export function amplitudeTrack(event: string, properties: Properties = {}, time = Date.now()): boolean {
  return send({ event_type: event, event_properties: properties, time })
}

export function setAmplitudeRoleAndStatus(professional: Professional | undefined): void {
  const $set = {
    ...(professional && {
      ...businessOf(professional),
      email: professional.personalData.email,
      company_size: professional.personalData.businessNumber ?? 'unknown',
      registerType: professional.tracking?.registerType ?? 'unknown',
    }),
    ...(isCordova() && { isApp: true }),
  }
  send({ event_type: '$identify', user_properties: { $set }, time: Date.now() })
}

interface Replay {
  sessionReplay?: { init(key: string, options: object): unknown }
}

export async function recordSession(): Promise<void> {
  const { amplitude, sessionReplay } = services.value
  if (!amplitude || !sessionReplay || !isStaff(currentUser()) || !(await loadScript(sessionReplay))) return
  const options = { deviceId: deviceId(), sessionId: sessionAt(Date.now()), sampleRate: 1 }
  await (window as Replay).sessionReplay?.init(amplitude.key, options)
}
