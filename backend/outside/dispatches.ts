import { escaped } from '@/records'
import { amplitudeRequest, mixpanelRequest, type Properties, type ServiceRequest } from '@/records/outside'
import type { BackendRecords } from '@backend/engine/backendRecords'
import type { Service } from '@backend/engine/service'
import type { OutsideAccounts } from './accounts'

/** The page that opens when somebody taps a notification. */
export interface Destination {
  route: string
  params?: Record<string, string>
  queryParams?: Record<string, string>
}

/**
 * A request to an outside service. It is stored in the transaction of the call that caused it, and sent afterwards.
 */
export type Dispatch =
  | { to: 'amplitude' | 'mixpanel'; event: string; userId: string; properties: Properties }
  | { to: 'push'; playerIds: string[]; title: string; text: string; flowrouter: Destination }
  | { to: 'crm'; profile: Properties }

export type StoredDispatch = Dispatch & { createdAt: Date }

const patienceMs = 10_000
/** Requests that have waited longer than this are not sent any more. */
const freshForMs = 60 * 60_000
const mostKept = 100
const mostAtOnce = 20

const json = (address: string, authorization: string, body: object): ServiceRequest => ({
  address,
  headers: { authorization, 'content-type': 'application/json' },
  body: JSON.stringify(body),
})

/** The request to send, or undefined if the settings hold no key for the service. */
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
      // The service requires an English text and shows it if there is none in the phone's language. So the text goes
      // there in the receiver's own language.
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

/**
 * Sends the waiting requests. Each is tried once, and no call waits for them. Those for services without a key stay,
 * so that the outbox page can show them.
 */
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

/** The part of the outbox page that shows what is waiting for outside services. */
export function dispatchesShown({ Dispatches }: BackendRecords): string {
  const lines = Dispatches.find()
    .toReversed()
    .map(({ _id, createdAt, to, ...content }) => {
      const about = `${to} · ${createdAt.toLocaleString('en-GB')}`
      return `<p class="about">${about}</p><pre class="text">${escaped(JSON.stringify(content, null, 2))}</pre>`
    })
  return lines.length > 0 ? `<section><h1>For phones and the CRM</h1>${lines.join('')}</section>` : ''
}
