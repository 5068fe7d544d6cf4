/*
 * Builds requests for Amplitude and Mixpanel without sending them; the caller gets an address and
 * a body to pass on. Amplitude takes JSON with the key in the body, and both Mixpanel requests go
 * through `asForm`.
 */
import type { ServiceAccount, ServiceRequest } from './services'

/** How the two analytics services are spoken to, by the browser and the backend alike. */

export type Properties = Record<string, unknown>

export interface AmplitudeEvent {
  event_type: string
  time: number
  user_id?: string
  device_id?: string
  session_id?: number
  event_properties?: Properties
  user_properties?: { $set: Properties }
}

export function amplitudeRequest({ key, url }: ServiceAccount, event: AmplitudeEvent): ServiceRequest {
  return {
    address: `${url}/2/httpapi`,
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ api_key: key, events: [event] }),
  }
}

export function mixpanelRequest(account: ServiceAccount, event: string, properties: Properties) {
  // `token` comes after the spread, so a property of the same name can't replace the account's
  // key.
  return asForm(`${account.url}/track`, { event, properties: { ...properties, token: account.key } })
}

export function mixpanelPeopleRequest(account: ServiceAccount, userId: string, properties: Properties) {
  return asForm(`${account.url}/engage`, { $token: account.key, $distinct_id: userId, $set: properties })
}

function asForm(address: string, data: object): ServiceRequest {
  // The whole object travels as JSON in one form field, `data`, and `URLSearchParams` does the
  // escaping.
  return { address, body: new URLSearchParams({ data: JSON.stringify(data) }) }
}
