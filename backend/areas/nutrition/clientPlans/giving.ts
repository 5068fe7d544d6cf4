import {
  contentOfPlan,
  planOf,
  plansOf,
  type ClientPlan,
  type NutritionPlanGroup,
  type PlanContent,
} from '@/records/nutrition'
import { daysIn } from '@/records/planning'
import { same } from '@/store'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import type { Context } from '@backend/engine'

/** How a client's plans are written, also from jobs. Who may do so has been checked before. */
type Plan = PlanContent & { _id: string }

const holds = ({ store }: Context, clientId: string, planId: string) =>
  !!planOf(store.Clients.get(clientId), planId)

function changePlans(
  { store }: Context,
  clientId: string,
  change: (plans: ClientPlan[]) => ClientPlan[],
): void {
  store.Clients.update(clientId, { 'nutrition.plan': change(plansOf(store.Clients.get(clientId))) })
}

/** A copy that he has already stays as it is: it may have been adapted to him. */
export function givePlan(context: Context, clientId: string, plan: Plan): void {
  if (holds(context, clientId, plan._id)) return
  const { now } = context
  const copy = { ...contentOfPlan(plan), _id: plan._id, userVisibility: true, createdAt: now, updatedAt: now }
  changePlans(context, clientId, (plans) => [...plans, copy])
}

/** Each plan under its name for clients. Where he has it in another form it comes beside that; in the same, not again. */
export function giveGroup(context: Context, clientId: string, group: NutritionPlanGroup): void {
  const before = plansOf(context.store.Clients.get(clientId)).map(contentOfPlan)
  for (const entry of group.planes) {
    const plan = context.store.NutritionPlans.get(entry.id)
    if (!plan) continue
    const content = { ...contentOfPlan(plan), name: entry.name.trim() || plan.name }
    if (before.some((held) => same(held, content))) continue
    const _id = holds(context, clientId, plan._id) ? context.newId() : plan._id
    givePlan(context, clientId, { ...content, _id })
  }
}

export function rewritePlan(context: Context, clientId: string, plan: Plan): void {
  const rewritten = ({ _id, userVisibility, createdAt }: ClientPlan): ClientPlan => ({
    ...contentOfPlan(plan),
    _id,
    userVisibility,
    createdAt,
    updatedAt: context.now,
  })
  changePlans(context, clientId, (plans) => plans.map((one) => (one._id === plan._id ? rewritten(one) : one)))
}

/** The days of a plan carry its flag too, so that a client's lists need not look at the plans. */
export function showPlans(
  context: Context,
  clientId: string,
  planIds: string[],
  userVisibility: boolean,
): void {
  const { CalEventsNutrition: days } = context.store
  changePlans(context, clientId, (plans) =>
    plans.map((plan) => (planIds.includes(plan._id) ? { ...plan, userVisibility } : plan)),
  )
  const changed = { clientId, nutritionPlanId: { $in: planIds }, userVisibility: { $ne: userVisibility } }
  for (const { _id, completed, updatedAt } of days.find(changed))
    days.update(_id, { userVisibility, updatedAt: completed ? updatedAt : context.now })
}

/** Its days from today on go with it, but for one that he has recorded. */
export function takePlan(context: Context, clientId: string, planId: string): void {
  if (!holds(context, clientId, planId)) return
  const { store, now } = context
  changePlans(context, clientId, (plans) => plans.filter(({ _id }) => _id !== planId))

  const { $gte } = daysIn(zoneOfClient(store, clientId), now)
  const coming = {
    clientId,
    date: { $gte },
    nutritionPlanId: planId,
    completed: { $ne: true },
    removed: false,
  }
  for (const { _id } of store.CalEventsNutrition.find(coming))
    store.CalEventsNutrition.update(_id, { removed: true, updatedAt: now })
}
