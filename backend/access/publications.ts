import { isInGroup } from '@/records/groups'
import { is } from '@backend/engine'

/** The id of a publication in one of the caller's groups; for the team also that of a comment. */
export const ownPublication = is.record('CalEventsCommunity', (context, post) => {
  const { store, client } = context
  if (client && post.calEventsCommunityParentId) return false
  return isInGroup(context, store.CommunityGroups.get(post.groupId), store)
})
