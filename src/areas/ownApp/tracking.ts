/*
 * Hands two event names, grouped under `personalize`, to `trackingEvents` and exports the result.
 */
import { trackingEvents } from '@/shell/tracking'

export const TRACKING_EVENTS = trackingEvents({
  personalize: ['PRO_my_platforms_update', 'PRO_PERSONALIZE_YOUR_APP_EXTRA_INFO_M'],
})
