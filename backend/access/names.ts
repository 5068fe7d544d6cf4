import { holdsWebAddress, refuse } from '@/records'
import { is } from '@backend/engine'

/** Names stand in mails to people who know nobody here, and there an address would be a link. */
export function checkName(name: string): string {
  return holdsWebAddress(name) ? refuse('name-with-address') : name
}

/** What somebody is called. */
export const personName = is.made(is.filled(100), checkName)
