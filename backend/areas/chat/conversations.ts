import { chatsWithAll, fullName, type Client, type Professional, type Readers } from '@/records'
import {
  chatTabs,
  conversationIdOf,
  isClientRecord,
  managerIdOf,
  memberIdOf,
  tabOf,
  takesPart,
  type ChatMember,
  type ChatTab,
  type Conversation,
  type StoredConversation,
} from '@/records/chat'
import { cachedPerObject } from '@/store'
import { callersClientsSelector, matching, ownClient, searchText, staff } from '@backend/access'
import { is, query, type ReadContext } from '@backend/engine'
import { chatter, memberWith } from './access'
import { allowanceOf } from './allowance'
import { emptyConversation } from './posting'

const byName = {
  sort: { 'subscriptionData.archived': 1, 'personalData.name': 1, 'personalData.surname': 1 },
} as const

const latestFirst = { sort: { lastMessageDate: -1 } } as const

const byId = cachedPerObject(
  (members: ChatMember[]) => new Map(members.map((member) => [member._id, member])),
)
const byMember = cachedPerObject(
  (talks: StoredConversation[]) => new Map(talks.map((talk) => [memberIdOf(talk), talk])),
)

/** The order is worked out once after each message, for all windows that list the same people. */
const inOrder = cachedPerObject((talks: StoredConversation[]) =>
  cachedPerObject((members: ChatMember[]) => {
    const known = byId(members)
    const hasSpoken = (talk: StoredConversation | undefined) => talk?.lastMessageDate !== undefined
    const spoken = talks.filter((talk) => hasSpoken(talk) && known.has(memberIdOf(talk)))
    const isLead = (member: ChatMember) => isClientRecord(member) && member.status === 'lead'
    const silent = members.filter((member) => !isLead(member) && !hasSpoken(byMember(talks).get(member._id)))
    return [...spoken.map((talk) => known.get(memberIdOf(talk))!), ...silent]
  }),
)

export const conversations = {
  /** Conversations by their latest message, then by name the people with whom nobody has written yet. */
  conversationList: query({
    who: chatter,
    args: [is.oneOf(chatTabs), is.boolean, searchText, is.whole(1, 100_000)],
    run(context, tab, onlyAssigned, search, limit) {
      const { store, client, team } = context
      const talks = store.Conversations.find(
        client ? { _id: conversationIdOf(client._id) } : { managerId: team },
        latestFirst,
      )
      const listed = inOrder(talks)(membersIn(context, tab, onlyAssigned, search))
      const manager = store.Professionals.get(team)
      return {
        conversations: listed
          .slice(0, limit)
          .map((member) => withPeople(manager)(member)(byMember(talks).get(member._id))),
        total: listed.length,
        unread: { clients: unreadIn(context, 'clients'), team: unreadIn(context, 'team') },
      }
    },
  }),

  /** Null if the caller has no conversation with that person. */
  conversationWith: query({
    who: chatter,
    args: [is.id],
    run(context, partnerId) {
      const member = memberWith(context, partnerId)
      return member ? conversationOf(context.store, member) : null
    },
  }),

  conversationWithClient: query({
    who: staff,
    args: [ownClient],
    run: (context, client) => (takesPart(context, client) ? conversationOf(context.store, client) : null),
  }),
}

/** The clients and collaborators whose conversations the caller takes part in. */
function membersIn(context: ReadContext, tab: ChatTab, onlyAssigned = false, search = ''): ChatMember[] {
  if (context.client) return [context.client]
  const caller = staff(context)
  const { professional, team } = caller
  const { Clients, Professionals } = context.store
  if (tab === 'team') {
    if (professional._id !== team) return [professional]
    return Professionals.find({ 'subscriptionData.teamProfessional': team }, byName)
  }
  const assigned = { 'subscriptionData.collaboratorId': professional._id }
  const withoutTrainer = { 'subscriptionData.collaboratorId.0': { $exists: false } }
  const narrowed = onlyAssigned
    ? [assigned]
    : chatsWithAll(caller)
      ? []
      : [{ $or: [assigned, withoutTrainer] }]
  const where = {
    ...callersClientsSelector(caller),
    $and: [...narrowed, ...matching(search, ['personalData.name', 'personalData.surname'])],
  }
  return Clients.find(where, byName)
}

function unreadIn(context: ReadContext & { me: string }, tab: ChatTab): number {
  const members = byId(membersIn(context, tab))
  const waiting = context.store.Conversations.find({ unreadBy: context.me })
  return waiting.filter((talk) => tabOf(talk) === tab && members.has(memberIdOf(talk))).length
}

function conversationOf({ Conversations, Professionals }: Readers, member: ChatMember): Conversation {
  const stored = Conversations.get(conversationIdOf(member._id))
  return withPeople(Professionals.get(managerIdOf(member)))(member)(stored)
}

/**
 * Returns the same object as long as the three records stay the same, so that a message changes one line of a list.
 */
const withPeople = cachedPerObject((manager: Professional | undefined) =>
  cachedPerObject((member: ChatMember) =>
    cachedPerObject((stored: StoredConversation | undefined): Conversation => ({
      ...(stored ?? emptyConversation(member)),
      managerName: fullName(manager),
      managerImage: manager?.personalData.images?.profileId,
      ...(isClientRecord(member) ? clientSide(member, manager) : collaboratorSide(member)),
    })),
  ),
)

function clientSide(client: Client, manager: Professional | undefined): Partial<Conversation> {
  const { archived = false, pendingInvitation } = client.subscriptionData
  return {
    clientName: fullName(client),
    clientImage: client.imgId,
    clientArchived: archived,
    pendingInvitation,
    allowance: allowanceOf(client, manager),
  }
}

function collaboratorSide(collaborator: Professional): Partial<Conversation> {
  return {
    collaboratorName: fullName(collaborator),
    collaboratorImage: collaborator.personalData.images?.profileId,
    collaboratorArchived: collaborator.subscriptionData.archived === true,
  }
}
