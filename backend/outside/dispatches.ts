import { escaped } from '@/records'
import { amplitudeRequest, mixpanelRequest, type Properties, type ServiceRequest } from '@/records/outside'
import type { BackendRecords } from '@backend/engine/hidden'
import type { Service } from '@backend/engine/service'
import type { OutsideAccounts } from './accounts'

/** The page that opens when a notice is tapped. */
export interface Destination {
  route: string
  params?: Record<string, string>
  queryParams?: Record<string, string>
}

/** Something for a service beyond us. It is stored with the call that caused it, and goes out afterwards. */
export type Dispatch =
  | { to: 'amplitude' | 'mixpanel'; event: string; userId: string; properties: Properties }
  | { to: 'push'; playerIds: string[]; title: string; text: string; flowrouter: Destination }
  | { to: 'crm'; profile: Properties }

export type StoredDispatch = Dispatch & { createdAt: Date }

const patienceMs = 10_000
/** What has lain longer is no news any more. */
const freshForMs = 60 * 60_000
const mostKept = 100
const mostAtOnce = 20

const json = (address: string, authorization: string, body: object): ServiceRequest => ({
  address,
  headers: { authorization, 'content-type': 'application/json' },
  body: JSON.stringify(body),
})

/** Nothing without the service's key. */
function requestOf(dispatch: StoredDispatch, { open, crm, push }: OutsideAccounts) {
  const time = dispatch.createdAt.getTime()
  switch (dispatch.to) {
    case 'amplitude': {
      const { event: event_type, userId: user_id, properties: event_properties } = dispatch
      return (
        open.amplitude && amplitudeRequest(open.amplitude, { event_type, user_id, event_properties, time })
      )
    }
    case 'mixpanel': {
      const properties = { ...dispatch.properties, distinct_id: dispatch.userId, time }
      return open.mixpanel && mixpanelRequest(open.mixpanel, dispatch.event, properties)
    }
    case 'crm': {
      const inputs = [{ idProperty: 'email', id: dispatch.profile.email, properties: dispatch.profile }]
      return crm && json(`${crm.url}/crm/v3/objects/contacts/batch/upsert`, `Bearer ${crm.key}`, { inputs })
    }
    case 'push': {
      const { playerIds, title, text, flowrouter } = dispatch
      // The service demands English, and shows it to whoever has no other: the words are in the receiver's already.
      const words = { headings: { en: title }, contents: { en: text } }
      const notice = {
        app_id: push?.appId,
        include_subscription_ids: playerIds,
        ...words,
        data: { flowrouter },
      }
      return push && json(`${push.url}/notifications`, `Key ${push.key}`, notice)
    }
  }
}

let sending = Promise.resolve()

/** Each is tried once, and never holds up a call. Those for a service without a key stay, for the outbox page. */
export function sendDispatches(service: Service): Promise<void> {
  return (sending = sending.then(() => send(service)).catch(console.error))
}

async function send(service: Service): Promise<void> {
  const { Dispatches } = service.hidden
  const all = Dispatches.find().map((one) => ({ ...one, request: requestOf(one, service.settings.outside) }))
  const due = all.filter(({ request }) => request)
  const gone = [...due, ...all.filter(({ request }) => !request).slice(0, -mostKept)]
  if (gone.length === 0) return
  await service.run(() => gone.forEach(({ _id }) => Dispatches.remove(_id)))
  const fresh = due.filter(
    ({ createdAt }) => service.clock.now().getTime() - createdAt.getTime() < freshForMs,
  )
  while (fresh.length > 0) {
    await Promise.all(fresh.splice(0, mostAtOnce).map(({ to, request }) => post(to, request!)))
  }
}

async function post(to: string, { address, ...request }: ServiceRequest): Promise<void> {
  try {
    const answer = await fetch(address, {
      method: 'POST',
      ...request,
      signal: AbortSignal.timeout(patienceMs),
    })
    await answer.body?.cancel()
    if (!answer.ok) throw new Error(`It answered ${answer.status}.`)
  } catch (error) {
    console.error(`Could not send to ${to}:`, error)
  }
}

/** The local twin of these services: a part of the outbox page. */
export function dispatchesShown({ Dispatches }: BackendRecords): string {
  const lines = Dispatches.find()
    .toReversed()
    .map(({ _id, createdAt, to, ...content }) => {
      const about = `${to} · ${createdAt.toLocaleString('en-GB')}`
      return `<p class="about">${about}</p><pre class="text">${escaped(JSON.stringify(content, null, 2))}</pre>`
    })
  return lines.length > 0 ? `<section><h1>For phones and the CRM</h1>${lines.join('')}</section>` : ''
}
