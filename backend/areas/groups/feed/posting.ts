import { fullName, meetsOthers, offersToClients, type Client, type Professional } from '@/records'
import { isClientRecord, personOf } from '@/records/chat'
import { membersOf, type CommunityGroup, type GroupPublication, type NewPublication } from '@/records/groups'
import { tellOfPublication } from '@backend/areas/outside/notices'
import { atStart, job, type Context } from '@backend/engine'

export type Person = Client | Professional
type Writing = Pick<Context, 'store' | 'now' | 'newId'>

export const newestFirst = { sort: { createdAt: -1 } } as const

export const pictureOf = (person: Person) =>
  isClientRecord(person) ? person.imgId : person.personalData.images?.profileId

/** The name that other members see: a client's nickname, if he has one. */
export const aliasOf = (person: Person) =>
  (isClientRecord(person) && person.personalData.nickName) || fullName(person)

function lookOf(author: Person) {
  const ownerImageId = pictureOf(author)
  return {
    ownerName: fullName(author),
    ownerAlias: aliasOf(author),
    ...(ownerImageId && { ownerImageId }),
  }
}

/** After somebody has changed his name or picture, shows the new ones with all that he has published. */
export function followAuthor({ store }: Pick<Context, 'store'>, author: Person): void {
  const look = lookOf(author)
  const $or = Object.entries(look).map(([field, value]) => ({ [field]: { $ne: value } }))
  for (const { _id } of store.CalEventsCommunity.find({ owner: author._id, $or }))
    store.CalEventsCommunity.update(_id, look)
}

/** For data of older versions, in which the members of a group saw each other's full names. */
export const aliasesOfAuthors = atStart(({ store }) => {
  for (const { _id, owner, ownerName } of store.CalEventsCommunity.find({ ownerAlias: null })) {
    const author = personOf(store, owner)
    store.CalEventsCommunity.update(_id, author ? lookOf(author) : { ownerAlias: ownerName! })
  }
})

/**
 * Stores a publication or comment and notifies its readers, at once or at the time `toldAt`. The caller has to check
 * that the author may publish here and that attached files are his.
 */
export function postPublication(
  context: Context,
  group: CommunityGroup,
  author: Person,
  fields: NewPublication,
  toldAt?: Date,
): GroupPublication {
  const { store, now, newId } = context
  const before = store.CalEventsCommunity.findOne({ groupId: group._id }, newestFirst)
  const post: GroupPublication = {
    _id: newId(),
    comment: '',
    ...fields,
    groupId: group._id,
    team: group.team,
    owner: author._id,
    ...lookOf(author),
    byStaff: !isClientRecord(author),
    // Publications of the same moment get different times, so that they keep their order.
    createdAt: before && before.createdAt >= now ? new Date(before.createdAt.getTime() + 1) : now,
    participantsRead: [],
    clientPublications: group.permissions.clientPublications,
  }
  store.CalEventsCommunity.insert(post)
  store.CommunityGroups.update(group._id, { lastMessageDate: post.createdAt })
  if (post.calEventsCommunityParentId) countComments(context, post.calEventsCommunityParentId)
  for (const reader of readersOf(context, group, post))
    setGroupUnread(context, reader, group._id, post.createdAt)
  if (toldAt) context.schedule(tellOfPublicationLater, post._id, toldAt, post._id)
  else tellReaders(context, group, post)
  return post
}

/** The publication may have been deleted by then, and the group's members may be others. */
export const tellOfPublicationLater = job({
  run(context, postId: string) {
    const post = context.store.CalEventsCommunity.get(postId)
    const group = context.store.CommunityGroups.get(post?.groupId)
    if (post && group) tellReaders(context, group, post)
  },
})

/** Notifies those who have not read the publication yet. */
function tellReaders(context: Context, group: CommunityGroup, post: GroupPublication): void {
  const { store } = context
  const isOffered = offersToClients(store.Professionals.get(group.team), 'community')
  // The notification quotes the publication, so it goes only to clients who can open the group.
  const opensFor = (reader: Person) =>
    !isClientRecord(reader) ||
    (isOffered && meetsOthers({ user: store.Users.get(reader.userId), client: reader }))
  for (const reader of readersOf(context, group, post))
    if (!hasRead(reader, post) && opensFor(reader)) tellOfPublication(context, group, post, reader)
}

/** The group may be unread again by a later publication. */
function hasRead({ notifications }: Person, { groupId, createdAt }: GroupPublication): boolean {
  const since = notifications?.groupUnreadSince?.[groupId]
  return !notifications?.groupUnreadMessages?.includes(groupId) || (!!since && since > createdAt)
}

function readersOf({ store }: Writing, group: CommunityGroup, post: GroupPublication): Person[] {
  const staff = store.Professionals.find({ _id: { $in: [group.team, ...group.collaboratorId] } })
  const clients = post.calEventsCommunityParentId ? [] : store.Clients.find(membersOf(store, group))
  return [...staff, ...clients].filter(({ _id }) => _id !== post.owner)
}

export function countComments({ store }: Pick<Context, 'store'>, calEventsCommunityParentId: string): void {
  const commentCount = store.CalEventsCommunity.count({ calEventsCommunityParentId })
  store.CalEventsCommunity.update(calEventsCommunityParentId, { commentCount })
}

/** Marks a group as unread since a moment, or as read if `since` is left out. */
export function setGroupUnread(
  { store }: Pick<Context, 'store'>,
  person: Person,
  groupId: string,
  since?: Date,
): void {
  const waiting = person.notifications?.groupUnreadMessages ?? []
  if (waiting.includes(groupId) === !!since) return
  store[isClientRecord(person) ? 'Clients' : 'Professionals'].update(person._id, {
    'notifications.groupUnreadMessages': since
      ? [...waiting, groupId]
      : waiting.filter((id) => id !== groupId),
    [`notifications.groupUnreadSince.${groupId}`]: since,
  })
}
