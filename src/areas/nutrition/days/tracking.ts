/*
 * Declares one tracking event, which is found under `TRACKING_EVENTS.nutrition`.
 */
import { trackingEvents } from '@/shell/tracking'

export const TRACKING_EVENTS = trackingEvents({ nutrition: ['PRO_CORE_NUTRITION_SCHEDULE_PLAN_COMPLETE'] })
