/*
 * Names the analytics events for nutrition plans. Deleting a day reports the VIEW event before the
 * question, and COMPLETE only if the day doesn't repeat.
 */
import { trackingEvents } from '@/shell/tracking'

export const TRACKING_EVENTS = trackingEvents({
  nutrition: ['PRO_NUTRI_PLAN_CREATE'],
  clients: {
    unassing: ['PRO_CORE_NUTRITION_UNASSIGN_PLAN_VIEW', 'PRO_CORE_NUTRITION_UNASSIGN_PLAN_COMPLETE'],
  },
})
