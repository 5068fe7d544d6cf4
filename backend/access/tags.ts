import { hasQuotes, refuse, teamOf } from '@/records'
import { is, type ReadContext } from '@backend/engine'

/** Tags are kept in lower case, so that nobody has "Gold" beside "gold". */
export const tagName = is.transformed(is.text(100), (given) => {
  const name = given.trim().toLowerCase()
  if (!name) refuse('tag-without-name')
  if (hasQuotes(name)) refuse('tag-with-quotes')
  return name
})

export const tagNames = is.transformed(is.list(tagName, 100), (names) => [...new Set(names)])

/**
 * Takes the names or ids of tags that say whom something is for, and returns them unchanged. Refuses the call if one
 * was deleted while the caller was choosing: nobody would see what is only for that tag.
 */
export function refuseDeletedTags(chosen: string[], caller: ReadContext): string[] {
  const among = { $in: chosen }
  const gone = { team: teamOf(caller) ?? '', type: 'deleted', $or: [{ name: among }, { _id: among }] }
  return caller.store.Tags.count(gone) > 0 ? refuse('tag-gone') : chosen
}
