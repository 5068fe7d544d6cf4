import { useOwnClient } from '@/shell/account/ownClient'
import { useSubscription } from '@/shell/live'

/**
 * What the signed-in client gets for recommending the professional. It is a subscription, so that a link shared from a
 * page that stays open promises today's reward.
 */
export function useOwnCampaign() {
  const client = useOwnClient()
  return useSubscription(() => [
    'referalCampaigns.campaign.forClient',
    client.value.subscriptionData.professionalId,
  ])
}
