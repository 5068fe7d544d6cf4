import type { Readers } from '../collections'
import { isInTeam, teamOf, type Caller } from '../people/rights'

/** Only the team of the person who placed a task may change it. */
export function canEditCalEvent(
  caller: Caller,
  task: { professionalId: string },
  members: Pick<Readers['Professionals'], 'get'>,
): boolean {
  const team = teamOf(caller)
  return team !== undefined && isInTeam(members, team, task.professionalId)
}
