import { mayUseClient, offersToClients, refuse, type Client } from '@/records'
import {
  DAY_LIMITS,
  dayAsPlanned,
  dayInLanguage,
  FOOD_TYPES,
  GRAMS,
  isShownToClient,
  PLAN_LIMITS,
  planInLanguage,
  planOf,
  plansOf,
  type ClientPlan,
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
  // Negative for a meal of an older day that its plan no longer had.
  ...is.partial({ mealId: is.whole(-PLAN_LIMITS.meals) }).entries,
  // `option` is -1 where none was noted.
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

/** The caller's own nutrition day, if the professional shows it to the client. */
function shownDay(context: ReadContext, _id: string) {
  const { store, client } = context
  if (!client || !offersNutrition(context)) return undefined
  return store.CalEventsNutrition.findOne({ ...nutritionShownToClient(context, client), _id })
}

/**
 * What the client has eaten is still accepted if the day was deleted or moved, or its plan or all of nutrition
 * hidden, while the client was filling it in.
 */
function mayRecordDay(context: ReadContext, day: NutritionCalendarEvent): boolean {
  const { store } = context
  // The day's own client record decides: the client may have joined another professional meanwhile.
  const client = store.Clients.get(day.clientId)
  if (!mayUseClient(context, client)) return false
  if (day.completed) return !day.removed
  const mayHaveChanged = day.updatedAt > day.createdAt
  return (
    mayHaveChanged ||
    store.CalEventsNutrition.count({ ...nutritionShownToClient(context, client), _id: day._id }) > 0
  )
}

/** The client's entry for that day by that plan, also one that is not on the calendar. */
function dayByPlan(context: ReadContext, client: Client, nutritionPlanId: string, day: string) {
  const zone = zoneOf(leaderOfCaller(context))
  const his = { clientId: client._id, nutritionPlanId }
  const [recorded] = plannedIn(zone, daysIn(zone, day), (date) =>
    context.store.CalEventsNutrition.find({ ...nutritionShownToClient(context, client, date), ...his }),
  )
  return recorded
}

/** The client's entry for that day by that plan, which is added if there is none. */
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

/**
 * The name of a plan by which the client may record a day. If the plan was hidden or taken away while the client was
 * filling in the day, the name comes from the entry that was stored for this case.
 */
function planToRecord({ store }: ReadContext, client: Client, nutritionPlanId: string): string | undefined {
  const plan = planOf(client, nutritionPlanId)
  if (plan && isShownToClient(plan)) return plan.name
  const shown = { clientId: client._id, nutritionPlanId, userVisibility: { $ne: false } }
  return store.CalEventsNutrition.findOne(shown)?.title
}

/** The day as its client reads it. Its foods are stored under the names that they have in the plan. */
function inClientsLanguage({ store, language }: ReadContext, day: NutritionCalendarEvent) {
  const result = day.result && dayInLanguage(day.result, language, (id) => store.Food.get(id))
  return { ...day, result }
}

const inLanguageOf = ({ store, language }: ReadContext, plan: ClientPlan) =>
  planInLanguage(plan, language, (id) => store.Food.get(id))

function record(context: Context, day: NutritionCalendarEvent, result: DayResult): void {
  const { store } = context
  if (!day.removed) context.refuseIfChangedSince(day)
  const plan = planOf(store.Clients.get(day.clientId)!, day.nutritionPlanId ?? '')
  store.CalEventsNutrition.update(day._id, {
    result: plan ? dayAsPlanned(result, plan) : result,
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
  /** The only way by which clients get their plans: a client's own record is sent without them. */
  nutritionPlansOfClient: query({
    who: theClient,
    args: [],
    run(context) {
      if (!offersNutrition(context)) return []
      return plansOf(context.client)
        .filter(isShownToClient)
        .map((plan) => inLanguageOf(context, plan))
    },
  }),

  /**
   * A day that is still to be recorded comes with its plan: the plan may be hidden by now, and the days before that stay
   * with the client.
   */
  nutritionDayOfClient: query({
    who: theClient,
    args: [is.id],
    run(context, _id) {
      const day = shownDay(context, _id)
      if (!day) return null
      const plan = day.completed ? undefined : planOf(context.client, day.nutritionPlanId ?? '')
      return { ...inClientsLanguage(context, day), plan: plan && inLanguageOf(context, plan) }
    },
  }),

  nutritionDayByPlan: query({
    who: theClient,
    args: [is.id, is.day],
    run(context, planId, date) {
      const day = offersNutrition(context) && dayByPlan(context, context.client, planId, date)
      return day ? inClientsLanguage(context, day) : null
    },
  }),

  /**
   * Stores what the client has eaten, also as a correction. If the day was moved while the client was filling it in,
   * `begunDay` is the day on which the client began: the result is stored there, and the moved day is still to come.
   * Answers the id of the record.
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
   * Records a day by a plan that need not be on the client's calendar, such as one that was bought. `sentDay` is the
   * day on the client's page, which may be over when the result is sent. Answers the id of the record.
   */
  setNutritionTodayResult: method({
    who: theClient,
    args: [is.id, dayResult, is.optional(is.day)],
    run(context, nutritionPlanId, result, sentDay) {
      const { client, now } = context
      const title = planToRecord(context, client, nutritionPlanId) ?? refuse('client-plan-gone')
      // Today by the client's own clock: where the client is, it may already be tomorrow.
      const today = dayIn(zoneOnScreen(context), now)
      const day = sentDay && sentDay < today ? sentDay : today
      const type = 'uncalendarNutrition'
      const recorded = dayToRecord(context, { type, title, nutritionPlanId }, day)
      record(context, recorded, result)
      return recorded._id
    },
  }),
}
