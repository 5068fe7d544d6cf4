import { lazyPart } from '@/shell/waiting/lazyPart'

/** What other areas show of the referral campaign. Each piece loads when it is first drawn. */

export const LeadsClientList = lazyPart(() => import('./leads/leadsClientList.vue'))
export const LeadBar = lazyPart(() => import('./leads/leadBar.vue'))
export const ReferalCampaignAlert = lazyPart(() => import('./sharing/referalCampaignAlert.vue'))
export const ReferalCampaignsHomeCardWrapper = lazyPart(
  () => import('./start/referalCampaignsHomeCardWrapper.vue'),
)
