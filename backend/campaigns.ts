/*
 * Lists the announcements that a professional still has to see: those without an end, and those
 * whose end lies ahead.
 */
import { hasRole, refuse } from '@/records'
import type { CampaignMethods } from '@/records/contract/campaigns'
import type { Area, MethodsOf } from './area'

const methods = {
  getActiveCampaign({ store, user, now }) {
    if (!hasRole(user, 'professional')) refuse('not-allowed')
    return store.Campaigns.find().filter(({ endDate }) => !endDate || endDate > now)
  },
} satisfies MethodsOf<CampaignMethods>

export const campaigns: Area = { methods }
