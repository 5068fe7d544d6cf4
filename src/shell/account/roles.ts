import { mayAccessSessions } from '@/records'
import { may } from './preferences'
import { getAppliedLanguage } from '@/shell/language'
import { caller, isProfessional } from '@/shell/live'

/** Whether a professional uses the application in Spanish. Some offers exist only in that language. */
export function isSpanishProfessional(): boolean {
  return isProfessional() && getAppliedLanguage() === 'es'
}

/** Whether the signed-in person may see the team's sessions. The leader decides that for collaborators. */
export function colabAccessSessions(): boolean {
  return may(mayAccessSessions)
}

/** Whether the professional has an own phone app in the app stores. */
export function isCustomApp(): boolean {
  return Boolean(caller().professional?.personalData.linkToStores)
}
