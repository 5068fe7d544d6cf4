import type { Readers } from '../collections'
import { teamOf, type Caller } from '../people/rights'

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
