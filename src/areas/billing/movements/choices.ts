import type { AppliedFilter } from '@/records'
import { clockIn, momentIn } from '@/records/figures/dates'
import { studioZone } from '@/shell/words/dates'

/** What stands in the phone's filter dialog. */
export interface MovementChoices {
  start: string
  end: string
  payout: boolean
  charge: boolean
  amounts: [number, number]
}

export const [lowest, highest] = [-5000, 5000]

export const noChoices = (): MovementChoices => ({
  start: '',
  end: '',
  payout: false,
  charge: false,
  amounts: [lowest, highest],
})

/** Dates and kind are the backend's part. */
export function requestOf({ start, end, payout, charge }: MovementChoices) {
  const midnight = (day: string) => (day ? momentIn(studioZone(), clockIn(studioZone(), day)) : null)
  const type = payout === charge ? null : payout ? ('payout' as const) : ('charge' as const)
  return { startDate: midnight(start), endDate: midnight(end), type }
}

/** An end that was left at its bound means "no limit": in some currencies every sale lies beyond the bound. */
export function amountFilters({ amounts: [low, high] }: MovementChoices): AppliedFilter[] {
  if (low === lowest && high === highest) return []
  return [
    {
      field: 'amount',
      values: { ...(low > lowest && { $gte: low }), ...(high < highest && { $lte: high }) },
    },
  ]
}

export function countOf(choices: MovementChoices): number {
  const { start, end, payout, charge } = choices
  return [start || end, payout, charge, ...amountFilters(choices)].filter(Boolean).length
}
