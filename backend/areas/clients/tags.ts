import { hasRole, refuse, teamOf, type ClientTag } from '@/records'
import type { TagMethods, TagPublications, TagUse } from '@/records/contract/tags'
import type { Area, Context, MethodsOf, PublicationsOf } from '@backend/engine/area'
import { text } from '@backend/engine/given'

const methods = {
  createNewTag(context, { _tagName }) {
    const team = teamOf(context) ?? refuse('not-allowed')
    const name = tagName(_tagName)
    if (context.store.Tags.count({ team, type: 'client', name }) > 0) refuse('tag-exists')
    addTags(context, [name])
  },

  allItemsTags(context, { _tagName }) {
    const { store } = context
    const team = teamOf(context) ?? refuse('not-allowed')
    const name = text(_tagName)
    const tag = store.Tags.findOne({ team, type: 'client', name })
    const gives = {
      team,
      removed: { $ne: true },
      automations: { $elemMatch: { type: 'clientTags', tags: name } },
    }
    const uses: TagUse[] = [
      { type: 'subscriptionPlans', count: store.SubscriptionPlans.count(gives) },
      { type: 'addons', count: store.Addons.count(gives) },
      { type: 'communityGroups', count: store.CommunityGroups.count({ team, tags: tag?._id ?? null }) },
    ]
    return uses.filter(({ count }) => count > 0)
  },

  deleteClientTags(context, { _tagId }) {
    const { store } = context
    const { name, team } = ownTag(context, _tagId)
    for (const { _id, tags = [] } of store.Clients.find({
      'subscriptionData.professionalId': team,
      tags: name,
    })) {
      store.Clients.update(_id, { tags: tags.filter((other) => other !== name) })
    }
    store.Tags.remove(_tagId)
  },
} satisfies MethodsOf<TagMethods>

const publications = {
  clientTags(caller) {
    return [{ from: 'Tags', where: { team: teamOf(caller) ?? refuse('not-allowed'), type: 'client' } }]
  },

  clientsCountByTags(caller) {
    const team = hasRole(caller.user, 'professional') ? teamOf(caller) : refuse('not-allowed')
    return caller.store.Tags.find({ team, type: 'client' }).map(({ _id, name }) => ({
      from: 'Clients',
      where: { 'subscriptionData.professionalId': team, tags: name },
      limit: 0,
      count: _id,
    }))
  },
} satisfies PublicationsOf<TagPublications>

export const tags: Area = { methods, publications }

/** Tags are kept in small letters, so that nobody has "Gold" beside "gold". */
export function tagName(given: unknown): string {
  const name = text(given, 100).trim().toLowerCase()
  if (!name) refuse('tag-without-name')
  if (/["']/.test(name)) refuse('tag-with-quotes')
  return name
}

/** Makes those that the caller's team doesn't have yet. */
export function addTags(context: Context, names: string[]): void {
  const { store, professional, now, newId } = context
  const team = teamOf(context) ?? refuse('not-allowed')
  const known = new Set(store.Tags.find({ team, type: 'client' }).map(({ name }) => name))
  for (const name of names) {
    if (known.has(name)) continue
    const tag: ClientTag = {
      _id: newId(),
      type: 'client',
      name,
      team,
      owner: professional!._id,
      automations: [],
      createdAt: now,
    }
    store.Tags.insert(tag)
  }
}

function ownTag(context: Context, id: string): ClientTag {
  const tag = context.store.Tags.get(text(id))
  // Only who leads the team sees the page of tags.
  return tag && hasRole(context.user, 'professional') && tag.team === teamOf(context)
    ? tag
    : refuse('not-allowed')
}
