import { mayUseClient, offersToClients, refuse, type Client } from '@/records'
import {
  DAY_LIMITS,
  FOOD_TYPES,
  GRAMS,
  isShownToClient,
  PLAN_LIMITS,
  planInLanguage,
  planOf,
  plansOf,
  type DayResult,
} from '@/records/nutrition'
import { dayIn, daysIn, plannedIn, taskDate, zoneOf, type NutritionCalendarEvent } from '@/records/planning'
import { leaderOfCaller, theClient } from '@backend/access'
import { zoneOnScreen } from '@backend/areas/accounts/whereabouts'
import { reportTask } from '@backend/areas/dashboard/recentActivity/entries'
import { addNutritionDays } from '@backend/areas/planning/nutritionDays'
import { nutritionShownToClient } from '@backend/areas/planning/visible'
import { noteActivity } from '@backend/areas/planning/writing'
import { is, method, query, type Context, type ReadContext } from '@backend/engine'
import { figure, rowId } from '../foods/shapes'

const eatenFood = is.object({
  name: is.text(200),
  type: is.oneOf([...FOOD_TYPES, 'custom']),
  completed: is.optional(is.boolean, false),
  valuesQuantity: is.object({
    quantity: is.number(0),
    ...is.partial({ energy: figure, protein: figure, carbs: figure, fat: figure, fiber: figure }).entries,
  }),
  ...is.partial({
    _id: rowId,
    measure: is.object({ name: is.text(100), value: is.either([is.exactly(GRAMS), is.number(0)]) }),
  }).entries,
})

const mealResult = is.object({
  mealName: is.text(PLAN_LIMITS.name),
  // Below 0 for a meal of an older day that its plan no longer had.
  ...is.partial({ mealId: is.whole(-PLAN_LIMITS.meals) }).entries,
  // Below 0 where none was noted.
  meal: is.object({
    option: is.whole(-1, PLAN_LIMITS.options),
    foods: is.list(eatenFood, PLAN_LIMITS.foods),
  }),
})

const dayResult = is.object({
  meals: is.list(mealResult, PLAN_LIMITS.meals),
  extraFood: is.list(eatenFood, DAY_LIMITS.extraFoods),
  water: is.whole(0, 100),
  comment: is.text(DAY_LIMITS.comment),
  showMacros: is.boolean,
})

const offersNutrition = (context: ReadContext) => offersToClients(leaderOfCaller(context), 'nutrition')

/** The caller's own day, as long as his professional shows it to him. */
function shownDay(context: ReadContext, _id: string) {
  const { store, client } = context
  if (!client || !offersNutrition(context)) return undefined
  return store.CalEventsNutrition.findOne({ ...nutritionShownToClient(context, client), _id })
}

/**
 * What he has eaten is still taken when the day was deleted or moved, or its plan or all of nutrition hidden, while he was
 * filling it in.
 */
function mayRecordDay(context: ReadContext, day: NutritionCalendarEvent): boolean {
  const { store } = context
  // He may have joined another professional meanwhile, too.
  const client = store.Clients.get(day.clientId)
  if (!mayUseClient(context, client)) return false
  if (day.completed) return !day.removed
  const mayHaveChanged = day.updatedAt > day.createdAt
  return (
    mayHaveChanged ||
    store.CalEventsNutrition.count({ ...nutritionShownToClient(context, client), _id: day._id }) > 0
  )
}

/** A day by a plan that need not stand on his calendar. */
function dayByPlan(context: ReadContext, client: Client, nutritionPlanId: string, day: string) {
  const zone = zoneOf(leaderOfCaller(context))
  const his = { clientId: client._id, nutritionPlanId }
  const [recorded] = plannedIn(zone, daysIn(zone, day), (date) =>
    context.store.CalEventsNutrition.find({ ...nutritionShownToClient(context, client, date), ...his }),
  )
  return recorded
}

