import { isInTeam, type Client } from '@/records'
import { decidedLastDay, endOfPlan, hasRunningPlan } from '@/records/clients/planEnd'
import { clockIn, momentIn } from '@/records/figures/dates'
import { formsOf } from '@/records/forms'
import { designatedBy } from '@/records/nutrition'
import { taskDate } from '@/records/planning'
import { startDayOf, type Automation, type AutomationType } from '@/records/sales'
import { placeProgram, runningAssignments } from '@backend/areas/assigning/programs'
import { postMessage } from '@backend/areas/chat/posting'
import { archiveOn } from '@backend/areas/planning/archiving'
import { sendForm } from '@backend/areas/forms/sending'
import { giveGroup, givePlan, showPlans } from '@backend/areas/nutrition/clientPlans/giving'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import { giveSoldVoucher } from '@backend/areas/vouchers/giving'
import type { Context } from '@backend/engine'
import { setTrainers } from '../trainers'
import { startOfPlan, startPlanAt } from './planStart'
import { putTags } from './tagging'

/** A plan, a product or a tag, as it is stored. */
export interface AutomationSource {
  _id: string
  team: string
  automations: Automation[]
}

/** Runs one automation. It returns the tags that the client has got by it, whose automations run next. */
export type Step<Type extends AutomationType> = (
  context: Context,
  client: Client,
  entry: Automation<Type>,
  source: AutomationSource,
) => AutomationSource[] | void

/**
 * What each type of automation does. The client has paid for it, so he also gets items that were deleted since. A
 * deleted tag is not given any more, but its automations run.
 */
export const steps: { [Type in AutomationType]?: Step<Type> } = {
  iniChat(context, client, { message }, { team }) {
    if (message.trim()) postMessage(context, { from: team, to: client._id, content: message })
  },

  clientTags(context, client, { tags, overWriteTags }, { team }) {
    const named = context.store.Tags.find({ team, name: { $in: tags } })
    const known = tags.filter((tag) => named.some(({ name, type }) => name === tag && type === 'client'))
    const deleted = named.filter(({ name }) => !known.includes(name))
    // If all tags of the list are deleted, the client keeps those that he has.
    const given = putTags(context, client, known, overWriteTags && known.length > 0)
    return [...given, ...deleted]
  },

  collaborator(context, { _id, subscriptionData }, { collaboratorId }, { team }) {
    const members = collaboratorId.filter((id) => isInTeam(context.store.Professionals, team, id))
    setTrainers(context, _id, [...new Set([...(subscriptionData.collaboratorId ?? []), ...members])])
  },

  autoForm(context, client, { formId }, { team }) {
    const toAnswer = formsOf(context.store.Clients.get(client._id)).filter((form) => !form.formCompleted)
    for (const named of new Set(formId)) {
      const meant = { team, $or: [{ _id: named }, { name: named }] }
      const form = context.store.Forms.findOne(meant, { sort: { removed: 1, updatedAt: -1 } })
      // A client who gets a tag again may still have the same form to answer.
      if (form && !toAnswer.some(({ _id }) => _id === form._id)) sendForm(context, client, form, team)
    }
  },

  workoutProgram(context, client, { programId, startDate }, source) {
    const zone = zoneOfClient(context.store, client._id)
    const day = startDayOf(clockIn(zone, context.now), startDate).format('YYYY-MM-DD')
    // If the client gets a tag or a plan again while its program is still running, the program goes on. A product
    // that is bought again starts its program again.
    const isProduct = 'price' in source && !('frecuency' in source)
    const noon = taskDate(zone, 'workout', day)
    if (!isProduct && runningAssignments(client, programId, noon).length > 0) return
    placeProgram(context, programId, [client._id], day)
  },

  groupNutrition(context, { _id }, { groupId }, { team }) {
    for (const entry of groupId) {
      const item = designatedBy(context.store, entry, team)
      if (item?.team !== team) continue
      const isGroup = 'planes' in item
      if (!isGroup) givePlan(context, _id, item)
      // The professional may have prepared the plan for this client and hidden it. Now it is shown.
      showPlans(context, _id, isGroup ? giveGroup(context, _id, item) : [item._id], true)
    }
  },

  limitChat({ store }, { _id }, entry) {
    const numLimitChat = Number(entry.numLimitChat)
    store.Clients.update(_id, {
      'subscriptionData.configChat': { numLimitChat, msgPendingSend: numLimitChat },
    })
  },

  initiatePlan(context, { _id }, _, source) {
    startPlanAt(context, _id, startOfPlan(context, source))
  },

  archiveClient(context, client, { days }) {
    const { subscriptionData: plan } = client
    const goesOn = hasRunningPlan(plan) || plan.status === 'past_due' || plan.nextPlan
    // A product that the client buys beside his plan never shortens the plan or his stay.
    if (goesOn && !plan.archivedAt) return
    // Days are counted as for vouchers, so that one of as many days has just run out.
    const zone = zoneOfClient(context.store, client._id)
    const until = momentIn(zone, clockIn(zone, context.now).add(Number(days), 'day'))
    const paidUntil = plan.archivedAt ?? endOfPlan(plan)
    const lastDay = paidUntil && paidUntil > until ? paidUntil : until
    // If a person has set the client's last day, it is moved to the later day but stays marked as set by a person.
    archiveOn(context, client, lastDay, decidedLastDay(plan) ? 'person' : 'automation')
  },

  clientServices({ store }, { _id }, { services }) {
    store.Clients.update(_id, { 'personalData.services': services })
  },

  sessionsBonus(context, client, voucher, offer) {
    giveSoldVoucher(context, client._id, voucher, offer._id)
  },
}
