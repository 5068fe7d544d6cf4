/*
 * Names the tracking events of the bars and pairs the payments menu event with its properties.
 * Both functions return a tuple of event and properties and send nothing themselves.
 */
import { getProfSubscriptionTrack, trackingEvents } from '@/shell/tracking'

export const TRACKING_EVENTS = trackingEvents({
  agenda: ['PRO_AGENDA_CALENDAR_S'],
  businessDashboard: ['PRO_MENU_PAYMENTS_CLICK'],
  mgm: ['PRO_MGM', 'PRO_MGMCli_menu'],
  clients: { archives: ['PRO_CLIENTS_ARCHIVES_VIEW'], chat: ['PRO_CLIENTS_CHAT_SECTION_VIEW'] },
})

export function phoneMenuUsed(isConnected: boolean, menu_options: string) {
  const properties = { menu_options, status_stripe_connect: isConnected }
  // Without the cast, TypeScript would infer an array whose elements may be either type, and the
  // positions would be lost.
  return [TRACKING_EVENTS.businessDashboard.PRO_MENU_PAYMENTS_CLICK, properties] as [
    string,
    typeof properties,
  ]
}

/** The event and its properties. */
export function paymentsMenuUsed(isConnected: boolean, how: { menu_options: string } | { opening: string }) {
  // The connection status comes last, so it wins over a property of the same name from the two
  // spreads.
  const properties = { ...how, ...getProfSubscriptionTrack(), status_stripe_connect: isConnected }
  return [TRACKING_EVENTS.businessDashboard.PRO_MENU_PAYMENTS_CLICK, properties] as [
    string,
    typeof properties,
  ]
}
