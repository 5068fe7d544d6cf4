import { hasRole, mayEditClientInfo, refuse, teamOf, type Client } from '@/records'
import type { Automation } from '@/records/sales'
import {
  callersClientsSelector,
  staff,
  staffWho,
  tagName,
  teamLeader,
  teamMember,
  type StaffContext,
} from '@backend/access'
import { emailAddress } from '@backend/areas/accounts/logins'
import { cancelBookings } from '@backend/areas/agenda/bookings/booking'
import { takeTagFromGroups } from '@backend/areas/groups/saving'
import { takeTagFromAudiences } from '@backend/areas/library/audiences'
import { usesOf } from '@backend/areas/library/uses'
import { markAutomatedPrograms } from '@backend/areas/sales/automations/programMarks'
import { runAutomations } from '@backend/areas/sales/automations/run'
import { automationList } from '@backend/areas/sales/automations/shape'
import { putTags } from '@backend/areas/sales/automations/tagging'
import { teamAddon, teamPlan } from '@backend/areas/sales/offers/offer'
import { besidesStart } from '@backend/areas/sales/automations/planStart'
import { unpaidByFormerPlan } from '@backend/areas/vouchers/bookings'
import { endPlanVouchers } from '@backend/areas/vouchers/giving'
import { is, method, publication, query, type Context } from '@backend/engine'

const teamTag = is.record('Tags', (caller, { team, type }) => team === teamOf(caller) && type === 'client')

