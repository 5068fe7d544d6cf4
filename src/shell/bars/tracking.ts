import { trackingEvents } from '@/shell/tracking'

export const TRACKING_EVENTS = trackingEvents({
  agenda: ['PRO_AGENDA_CALENDAR_S'],
  businessDashboard: ['PRO_MENU_PAYMENTS_CLICK'],
  mgm: ['PRO_MGM', 'PRO_MGMCli_menu'],
  clients: { archives: ['PRO_CLIENTS_ARCHIVES_VIEW'], chat: ['PRO_CLIENTS_CHAT_SECTION_VIEW'] },
})
