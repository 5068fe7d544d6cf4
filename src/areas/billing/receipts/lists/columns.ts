import { h } from 'vue'
import type { Receipt } from '@/records/receipts'
import type { FilterEntry } from '@/shell/kit/table'
import { t } from '@/shell/language'
import StatusBadge from '../../statusBadge.vue'
import { stateText } from '../words'

export const stateChip = ({ state }: Receipt) =>
  h(StatusBadge, { look: state === 'payed' ? 'ok' : 'attention', text: stateText(state) })

export const addressee = ({ clientName, clientSurname, clientEmail }: Receipt) =>
  `${clientName} ${clientSurname} (${clientEmail})`

export const stateOptions = () =>
  (['payed', 'pending'] as const).map((value) => ({ value, label: stateText(value) }))

export function stateFilter(field: 'type' | 'state'): FilterEntry {
  return {
    type: 'options',
    field,
    label: t('library.nutrition.valcontent.TYPE'),
    multi: true,
    options: stateOptions(),
  }
}
