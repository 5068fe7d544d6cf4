import type { Doc } from '@/store'

/**
 * A professional trains clients. He may lead a team of collaborators, who then look after the clients assigned to them.
 * Each of them has an account to sign in with, and a record of his own that names the account in `userId`.
 */
export type Role = 'professional' | 'collaborator' | 'client'

/** What a signed-in person may know of his own account. */
export interface Account extends Doc {
  emails: { address: string; verified: boolean }[]
  roles: Role[]
  profile: { language?: string; name?: string }
  createdAt: Date
}

export const shortestPassword = 6

export function fullName(person: { personalData: { name: string; surname: string } } | undefined): string {
  return person ? `${person.personalData.name} ${person.personalData.surname}`.trim() : ''
}
