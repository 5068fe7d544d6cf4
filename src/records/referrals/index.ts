import type { Professional } from '../people'

/**
 * For the professional who recommends the service, and for the colleague who signs up; each in the reader's own
 * currency.
 */
export const REFERRAL_REWARDS = { referrer: 70, referred: 50 }

const trialMs = 14 * 24 * 60 * 60 * 1000

export type SubscriptionStatus = 'demo' | 'endDemo' | 'active'

export function subscriptionStatusOf(
  { subscriptionData, createdAt }: Professional,
  now: Date,
): SubscriptionStatus {
  if (subscriptionData.subscriptionActivationDate) return 'active'
  return now.getTime() - createdAt.getTime() < trialMs ? 'demo' : 'endDemo'
}
