import type { Sort } from '@/store'
import type { Readers } from '../collections'
import type { Account, Client, Professional, Role } from './index'

/**
 * Who is asking. The backend fills it from the connection, the browser from its replica, so that a button is hidden by
 * the same rule by which the call behind it would be refused.
 */
export interface Caller {
  user: Account | undefined
  /** The own record of a professional or collaborator. */
  professional: Professional | undefined
  /** The own record of a client. */
  client: Client | undefined
}

export const nobody: Caller = { user: undefined, professional: undefined, client: undefined }

/**
 * Somebody can be the client of several professionals, with a record for each. The professional counts whom the client
 * has joined or paid last. Those who have archived the client come after the others, and last those who have only added
 * the client's address: anybody can add any address.
 */
const clientOrder: Sort = {
  'subscriptionData.pendingInvitation': 1,
  'subscriptionData.archived': 1,
  'subscriptionData.joinedAt': -1,
  createdAt: -1,
}

/** Always looked up by account: other people's records may lie in the same collections. */
export function callerOf(
  records: Pick<Readers, 'Users' | 'Professionals' | 'Clients'>,
  userId: string | undefined,
): Caller {
  const user = records.Users.get(userId)
  if (!user) return nobody
  const mine = { userId }
  return {
    user,
    professional: isStaff(user) ? records.Professionals.findOne(mine) : undefined,
    client: hasRole(user, 'client') ? records.Clients.findOne(mine, { sort: clientOrder }) : undefined,
  }
}

export function hasRole(user: Account | undefined, role: Role): boolean {
  return user?.roles?.includes(role) ?? false
}

export function isStaff(user: Account | undefined): boolean {
  return hasRole(user, 'professional') || hasRole(user, 'collaborator')
}

/**
 * Whether a client may see other clients' names and faces. Anybody can sign up with any address, so the client must
 * have accepted the invitation and confirmed the address.
 */
export function meetsOthers({ user, client }: Pick<Caller, 'user' | 'client'>): boolean {
  return !user?.unconfirmed && !client?.subscriptionData.pendingInvitation
}

/** The `_id` of the professional who leads the caller's team; for a professional, the caller's own. */
export function teamOf({ user, professional }: Caller): string | undefined {
  if (!professional) return undefined
  return hasRole(user, 'professional') ? professional._id : professional.subscriptionData.teamProfessional
}

/** Whether somebody works in a team, or leads it. */
export const isInTeam = (members: Pick<Readers['Professionals'], 'get'>, team: string, id: string): boolean =>
  id === team || members.get(id)?.subscriptionData?.teamProfessional === team

/** The own record's id, whatever the role. */
export function ownId({ professional, client }: Caller): string | undefined {
  return professional?._id ?? client?._id
}

/** The team that somebody works in or trains with. */
export function teamAround(caller: Caller): string | undefined {
  return teamOf(caller) ?? caller.client?.subscriptionData.professionalId
}

/** Professionals may use all their clients, collaborators those assigned to them, and clients themselves. */
export function mayUseClient(caller: Caller, client: Client | undefined): client is Client {
  if (!client || !caller.user) return false
  if (client.userId === caller.user._id) return true
  const { professional } = caller
  if (!professional) return false
  if (hasRole(caller.user, 'professional')) return client.subscriptionData.professionalId === professional._id
  return (
    client.subscriptionData.professionalId === teamOf(caller) &&
    (client.subscriptionData.collaboratorId ?? []).includes(professional._id)
  )
}

/** Whether the caller writes to all of the team's clients, or else only to assigned ones. */
export const chatsWithAll = ({ professional }: Pick<Caller, 'professional'>) =>
  professional?.preferences.chat?.withAll !== 'no'

/** Whether a professional or collaborator may write to one of the team's clients. */
export function chatWithAll(caller: Caller, client: Client | undefined): boolean {
  const { professional } = caller
  if (!professional || !client) return false
  // While the client's page opens, the record may hold only the fields that a list has brought.
  const assigned = client.subscriptionData?.collaboratorId ?? []
  return chatsWithAll(caller) || assigned.includes(professional._id)
}
