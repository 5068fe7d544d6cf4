import type { Client, ClientTag } from '@/records'
import { callToFreePlaces } from '@backend/areas/agenda/news/changing'
import type { Context } from '@backend/engine'

/** Adds tags to a client, or replaces his tags if `instead` is true. Returns the team's tags that are new to him. */
export function putTags(context: Context, client: Client, names: string[], instead: boolean): ClientTag[] {
  const { store } = context
  const { _id, tags = [], subscriptionData } = client
  const added = names.filter((name) => !tags.includes(name))
  if (instead) store.Clients.update(_id, { tags: names })
  else if (added.length > 0) store.Clients.update(_id, { tags: [...tags, ...added] })
  if (added.length > 0) callToFreePlaces(context, client)
  const team = subscriptionData.professionalId
  return added.flatMap((name) => store.Tags.findOne({ team, type: 'client', name }) ?? [])
}
