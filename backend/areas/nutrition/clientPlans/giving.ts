import { createHash } from 'node:crypto'
import {
  contentOfPlan,
  isShownToClient,
  lacksFoodOf,
  PLAN_LIMITS,
  planOf,
  plansOf,
  type ClientPlan,
  type NutritionPlanGroup,
  type PlanContent,
} from '@/records/nutrition'
import { daysIn, type NutritionCalendarEvent } from '@/records/planning'
import { same } from '@/store'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import { addNutritionDays } from '@backend/areas/planning/nutritionDays'
import type { Context } from '@backend/engine'

/** These functions write a client's plans, also from jobs. They check no rights: their callers have done so. */
type Plan = PlanContent & Pick<ClientPlan, '_id' | 'madeFrom'>

function changePlans(
  { store }: Context,
  clientId: string,
  change: (plans: ClientPlan[]) => ClientPlan[],
): void {
  store.Clients.update(clientId, { 'nutrition.plan': change(plansOf(store.Clients.get(clientId))) })
}

const copyFor = ({ now }: Context, plan: Plan, userVisibility: boolean): ClientPlan => ({
  ...contentOfPlan(plan),
  _id: plan._id,
  madeFrom: plan.madeFrom,
  lacksFood: false,
  userVisibility,
  createdAt: now,
  updatedAt: now,
})

/** Does nothing if the client already has a copy of the plan: it may have been changed for the client. */
export function givePlan(context: Context, clientId: string, plan: Plan, userVisibility = true): void {
  if (planOf(context.store.Clients.get(clientId), plan._id)) return
  changePlans(context, clientId, (plans) => [...plans, copyFor(context, plan, userVisibility)])
}

/** Returns a function that numbers a name which is taken: two copies of one template could not be told apart otherwise. */
export function namesBeside(plans: Pick<PlanContent, 'name'>[]): (name: string) => string {
  const taken = new Set(plans.map(({ name }) => name))
  const counts = new Map<string, number>()
  return (name) => {
    let [free, count] = [name, counts.get(name) ?? 1]
    while (taken.has(free)) free = `${name.slice(0, PLAN_LIMITS.name - 6)} ${++count}`
    taken.add(free)
    counts.set(name, count)
    return free
  }
}

/** What a task of a program asks for: the library's plan `planId`, or the program's `own` version of it. */
export interface PlanOfProgram {
  planId: string
  plan?: Plan
  own?: PlanContent
}

/**
 * Gives the client all plans of a program at once, since there may be very many, and returns the ids of the client's
 * copies. If the program has its own version of a plan, the client gets it as a separate plan beside the library's,
 * or goes on with the copy of that version from before, also if it was changed for the client. If food was taken out of
 * the client's copy of the library's plan, that copy takes the place of the version, because of a possible allergy.
 */
export function givePlansOfProgram(context: Context, clientId: string, wanted: PlanOfProgram[]): string[] {
  const before = plansOf(context.store.Clients.get(clientId))
  const nameFor = namesBeside([...before, ...wanted.flatMap(({ plan }) => plan ?? [])])
  const held = new Map(before.map((plan) => [plan._id, plan]))
  const versions = new Map<string, ClientPlan>()
  if (wanted.some(({ own }) => own)) {
    for (const plan of before) versions.set(hashOf(plan), plan)
    for (const plan of before) if (plan.changedFrom) versions.set(plan.changedFrom, plan)
  }
  const given: ClientPlan[] = []

  function give(plan: Plan): ClientPlan {
    const copy = copyFor(context, plan, true)
    held.set(copy._id, copy)
    given.push(copy)
    return copy
  }
  function giveVersion(own: PlanContent, madeFrom: string): ClientPlan {
    const copy = give({ ...own, name: nameFor(own.name), _id: context.newId(), madeFrom })
    versions.set(hashOf(own), copy)
    return copy
  }
  const toShow = new Set<string>()
  const ids = wanted.map(({ planId, plan, own }) => {
    const copy = held.get(planId)
    if (!own) return (copy ?? give(plan!))._id
    const version = versions.get(hashOf(own))
    const followed = copy?.lacksFood && !version?.lacksFood ? copy : (version ?? giveVersion(own, planId))
    const wasChanged = followed.lacksFood || followed.changedFrom
    if (wasChanged && !isShownToClient(followed)) toShow.add(followed._id)
    return followed._id
  })
  if (given.length > 0) changePlans(context, clientId, (plans) => [...plans, ...given])
  // The client would see the version that a changed copy replaces. The coach may have hidden the copy when it was over.
  if (toShow.size > 0) showPlans(context, clientId, [...toShow], true)
  return ids
}

/** Equal for plans with the same content, whatever they are called: their fields come in the order of `planShape`. */
export const hashOf = (plan: PlanContent) =>
  createHash('sha256')
    .update(JSON.stringify({ ...contentOfPlan(plan), name: '' }))
    .digest('base64url')

/**
 * Removes a program's own versions of plans once none of their days is left, unless they were changed for the client.
 * The `days` are those of one client that have just been removed.
 */
