/*
 * Declares the settings' tracking events, grouped by topic, for typed lookup.
 */
import { trackingEvents } from '@/shell/tracking'

export const TRACKING_EVENTS = trackingEvents({
  personalize: ['PRO_my_platforms_page_view'],
  team: ['PRO_TEAM_ACTIVE_S', 'PRO_TEAM_GUEST_S'],
})
