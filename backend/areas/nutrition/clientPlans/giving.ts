import {
  adaptedCopyOf,
  contentOfPlan,
  isShownToClient,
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
type Plan = PlanContent & { _id: string } & Pick<ClientPlan, 'copyOf' | 'adapted'>

const holds = ({ store }: Context, clientId: string, planId: string) =>
  !!planOf(store.Clients.get(clientId), planId)

function changePlans(
  { store }: Context,
  clientId: string,
  change: (plans: ClientPlan[]) => ClientPlan[],
): void {
  store.Clients.update(clientId, { 'nutrition.plan': change(plansOf(store.Clients.get(clientId))) })
}

const copyFor = ({ now }: Context, plan: Plan, userVisibility: boolean): ClientPlan => ({
  ...contentOfPlan(plan),
  ...{ _id: plan._id, copyOf: plan.copyOf, adapted: !!plan.adapted },
  ...{ userVisibility, createdAt: now, updatedAt: now },
})

/** Does nothing if the client already has a copy of the plan: it may have been adapted to the client. */
export function givePlan(context: Context, clientId: string, plan: Plan, userVisibility = true): void {
  if (holds(context, clientId, plan._id)) return
  changePlans(context, clientId, (plans) => [...plans, copyFor(context, plan, userVisibility)])
}

/** Gives the client a library plan, unless he has an adapted copy. Returns the id of the copy that he is to follow. */
export function giveLibraryPlan(context: Context, clientId: string, plan: Plan): string {
  const adapted = adaptedCopyOf(context.store.Clients.get(clientId), plan._id)
  if (adapted) return adapted._id
  givePlan(context, clientId, plan)
  return plan._id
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
 * unless he already has the same one. A copy that was adapted to the client holds for all versions of its plan: what
 * was taken out of it may be something that he is allergic to.
 */
export function givePlansOfProgram(context: Context, clientId: string, wanted: PlanOfProgram[]): string[] {
  const client = context.store.Clients.get(clientId)
  const before = plansOf(client)
  const nameFor = namesBeside([...before, ...wanted.flatMap(({ plan }) => plan ?? [])])
  const held = new Set(before.map(({ _id }) => _id))
  const hasOwn = wanted.some(({ own }) => own)
  const versions = new Map(hasOwn ? before.map((plan) => [versionOf(plan), plan._id]) : [])
  const given: ClientPlan[] = []

  function give(plan: Plan): string {
    held.add(plan._id)
    given.push(copyFor(context, plan, true))
    return plan._id
  }
  function giveVersion(own: PlanContent, copyOf: string): string {
    const _id = give({ ...own, name: nameFor(own.name), _id: context.newId(), copyOf })
    versions.set(versionOf(own), _id)
    return _id
  }
  const hiddenStandIns = new Set<string>()
  const ids = wanted.map(({ planId, plan, own }) => {
    const heldId = own ? versions.get(versionOf(own)) : held.has(plan!._id) ? plan!._id : undefined
    const adapted = adaptedCopyOf(client, planId)
    if (!adapted) return heldId ?? (own ? giveVersion(own, planId) : give(plan!))
    const replaced = planOf(client, heldId)
    if (!isShownToClient(adapted) && (!replaced || isShownToClient(replaced))) hiddenStandIns.add(adapted._id)
    return adapted._id
  })
  if (given.length > 0) changePlans(context, clientId, (plans) => [...plans, ...given])
  // The client would see the plans that these replace. The coach may have hidden her adapted copy when it was over.
  if (hiddenStandIns.size > 0) showPlans(context, clientId, [...hiddenStandIns], true)
  return ids
}

/** Equal for plans with the same content, whatever they are called: their fields come in the order of `planShape`. */
const versionOf = (plan: PlanContent) => JSON.stringify({ ...contentOfPlan(plan), name: '' })

/**
 * Removes a program's own versions of plans once none of their days is left, unless they were adapted to the client.
 * The `days` are those of one client that have just been removed.
 */
export function dropProgramVersions(context: Context, days: NutritionCalendarEvent[]): void {
  const { store } = context
  const clientId = days[0]?.clientId
  if (!clientId) return
  const standing = store.CalEventsNutrition.find({ clientId, removed: false })
  const inUse = new Set(standing.map(({ nutritionPlanId }) => nutritionPlanId))
  const made = new Set(days.map(({ nutritionPlanId, createdAt }) => `${nutritionPlanId} ${+createdAt}`))
  const isLeft = ({ _id, createdAt, adapted }: ClientPlan) =>
    !inUse.has(_id) && made.has(`${_id} ${+createdAt}`) && !adapted && !store.NutritionPlans.get(_id)
  if (plansOf(store.Clients.get(clientId)).some(isLeft))
    changePlans(context, clientId, (plans) => plans.filter((plan) => !isLeft(plan)))
}

/**
 * Gives the client each plan of the group under its name for clients. A plan of that name that the client already has
 * is kept: it may have been adapted, to an allergy for instance, and the library's beside it would be taken for it. So
 * is an adapted copy that was given another name. Answers the ids of the client's copies.
 */
export function giveGroup(context: Context, clientId: string, group: NutritionPlanGroup): string[] {
  const client = context.store.Clients.get(clientId)
  return group.planes.flatMap((entry) => {
    const plan = context.store.NutritionPlans.get(entry.id)
    if (!plan) return []
    const content = { ...contentOfPlan(plan), name: entry.name.trim() || plan.name }
    const isCopy = ({ _id }: ClientPlan) => _id === plan._id || !context.store.NutritionPlans.get(_id)
    const held =
      plansOf(client).find(
        (one) => (isCopy(one) && one.name === content.name) || same(contentOfPlan(one), content),
      ) ?? adaptedCopyOf(client, plan._id)
    if (held) return held._id
    const _id = holds(context, clientId, plan._id) ? context.newId() : plan._id
    givePlan(context, clientId, { ...content, _id, copyOf: plan._id })
    return _id
  })
}

/** If the plan gets a new name, the days that are still to come get it too. */
export function rewritePlan(context: Context, clientId: string, plan: Plan): void {
  const before = planOf(context.store.Clients.get(clientId), plan._id)
  const rewritten = ({ _id, copyOf, userVisibility, createdAt }: ClientPlan): ClientPlan => ({
    ...contentOfPlan(plan),
    _id,
    copyOf,
    adapted: true,
    userVisibility,
    createdAt,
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
