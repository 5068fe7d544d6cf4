import type { Campaign } from '@/records'
import { apiOf } from '@/shell/live'

export const API_CAMPAIGN = apiOf({
  getActiveCampaign: 'campaigns.getActiveCampaign',
})

let pending: Promise<Campaign[]> | undefined

/** Loads the active campaigns. Calls made while a request is running share its answer. */
export function fetchActiveCampaigns(): Promise<Campaign[]> {
  return (pending ??= API_CAMPAIGN.getActiveCampaign().finally(() => (pending = undefined)))
}
