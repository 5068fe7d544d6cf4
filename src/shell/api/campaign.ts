import { apiOf } from '@/shell/live'

export const API_CAMPAIGN = apiOf({
  getActiveCampaign: 'campaigns.getActiveCampaign',
})
