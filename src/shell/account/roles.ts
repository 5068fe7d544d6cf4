import { mayAccessSessions } from '@/records'
import { may } from './preferences'
import { getAppliedLanguage } from '@/shell/language'
import { caller, isProfessional } from '@/shell/live'

/** Some offers exist only for professionals who use the application in Spanish. */
export function isSpanishProfessional(): boolean {
  return isProfessional() && getAppliedLanguage() === 'es'
}

/** Collaborators see the team's sessions when their professional lets them. */
export function colabAccessSessions(): boolean {
  return may(mayAccessSessions)
}

/** The professional has a phone app of his own in the stores. */
export function isCustomApp(): boolean {
  return Boolean(caller().professional?.personalData.linkToStores)
}
