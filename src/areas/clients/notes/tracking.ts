/*
 * Sends analytics events about notes; a `source` among the caller's properties replaces the page
 * address.
 */
import { analyticsTrack } from '@/shell/tracking'
import { TRACKING_EVENTS } from '../tracking'

const events = TRACKING_EVENTS.clients.notes

export function trackNotes(event: keyof typeof events, properties?: Record<string, unknown>): void {
  analyticsTrack(events[event], { source: location.href, ...properties })
}
