import type { Doc } from '@/store'
import type { LiveSession } from './items'

export const activityTypes = ['create', 'edit', 'delete', 'book', 'cancel', 'queue_up', 'queue_down'] as const

export type ActivityType = (typeof activityTypes)[number]

/** Who did what to a session. Names are kept as they were then. */
export interface ActivityEntry extends Doc {
  type: ActivityType
  createdAt: Date
  doneBy: 'professional' | 'client'
  /** Who acted: a member of the team, or a client. */
  ownerId: string
  ownerName: string
  /** The leader of the team. */
  professionalId: string
  /** The collaborator whose session it is, or else who acted. */
  collaboratorId?: string
  clientId?: string
  clientName?: string
  /** The later sessions of its series were deleted too. */
  recurrent?: boolean
  /** The session as it stood afterwards. */
  liveSession: Pick<
    LiveSession,
    '_id' | 'title' | 'date' | 'repeatSession' | 'participants' | 'sessionType' | 'categorySession'
  >
  beforeEdited?: Pick<LiveSession, 'title' | 'date' | 'participants'>
}
