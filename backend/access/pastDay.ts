import { refuse } from '@/records'
import { dayMs, type Context } from '@backend/engine'

/** For what has been done or measured on a day. Somewhere it is tomorrow already. */
export function pastDay(date: Date, { now }: Pick<Context, 'now'>): Date {
  return date.getTime() > now.getTime() + dayMs ? refuse('date-in-future') : date
}
