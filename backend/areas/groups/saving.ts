import type { ClientTag } from '@/records'
import { linksOf, membersOf } from '@/records/groups'
import { tagLogic, teamLeader, teamMembers } from '@backend/access'
import { stopArchiving } from '@backend/areas/assigning/programs'
import { markStep } from '@backend/areas/dashboard/firstSteps/marking'
import { restateTask } from '@backend/areas/planning/writing'
import { is, method, type Context } from '@backend/engine'
import { ledGroup } from './access'
import { forgetFeed } from './feed/removing'
import { audienceTags, contentOwner, groupDescription, groupName, groupPicture } from './shapes'

export const saving = {
  addCommunityGroup: method({
    who: teamLeader,
    args: [
      is.object({
        name: groupName,
        description: is.optional(groupDescription, ''),
        collaboratorId: is.optional(teamMembers, []),
        tags: is.optional(audienceTags, []),
        contentOwner,
        clientPublications: is.oneOf(['true', 'false']),
        logic: tagLogic,
        imgId: is.optional(groupPicture),
      }),
    ],
    run(context, { contentOwner, clientPublications, logic, ...group }) {
      const { store, team, now, newId } = context
      markStep(context, 'addGroup')
      return store.CommunityGroups.insert({
        _id: newId(),
        owner: team,
        team,
        ...group,
        tagsLogic: logic,
        permissions: { contentOwner, clientPublications: clientPublications === 'true' },
        lastMessageDate: now,
        createdAt: now,
      })
    },
  }),

  /** Fields that are not sent stay as they are, so two people can change a group at the same time. */
  updateCommunityGroup: method({
    who: teamLeader,
    args: [
      is.object({
        communityGroupId: ledGroup,
        communityGroup: is.partial({
          name: groupName,
          description: groupDescription,
          imgId: groupPicture,
          collaboratorId: teamMembers,
          tags: audienceTags,
          tagsLogic: is.oneOf(['or', 'and']),
          permissions: is.object({ contentOwner, clientPublications: is.boolean }),
          viewPrograms: is.boolean,
        }),
      }),
    ],
    run(context, { communityGroupId: group, communityGroup: changes }) {
      context.refuseIfChangedSince(group)
      const sent = Object.entries(changes).filter(([, value]) => value !== undefined)
      context.store.CommunityGroups.update(group._id, Object.fromEntries(sent))
      if (changes.name && changes.name !== group.name) renameInTasks(context, group._id, changes.name)
    },
  }),

  updateCommunityGroupViewProgram: method({
    who: teamLeader,
    args: [ledGroup, is.boolean],
    run({ store }, group, viewPrograms) {
      store.CommunityGroups.update(group._id, { viewPrograms })
    },
  }),

  /**
   * Deletes a group. What its members have trained stays on their calendars, and so do its programs, but those that
   * are still running no longer archive the members.
   */
  removeCommunityGroup: method({
    who: teamLeader,
    args: [ledGroup],
    run(context, group) {
      const { _id: groupId } = group
      const members = context.store.Clients.find(membersOf(context.store, group))
      for (const link of linksOf(group))
        if (link.addToCalendar) stopArchiving(context, members, link, { onlyRunning: true })
      forgetFeed(context, groupId)
      context.store.CommunityGroups.remove(groupId)
    },
  }),
}

/** Updates the group's name in the members' tasks, which show from which group they come. */
function renameInTasks(context: Context, groupId: string, communityOriginName: string): void {
  const { CalEvents, CalEventsCommunity } = context.store
  for (const { _id: calEventCommunityOrigin } of CalEventsCommunity.find({ groupId }))
    for (const task of CalEvents.find({ calEventCommunityOrigin }))
      restateTask(context, task, { communityOriginName })
}

/**
 * Removes a deleted tag from the groups. A group whose last tag is deleted has no clients any more. A group for
 * clients with several tags is emptied too: with one tag less it would let in other clients, who could read what was
 * written before.
 */
export function takeTagFromGroups({ store }: Pick<Context, 'store'>, { _id, name, team }: ClientTag): void {
  for (const { _id: groupId, tags, tagsLogic } of store.CommunityGroups.find({ team })) {
    if (tags === 'all') continue
    const left = tags.filter((entry) => entry !== _id && entry !== name)
    if (left.length < tags.length)
      store.CommunityGroups.update(groupId, { tags: tagsLogic === 'and' ? [] : left })
  }
}

/**
 * Removes a member of the team from all groups. Nobody takes his place: the professional decides who reads a group.
 */
export function takeOutOfGroups({ store }: Context, team: string, memberId: string): void {
  for (const { _id, collaboratorId } of store.CommunityGroups.find({ team, collaboratorId: memberId }))
    store.CommunityGroups.update(_id, { collaboratorId: collaboratorId.filter((id) => id !== memberId) })
}
