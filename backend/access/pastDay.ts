import { refuse } from '@/records'
import { dayMs, type Context } from '@backend/engine'

/**
 * Refuses a date in the future, for what has been done or measured. A day ahead is accepted, since in some time zones
 * it is tomorrow already.
 */
export function pastDay(date: Date, { now }: Pick<Context, 'now'>): Date {
  return date.getTime() > now.getTime() + dayMs ? refuse('date-in-future') : date
}
