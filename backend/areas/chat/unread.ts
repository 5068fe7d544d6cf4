import { callerOf, type Readers } from '@/records'
import { isClientRecord, managerIdOf, memberOf, personOf, takesPart, type ChatMember } from '@/records/chat'
import type { Selector } from '@/store'
import type { Context } from '@backend/engine'

/** The people of the team who are told when this member writes. */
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

/**
 * Call it after a change of the people whom somebody looks after or chats with: the dot in the menu stands only for
 * conversations that the person can open now.
 */
export function reviseMenuDot({ store }: Pick<Context, 'store'>, personId: string): void {
  if (store.Conversations.findOne({ unreadBy: personId })) setMenuDot(store, personId)
}

/**
 * After a change of trainers: marks the conversation as unread for the new ones if nobody has read the
 * client's last messages, or if a former trainer never did. Without a trainer it stays unread until the
 * client has one, so call it then, too.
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

/** Conversations that the person can't open any more don't count: the client may have gone to a colleague since. */
function hasUnread(store: Readers, person: ChatMember): boolean {
  const waiting = store.Conversations.find({ unreadBy: person._id })
  if (isClientRecord(person)) return waiting.length > 0
  const caller = callerOf(store, person.userId)
  return waiting.some(({ _id }) => {
    const member = memberOf(store, _id)
    return member !== undefined && takesPart(caller, member)
  })
}
