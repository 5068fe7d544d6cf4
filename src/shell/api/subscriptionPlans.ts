/*
 * Offers the backend call `subscriptionPlans.getListActives` as a method built by `apiOf`.
 */
import { apiOf } from '@/shell/live'

export const API_SUBSCRIPTION_PLANS = apiOf({
  getListActives: 'subscriptionPlans.getListActives',
})
