import type { Properties } from '@/records/outside'
import type { Context } from '@backend/engine'

/**
 * The names of the events that the backend reports. Existing charts use these names, so even misspelled ones must not
 * change.
 */
export const TRACKING_SERVER = {
  subscription: {
    PRO_CLI_BUY_SUBS: 'PRO_Cli_buy_subscription_A',
    PRO_CLI_BUY_ADDON: 'PRO_Cli_buy_oneTim_payment_product_A',
    PRO_NEW_CLI: 'PRO_new_Cli_registered_A',
  },
  autopilot: {
    PRO_AE_IN_AUTOPILOT_A: 'PRO_AE_in_autopilot_A',
    PRO_AE_OUT_AUTOPILOT_A: 'PRO_AE_out_autopilot_A',
  },
  collaborator: { PRO_NEW_COL: 'PRO_new_COL_A' },
  assignContent: {
    WO_ASSIGN: 'PRO_WO_assign',
    CARDIO_ASSIGN: 'PRO_cardio_assign',
    VIDEO_ASSIGN: 'PRO_video_assign',
    NUTRI_ASSIGN: 'PRO_nutri_plan_assign',
    PROGRESS_ASSIGN: 'PRO_progress_measurement_assign',
    PROGRESS_PHOTO_ASSIGN: 'PRO_progress_photo_assign',
    SESSION_ASSIGN: 'PRO_session_assign',
    PROGRAMMES_ASSIGN: 'PRO_Programmes_assign',
    MESSAGE_ASSIGN: 'PRO_message_assign',
    FORM_ASSIGN: 'PRO_form_assign',
    DOCUMENT_ASSIGN: 'PRO_archives_assign',
  },
  payments: { PRO_Stripe_conected_A: 'PRO_Stripe_conected_A' },
} as const

/** Reports an event to the analytics services that have a key, after the call is stored. */
export function analyticsTrackServer(
  { settings, dispatch }: Context,
  event: string,
  userId: string,
  properties: Properties = {},
): void {
  for (const to of ['amplitude', 'mixpanel'] as const) {
    if (settings.outside.open[to]) dispatch({ to, event, userId, properties })
  }
}

/** Reports an event of a team in the name of its leader. */
export function trackForTeam(context: Context, team: string, event: string, properties?: Properties): void {
  const leader = context.store.Professionals.get(team)
  if (leader) analyticsTrackServer(context, event, leader.userId, properties)
}

const assignments = {
  workout: 'WO_ASSIGN',
  cardio: 'CARDIO_ASSIGN',
  videoSession: 'VIDEO_ASSIGN',
  nutritionPlan: 'NUTRI_ASSIGN',
  bodyStats: 'PROGRESS_ASSIGN',
  bodyPhoto: 'PROGRESS_PHOTO_ASSIGN',
  liveSession: 'SESSION_ASSIGN',
  program: 'PROGRAMMES_ASSIGN',
  programMsg: 'MESSAGE_ASSIGN',
  programForm: 'FORM_ASSIGN',
  document: 'DOCUMENT_ASSIGN',
} as const satisfies Record<string, keyof typeof TRACKING_SERVER.assignContent>

/**
 * Reports that a member of the team has assigned something himself. What jobs assign and what clients take by
 * themselves is not reported.
 */
export function trackAssignment(context: Context, type: keyof typeof assignments, clients = 1): void {
  if (!context.professional || clients === 0) return
  const event = TRACKING_SERVER.assignContent[assignments[type]]
  analyticsTrackServer(context, event, context.professional.userId, { clients })
}
