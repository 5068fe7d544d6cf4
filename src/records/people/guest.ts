import type { Doc } from '@/store'

/** Somebody invited to become a client or a collaborator. */
export interface Guest extends Doc {
  type: 'client' | 'collaborator'
  professionalId: string
  /** The collaborator who has sent the invitation, and will look after the client. */
  invitedBy?: string
  name: string
  surname: string
  email: string
  /** The plan offered with the invitation, or "NA". */
  plan?: string
  createdAt: Date
  /** The day on which the guest joined. */
  enrolledAt?: Date
  /** The id of the client that the guest has become; the e-mail address may change. */
  clientId?: string
  /** The link that was sent. */
  url: string
}
