import type { Doc } from '@/store'
import { hasRole, ownId, type Caller } from '../people/rights'
import type { WorkoutContent } from '../training/workouts'
import type { Reactions } from './reactions'

interface Posted extends Doc {
  groupId: string
  team: string
  /** The text of a message, or what accompanies any other kind. */
  comment: string
  /** The author: an id of `Professionals` or `Clients`. */
  owner: string
  /** Clients are not sent it. */
  ownerName?: string
  /** How the author is called before the other members. */
  ownerAlias: string
  ownerImageId?: string
  /** Stored here because clients don't get the team's records. */
  byStaff: boolean
  createdAt: Date
  /** Only on a comment: the publication that it answers. */
  calEventsCommunityParentId?: string
  commentCount?: number
  reactions?: Reactions
  /** Those of the team who have opened its thread. Clients are not sent it. */
  participantsRead: string[]
  /** The day for which a library item is planned. */
  date?: Date
  /** Published by itself, and not as a day of a linked program. */
  workoutOnly?: boolean
  /** The group's setting at the time: members may show each other their results. */
  clientPublications: boolean
}

/** What each kind has besides. Library items are frozen copies. */
interface Contents {
  message: { comment: string }
  /** A file of `Images`, with its extension. */
  image: { content: string }
  video: { content: string }
  /** A file of `VoiceNotes`, and its "mm:ss". */
  audio: { content: string; duration?: string }
  workout: { workout: WorkoutContent & { _id?: string } }
  videoSession: { videoSession: { _id: string; name: string; url: string; description: string } }
  cardio: { cardio: { title: string; cardioText: string } }
}

export type PublicationType = keyof Contents

export type PublicationOf<Type extends PublicationType> = {
  [T in Type]: Posted & { type: T } & Contents[T]
}[Type]

/** An entry of a group's feed, or a comment under one. */
export type GroupPublication = PublicationOf<PublicationType>

/** The fields that an author fills in. */
export type NewPublication = { [T in PublicationType]: { type: T } & Contents[T] }[PublicationType] &
  Partial<Pick<Posted, 'comment' | 'calEventsCommunityParentId' | 'date' | 'workoutOnly'>>

export const FEED_LIMITS = { text: 10_000, page: 30, activityDays: 14, activityCount: 99 }

/** Threads are the team's own: clients learn neither of comments nor of who has read them. */
export const publicationFieldsOfClients = [
  ...['groupId', 'team', 'type', 'comment', 'owner', 'ownerAlias', 'ownerImageId', 'byStaff', 'createdAt'],
  ...['reactions', 'date', 'workoutOnly', 'clientPublications'],
  ...['content', 'duration', 'workout', 'videoSession', 'cardio'],
]

export const threadIdOf = (post: GroupPublication) => post.calEventsCommunityParentId ?? post._id

export const authorName = ({ ownerName, ownerAlias }: GroupPublication) => ownerName ?? ownerAlias

export const isAuthor = (caller: Caller, { owner }: GroupPublication) => owner === ownId(caller)

/** For somebody who is in its group. */
export const mayRemovePublication = (caller: Caller, post: GroupPublication) =>
  isAuthor(caller, post) || hasRole(caller.user, 'professional')

export function isGroupUnread({ professional, client }: Caller, groupId: string): boolean {
  return !!(professional ?? client)?.notifications?.groupUnreadMessages?.includes(groupId)
}
