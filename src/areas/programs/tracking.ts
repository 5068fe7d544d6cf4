/*
 * Passes the area's event ids to trackingEvents, in groups one or two levels deep.
 */
import { trackingEvents } from '@/shell/tracking'

export const TRACKING_EVENTS = trackingEvents({
  library: { programmes: ['PRO_PROGRAMMES_CREATE_SAVE'] },
  clients: { task: ['PRO_CLIENTS_PLANIFICATION_CREATE_NEW_TASK_CREATE'] },
  nutrition: ['PRO_NUTRI_PLAN_CREATE'],
})
