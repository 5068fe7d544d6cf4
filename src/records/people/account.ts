import type { Doc } from '@/store'
import { asWritten } from '../words/names'

/**
 * A professional trains clients. He may lead a team of collaborators, who then look after the clients assigned to them.
 * Each of them has an account to sign in with, and a record of his own that names the account in `userId`.
 */
export type Role = 'professional' | 'collaborator' | 'client'

/** What a signed-in person may know of his own account. */
export interface Account extends Doc {
  emails: { address: string; verified: boolean }[]
  roles: Role[]
  /** He has registered by himself, and has not followed the link that was mailed to him then. */
  unconfirmed?: true
  profile: { language?: string; name?: string }
  createdAt: Date
  /** What he had in hand when his login was made, until his record stands. */
  signUp?: BegunSignUp
}

/** Enough for somebody who was cut off to go on where he was, on any device. */
export interface BegunSignUp {
  /** By his address, the professional whose client he becomes. */
  subdomain?: string
  /** The id of the invitation by which he joins a team. */
  invitation?: string
  /** He opens a business of his own. */
  business?: boolean
  /** What stood behind the "?" of his page. */
  search: string
  /** What he has typed but for his password, as the page has written it. */
  typed: string
}

export const shortestPassword = 6

const firstGuesses = new Set(
  `password passwort contraseña contrasena qwerty qwertz qwertyuiop qwertzuiop azerty asdfgh asdfghjkl zxcvbn abc abcdef
  iloveyou tequiero ichliebedich welcome willkommen bienvenido bienvenida letmein dragon monkey football futbol fussball
  sunshine princess princesa schatz superman batman master admin administrator login quelvo fitness training`.split(
    /\s+/,
  ),
)

/** One of those that are tried first, also with a number behind it. */
export function isCommonPassword(password: string): boolean {
  const plain = password.toLowerCase()
  const digits = '01234567890'
  const rows = [digits, digits.split('').toReversed().join('')]
  return (
    firstGuesses.has(/^.*\p{L}/su.exec(plain)?.[0] ?? '') ||
    rows.some((row) => row.includes(plain)) ||
    new Set(plain).size < 3
  )
}

/** As they are read: who has been invited, or edited by his coach, is stored in capitals. */
export const firstName = ({ personalData }: { personalData: { name: string } }) =>
  asWritten(personalData.name)

export function fullName(person: { personalData: { name: string; surname: string } } | undefined): string {
  return person ? asWritten(`${person.personalData.name} ${person.personalData.surname}`.trim()) : ''
}
