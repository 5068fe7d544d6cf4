import type { Professional } from '../people'
import { removeNonAlphanumerics } from '../words/names'

/** "B" is the short form, without photo and colours. */
export const REGISTER_TYPE = { A: 'A', B: 'B' } as const

export function isRegisterShortType({ tracking }: Pick<Professional, 'tracking'>): boolean {
  return tracking?.registerType === REGISTER_TYPE.B
}

export const CLIENT_COUNTS = ['1-5', '6-15', '16-30', '31-50', '+50'] as const

/** The type of business for which the professional writes a text. */
export const OTHER_AUDIENCE = 'Other Audience'

export const BUSINESS_TYPES = [
  ...['PT Individual', 'PT_Nutri', 'Nutritionist', 'Cross Training', 'Pilates Instructor', 'Yoga Instructor'],
  ...['Physiotherapist', 'Fitness Center', 'Student', OTHER_AUDIENCE],
]

export function subdomainCandidate(text: string): string {
  return removeNonAlphanumerics(text).toLowerCase()
}

/** If the name of a business gives no subdomain, name and subdomain are made from the e-mail address. */
export function businessOf(typed: string, email: string): { business: string; subdomain: string } {
  const subdomain = subdomainCandidate(typed)
  if (subdomain) return { business: typed.trim(), subdomain }
  const derived = subdomainCandidate(email.split('@')[0]!)
  return { business: derived.toUpperCase(), subdomain: derived }
}

const run = String.raw`[^<>()[\]\\.,;:\s@"]+`
const domain = String.raw`\[\d{1,3}(\.\d{1,3}){3}\]|([a-z0-9-]+\.)+[a-z]{2,}`
const address = new RegExp(String.raw`^(${run}(\.${run})*|"[^"\\]+")@(${domain})$`)

/** Expects the address in small letters. */
export const isRegistrationEmail = (email: string) => address.test(email)
