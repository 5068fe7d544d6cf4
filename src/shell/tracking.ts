import type { Router } from 'vue-router'
import { caller, Clients } from './live'
import { log } from './log'

type Listed = readonly string[] | { readonly [name: string]: Listed }

type Events<T> = T extends readonly string[]
  ? { readonly [Key in T[number]]: string }
  : { readonly [Name in keyof T]: Events<T[Name]> }

/**
 * An area's part of the catalogue, declared beside its screens as `TRACKING_EVENTS`. Each event is named by its place
 * (`clients.notes.PRO_CLIENTS_NOTE_CREATED`), so two areas that list the same one send the same.
 */
export function trackingEvents<const T extends Listed>(listed: T, path = ''): Events<T> {
  const entries = Array.isArray(listed)
    ? listed.map((key) => [key, path + key])
    : Object.entries(listed).map(([name, inner]) => [
        name,
        trackingEvents(inner as Listed, `${path}${name}.`),
      ])
  return Object.fromEntries(entries)
}

export interface TrackedEvent {
  event: string
  properties: Record<string, unknown>
  /** The caller's own, without the client of the page and the failure. */
  given: Record<string, unknown>
  /** Where and when it happened: the services are loaded later. */
  page: unknown
  time: number
  sentTo: string[]
}

/** The latest events of this page, oldest first; open in the console under this name. */
export const trackedEvents: TrackedEvent[] = []
const mostKept = 200

let router: Router | undefined

export function trackPagesOf(given: Router): void {
  router = given
}

let send: ((event: TrackedEvent) => void) | undefined

/** Hands over the events so far, and all that follow. */
export function passEventsTo(services: (event: TrackedEvent) => void): void {
  send = services
  trackedEvents.forEach(services)
}

/** Reports what somebody did, and on a failure why. It never fails its caller. */
export function analyticsTrack(event: string, given: Record<string, unknown> = {}, error?: unknown): void {
  try {
    const failure = error ? { error: 'true', error_description: described(error) } : {}
    const properties = { ...getCliTrackInfo(), ...given, ...failure }
    const tracked = {
      event,
      properties,
      given,
      page: router?.currentRoute.value.name,
      time: Date.now(),
      sentTo: [],
    }
    if (trackedEvents.push(tracked) > mostKept) trackedEvents.shift()
    log('analyticsTrack', event, properties)
    send?.(tracked)
  } catch (problem) {
    console.error(problem)
  }
}

function described(error: unknown): string {
  try {
    // An error's message is none of the fields that JSON sees.
    return JSON.stringify(error instanceof Error ? { ...error, message: error.message } : error)
  } catch {
    return String(error)
  }
}

/** The client whose page is open. */
export function getCliTrackInfo(): { client_name?: string; client_id?: string } {
  const id = router?.currentRoute.value.params.clientId
  if (typeof id !== 'string') return {}
  const person = Clients.get(id)?.personalData
  return { client_name: person && [person.name, person.surname].filter(Boolean).join(' '), client_id: id }
}

/** The signed-in professional's plan with the platform, where he has one. */
export function getProfSubscriptionTrack(): { plan?: unknown; status?: unknown } {
  const { plan, status }: Record<string, unknown> = caller().professional?.subscriptionData ?? {}
  return { plan, status }
}

export const PARAM_ACTIVITY = {
  LIBRARY: 'Library',
  CLIAGENDA: 'Cli_Agenda',
  CLINUTRI: 'Cli_Nutrition',
  PROGRAM: 'Programmes',
  AGENDA: 'Agenda',
  DASHBOARD: 'Dashboard',
  AUTOMATION: 'Automation',
  COMMUNITY: 'Community',
} as const

const activityOfPage: Record<string, keyof typeof PARAM_ACTIVITY> = {
  clientPlanification: 'CLIAGENDA',
  clientNutritionNew: 'CLINUTRI',
  libraryProgramsView: 'PROGRAM',
  agenda: 'AGENDA',
  createEvent: 'AGENDA',
  dashboardProfessional: 'DASHBOARD',
  groups: 'COMMUNITY',
}

/** Where something was made or assigned, for `createdFrom` and `assignedFrom`; any other page counts as the library. */
export function getRouteNameForAmplitude(): string {
  return PARAM_ACTIVITY[activityOfPage[String(router?.currentRoute.value.name)] ?? 'LIBRARY']
}
