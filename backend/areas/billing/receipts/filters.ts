import type { Professional } from '@/records'
import { clockIn, momentIn } from '@/records/figures/dates'
import { zoneOf } from '@/records/planning'
import type { Selector } from '@/store'
import { filterEntries, conditionFor } from '@backend/access'
import { is, type Taken } from '@backend/engine'

/** A moment, or a day as "YYYY-MM-DD". Left out or empty, that end is open. */
type Bound = Date | string | undefined

/** The last day counts whole, whether it is named or given as its midnight. */
export function between(
  leader: Professional,
  { startDate, endDate }: { startDate?: Bound; endDate?: Bound },
) {
  const zone = zoneOf(leader)
  const lastMoment = (end: Date | string) => {
    const clock = clockIn(zone, end)
    return momentIn(zone, clock.isSame(clock.startOf('day')) ? clock.endOf('day') : clock)
  }
  return {
    $gte: startDate ? momentIn(zone, clockIn(zone, startDate)) : new Date('1000-01-01'),
    ...(endDate && { $lte: lastMoment(endDate) }),
  }
}

export const receiptFilters = is.optional(filterEntries(['type', 'state', 'total', 'date', 'clientId']), [])

/** Some tables call the state "type". */
export function narrowedBy(leader: Professional, filters: Taken<typeof receiptFilters>): Selector[] {
  return filters.map(({ field, values }) =>
    typeof values === 'object' && 'startDate' in values
      ? { date: between(leader, values) }
      : { [field === 'type' ? 'state' : field]: conditionFor(values) },
  )
}