export const tags = {
  existTags: query({
    who: staff,
    args: [is.object({ _tagName: tagName, _type: is.exactly('client') })],
    run: ({ store, team }, { _tagName: name }) => store.Tags.count({ team, type: 'client', name }) > 0,
  }),

  /** Everybody in the team can create tags, but only the leader decides which automations they start. */
  createNewTag: method({
    who: staff,
    args: [
      is.object({
        _tagName: tagName,
        _automations: is.optional(automationList('tag'), []),
        _type: is.optional(is.exactly('client')),
      }),
    ],
    run(context, { _tagName: name, _automations: automations }) {
      if (automations.length > 0 && !hasRole(context.user, 'professional')) refuse('not-allowed')
      if (context.store.Tags.count({ team: context.team, type: 'client', name }) > 0) refuse('tag-exists')
      addTags(context, [name], automations)
      markAutomatedPrograms(context)
    },
  }),

  /** Changes the tag's automations, for clients who get it from now on. */
  updateTags: method({
    who: teamLeader,
    args: [teamTag, automationList('tag'), is.exactly('client')],
    run({ store, team, refuseIfChangedSince: expectHeard }, tag, automations) {
      expectHeard(tag)
      store.Tags.update(tag._id, { automations })
      markAutomatedPrograms({ store, team })
    },
  }),

  /** What still uses the tag, besides clients. */
  allItemsTags: query({
    who: staff,
    args: [is.object({ _tagName: is.text(100), _professionalId: teamMember })],
    run(context, { _tagName: name }) {
      const tag = context.store.Tags.findOne({ team: context.team, type: 'client', name })
      return tag ? usesOf(context, 'Tags', tag._id) : []
    },
  }),

  /** Deletes a tag, and removes it from the clients. */
  deleteClientTags: method({
    who: teamLeader,
    args: [is.object({ _tagId: teamTag, _profId: teamMember, _type: is.exactly('client') })],
    run({ store, team }, { _tagId: tag }) {
      const tagged = store.Clients.find({ 'subscriptionData.professionalId': team, tags: tag.name })
      for (const { _id, tags = [] } of tagged) {
        store.Clients.update(_id, { tags: tags.filter((other) => other !== tag.name) })
      }
      takeTagFromGroups({ store }, tag)
      takeTagFromAudiences({ store }, tag)
      for (const { _id } of store.Tags.find({ team, type: 'deleted', name: tag.name })) store.Tags.remove(_id)
      store.Tags.update(tag._id, { type: 'deleted' })
      markAutomatedPrograms({ store, team })
    },
  }),

  /** The tags by which the caller's team groups its clients. */
  clientTags: publication({
    who: staff,
    args: [],
    run: ({ team }) => [{ from: 'Tags', where: { team, type: 'client' } }],
  }),

  'tags.getListTags': query({
    who: staff,
    args: [],
    run: ({ store, team }) => store.Tags.find({ team, type: 'client' }),
  }),

  /** How many clients carry each tag. */
  clientsCountByTags: query({
    who: teamLeader,
    args: [],
    run({ store, team }) {
      const counts = namesCarried(store.Clients.find({ 'subscriptionData.professionalId': team }))
      const all = store.Tags.find({ team, type: 'client' })
      return all.map(({ _id, name }) => ({ _id, countClient: counts.get(name) ?? 0 }))
    },
  }),

  /** Makes a tag of every name that one of the team's clients carries. */
  updateClientTagsOfProfessional: method({
    who: staff,
    args: [teamMember],
    run(context) {
      const clients = context.store.Clients.find({ 'subscriptionData.professionalId': context.team })
      addTags(context, [...namesCarried(clients).keys()])
    },
  }),

  /** Gives a tag to the client with this address, or runs for him the stored list of a plan or product. */
  automationsAssignClient: method({
    who: staffWho(mayEditClientInfo),
    args: [
      is.object({ _id: is.either([teamTag, teamPlan, teamAddon]) }),
      teamMember,
      emailAddress,
      is.optional(is.boolean),
    ],
    run(context, { _id: source }, _professional, email, isPlanChange) {
      const client =
        context.store.Clients.findOne({ ...callersClientsSelector(context), 'personalData.email': email }) ??
        refuse('not-found')
      if (!('price' in source)) return giveTags(context, client, [source.name])
      if (!hasRole(context.user, 'professional')) refuse('not-allowed')
      if (!isPlanChange) return runAutomations(context, client, source)
      // The present plan keeps its start. The other one replaces it at the client's next payment, which also brings the
      // voucher, unless the client is still trying the plan.
      const { planActive, planStartsAt, status } = client.subscriptionData
      const isTrial = status === 'trialing'
      const automations = planActive || planStartsAt ? besidesStart(source.automations) : source.automations
      if (isTrial) endPlanVouchers(context, client._id)
      runAutomations(context, client, {
        ...source,
        automations: automations.filter(({ type }) => isTrial || type !== 'sessionsBonus'),
      })
      cancelBookings(context, unpaidByFormerPlan(context, client._id), [client._id])
    },
  }),
}

/** Counts for each tag how many of the clients have it. */
function namesCarried(clients: Client[]): Map<string, number> {
  const counts = new Map<string, number>()
  for (const name of clients.flatMap(({ tags = [] }) => tags)) counts.set(name, (counts.get(name) ?? 0) + 1)
  return counts
}

/**
 * Gives the client these tags besides those that he has, or `instead` of them. Each new one starts its automations.
 */
export function giveTags(context: Context, client: Client, names: string[], instead = false): void {
  for (const tag of putTags(context, client, names, instead)) runAutomations(context, client, tag)
}

/**
 * Creates the tags that the caller's team doesn't have yet. A deleted one comes back with its
 * old id, which sessions may still use.
 */
export function addTags(
  { store, professional, team, now, newId }: StaffContext,
  names: string[],
  automations: Automation[] = [],
): void {
  const known = new Set(store.Tags.find({ team, type: 'client' }).map(({ name }) => name))
  for (const name of names.filter((name) => !known.has(name))) {
    const tag = { type: 'client', name, team, owner: professional._id, automations, createdAt: now } as const
    const deleted = store.Tags.findOne({ team, type: 'deleted', name })
    if (deleted) store.Tags.update(deleted._id, tag)
    else store.Tags.insert({ _id: newId(), ...tag })
  }
}
