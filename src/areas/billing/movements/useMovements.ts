/*
 * Loads payment movements and offers them as rows, together with the state of their filters. One
 * `source` says what was asked for last; replacing it changes what is loaded. The backend filters
 * by dates and kind, the rows here by amount.
 */
import { computed, shallowRef } from 'vue'
import { openDialog } from '@/shell/kit'
import { qvCall } from '@/shell/live'
import { refreshOnPayment } from '../invoices/useInvoices'
import { useProvider, type DateRange } from '../useProvider'
import { amountFilters, countOf, noChoices, requestOf, type MovementChoices } from './choices'
import { passes, rowOf } from './rows'

/** The range input and the phone's filter dialog both choose the movements. The one that was used last counts. */
type Source = { range: DateRange } | { choices: MovementChoices } | 'all'

async function load(source: Source) {
  // This comes first because `in` throws on a string.
  if (source === 'all') return (await qvCall('stripeBalanceTransactionsList')).data
  if ('range' in source)
    return (await qvCall('stripeBalanceTransactionListWithOptionalDateFilters', source.range)).data
  return qvCall('stripeBalanceTransactionsListFilter', requestOf(source.choices))
}

export function useMovements() {
  const source = shallowRef<Source>({ range: {} })
  const list = useProvider(() => source.value, load)
  refreshOnPayment(list)

  // Without choices from the dialog the empty ones apply, so no row is dropped and the filter
  // count is 0.
  const choices = computed(() =>
    source.value !== 'all' && 'choices' in source.value ? source.value.choices : noChoices(),
  )

  return {
    list,
    rows: computed(() =>
      (list.answer.value ?? [])
        .map(rowOf)
        .filter((row) => amountFilters(choices.value).every((filter) => passes(row, filter))),
    ),
    filterCount: computed(() => countOf(choices.value)),
    isOfAllDays: computed(() => source.value === 'all' || 'choices' in source.value),
    hasChosenDays: computed(() => Boolean(choices.value.start || choices.value.end)),
    onSearch: (startDate: Date, endDate: Date) => (source.value = { range: { startDate, endDate } }),
    openFilter: () =>
      openDialog(() => import('./payMovementsFilterModal.vue'), {
        applied: choices.value,
        onApply: (chosen: MovementChoices) => (source.value = { choices: chosen }),
        // Resetting asks for all movements, not for the empty range of the start.
        onReset: () => (source.value = 'all'),
      }),
  }
}