export function dropProgramVersions(context: Context, days: NutritionCalendarEvent[]): void {
  const { store } = context
  const clientId = days[0]?.clientId
  if (!clientId) return
  const standing = store.CalEventsNutrition.find({ clientId, removed: false })
  const inUse = new Set(standing.map(({ nutritionPlanId }) => nutritionPlanId))
  const made = new Set(days.map(({ nutritionPlanId, createdAt }) => `${nutritionPlanId} ${+createdAt}`))
  const isLeft = ({ _id, createdAt, updatedAt }: ClientPlan) =>
    !inUse.has(_id) &&
    made.has(`${_id} ${+createdAt}`) &&
    +updatedAt === +createdAt &&
    !store.NutritionPlans.get(_id)
  if (plansOf(store.Clients.get(clientId)).some(isLeft))
    changePlans(context, clientId, (plans) => plans.filter((plan) => !isLeft(plan)))
}

/**
 * Gives the client each plan of the group under its name for clients. A copy of that name that the client already has
 * is kept: it may have been changed for the client, and the library's plan beside it would be taken for it. What was
 * made from another plan only counts as such a copy if food was taken out of it, because of a possible allergy. A copy
 * of the plan with another name is enough if the group has no name of its own for the plan, or if food was taken out of
 * the copy. Answers the ids of the client's copies.
 */
export function giveGroup(context: Context, clientId: string, group: NutritionPlanGroup): string[] {
  const { Clients, NutritionPlans } = context.store
  const client = Clients.get(clientId)
  return group.planes.flatMap((entry) => {
    const plan = NutritionPlans.get(entry.id)
    if (!plan) return []
    const content = { ...contentOfPlan(plan), name: entry.name.trim() || plan.name }
    const copy = planOf(client, plan._id)
    if (copy && (copy.lacksFood || content.name === plan.name)) return copy._id
    // Older copies don't say from which plan they were made, so they count as copies of this one.
    const holdsName = ({ _id, madeFrom = plan._id, lacksFood }: ClientPlan) =>
      _id === plan._id || (!NutritionPlans.get(_id) && (madeFrom === plan._id || lacksFood))
    const version = hashOf(content)
    const held = plansOf(client).find(
      (one) =>
        (holdsName(one) && one.name === content.name) ||
        (one.lacksFood && (one.madeFrom === plan._id || one.changedFrom === version)) ||
        same(contentOfPlan(one), content),
    )
    if (held) return held._id
    const _id = planOf(Clients.get(clientId), plan._id) ? context.newId() : plan._id
    givePlan(context, clientId, { ...content, _id, madeFrom: plan._id })
    return _id
  })
}

/** If the plan gets a new name, the days that are still to come get it too. */
export function rewritePlan(context: Context, clientId: string, plan: Plan): void {
  const before = planOf(context.store.Clients.get(clientId), plan._id)
  const rewritten = (copy: ClientPlan): ClientPlan => ({
    ...contentOfPlan(plan),
    _id: copy._id,
    madeFrom: copy.madeFrom,
    lacksFood: copy.lacksFood || lacksFoodOf(copy, plan),
    changedFrom: copy.changedFrom ?? hashOf(copy),
    userVisibility: copy.userVisibility,
    createdAt: copy.createdAt,
    updatedAt: context.now,
  })
  changePlans(context, clientId, (plans) => plans.map((one) => (one._id === plan._id ? rewritten(one) : one)))
  if (before?.name === plan.name) return
  for (const { _id } of comingDays(context, clientId, [plan._id]))
    context.store.CalEventsNutrition.update(_id, { title: plan.name, updatedAt: context.now })
}

/**
 * The days on which the client still has to follow one of these plans. Past days and what was recorded today are the
 * client's diary.
 */
function comingDays({ store, now }: Context, clientId: string, planIds: string[]) {
  const { $gte } = daysIn(zoneOfClient(store, clientId), now)
  return store.CalEventsNutrition.find({
    clientId,
    date: { $gte },
    nutritionPlanId: { $in: planIds },
    completed: { $ne: true },
    removed: false,
  })
}

/**
 * The client may be filling in today by a plan that isn't on the calendar. An entry that is stored as removed lets
 * the client still send the result when the plan is hidden or taken away meanwhile.
 */
function letFinishToday(context: Context, clientId: string, planIds: string[]): void {
  const client = context.store.Clients.get(clientId)
  const shown = plansOf(client).filter((plan) => planIds.includes(plan._id) && isShownToClient(plan))
  const professionalId = client!.subscriptionData.professionalId
  const his = { clientId, professionalId, type: 'uncalendarNutrition', date: context.now } as const
  addNutritionDays(
    context,
    shown.map(({ _id, name }) => ({ ...his, nutritionPlanId: _id, title: name, removed: true })),
  )
}

/** The plan's coming days get `userVisibility` too, so that the client's lists need not look at the plans. */
export function showPlans(
  context: Context,
  clientId: string,
  planIds: string[],
  userVisibility: boolean,
): void {
  if (!userVisibility) letFinishToday(context, clientId, planIds)
  changePlans(context, clientId, (plans) =>
    plans.map((plan) => (planIds.includes(plan._id) ? { ...plan, userVisibility } : plan)),
  )
  for (const day of comingDays(context, clientId, planIds))
    if (day.userVisibility !== userVisibility)
      context.store.CalEventsNutrition.update(day._id, { userVisibility, updatedAt: context.now })
}

/** Also removes the plan's coming days. */
export function takePlan(context: Context, clientId: string, planId: string): void {
  letFinishToday(context, clientId, [planId])
  changePlans(context, clientId, (plans) => plans.filter(({ _id }) => _id !== planId))
  for (const { _id } of comingDays(context, clientId, [planId]))
    context.store.CalEventsNutrition.update(_id, { removed: true, updatedAt: context.now })
}
