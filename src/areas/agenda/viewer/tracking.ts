/*
 * Reports to analytics that a session was assigned, with the route it was done from and its venue
 * reduced to two words. The wizard's save of new items uses the same venue wording, so both events
 * can be compared.
 */
import type { Venue } from '@/records/agenda'
import { analyticsTrack, getRouteNameForAmplitude, trackingEvents } from '@/shell/tracking'

const TRACKING_EVENTS = trackingEvents({ assignContent: ['SESSION_ASSIGN'] })

/**
 * Anything but 'face2face' counts as online, also a missing venue: `undefined` gives 'online'.
 */
export const trackedVenue = (venue?: Venue) => (venue === 'face2face' ? 'in person' : 'online')

export function trackSessionAssignment({ sessionType }: { sessionType: Venue }): void {
  analyticsTrack(TRACKING_EVENTS.assignContent.SESSION_ASSIGN, {
    assignedFrom: getRouteNameForAmplitude(),
    session_type: trackedVenue(sessionType),
  })
}
