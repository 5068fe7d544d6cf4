import { lazyPart } from '@/shell/waiting/lazyPart'

/** What other areas show of the referral campaign. */

// This alert loads with the page: it is above the client's days, and would push them down if it came later.
export { default as ReferalCampaignAlert } from './sharing/referalCampaignAlert.vue'
export { useOwnCampaign } from './sharing/useOwnCampaign'

// Each of these loads when it is first drawn.

export const LeadsClientList = lazyPart(() => import('./leads/leadsClientList.vue'))
export const LeadBar = lazyPart(() => import('./leads/leadBar.vue'))
export const ReferalCampaignsHomeCardWrapper = lazyPart(
  () => import('./start/referalCampaignsHomeCardWrapper.vue'),
)
