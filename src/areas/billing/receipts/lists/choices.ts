import type { AppliedFilter } from '@/records'

export const highest = 5000

/** What stands in the phones' filter dialog. */
export interface ReceiptChoices {
  startDate: string
  endDate: string
  clientsFilter: string[]
  states: string[]
  amounts: [number, number]
}

export function noChoices(): ReceiptChoices {
  return { startDate: '', endDate: '', clientsFilter: [], states: [], amounts: [0, highest] }
}

export const hasDates = ({ startDate, endDate }: ReceiptChoices) => Boolean(startDate || endDate)

export function countOf(choices: ReceiptChoices): number {
  const {
    clientsFilter,
    states,
    amounts: [low, high],
  } = choices
  return Number(hasDates(choices)) + clientsFilter.length + states.length + Number(low > 1 || high < highest)
}

/**
 * All filters but the dates. A handle that was left at the top means "no limit", or larger receipts would be missing
 * from the list.
 */
export function filtersOf({ clientsFilter, states, amounts: [low, high] }: ReceiptChoices): AppliedFilter[] {
  const total = { ...(low > 0 && { $gte: low }), ...(high < highest && { $lte: high }) }
  return [
    { field: 'clientId', values: clientsFilter },
    { field: 'type', values: states },
    { field: 'total', values: total },
  ].filter(({ values }) => Object.keys(values).length > 0)
}
