/*
 * Names the analytics events for sending one chat message or many.
 */
import { trackingEvents } from '@/shell/tracking'

export const TRACKING_EVENTS = trackingEvents({
  clients: { chat: ['PRO_CLIENTS_CHAT_SEND_MESSAGE', 'PRO_CLIENTS_CHAT_MASS_MESSAGE_SEND'] },
})
