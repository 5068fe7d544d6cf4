import { preferencesOf, type Preferences, type TeamRight } from '@/records'
import { caller, isProfessional, qvCall } from '@/shell/live'
import { ownProfessional } from './account'

/** The preferences that apply to the signed-in person: those of the professional given by `ownProfessional()`. */
export function teamPreferences(): Preferences {
  return preferencesOf(ownProfessional())
}

/** Whether the signed-in person currently has a right within the team: `may(mayAddClients)`. */
export function may(right: TeamRight): boolean {
  return right(caller(), ownProfessional())
}

/** Stores the chosen language with the account, so that other devices use it too. */
export async function keepLanguage(language: string): Promise<void> {
  await Promise.all([
    // Some words depend on the team's profession. Their language is part of the leader's settings.
    isProfessional() && qvCall('languageConfig', language),
    qvCall('updateUserLanguage', language),
  ])
}
