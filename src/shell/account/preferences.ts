import { preferencesOf, type Preferences, type TeamRight } from '@/records'
import { caller } from '@/shell/live'
import { ownProfessional } from './account'

/** The preferences that apply to the signed-in person: those of the professional given by `ownProfessional()`. */
export function teamPreferences(): Preferences {
  return preferencesOf(ownProfessional())
}

/** Whether the signed-in person currently has a right within the team: `may(mayAddClients)`. */
export function may(right: TeamRight): boolean {
  return right(caller(), ownProfessional())
}
