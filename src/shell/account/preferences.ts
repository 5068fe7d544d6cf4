import { preferencesOf, type Preferences, type TeamRight } from '@/records'
import { caller } from '@/shell/live'
import { ownProfessional } from './account'

/** The preferences that hold for the signed-in person: a professional's own, or those of the one he works or trains with. */
export function teamPreferences(): Preferences {
  return preferencesOf(ownProfessional())
}

/** Whether the signed-in person has a right of the team now: `may(mayAddClients)`. */
export function may(right: TeamRight): boolean {
  return right(caller(), ownProfessional())
}
