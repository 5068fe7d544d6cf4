/*
 * Keeps the names of the analytics events for the mgm area in one list and gives that area a
 * single function to send them with, so a caller passes only a listed name and optional
 * properties.
 */
import { analyticsTrack, trackingEvents } from '@/shell/tracking'

const TRACKING_EVENTS = trackingEvents({
  mgm: [
    'PRO_MGMCli_Cli_delete_confirm',
    'PRO_MGMCli_Cli_lead_activate',
    'PRO_MGMCli_Cli_open_chat',
    'PRO_MGMCli_SetUp_edit_save_complete',
    'PRO_MGMCli_SetUp_edit_save_desactivate',
    'PRO_MGMCli_SetUp_save',
    'PRO_MGMCli_SetUp_view',
    'PRO_MGMCli_activate_Stripe_CTA',
    'PRO_MGMCli_ambassadors_apply',
    'PRO_MGMCli_ambassadors_list',
    'PRO_MGMCli_ambassadors_rewards_view',
    'PRO_MGMCli_ambassadors_save',
    'PRO_MGMCli_data_viewer_filter',
    'PRO_MGMCli_inactive_view',
    'PRO_MGMCli_more_info',
    'PRO_MGMCli_new_leads_list',
    'PRO_MGMCli_resend_notification_save_complete',
    'PRO_MGMCli_view',
    'PRO_dashboard_MGMCli_start',
  ],
})

/**
 * The type of event is taken from the keys of the list above, so a name that isn't listed there
 * fails to compile; a new event has to be added to the list first.
 */
export function track(event: keyof typeof TRACKING_EVENTS.mgm, properties?: Record<string, unknown>) {
  analyticsTrack(TRACKING_EVENTS.mgm[event], properties)
}
