import { membersOf } from '@/records/groups'
import { staff, tagLogic, teamLeader, theClient } from '@backend/access'
import { is, publication, query, type ReadContext } from '@backend/engine'
import { groupsOf, ownGroup } from './access'
import { audienceTags } from './shapes'

const own = (context: ReadContext) =>
  ({ from: 'CommunityGroups', where: { _id: { $in: groupsOf(context).map(({ _id }) => _id) } } }) as const

/**
 * The fields of a group that clients get. Its tags are left out: a client is not told by which tag he has become a
 * member.
 */
const fieldsForClients = [
  ...['owner', 'team', 'name', 'description', 'imgId', 'collaboratorId'],
  ...['permissions', 'viewPrograms', 'program', 'lastMessageDate'],
]

export const reading = {
  allCommunityGroups: publication({ who: staff, args: [], run: (context) => [own(context)] }),

  communityGroupsToClient: publication({
    who: theClient,
    args: [],
    run: (context) => [{ ...own(context), fields: fieldsForClients }],
  }),

  /** How many clients a group with this audience would have. */
  getCommunityCounterClients: query({
    who: teamLeader,
    args: [audienceTags, tagLogic],
    run: ({ store, team }, tags, tagsLogic) =>
      store.Clients.count(membersOf(store, { team, tags, tagsLogic })),
  }),

  /**
   * The names and photos of a group's members. A collaborator also gets those of clients whom he doesn't look after,
   * since he sees them in the feed.
   */
  getGroupClients: query({
    who: staff,
    args: [is.object({ groupId: ownGroup, limit: is.optional(is.whole(1, 100_000), 20) })],
    run({ store, professional, team }, { groupId: group, limit }) {
      const members = membersOf(store, group)
      const sort = { 'personalData.name': 1, 'personalData.surname': 1 } as const
      return {
        clients: store.Clients.find(members, { sort, limit }).map((client) => ({
          _id: client._id,
          imgId: client.imgId,
          personalData: { name: client.personalData.name, surname: client.personalData.surname },
          isColClient:
            professional._id === team || !!client.subscriptionData.collaboratorId?.includes(professional._id),
        })),
        totalClients: store.Clients.count(members),
      }
    },
  }),
}
