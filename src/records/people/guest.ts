import type { Doc } from '@/store'

/** Somebody invited to become a client or a collaborator. */
export interface Guest extends Doc {
  type: 'client' | 'collaborator'
  professionalId: string
  /** The collaborator who has invited him, to look after him. */
  invitedBy?: string
  name: string
  surname: string
  email: string
  /** The plan offered with the invitation, or "NA". */
  plan?: string
  createdAt: Date
  /** The day he joined. */
  enrolledAt?: Date
  /** Who he has become; his address may change. */
  clientId?: string
  /** The link that was sent. */
  url: string
}
