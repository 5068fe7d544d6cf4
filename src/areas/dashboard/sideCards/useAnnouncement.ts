import { computed } from 'vue'
import { API_CAMPAIGN } from '@/shell/api/campaign'
import { useQuestion } from '@/shell/kit'
import { isProfessional } from '@/shell/live'

/** What the service announces on the home page. A banner stands above it already. */
export function useAnnouncement() {
  const campaigns = useQuestion(
    () => isProfessional() || undefined,
    () => API_CAMPAIGN.getActiveCampaign(),
  )
  return computed(() => campaigns.answer.value?.find(({ type }) => type !== 'banner'))
}
