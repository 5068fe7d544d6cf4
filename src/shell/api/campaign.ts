import type { Campaign } from '@/records'
import { apiOf } from '@/shell/live'

export const API_CAMPAIGN = apiOf({
  getActiveCampaign: 'campaigns.getActiveCampaign',
})

let pending: Promise<Campaign[]> | undefined

/** Whoever asks while the answer is under way shares it. */
export function fetchActiveCampaigns(): Promise<Campaign[]> {
  return (pending ??= API_CAMPAIGN.getActiveCampaign().finally(() => (pending = undefined)))
}
