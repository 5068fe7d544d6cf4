import { refuse } from '@/records'
import type { BusinessPeriod } from '@/records/business'
import { clockIn, momentIn } from '@/records/figures/dates'
import { daysIn, zoneOf } from '@/records/planning'
import { pageFields, type Staff } from '@backend/access'
import { is, type ReadContext } from '@backend/engine'

export type Asking = ReadContext & Staff

export const periodFields = { from: is.date, to: is.date }
export const period = is.object(periodFields)
export const paging = { limit: pageFields.limit, skip: pageFields.skip }

const mostDays = 366
const longestPage = 100

export type Span = ReturnType<typeof daysIn>

export const isWithin = ({ $gte, $lt }: Span, moment: Date | undefined) =>
  moment !== undefined && moment.getTime() >= $gte.getTime() && moment.getTime() < $lt.getTime()

/**
 * The span of the days that were asked for, in the professional's time zone. Headlines, charts and lists all use it,
 * so that their figures agree.
 */
export function spanOf({ professional }: Staff, { from, to }: { from?: Date; to: Date }): Span {
  const zone = zoneOf(professional)
  const last = daysIn(zone, to)
  if (!from) return { ...last, $gte: new Date(0) }
  return isWithin(last, from) ? last : { ...last, $gte: daysIn(zone, from).$lt }
}

/** The single days of a period. `date` is the day's noon. */
export function daysOf(staff: Staff, asked: BusinessPeriod): (Span & { date: Date })[] {
  const zone = zoneOf(staff.professional)
  const { $gte, $lt } = spanOf(staff, asked)
  const days = []
  for (let start = $gte; start < $lt; start = days.at(-1)!.$lt) {
    if (days.length === mostDays) refuse('invalid-argument')
    days.push({ ...daysIn(zone, start), date: momentIn(zone, clockIn(zone, start).hour(12).minute(0)) })
  }
  return days
}

export function pageFrom<Row>(rows: Row[], { skip, limit }: { skip: number; limit: number }): Row[] {
  return rows.slice(skip, skip + Math.min(limit, longestPage))
}
