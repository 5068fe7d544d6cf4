import { preferencesOf, refuse, type Client } from '@/records'
import {
  chatTabs,
  conversationIdOf,
  fileIdOf,
  isClientRecord,
  longestMessage,
  mayRemoveMessage,
  type ChatMember,
  type MessageContent,
} from '@/records/chat'
import { ownClient, staff, teamLeader, teamMember } from '@backend/access'
import { is, method, minuteMs, publication, query, type Context } from '@backend/engine'
import { chatter, memberWith, ownConversation } from './access'
import { spendAllowance } from './allowance'
import {
  endingWith,
  newestFirst,
  postMessage,
  storeConversation,
  storedContent,
  type Posting,
} from './posting'
import { readersOf, setUnread } from './unread'

export const messageText = is.transformed(
  is.text(longestMessage),
  (text) => text || refuse('invalid-argument'),
)
export const voiceNote = is.object({ type: is.exactly('audio'), id: is.id, duration: is.text(8) })
const picture = is.object({ type: is.oneOf(['photo', 'video']), id: is.id })

const shownIn = (conversationId: string) => ({ conversationId, copy: null })

export const messages = {
  /** The newest `limit` messages. */
  conversationMessages: publication({
    who: chatter,
    args: [ownConversation, is.whole(1, 100_000)],
    run: (_, member, limit) => [
      {
        from: 'Messages',
        where: shownIn(conversationIdOf(member._id)),
        fields: { but: ['mailed'] },
        ...newestFirst,
        limit,
        count: 'messages',
      },
    ],
  }),

  addMessage: method({
    who: chatter,
    args: [
      is.object({
        _content: is.either([messageText, voiceNote, picture]),
        _to: is.id,
        _target: is.oneOf(chatTabs),
        _isMassive: is.ignored<boolean>(),
        _calEventCompleted: is.optional(is.boolean),
        canceledSession: is.optional(is.boolean),
      }),
    ],
    run(context, { _content: content, _to: to, _target, _calEventCompleted, canceledSession }) {
      const { me, client } = context
      const member = memberWith(context, to) ?? refuse('not-allowed')
      if (isClientRecord(member) !== (_target === 'clients')) refuse('invalid-argument')
      if (typeof content !== 'string') checkAttachment(context, content, member, to)
      const posting: Posting = { from: me, to, content, canceledSession }
      if (client) {
        if (_calEventCompleted) posting.copy = repeatsFeedback(context, posting)
        else posting.to = answered(context, client) ?? to
        if (!posting.copy) spendAllowance(context, client)
      }
      postMessage(context, posting)
    },
  }),

  removeMessage: method({
    who: staff,
    args: [
      is.record('Messages', (context, { from }) => from._id === context.professional?._id),
      ownConversation,
    ],
    run(context, message, member) {
      const { store } = context
      const { _id, conversationId, type, content, to } = message
      if (conversationId !== conversationIdOf(member._id)) refuse('not-allowed')
      if (!mayRemoveMessage(context, message)) refuse('message-seen')
      store.Messages.remove(_id)
      const last = store.Messages.findOne(shownIn(conversationId), newestFirst)
      store.Conversations.update(conversationId, endingWith(last))
      if (!store.Messages.findOne({ conversationId, 'to._id': to._id, seen: false })) {
        setUnread(context, conversationId, to._id, false)
      }
      // A voice note stays, because it may also belong to a calendar or have been sent to many.
      const isPicture = type === 'photo' || type === 'video'
      if (isPicture && !store.Messages.findOne({ conversationId, content }))
        store.Images.remove(fileIdOf(content))
    },
  }),

  /** The first two arguments are ignored, because they follow from the conversation. */
  readMessage: method({
    who: chatter,
    args: [is.ignored(), is.ignored(), ownConversation],
    run(context, _partnerId, _ownId, member) {
      const { store, me } = context
      const conversationId = conversationIdOf(member._id)
      const otherSide = me === member._id ? { $ne: me } : member._id
      for (const { _id } of store.Messages.find({ conversationId, seen: false, 'from._id': otherSide })) {
        store.Messages.update(_id, { seen: true })
      }
      setUnread(context, conversationId, me, false)
    },
  }),

  /** A reminder for the caller alone: the sender still sees that the messages were read. */
  markConversationUnread: method({
    who: chatter,
    args: [ownConversation],
    run: (context, member) => setUnread(context, storeConversation(context, member), context.me, true),
  }),

  /** What one trainer and a client have written to each other, newest first. */
  getChatsByCol: query({
    who: teamLeader,
    args: [teamMember, ownClient, is.whole(1, 150)],
    run: ({ store }, { _id }, client, limit) =>
      store.Messages.find(
        { conversationId: conversationIdOf(client._id), $or: [{ 'from._id': _id }, { 'to._id': _id }] },
        { ...newestFirst, limit },
      ).map(({ mailed: _mailed, ...message }) => message),
  }),
}

/**
 * Accepts only files that the sender has uploaded for this conversation, because
 * its members could not open any other.
 */
function checkAttachment(
  { store, me, team, client }: Context & ReturnType<typeof chatter>,
  { type, id }: MessageContent,
  member: ChatMember,
  to: string,
): void {
  const file = type === 'audio' ? store.VoiceNotes.get(id) : store.Images.get(fileIdOf(id))
  if (file?.owner !== me) return refuse('not-allowed')
  const fits =
    type === 'audio'
      ? file.meta.to === to
      : file.meta.conversation === conversationIdOf(member._id) &&
        file.meta.type === (type === 'video' ? 'chatVideo' : 'fromChat')
  if (!fits) refuse('not-allowed')
  if (type === 'audio' && client && !preferencesOf(store.Professionals.get(team)).chat.sendAudioClient) {
    refuse('not-allowed')
  }
}

/**
 * A client writes to the whole team. The message is addressed to the member who has written to him last, if that one
 * still reads the conversation.
 */
function answered({ store }: Context, client: Client): string | undefined {
  const conversationId = conversationIdOf(client._id)
  const last = store.Messages.findOne({ conversationId, 'to._id': client._id }, newestFirst)
  return readersOf(store, client).find((id) => id === last?.from._id)
}

/** A client's comment on a finished task is sent once for each of his trainers. True for those after the first. */
function repeatsFeedback({ store, now }: Context, { from, to, content }: Posting): boolean {
  const same = store.Messages.find({
    conversationId: conversationIdOf(from),
    createdAt: { $gte: new Date(now.getTime() - minuteMs) },
    'from._id': from,
    content: storedContent(content).content,
  })
  return same.length > 0 && same.every((message) => message.to._id !== to)
}