/** That day by the plan, which is added where he has none. */
function dayToRecord(
  context: Context & ReturnType<typeof theClient>,
  planned: Pick<NutritionCalendarEvent, 'type' | 'title'> & { nutritionPlanId: string },
  day: string,
): NutritionCalendarEvent {
  const { client, team } = context
  const find = () => dayByPlan(context, client, planned.nutritionPlanId, day)
  const found = find()
  if (found) return found
  const date = taskDate(zoneOf(leaderOfCaller(context)), planned.type, day)
  const his = { clientId: client._id, professionalId: team, userVisibility: true }
  addNutritionDays(context, [{ ...planned, ...his, date }])
  return find()!
}

/** The name of a plan by which he may record a day. One that was hidden or taken while he was doing so left a day behind. */
function planToRecord({ store }: ReadContext, client: Client, nutritionPlanId: string): string | undefined {
  const plan = planOf(client, nutritionPlanId)
  if (plan && isShownToClient(plan)) return plan.name
  const shown = { clientId: client._id, nutritionPlanId, userVisibility: { $ne: false } }
  return store.CalEventsNutrition.findOne(shown)?.title
}

function record(context: Context, day: NutritionCalendarEvent, result: DayResult): void {
  if (!day.removed) context.refuseIfChangedSince(day)
  context.store.CalEventsNutrition.update(day._id, {
    result,
    completed: true,
    removed: false,
    updatedAt: context.now,
  })
  if (day.completed) return
  noteActivity(context, day.clientId)
  reportTask(context, day)
}

/** The client's side. */
export const recording = {
  /** The only way by which his plans reach him: his own record comes without them. */
  nutritionPlansOfClient: query({
    who: theClient,
    args: [],
    run(context) {
      if (!offersNutrition(context)) return []
      const foodOf = (id: string) => context.store.Food.get(id)
      return plansOf(context.client)
        .filter(isShownToClient)
        .map((plan) => planInLanguage(plan, context.language, foodOf))
    },
  }),

  nutritionDayOfClient: query({
    who: theClient,
    args: [is.id],
    run: (context, _id) => shownDay(context, _id) ?? null,
  }),

  nutritionDayByPlan: query({
    who: theClient,
    args: [is.id, is.day],
    run: (context, planId, day) =>
      offersNutrition(context) ? (dayByPlan(context, context.client, planId, day) ?? null) : null,
  }),

  /**
   * He may correct a day that he has recorded. One that was moved while he was filling it in comes with the day on which he
   * began: what he ate stays there, and the moved one is still to come. Answers the id of the record.
   */
  setNutritionDayResult: method({
    who: theClient,
    args: [is.record('CalEventsNutrition', mayRecordDay), dayResult, is.optional(is.day)],
    run(context, planned, result, begunDay) {
      const { type, title, nutritionPlanId } = planned
      const day =
        begunDay && nutritionPlanId
          ? dayToRecord(context, { type, title, nutritionPlanId }, begunDay)
          : planned
      record(context, day, result)
      return day._id
    },
  }),

  /**
   * A plan that he has bought or been given need not stand on his calendar. The `sentDay` is the one on his page, which may be
   * over by the time he has finished it. Answers the id of its record.
   */
  setNutritionTodayResult: method({
    who: theClient,
    args: [is.id, dayResult, is.optional(is.day)],
    run(context, nutritionPlanId, result, sentDay) {
      const { client, now } = context
      const title = planToRecord(context, client, nutritionPlanId) ?? refuse('client-plan-gone')
      // By the clocks that he reads; far away it may be tomorrow.
      const today = dayIn(zoneOnScreen(context), now)
      const day = sentDay && sentDay < today ? sentDay : today
      const type = 'uncalendarNutrition'
      const recorded = dayToRecord(context, { type, title, nutritionPlanId }, day)
      record(context, recorded, result)
      return recorded._id
    },
  }),
}
