import { fileIdOf, isClientRecord } from '@/records/chat'
import { byReactionKind, reactionKinds, type GroupPublication } from '@/records/groups'
import type { Context } from '@backend/engine'
import { countComments, setGroupUnread, type Person } from './posting'

type Writing = Pick<Context, 'store'>

/**
 * Removes publications with their comments and files. Tasks that clients have made of them stay on their calendars.
 */
export function removePublications(context: Writing, posts: GroupPublication[]): void {
  for (const post of posts) {
    const comments = context.store.CalEventsCommunity.find({ calEventsCommunityParentId: post._id })
    for (const one of [...comments, post]) erase(context, one)
    if (post.calEventsCommunityParentId) countComments(context, post.calEventsCommunityParentId)
  }
  for (const groupId of new Set(posts.map((post) => post.groupId)))
    for (const person of waitingFor(context, groupId))
      if (!hasNews(context, person, groupId)) setGroupUnread(context, person, groupId)
}

function waitingFor({ store }: Writing, groupId: string): Person[] {
  const waiting = { 'notifications.groupUnreadMessages': groupId }
  return [...store.Professionals.find(waiting), ...store.Clients.find(waiting)]
}

/** Whether a group still has something unread for somebody. Comments count for staff only. */
function hasNews({ store }: Writing, person: Person, groupId: string): boolean {
  const since = person.notifications?.groupUnreadSince?.[groupId]
  // Older versions have not stored since when the group is unread.
  if (!since) return true
  const byOthers = { groupId, createdAt: { $gte: since }, owner: { $ne: person._id } }
  const isNews = isClientRecord(person) ? { ...byOthers, calEventsCommunityParentId: null } : byOthers
  return store.CalEventsCommunity.findOne(isNews) !== undefined
}

function erase({ store }: Writing, post: GroupPublication): void {
  store.CalEventsCommunity.remove(post._id)
  if (!('content' in post) || store.CalEventsCommunity.findOne({ content: post.content })) return
  store[post.type === 'audio' ? 'VoiceNotes' : 'Images'].remove(fileIdOf(post.content))
}

/** Removes all publications of a group that is being deleted. */
export function forgetFeed(context: Writing, groupId: string): void {
  const { store } = context
  for (const post of store.CalEventsCommunity.find({ groupId })) erase(context, post)
  for (const person of waitingFor(context, groupId)) setGroupUnread(context, person, groupId)
}

/** Removes what a client has published, and his reactions, when he is deleted. */
export function forgetPublications(context: Writing, clientId: string): void {
  const { CalEventsCommunity, CommunityGroups, Clients } = context.store
  removePublications(context, CalEventsCommunity.find({ owner: clientId }))
  const team = Clients.get(clientId)!.subscriptionData.professionalId
  const $or = reactionKinds.map((kind) => ({ [`reactions.${kind}`]: clientId }))
  for (const { _id: groupId } of CommunityGroups.find({ team })) {
    for (const { _id, reactions } of CalEventsCommunity.find({ groupId, $or })) {
      const left = byReactionKind((kind) => reactions![kind].filter((id) => id !== clientId))
      CalEventsCommunity.update(_id, { reactions: left })
    }
  }
}
