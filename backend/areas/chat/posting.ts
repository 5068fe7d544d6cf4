import { fullName, preferencesOf, refuse, type Client } from '@/records'
import {
  conversationIdOf,
  isClientRecord,
  managerIdOf,
  memberBetween,
  personOf,
  type ChatMember,
  type ChatMessage,
  type MessageContent,
  type StoredConversation,
} from '@/records/chat'
import { tellOfMessage } from '@backend/areas/outside/notices'
import type { Context } from '@backend/engine'
import { readersOf, setUnread } from './unread'

export interface Posting {
  /** Ids of `Professionals` or `Clients`: a client and somebody of his team, or a collaborator and his leader. */
  from: string
  to: string
  content: string | MessageContent
  canceledSession?: boolean
  /** The message is only stored in its receiver's history: nobody is told of it. */
  copy?: boolean
  /** The client gets the same words by a mail of their own, and so none about the message. */
  isMailed?: boolean
}

type Writing = Pick<Context, 'store' | 'now' | 'newId'>

/** In characters: as much as a line of the list can show. */
const previewLength = 200

/**
 * Stores a message, whether it was typed or is sent by a job, tells its readers and answers its id. The caller has to
 * check whether the sender may write, and whether an attached file is the sender's own.
 */
export function postMessage(context: Context, posting: Posting): string {
  const { from, to, content, canceledSession, copy, isMailed } = posting
  const { store, now, newId } = context
  const sender = personOf(store, from) ?? refuse('not-allowed')
  const receiver = personOf(store, to) ?? refuse('not-allowed')
  const member = memberBetween(sender, receiver) ?? refuse('not-allowed')
  const conversationId = storeConversation(context, member)
  const before = store.Messages.findOne({ conversationId }, newestFirst)
  const message: ChatMessage = {
    _id: newId(),
    conversationId,
    ...storedContent(content),
    from: { _id: from, name: fullName(sender) },
    to: { _id: to },
    // Messages of one instant keep their order.
    createdAt: before && before.createdAt >= now ? new Date(before.createdAt.getTime() + 1) : now,
    seen: false,
    ...(canceledSession && { canceledSession }),
    ...(copy && { copy }),
  }
  store.Messages.insert(message)
  if (copy) return message._id
  store.Conversations.update(conversationId, endingWith(message))
  const readers = member === sender ? readersOf(store, member) : [member._id]
  for (const readerId of readers) {
    const reader = personOf(store, readerId)
    setUnread(context, conversationId, readerId, true)
    tellOfMessage(context, message, sender, reader, isMailed)
  }
  // The client has no trainer yet, and the leader has chosen to chat with his own clients only. The message is stored
  // as unread for the leader, who sees no dot, until `handOverUnread` gives it to the first trainer.
  if (readers.length === 0) setUnread(context, conversationId, managerIdOf(member)!, true)
  return message._id
}

export const newestFirst = { sort: { createdAt: -1 } } as const

export function storedContent(
  content: Posting['content'],
): Pick<ChatMessage, 'type' | 'content' | 'duration'> {
  if (typeof content === 'string') return { type: 'text', content }
  const { id, ...about } = content
  return { ...about, content: id }
}

/** What a conversation keeps of its newest message. */
export function endingWith(last: ChatMessage | undefined) {
  return {
    lastMessageDate: last?.createdAt,
    lastMessage: last && { type: last.type, content: last.content.slice(0, previewLength), from: last.from },
  }
}

export function emptyConversation(member: ChatMember): StoredConversation {
  return {
    _id: conversationIdOf(member._id),
    active: true,
    managerId: managerIdOf(member)!,
    [isClientRecord(member) ? 'clientId' : 'collaboratorId']: member._id,
    unreadBy: [],
  }
}

/** Creates the member's conversation if there is none, and answers its id. */
export function storeConversation({ store }: Writing, member: ChatMember): string {
  const known = store.Conversations.get(conversationIdOf(member._id))
  return known?._id ?? store.Conversations.insert(emptyConversation(member))
}

/** The first thing that a new client reads, if his professional has written one. */
export function postWelcome(context: Context, { _id: to, subscriptionData }: Client): void {
  const from = subscriptionData.professionalId
  const content = preferencesOf(context.store.Professionals.get(from)).chat.welcomeMsg
  if (content) postMessage(context, { from, to, content })
}

/** For a client who is deleted. */
export function forgetConversation(context: Pick<Context, 'store'>, memberId: string): void {
  const { Conversations, Images, Messages } = context.store
  const conversationId = conversationIdOf(memberId)
  for (const reader of Conversations.get(conversationId)?.unreadBy ?? []) {
    setUnread(context, conversationId, reader, false)
  }
  for (const { _id } of Messages.find({ conversationId })) Messages.remove(_id)
  for (const { _id } of Images.find({ 'meta.conversation': conversationId })) Images.remove(_id)
  Conversations.remove(conversationId)
}
