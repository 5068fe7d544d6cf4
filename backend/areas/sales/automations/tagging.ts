import type { Client, ClientTag } from '@/records'
import type { Context } from '@backend/engine'

/** Beside those that the client has, or `instead` of them. The answer is the team's tags that are new to him. */
export function putTags({ store }: Context, client: Client, names: string[], instead: boolean): ClientTag[] {
  const { _id, tags = [], subscriptionData } = client
  const added = names.filter((name) => !tags.includes(name))
  if (instead) store.Clients.update(_id, { tags: names })
  else if (added.length > 0) store.Clients.update(_id, { tags: [...tags, ...added] })
  const team = subscriptionData.professionalId
  return added.flatMap((name) => store.Tags.findOne({ team, type: 'client', name }) ?? [])
}
