import type { Router } from 'vue-router'
import { caller, Clients } from './live'
import { log } from './log'

type Listed = readonly string[] | { readonly [name: string]: Listed }

type Events<T> = T extends readonly string[]
  ? { readonly [Key in T[number]]: string }
  : { readonly [Name in keyof T]: Events<T[Name]> }

/**
 * Makes the list of an area's tracking events, which the area declares beside its screens as `TRACKING_EVENTS`. An
 * event's name is its path in the list (`clients.notes.PRO_CLIENTS_NOTE_CREATED`), so two areas can list the same
 * event.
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
  /** Only the properties given by the caller, without the client of the page and the error. */
  given: Record<string, unknown>
  /** Page and time of the event. They are kept because the analytics services are loaded later. */
  page: unknown
  time: number
  sentTo: string[]
}

/**
 * The latest events since the application was loaded, oldest first. The browser's console knows them by this name.
 */
export const trackedEvents: TrackedEvent[] = []
const mostKept = 200

let router: Router | undefined

export function trackPagesOf(given: Router): void {
  router = given
}

let send: ((event: TrackedEvent) => void) | undefined

/** Passes all events so far to the analytics services, and every later one. */
export function passEventsTo(services: (event: TrackedEvent) => void): void {
  send = services
  trackedEvents.forEach(services)
}

/** Reports what a user did and, after a failure, the error. It never throws. */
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
    // `JSON.stringify` leaves out the message of an error.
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

/** The plan that the signed-in professional has with the platform, if any. */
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

/**
 * The page on which something was made or assigned, for the properties `createdFrom` and `assignedFrom`. Pages that
 * are not listed count as the library.
 */
export function getRouteNameForAmplitude(): string {
  return PARAM_ACTIVITY[activityOfPage[String(router?.currentRoute.value.name)] ?? 'LIBRARY']
}
