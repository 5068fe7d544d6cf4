import { getRegex, isActiveClient, offersToClients, type Client } from '@/records'
import type { Selector } from '@/store'
import { leaderOfCaller, searchText, approvedItems, tagged, tagList, theClient } from '@backend/access'
import { is, publication, type ReadContext } from '@backend/engine'

/** The fields that clients get. Those that tell who else may see a video are left out. */
const fields = ['name', 'url', 'description', 'tags', 'thumbnailUrl']

/** Selects the videos that a client may see: those for everybody, and those for one of his tags. */
export function videosFor(context: ReadContext, client: Client, search = '', tags: string[] = []): Selector {
  const team = client.subscriptionData.professionalId
  if (!isActiveClient(client) || !offersToClients(leaderOfCaller(context), 'videos'))
    return { _id: { $in: [] } }
  return {
    team,
    name: getRegex(search),
    $and: [
      approvedItems(context, team),
      { $or: [{ visibility: -1 }, { visibility: { $in: client.tags ?? [] } }] },
    ],
    ...tagged('tags', tags, 'or'),
  }
}

export const videosOfClients = {
  videoSessionsOfClient: publication({
    who: theClient,
    args: [searchText, is.whole(), tagList],
    run: (context, search, limit, tags) => [
      {
        from: 'VideoSessions',
        where: videosFor(context, context.client, search, tags),
        fields,
        sort: { createdAt: -1 },
        limit: Math.min(limit, 600),
      },
    ],
  }),

  videoSessionOfClient: publication({
    who: theClient,
    args: [is.id],
    run: (context, _id) => [
      { from: 'VideoSessions', where: { $and: [{ _id }, videosFor(context, context.client)] }, fields },
    ],
  }),
}
