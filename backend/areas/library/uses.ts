import { listOfLink, type Records } from '@/records'
import { wireName, type CollectionName } from '@/records/collections'
import { linksOf } from '@/records/groups'
import { libraryKinds, type LibraryKind } from '@/records/library'
import { usedIn } from '@/records/programs'
import { columnsOf } from '@/records/publicPage'
import { automationOf, type Automation } from '@/records/sales'
import type { Selector } from '@/store'
import { staff, approvedItems } from '@backend/access'
import { is, query, type ReadContext } from '@backend/engine'

const usedKinds = [
  ...(Object.keys(libraryKinds) as LibraryKind[]),
  'SubscriptionPlans',
  'Addons',
  'Tags',
] as const

type UsedKind = (typeof usedKinds)[number]

/** The items that a record refers to, by id or, in some records, by name. */
type Named = Partial<Record<UsedKind, readonly (string | undefined)[]>>

interface User<Name extends CollectionName> {
  in: Name
  /** The records that count as a use. By default all that the team has not deleted, those in review included. */
  where?(team: string, now: Date): Selector
  names(record: Records[Name]): Named
}

const user = <Name extends CollectionName>(about: User<Name>) => about as unknown as User<CollectionName>

function ofAutomations({ automations = [] }: { automations?: Automation[] }): Named {
  const nutrition = automationOf(automations, 'groupNutrition')?.groupId
  return {
    Programs: [automationOf(automations, 'workoutProgram')?.programId],
    NutritionPlans: nutrition,
    GroupsPlanNutri: nutrition,
    Forms: automationOf(automations, 'autoForm')?.formId,
    Tags: automationOf(automations, 'clientTags')?.tags,
  }
}

const ofAudience = (tags: unknown): Named => ({ Tags: Array.isArray(tags) ? tags : [] })

/** All records that refer to items of the library. If you add a new kind of reference, add a line here. */
const users = [
  user({ in: 'SubscriptionPlans', names: ofAutomations }),
  user({ in: 'Addons', names: ofAutomations }),
  user({
    in: 'CommunityGroups',
    names: (group) => ({
      ...ofAudience(group.tags),
      Programs: linksOf(group).map(({ programId }) => programId),
    }),
  }),
  user({ in: 'Tags', where: (team) => ({ team, type: 'client' }), names: ofAutomations }),
  user({
    in: 'Programs',
    names(program) {
      const used = program.uses ?? usedIn(program.program)
      return {
        Programs: [program.nextProgram?.nextProgramId],
        NutritionPlans: used,
        Forms: used,
        Cardio: used,
      }
    },
  }),
  user({ in: 'GroupsPlanNutri', names: ({ planes }) => ({ NutritionPlans: planes.map(({ id }) => id) }) }),
  user({ in: 'FilesForClients', names: ({ visibleAllClients }) => ofAudience(visibleAllClients) }),
  user({ in: 'VideoSessions', names: ({ visibility }) => ofAudience(visibility) }),
  user({ in: 'Appointments', names: ({ tags }) => ofAudience(tags) }),
  user({
    in: 'LiveSessions',
    where: (team, now) => ({ team, removed: false, date: { $gte: now } }),
    names: ({ tags }) => ofAudience(tags),
  }),
  user({
    in: 'Guests',
    where: (professionalId) => ({ professionalId, enrolledAt: null }),
    names: ({ url, plan }) => ({ Tags: listOfLink('tags', url), SubscriptionPlans: [plan] }),
  }),
  user({
    in: 'Professionals',
    where: (_id) => ({ _id }),
    names({ landingInfo }) {
      const offers = columnsOf(landingInfo).map(({ plan }) => plan.id)
      return { SubscriptionPlans: offers, Addons: offers }
    },
  }),
]

/** Where an item is used: how many of the team's plans, programs, groups and so on refer to it. */
export function usesOf({ store, now }: Pick<ReadContext, 'store' | 'now'>, kind: UsedKind, _id: string) {
  const item = store[kind].get(_id)
  if (!item) return []
  const { team, name } = item
  const isMeant = (named?: string) => named === _id || named === name
  const standing = { team, ...approvedItems({ store }, team) }
  return users.flatMap((user) => {
    const found = store[user.in].find(user.where?.(team, now) ?? standing)
    const count = found.filter((record) => user.names(record)[kind]?.some(isMeant)).length
    return count > 0 ? { type: wireName(user.in), count } : []
  })
}

export const uses = {
  /** For the question that is asked before an item is deleted. */
  usesOf: query({
    who: staff,
    args: [is.object({ kind: is.oneOf(usedKinds), id: is.id })],
    run: (context, { kind, id }) =>
      context.store[kind].get(id)?.team === context.team ? usesOf(context, kind, id) : [],
  }),
}
