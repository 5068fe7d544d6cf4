import type { Readers } from '../collections'
import { teamOf, type Caller } from '../people/rights'
import { dayIn } from './taskDates'

/** A task is changed by the team of whoever placed it. */
export function canEditCalEvent(
  caller: Caller,
  task: { professionalId: string },
  members: Pick<Readers['Professionals'], 'get'>,
): boolean {
  const team = teamOf(caller)
  if (team === undefined) return false
  return (
    task.professionalId === team ||
    members.get(task.professionalId)?.subscriptionData?.teamProfessional === team
  )
}

/**
 * The day on which something was done, "YYYY-MM-DD". A workout keeps it as midnight UTC and a video as its noon, which in
 * New Zealand's summer is still the day before in UTC.
 */
export function executionDay(zone: string, date: Date): string {
  return dayIn(date.toISOString().endsWith('T00:00:00.000Z') ? 'UTC' : zone, date)
}
