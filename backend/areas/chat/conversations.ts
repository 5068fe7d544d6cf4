import { fullName, type Client, type Professional, type Readers } from '@/records'
import {
  chatTabs,
  conversationIdOf,
  isClientRecord,
  managerIdOf,
  memberOf,
  tabOf,
  takesPart,
  type ChatMember,
  type ChatTab,
  type Conversation,
} from '@/records/chat'
import { clientsOf, matching, ownClient, searchText, staff } from '@backend/access'
import { is, query, type ReadContext } from '@backend/engine'
import { chatter, memberWith } from './access'
import { allowanceOf } from './allowance'
import { emptyConversation } from './posting'

const byName = {
  sort: { 'subscriptionData.archived': 1, 'personalData.name': 1, 'personalData.surname': 1 },
} as const

export const conversations = {
  /** The latest talk first; then, by name, those with whom nothing has been written yet. */
  conversationList: query({
    who: chatter,
    args: [is.oneOf(chatTabs), is.flag, searchText, is.whole(1, 100_000)],
    run(context, tab, onlyAssigned, search, limit) {
      const { store, client, team } = context
      const members = client
        ? [client]
        : tab === 'team'
          ? colleagues(context)
          : clients(context, onlyAssigned, search)
      const stored = store.Conversations.find(
        client ? { _id: conversationIdOf(client._id) } : { managerId: team },
      )
      const times = new Map(
        stored.map((one) => [one.clientId ?? one.collaboratorId, one.lastMessageDate?.getTime()]),
      )
      const timeOf = ({ _id }: ChatMember) => times.get(_id) ?? 0
      const listed = members.filter(
        (member) => !('status' in member && member.status === 'lead') || timeOf(member) > 0,
      )
      return {
        conversations: listed
          .sort((a, b) => timeOf(b) - timeOf(a))
          .slice(0, limit)
          .map((member) => conversationOf(store, member)),
        total: listed.length,
        unread: unreadByTab(context),
      }
    },
  }),

  /** Null where the caller has none with that person. */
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

function colleagues(context: ReadContext): ChatMember[] {
  const { professional, team } = staff(context)
  if (professional._id !== team) return [professional]
  return context.store.Professionals.find({ 'subscriptionData.teamProfessional': team }, byName)
}

function clients(context: ReadContext, onlyAssigned: boolean, search: string): ChatMember[] {
  const caller = staff(context)
  const where = {
    ...clientsOf(caller),
    ...(onlyAssigned && { 'subscriptionData.collaboratorId': caller.professional._id }),
    $and: matching(search, ['personalData.name', 'personalData.surname']),
  }
  return context.store.Clients.find(where, byName).filter((client) => takesPart(context, client))
}

function unreadByTab(context: ReadContext & { me: string }): Record<ChatTab, number> {
  const unread = { clients: 0, team: 0 }
  for (const conversation of context.store.Conversations.find({ unreadBy: context.me })) {
    const member = memberOf(context.store, conversation._id)
    if (member && takesPart(context, member)) unread[tabOf(conversation)]++
  }
  return unread
}

function conversationOf(store: Readers, member: ChatMember): Conversation {
  const manager = store.Professionals.get(managerIdOf(member))
  return {
    ...(store.Conversations.get(conversationIdOf(member._id)) ?? emptyConversation(member)),
    managerName: fullName(manager),
    managerImage: manager?.personalData.images?.profileId,
    ...(isClientRecord(member) ? clientSide(store, member) : collaboratorSide(member)),
  }
}

function clientSide(store: Readers, client: Client): Partial<Conversation> {
  const { archived = false, pendingInvitation } = client.subscriptionData
  return {
    clientName: fullName(client),
    clientImage: client.imgId,
    clientArchived: archived,
    pendingInvitation,
    allowance: allowanceOf(store, client),
  }
}

function collaboratorSide(collaborator: Professional): Partial<Conversation> {
  return {
    collaboratorName: fullName(collaborator),
    collaboratorImage: collaborator.personalData.images?.profileId,
    collaboratorArchived: collaborator.subscriptionData.archived === true,
  }
}
