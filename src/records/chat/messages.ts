import type { Doc } from '@/store'
import { chatsWithAll, isStaff, ownId, type Caller } from '../people/rights'

export const longestMessage = 10_000

/** What is sent in place of a text. */
export type MessageContent =
  /** A file of `Images`: its id and, after a dot, its extension. */
  | { type: 'photo' | 'video'; id: string }
  /** A file of `VoiceNotes`, and its length as "mm:ss". */
  | { type: 'audio'; id: string; duration: string }

export interface ChatMessage extends Doc {
  conversationId: string
  type: 'text' | MessageContent['type']
  /** The text, or the `id` of what was sent in its place. */
  content: string
  duration?: string
  /** The name stays when its bearer has left the team. */
  from: { _id: string; name: string }
  to: { _id: string }
  /** No two of a conversation have the same. */
  createdAt: Date
  seen: boolean
  /** Tells that a booking was cancelled. */
  canceledSession?: true
  /**
   * A client's comment on a task is sent to each of his trainers. All but the first are copies, so that the
   * conversation shows it once.
   */
  copy?: true
  /** Set when the mail about it is due, also if the client has chosen to get none. Only the backend reads it. */
  mailed?: true
}

export const fileIdOf = (content: string) => content.split('.')[0]!

export function mayRemoveMessage(caller: Caller, { from, seen }: ChatMessage): boolean {
  return isStaff(caller.user) && from._id === ownId(caller) && !seen
}

/** Whom a message to many is for. */
export const audiences = ['assigned', 'all', 'collab', 'tags'] as const

export type Audience = (typeof audiences)[number]

/** Whether the caller may choose for whom a message to many is. Everybody else writes to assigned clients. */
export function mayChooseAudience(caller: Caller): boolean {
  const { professional } = caller
  return !!professional && !professional.subscriptionData.teamProfessional && chatsWithAll(caller)
}
