/*
 * Takes the campaign form from the save button to the stored campaign. The draft is turned into
 * the terms to be saved, those terms are described in a confirmation dialog, and only after a yes
 * and a settled draft are they sent. Switching the campaign on and switching it off follow the
 * same path but draw their words from two groups of texts with matching keys. Success ends with a
 * message and a move to the campaign's dashboard.
 */
import { prepareCampaignDataForSave, type CampaignDraft, type CampaignTerms } from '@/records/campaigns'
import { ownProfessional } from '@/shell/account/account'
import { API_REFERAL_CAMPAIGN } from '@/shell/api/referalCampaign'
import { confirmed, type Draft } from '@/shell/kit'
import { t } from '@/shell/language'
import { router } from '@/shell/pages/router'
import { fromHere } from '@/shell/waiting/fromHere'
import { paymentsActive, tellSuccess } from '../common/helper'
import { track } from '../tracking'

/**
 * Takes values because one of the lines for an active campaign has a place to fill, the channels
 * of the notification.
 */
const sayOn = (key: string, values?: object) =>
  t(`referalCampaigns.professional.configuration.save.${key}`, values)
/**
 * Accepts the key alone, which lets it be handed straight to map: the index that map passes as a
 * second argument is ignored instead of being taken for values.
 */
const sayOff = (key: string) => t(`referalCampaigns.professional.configuration.saveToInactive.${key}`)

/** Says what the campaign will do, and after a yes saves it and goes on to its dashboard. */
export async function saveCampaign(draft: Draft<CampaignDraft>, stored: CampaignDraft): Promise<void> {
  const { active, comission, notification } = draft.value
  // A reward that was never set counts as an empty string in the tracking.
  const { referalReward = '' } = comission
  // Sent before the question is asked, so it also counts the saves that are then cancelled. The
  // events after the confirmation tell the two apart.
  track('PRO_MGMCli_SetUp_save', {
    MGMCli_actived: active,
    stripe_conection: paymentsActive(),
    // An amount that was typed is reported as text.
    reward: referalReward === stored.comission.referalReward ? referalReward : String(referalReward),
    MGMCli_notifications_status: notification.notificationActive,
    MGMCli_notifications_chat: notification.enableChat,
    MGMCli_notifications_email: notification.enableEmail,
  })
  // Prepared once, before the dialog opens: the same object supplies the lines that the
  // professional agrees to and is sent afterwards. The non-null assertion means that the
  // professional's own record must be loaded by the time this runs.
  const campaignData = prepareCampaignDataForSave(draft.value, ownProfessional()!)
  // Works for the keys that both groups of texts have, such as modalTitle and feedbackTitle. Lines
  // that exist in one group only are read through sayOn or sayOff directly.
  const say = active ? sayOn : sayOff
  // Only switching off is marked as dangerous, since it stops the links that clients have already
  // shared.
  const isSure = await confirmed({
    title: say('modalTitle'),
    list: prepareBodyConfiguration(campaignData),
    cancel: say('modalCancelBtn'),
    confirm: say('modalOkBtn'),
    danger: !active,
  })
  // The draft is asked to settle only after a yes, because the second condition isn't evaluated
  // after a no. If either answer is false, nothing is saved and no completion is tracked.
  if (!isSure || !(await draft.settled())) return
  // Records the confirmed choice before the request, so a save that then fails has been counted
  // too.
  track(active ? 'PRO_MGMCli_SetUp_edit_save_complete' : 'PRO_MGMCli_SetUp_edit_save_desactivate')
  // Taken before the request is awaited, while the professional is still on this page; the move to
  // the dashboard below goes through it and not through the router directly.
  const here = fromHere(router)
  // If this rejects, the rest is skipped: no success message appears and the page stays where it
  // is.
  await API_REFERAL_CAMPAIGN.saveCampaign(campaignData)
  tellSuccess(say('feedbackTitle'), say('feedbackSubtitle'))
  await here.push({ name: 'mgm-dashboard' })
}

/**
 * Returns the lines of the dialog in the order in which they are shown. It reads the prepared
 * terms and not the draft, so the lines match what is sent.
 */
function prepareBodyConfiguration({ active, comission, notification }: CampaignTerms): string[] {
  // An inactive campaign has three fixed lines, about links, leads and earned rewards, whatever
  // the reward and notification settings are.
  if (!active) return ['modalLineEmbassador', 'modalLineLead', 'modalLineEmbassador2'].map(sayOff)
  const { enableEmail, enableChat } = notification
  // Email alone gives "email", and both give "both". With neither channel the result is "chat",
  // which does no harm because the line that would use it is left out below.
  const channels = enableEmail && enableChat ? 'both' : enableEmail ? 'email' : 'chat'
  // The name of the channels is translated first and then placed in the sentence. In German,
  // "both" gives "E-Mail und Chat", and the line reads "Sie bekommen ihren Link jetzt per E-Mail
  // und Chat."
  const notice = { enable_modules: sayOn(`channels.${channels}`) }
  // The spread of an empty array leaves no gap for a line that doesn't apply. A campaign with a
  // reward but no channel gets two lines, and one with neither gets just the first.
  return [
    sayOn('modalBodyLineEmbassados'),
    ...(comission.rewardActive ? [sayOn('modalBodyLineReward')] : []),
    ...(enableEmail || enableChat ? [sayOn('modalBodyLineNotification', notice)] : []),
  ]
}
