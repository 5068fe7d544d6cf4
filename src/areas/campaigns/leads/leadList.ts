import { computed, h } from 'vue'
import type { LeadRow } from '@/records/campaigns'
import { API_REFERAL_CAMPAIGN } from '@/shell/api/referalCampaign'
import { isLargeScreen } from '@/shell/device/screen'
import { useQuestion } from '@/shell/kit'
import { usePager } from '@/shell/kit/table'
import { dateSlashed } from '@/shell/words/dates'
import PersonName from '../common/personName.vue'
import { say } from './leadActions'

/** The people whom the campaign has brought, the newest first. With "lead", only those who aren't clients yet. */
export function useLeadList(...only: [status?: 'lead']) {
  const pager = usePager({ limit: 20, sort: { createdAt: -1 } })
  const list = useQuestion(
    () => pager.asked,
    ({ skip, limit, sort, search }) =>
      API_REFERAL_CAMPAIGN.getCampaignClients(skip, limit, sort, search, ...only),
  )
  const rows = computed(() => {
    const { clientsPaginated = [], total = 0 } = list.answer.value ?? {}
    // Rows are selected by the client's id.
    return { items: clientsPaginated.map((row) => ({ ...row, _id: row.referedClientId })), total }
  })
  return { pager, list, rows }
}

export function leadName({ referedClientId: clientId, name, image, createdAt }: LeadRow) {
  const note = !isLargeScreen() && `${say('colCreatedAt')} ${dateSlashed(createdAt)}`
  return h(PersonName, { clientId, name, image, note })
}
