import { useOwnClient } from '@/shell/account/ownClient'
import { useSubscription } from '@/shell/live'

/** What the signed-in client gets for recommending his professional. */
export function useOwnCampaign() {
  const client = useOwnClient()
  return useSubscription(() => [
    'referalCampaigns.campaign.forClient',
    client.value.subscriptionData.professionalId,
  ])
}
