import { callerOf, type Readers } from '@/records'
import { isClientRecord, managerIdOf, memberOf, personOf, takesPart, type ChatMember } from '@/records/chat'
import type { Selector } from '@/store'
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
  setMenuDot(store, personId)
}

/** After a change in whom somebody looks after or chats with: his dot stands for what he can open now. */
export function reviseMenuDot({ store }: Pick<Context, 'store'>, personId: string): void {
  if (store.Conversations.findOne({ unreadBy: personId })) setMenuDot(store, personId)
}

/**
 * What a client wrote is news to those who look after him now, as long as nobody has read it or a former trainer of his
 * never did. While only the leader of the team does, it waits for the next trainer: call it also when a client gets one.
 */
export function handOverUnread(context: Pick<Context, 'store'>, where: Selector): void {
  const { store } = context
  for (const { _id, clientId, managerId, unreadBy } of store.Conversations.find(where)) {
    const client = store.Clients.get(clientId)
    if (!client) continue
    const readers = readersOf(store, client)
    const former = unreadBy.filter((id) => ![client._id, ...readers].includes(id))
    const trainers = readers.filter((id) => id !== managerId)
    for (const id of former) {
      if (trainers.length > 0) setUnread(context, _id, id, false)
      else reviseMenuDot(context, id)
    }
    const heirs = trainers.length > 0 ? trainers : readers
    const isNews =
      former.length > 0 ||
      (unreadBy.length > 0 &&
        store.Messages.findOne({ conversationId: _id, 'from._id': clientId, seen: false }))
    if (isNews) for (const id of heirs) setUnread(context, _id, id, true)
  }
}

function setMenuDot(store: Context['store'], personId: string): void {
  const person = personOf(store, personId)
  if (!person) return
  const chat = hasUnread(store, person)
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
