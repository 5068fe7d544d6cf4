import { fileIdOf } from '@/records/chat'
import { byReactionKind, reactionKinds, type GroupPublication } from '@/records/groups'
import type { Context } from '@backend/engine'
import { countComments, setGroupUnread } from './posting'

type Writing = Pick<Context, 'store'>

/** With its comments and their files. Tasks that were made of it are their clients' and stay. */
export function removePublication(context: Writing, post: GroupPublication): void {
  const comments = context.store.CalEventsCommunity.find({ calEventsCommunityParentId: post._id })
  for (const one of [...comments, post]) erase(context, one)
  if (post.calEventsCommunityParentId) countComments(context, post.calEventsCommunityParentId)
}

function erase({ store }: Writing, post: GroupPublication): void {
  store.CalEventsCommunity.remove(post._id)
  if (!('content' in post) || store.CalEventsCommunity.findOne({ content: post.content })) return
  store[post.type === 'audio' ? 'VoiceNotes' : 'Images'].remove(fileIdOf(post.content))
}

/** For a group that is deleted. */
export function forgetFeed(context: Writing, groupId: string): void {
  const { store } = context
  for (const post of store.CalEventsCommunity.find({ groupId })) erase(context, post)
  const waiting = { 'notifications.groupUnreadMessages': groupId }
  for (const person of [...store.Professionals.find(waiting), ...store.Clients.find(waiting)]) {
    setGroupUnread(context, person, groupId, false)
  }
}

/** For a client who is deleted: what he has published, and his reactions. */
export function forgetPublications(context: Writing, clientId: string): void {
  const { CalEventsCommunity, CommunityGroups, Clients } = context.store
  for (const post of CalEventsCommunity.find({ owner: clientId })) removePublication(context, post)
  const team = Clients.get(clientId)!.subscriptionData.professionalId
  const $or = reactionKinds.map((kind) => ({ [`reactions.${kind}`]: clientId }))
  for (const { _id: groupId } of CommunityGroups.find({ team })) {
    for (const { _id, reactions } of CalEventsCommunity.find({ groupId, $or })) {
      const left = byReactionKind((kind) => reactions![kind].filter((id) => id !== clientId))
      CalEventsCommunity.update(_id, { reactions: left })
    }
  }
}
