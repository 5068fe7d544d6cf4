/*
 * Hands two event names, under `clients.agenda`, to `trackingEvents` and exports the result.
 */
import { trackingEvents } from '@/shell/tracking'

export const TRACKING_EVENTS = trackingEvents({
  clients: { agenda: ['PRO_CLIENTS_PLANIFICATION_VIEW_CALENDAR', 'PRO_CLIENTS_PLANIFICATION_FILTER_TASKS'] },
})
