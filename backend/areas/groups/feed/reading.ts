/*
 * Serves a group's feed, its threads and recent activity, and keeps track of what has been read.
 * Two records of reading exist side by side: `participantsRead` on each publication, from which
 * staff get their counts, and the unread mark of the whole group on the person. Opening a group as
 * staff changes both, opening a thread only the first, and a client's call only the second.
 */
import { refuse, type Caller } from '@/records'
import { FEED_LIMITS, isInGroup, publicationFieldsOfClients, type GroupPublication } from '@/records/groups'
import { ownPublication, staff, theClient } from '@backend/access'
import { dayMs, is, method, publication, query, type Context } from '@backend/engine'
import { groupMember, ownGroup } from '../access'
import { newestFirst, setGroupUnread } from './posting'

const limit = is.optional(is.whole(1, 100_000), FEED_LIMITS.page)

/**
 * Clients receive only the fields in `publicationFieldsOfClients`; staff get no such restriction.
 */
const newestFor = ({ client }: Caller) =>
  ({
    from: 'CalEventsCommunity',
    ...newestFirst,
    ...(client && { fields: publicationFieldsOfClients }),
  }) as const

/**
 * Publications that are not comments are stored without this field, so the filter relies on `null`
 * matching a missing field too.
 */
const topLevel = { calEventsCommunityParentId: null }

/** Selects what others have written in a group since the beginning of `day` in UTC. */
const activity = (groupId: string, me: string, day: string) => ({
  groupId,
  createdAt: { $gt: new Date(day) },
  owner: { $ne: me },
})

/**
 * Cutting off the time makes the window start at midnight UTC. If `activityDays` were 7, a call at
 * 15:30 on the 20th would give the 13th, and activity from that whole day would count.
 */
const firstDayOfActivity = (now: Date) =>
  new Date(now.getTime() - FEED_LIMITS.activityDays * dayMs).toISOString().slice(0, 10)

function markRead({ CalEventsCommunity }: Context['store'], posts: GroupPublication[], me: string): void {
  for (const { _id, participantsRead } of posts) {
    // Skipping those already marked avoids needless writes and keeps each id in the list once.
    if (!participantsRead.includes(me))
      CalEventsCommunity.update(_id, { participantsRead: [...participantsRead, me] })
  }
}

export const reading = {
  allCalEventsCommunity: publication({
    who: groupMember,
    args: [is.object({ groupId: ownGroup, limit })],
    run: (context, { groupId: { _id: groupId }, limit }) => [
      { ...newestFor(context), where: { groupId, ...topLevel }, limit },
    ],
  }),

  /** The newest comments of a publication, and the publication itself, which is included in the count. */
  allCalEventsCommunityParentId: publication({
    who: staff,
    args: [is.object({ groupId: ownGroup, parentId: is.id, limit })],
    run(context, { groupId: { _id: groupId }, parentId, limit }) {
      // `parentId` is sent as a bare id, so tying it to the checked group keeps publications of
      // other groups out.
      const parent = { groupId, _id: parentId }
      const thread = { groupId, $or: [parent, { calEventsCommunityParentId: parentId }] }
      // The parent is asked for separately because it is older than its comments: with a limit of
      // 20 and 25 comments, the second selection would not reach it.
      return [
        { from: 'CalEventsCommunity', where: parent },
        { ...newestFor(context), where: thread, limit, count: 'allThreadComments' },
      ]
    },
  }),

  getAllTypesCommunityCommentEvents: publication({
    who: groupMember,
    args: [is.object({ groupId: ownGroup, limit, limitDate: is.day })],
    // Staff get comments along with publications, but clients get top-level publications only, in
    // the list and in the count.
    run: (context, { groupId: group, limit, limitDate }) => [
      {
        ...newestFor(context),
        where: { ...activity(group._id, context.me, limitDate), ...(context.client && topLevel) },
        limit,
        count: 'countAllGroupActivity',
      },
    ],
  }),

  /** Leaves out groups in which nothing is new or which the caller is not in. */
  getGroupNewNotificationCountByGroup: query({
    who: staff,
    args: [is.object({ groupId: is.list(is.id) })],
    run(context, { groupId: groupIds }) {
      const { store, now, professional } = context
      return groupIds.flatMap((groupId) => {
        // These ids have not been checked by the argument shape, so membership is tested here for
        // each one. An empty array makes `flatMap` drop the group.
        if (!isInGroup(context, store.CommunityGroups.get(groupId), store)) return []
        const recent = activity(groupId, professional._id, firstDayOfActivity(now))
        const count = store.CalEventsCommunity.count({
          ...recent,
          participantsRead: { $ne: professional._id },
        })
        // The count is capped: if `activityCount` were 99, then 140 unread would be reported as
        // 99. Comments are included, so a group can still show a number after it has been opened.
        return count > 0 ? { groupId, count: Math.min(count, FEED_LIMITS.activityCount) } : []
      })
    },
  }),

  setGroupThreadsAsRead: method({
    who: staff,
    args: [is.object({ groupId: is.ignored(), calEventsCommunityParentId: ownPublication })],
    run({ store, professional: { _id: me } }, { calEventsCommunityParentId: parent }) {
      const comments = store.CalEventsCommunity.find({ calEventsCommunityParentId: parent._id })
      // The parent is marked along with its comments, since a thread can be opened without
      // `readGroupProfessional` having run.
      markRead(store, [parent, ...comments], me)
    },
  }),

  /** Marks the group's publications as read. Comments stay unread until somebody opens their thread. */
  readGroupProfessional: method({
    who: staff,
    args: [ownGroup],
    run(context, { _id: groupId }) {
      const { store, now, professional } = context
      // Leaving out `since` clears the group's unread mark.
      setGroupUnread(context, professional, groupId)
      // Uses the same window as the count above. Older publications stay unmarked, which does not
      // show because they are not counted either.
      const recent = activity(groupId, professional._id, firstDayOfActivity(now))
      markRead(store, store.CalEventsCommunity.find({ ...recent, ...topLevel }), professional._id)
    },
  }),

  updatedGroupUnreadMessages: method({
    who: theClient,
    args: [is.object({ clientId: is.id, groupId: ownGroup })],
    run(context, { clientId, groupId: group }) {
      if (clientId !== context.client._id) refuse('not-allowed')
      setGroupUnread(context, context.client, group._id)
    },
  }),
}
