import type { Doc } from '@/store'
import { asWritten } from '../words/names'

/**
 * A professional trains clients, and may lead a team of collaborators, who then look after the clients assigned to
 * them. Each of these people has an account to sign in with, and a record of their own that names the account in
 * `userId`.
 */
export type Role = 'professional' | 'collaborator' | 'client'

/** The account of a signed-in person, as that person may see it. */
export interface Account extends Doc {
  emails: { address: string; verified: boolean }[]
  roles: Role[]
  /** The person has signed up on their own, and has not yet followed the link that was mailed then. */
  unconfirmed?: true
  profile: { language?: string; name?: string }
  createdAt: Date
  /** The sign-up that was under way when the account was made; it is kept until the person's own record exists. */
  signUp?: BegunSignUp
}

/** Enough for somebody whose sign-up was interrupted to continue it, on any device. */
export interface BegunSignUp {
  /** For a new client: the professional's part of the address. */
  subdomain?: string
  /** For a new member of a team: the id of the invitation. */
  invitation?: string
  /** For somebody who opens a business of their own. */
  business?: boolean
  /** What followed the "?" in the address of the sign-up page. */
  search: string
  /** What was typed into the form, without the password, as the page has written it. */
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

/** Whether a password is among those that attackers try first, also with a number behind it. */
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

/**
 * Names as people write them: those of invited clients, and of clients whom a coach has edited, are stored in
 * capitals.
 */
export const firstName = ({ personalData }: { personalData: { name: string } }) =>
  asWritten(personalData.name)

export function fullName(person: { personalData: { name: string; surname: string } } | undefined): string {
  return person ? asWritten(`${person.personalData.name} ${person.personalData.surname}`.trim()) : ''
}
