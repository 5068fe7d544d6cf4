import { defineAsyncComponent } from 'vue'

/** What other areas show of the referral campaign. Each piece loads when it is first drawn. */

export const LeadsClientList = defineAsyncComponent(() => import('./leads/leadsClientList.vue'))
export const LeadBar = defineAsyncComponent(() => import('./leads/leadBar.vue'))
export const ReferalCampaignAlert = defineAsyncComponent(() => import('./sharing/referalCampaignAlert.vue'))
export const ReferalCampaignsHomeCardWrapper = defineAsyncComponent(
  () => import('./start/referalCampaignsHomeCardWrapper.vue'),
)
