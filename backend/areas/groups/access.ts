import { hasRole, ownId, refuse, teamAround, teamOf, type Caller } from '@/records'
import { isInGroup, type CommunityGroup } from '@/records/groups'
import { is, type ReadContext } from '@backend/engine'

/**
 * Accepts staff and clients; `me` is the id of the caller's own record. Whether the caller is in a group is checked
 * by `ownGroup`.
 */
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

/** All groups that the caller is in. */
export function groupsOf(context: ReadContext): CommunityGroup[] {
  const { store } = context
  const ofTeam = store.CommunityGroups.find({ team: teamAround(context) ?? null })
  return ofTeam.filter((group) => isInGroup(context, group, store))
}
