import { computed, h } from 'vue'
import type { LeadRow } from '@/records/campaigns'
import { API_REFERAL_CAMPAIGN } from '@/shell/api/referalCampaign'
import { isLargeScreen } from '@/shell/device/screen'
import { useQuestion } from '@/shell/kit'
import { usePager } from '@/shell/kit/table'
import { dateSlashed } from '@/shell/words/dates'
import PersonName from '../common/personName.vue'
import { say } from './leadActions'

/** Those whom the campaign has brought, the newest first; with "lead", only those who are still waiting. */
export function useLeadList(...only: [status?: 'lead']) {
  const pager = usePager({ limit: 20, sort: { createdAt: -1 } })
  const list = useQuestion(
    () => pager.asked,
    ({ skip, limit, sort, search }) =>
      API_REFERAL_CAMPAIGN.getCampaignClients(skip, limit, sort, search, ...only),
  )
  const rows = computed(() => {
    const { clientsPaginated = [], total = 0 } = list.answer.value ?? {}
    // A tick stands for the client.
    return { items: clientsPaginated.map((row) => ({ ...row, _id: row.referedClientId })), total }
  })
  return { pager, list, rows }
}

export function leadName({ referedClientId: clientId, name, image, createdAt }: LeadRow) {
  const note = !isLargeScreen() && `${say('colCreatedAt')} ${dateSlashed(createdAt)}`
  return h(PersonName, { clientId, name, image, note })
}
