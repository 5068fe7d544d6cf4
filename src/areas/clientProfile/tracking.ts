/*
 * Declares one event name, under `clients.general`, for the tracking helper.
 */
import { trackingEvents } from '@/shell/tracking'

export const TRACKING_EVENTS = trackingEvents({
  clients: { general: ['PRO_CLIENTS_GENERAL_INFORMATION_VIEW'] },
})
