import { callerOf, type Readers } from '@/records'
import { isClientRecord, managerIdOf, memberOf, personOf, takesPart, type ChatMember } from '@/records/chat'
import type { Context } from '@backend/engine'

/** Those of the team who are told when this member writes. */
export function readersOf(store: Readers, member: ChatMember): string[] {
  const assigned = isClientRecord(member) ? (member.subscriptionData.collaboratorId ?? []) : []
  return [...new Set([managerIdOf(member)!, ...assigned])].filter((id) =>
    takesPart(callerOf(store, store.Professionals.get(id)?.userId), member),
  )
}

/** Keeps the dot in the list and the one in the person's menus in step. */
export function setUnread(
  { store }: Pick<Context, 'store'>,
  conversationId: string,
  personId: string,
  unread: boolean,
): void {
  const others = store.Conversations.get(conversationId)?.unreadBy.filter((id) => id !== personId)
  if (others)
    store.Conversations.update(conversationId, { unreadBy: unread ? [...others, personId] : others })
  setMenuDot(store, personId, unread)
}

/** After a change in whom somebody looks after or chats with: his dot stands for what he can open now. */
export function reviseMenuDot({ store }: Pick<Context, 'store'>, personId: string): void {
  if (store.Conversations.findOne({ unreadBy: personId })) setMenuDot(store, personId)
}

/** What clients wrote and he never read is news to those who look after them now. Of one client, if he is named. */
export function handOverUnread(context: Pick<Context, 'store'>, from: string, clientId?: string): void {
  const { store } = context
  for (const talk of store.Conversations.find({ unreadBy: from, ...(clientId && { clientId }) })) {
    setUnread(context, talk._id, from, false)
    const client = store.Clients.get(talk.clientId)
    for (const reader of client ? readersOf(store, client) : []) setUnread(context, talk._id, reader, true)
  }
}

function setMenuDot(store: Context['store'], personId: string, knownUnread = false): void {
  const person = personOf(store, personId)
  if (!person) return
  const chat = knownUnread || hasUnread(store, person)
  if (chat === (person.notifications?.chat ?? false)) return
  store[isClientRecord(person) ? 'Clients' : 'Professionals'].update(personId, { 'notifications.chat': chat })
}

/** What a client wrote who has gone to a colleague since can't be read any more, and doesn't count. */
function hasUnread(store: Readers, person: ChatMember): boolean {
  const waiting = store.Conversations.find({ unreadBy: person._id })
  if (isClientRecord(person)) return waiting.length > 0
  const caller = callerOf(store, person.userId)
  return waiting.some(({ _id }) => {
    const member = memberOf(store, _id)
    return member !== undefined && takesPart(caller, member)
  })
}
