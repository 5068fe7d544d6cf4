import {
  hasRole,
  isInTeam,
  mayUseClient,
  refuse,
  teamOf,
  teamAround,
  type Caller,
  type Client,
  type Professional,
} from '@/records'
import type { Selector } from '@/store'
import { is, type Context, type ReadContext } from '@backend/engine'
import type { Staff } from './who'

/** The id of a client whom the caller looks after or, where clients may call, the caller's own id as a client. */
export const ownClient = is.record('Clients', mayUseClient)

/** The id of a member of the caller's team, which may be its leader. */
export const teamMember = is.record('Professionals', isColleague)

/**
 * The team members whom the caller has ticked. A member who was dismissed meanwhile is left out, since the caller can
 * no longer untick that name.
 */
export const teamMembers = is.transformed(is.list(is.id, 500), (ids, context) => {
  const members = [...new Set(ids)].flatMap((id) => context.store.Professionals.get(id) ?? [])
  return members.map((member) => (isColleague(context, member) ? member._id : refuse('not-allowed')))
})

function isColleague(context: ReadContext, { _id }: Professional): boolean {
  const team = teamOf(context)
  return team !== undefined && isInTeam(context.store.Professionals, team, _id)
}

/**
 * The id of a team member or, if that one has left, of the colleague who has taken over the clients. Undefined if nobody
 * has.
 */
export function presentMember(context: Context, team: string, id: string): string | undefined {
  if (isInTeam(context.store.Professionals, team, id)) return id
  const heir = context.backendOnly.FormerMembers.get(id)?.heir
  return heir && presentMember(context, team, heir)
}

/** The id of the caller's own record as a professional or collaborator. */
export const ownProfile = is.record('Professionals', ({ professional }, { _id }) => _id === professional?._id)

/** The id of the caller's own account. */
export const ownAccount = is.record('Users', ({ user }, { _id }) => _id === user?._id)

/** All clients whom the caller looks after: the same people as by `ownClient`. */
export function callersClientsSelector({ user, professional, team }: Staff): Selector {
  return {
    'subscriptionData.professionalId': team,
    ...(!hasRole(user, 'professional') && { 'subscriptionData.collaboratorId': professional._id }),
  }
}

/** The record that this professional has of an account's owner, who may be the client of other professionals too. */
export const clientAt = ({ store }: ReadContext, account: Caller['user'], team: string): Client | undefined =>
  account && store.Clients.findOne({ userId: account._id, 'subscriptionData.professionalId': team })

/** The professional who leads the caller's team. For a client that is the client's professional. */
export const leaderOfCaller = (context: ReadContext) =>
  context.store.Professionals.get(teamAround(context) ?? '')

export const collaboratorsOf = (team: string) => ({ 'subscriptionData.teamProfessional': team })
