import { hasRole, ownId, refuse, teamAround, teamOf, type Caller } from '@/records'
import { isInGroup, type CommunityGroup } from '@/records/groups'
import { is, type ReadContext } from '@backend/engine'

/** Staff and clients alike; `me` is the id of the own record. Which group he is in is for `ownGroup` to say. */
export function groupMember(caller: Caller) {
  const [me, team] = [ownId(caller), teamAround(caller)]
  return me && team ? { me, team } : refuse('not-allowed')
}

/** The id of a group that the caller is in. */
export const ownGroup = is.record('CommunityGroups', (context, group) =>
  isInGroup(context, group, context.store),
)

/** The id of a group that the caller may change and delete. */
export const ledGroup = is.record(
  'CommunityGroups',
  (caller, { team }) => hasRole(caller.user, 'professional') && team === teamOf(caller),
)

/** All that the caller is in. */
export function groupsOf(context: ReadContext): CommunityGroup[] {
  const { store } = context
  const ofTeam = store.CommunityGroups.find({ team: teamAround(context) ?? null })
  return ofTeam.filter((group) => isInGroup(context, group, store))
}
