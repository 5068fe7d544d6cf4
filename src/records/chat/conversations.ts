import type { Doc } from '@/store'
import type { Readers } from '../collections'
import type { Client, Professional } from '../people'
import { chatWithAll, mayUseClient, ownId, teamOf, type Caller } from '../people/rights'
import type { ChatAllowance } from '../settings/choosing'
import type { ChatMessage } from './messages'

export const chatTabs = ['clients', 'team'] as const

export type ChatTab = (typeof chatTabs)[number]

/**
 * A client has one conversation, shared by everybody who looks after the client. A collaborator has one with the
 * leader of the team. A conversation is stored with its first message.
 */
export interface StoredConversation extends Doc {
  active: boolean
  managerId: string
  clientId?: string
  collaboratorId?: string
  /** Who has something to read in it. */
  unreadBy: string[]
  lastMessageDate?: Date
  lastMessage?: Pick<ChatMessage, 'type' | 'content' | 'from'>
}

/**
 * A conversation as screens get it: with the people's present names and pictures, so that none is ever out of date.
 */
export interface Conversation extends StoredConversation {
  managerName: string
  managerImage?: string
  clientName?: string
  clientImage?: string
  clientArchived?: boolean
  collaboratorName?: string
  collaboratorImage?: string
  collaboratorArchived?: boolean
  pendingInvitation?: boolean
  /** Only where the client's messages are limited. */
  allowance?: ChatAllowance
}

/** The other side of a conversation. */
export interface ChatPartner {
  _id: string
  name: string
  imgId?: string
  archived?: boolean
  isprof?: true
}

/** The client or collaborator whose conversation it is. */
export type ChatMember = Client | Professional

const prefix = 'chat-'

/**
 * The id follows from the member, so it is known before anything is stored: the first message may be a picture, which
 * has to name its conversation.
 */
export const conversationIdOf = (memberId: string) => prefix + memberId

/** A stored conversation always belongs to a client or a collaborator. */
export const memberIdOf = ({ clientId, collaboratorId }: StoredConversation) => (clientId ?? collaboratorId)!

export function memberOf(records: Readers, conversationId: string): ChatMember | undefined {
  if (!conversationId.startsWith(prefix)) return undefined
  return personOf(records, conversationId.slice(prefix.length))
}

export function personOf({ Clients, Professionals }: Readers, id: string): Client | Professional | undefined {
  return Clients.get(id) ?? Professionals.get(id)
}

export function isClientRecord(person: Client | Professional): person is Client {
  return 'professionalId' in person.subscriptionData
}

/** The professional with whom a member is; `undefined` for the leader of a team. */
export function managerIdOf(member: ChatMember): string | undefined {
  return isClientRecord(member)
    ? member.subscriptionData.professionalId
    : member.subscriptionData.teamProfessional
}

/**
 * The member in whose conversation two people write. Two collaborators have none with each other, nor have two
 * clients.
 */
export function memberBetween(one: ChatMember, other: ChatMember): ChatMember | undefined {
  const belongsTo = (member: ChatMember, staff: ChatMember) =>
    !isClientRecord(staff) &&
    managerIdOf(member) === (isClientRecord(member) ? (managerIdOf(staff) ?? staff._id) : staff._id)
  if (belongsTo(one, other)) return one
  return belongsTo(other, one) ? other : undefined
}

const hasTrainer = ({ subscriptionData }: Client) => !!subscriptionData.collaboratorId?.length

/**
 * Whether the caller may read and write in this member's conversation. If nobody is assigned to a client, the leader
 * of the team takes part, even one who otherwise chats only with assigned clients.
 */
export function takesPart(caller: Caller, member: ChatMember): boolean {
  const me = ownId(caller)
  if (isClientRecord(member)) {
    if (member._id === me) return true
    return mayUseClient(caller, member) && (chatWithAll(caller, member) || !hasTrainer(member))
  }
  const managerId = managerIdOf(member)
  return managerId !== undefined && managerId === teamOf(caller) && [member._id, managerId].includes(me!)
}

export const tabOf = ({ clientId }: StoredConversation): ChatTab => (clientId ? 'clients' : 'team')

export function conversationPartner(conversation: Conversation, me: string): ChatPartner {
  const { clientId, collaboratorId, managerId } = conversation
  if (clientId && clientId !== me) {
    const { clientName = '', clientImage, clientArchived } = conversation
    return { _id: clientId, name: clientName, imgId: clientImage, archived: clientArchived }
  }
  if (collaboratorId && collaboratorId !== me) {
    const { collaboratorName: name = '', collaboratorImage: imgId, collaboratorArchived } = conversation
    return { _id: collaboratorId, name, imgId, archived: collaboratorArchived, isprof: true }
  }
  return { _id: managerId, name: conversation.managerName, imgId: conversation.managerImage, isprof: true }
}

/** Whether a message is shown as sent by the reader's side. Towards a client, the whole team is one side. */
export function isOutgoing(
  { from }: Pick<ChatMessage, 'from'>,
  { clientId, collaboratorId }: Pick<StoredConversation, 'clientId' | 'collaboratorId'>,
  me: string,
): boolean {
  const memberId = clientId ?? collaboratorId
  return (from._id === memberId) === (me === memberId)
}
