/*
 * Connects the application's event tracking to Amplitude and Mixpanel. Once device details and the
 * connection have settled, `send` receives the events and notes in `sentTo` which service took
 * them. Watchers beside it follow the user, the professional's record and the route, to refresh
 * the role and status or start a recording.
 */
import { watch } from 'vue'
import { setDeviceInfo } from '@/shell/device/device'
import { caller, connection, currentUser } from '@/shell/live'
import { log } from '@/shell/log'
import { router } from '@/shell/pages/router'
import { passEventsTo, type TrackedEvent } from '@/shell/tracking'
import { until } from '@/shell/waiting/until'
import { professionalToReport } from '../services'
import { amplitudeTrack, recordSession, setAmplitudeRoleAndStatus } from './amplitude'
import { identifyMixpanel, mixpanelTrack, setMixPanelRoleAndStatus } from './mixpanel'

/** The log-in and sign-up pages, whose events are not sent to the product analytics service. */
const excludedRoutes: unknown[] = ['loginPexo', 'register', 'completeProfileProfessionals']

const page = () => router.currentRoute.value.name
const isExcluded = () => excludedRoutes.includes(page())

/** Sends all events, including those so far, to both analytics services, and tells these who is signed in. */
export async function followAnalytics(): Promise<void> {
  log('initializeAnalytics')
  await Promise.all([setDeviceInfo().catch(console.error), until(() => connection.settled.value)])
  // Must come before `passEventsTo`, so that earlier events already carry the user. With `sync`,
  // an event tracked right after a log-in counts for the new user too.
  watch(connection.userId, identifyMixpanel, { immediate: true, flush: 'sync' })
  passEventsTo(send)
  watch(
    [() => currentUser()?._id, () => caller().professional?._id, isExcluded],
    () => amplitudeRoleAndStatus().catch(console.error),
    { immediate: true },
  )
  watch(page, (name) => name === 'completeProfileProfessionals' && recordSession().catch(console.error), {
    immediate: true,
  })
}

function send({ event, given, properties, page, time, sentTo }: TrackedEvent): void {
  // Judges by the page stored with the event, since an event from before the start may be sent
  // when another page is open.
  if (!excludedRoutes.includes(page) && amplitudeTrack(event, given, time)) sentTo.push('amplitude')
  if (mixpanelTrack(event, properties, time)) sentTo.push('mixpanel')
}

async function amplitudeRoleAndStatus(): Promise<void> {
  const professional = await professionalToReport()
  // The user may have logged out while the record was loading.
  if (!currentUser()) return
  log('analyticsRoleAndStatus')
  if (!isExcluded()) setAmplitudeRoleAndStatus(professional)
  setMixPanelRoleAndStatus(professional)
}
