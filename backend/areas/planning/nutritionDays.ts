import { mayUseClient, refuse } from '@/records'
import { isShownToClient, planOf } from '@/records/nutrition'
import {
  dayMeant,
  withDaysAround,
  type NewNutritionDay,
  type NutritionCalendarEvent,
} from '@/records/planning'
import { staff, type StaffContext } from '@backend/access'
import { withdrawReport } from '@backend/areas/dashboard/recentActivity/entries'
import { is, method, type Context } from '@backend/engine'
import { taskToDelete } from './access'

export const ownNutritionDay = is.record(
  'CalEventsNutrition',
  (context, day) => !day.removed && mayUseClient(context, context.store.Clients.get(day.clientId)),
)

/**
 * An entry that this client already has for the same plan and day, which is then updated instead of adding a second.
 * Days of a program are left alone.
 */
function existingDayToReuse({ store }: Context, planned: NewNutritionDay) {
  const { clientId, nutritionPlanId, type, date, removed, idClientProgram } = planned
  if (type !== 'nutritionPlan' || removed) return undefined
  const day = dayMeant('UTC', date)
  const his = { clientId, nutritionPlanId, date: withDaysAround({ $gte: date, $lt: date }), removed: false }
  return store.CalEventsNutrition.find(his).find((before) => {
    const isFree = before.type === 'uncalendarNutrition' ? before.completed : !idClientProgram
    return isFree && !before.idClientProgram && dayMeant('UTC', before.date) === day
  })
}

export function addNutritionDays(context: Context, days: NewNutritionDay[]): void {
  const { store, now, newId } = context
  for (const day of days) {
    const before = existingDayToReuse(context, day)
    const series = { repeatNutrition: undefined, daysRepeat: undefined }
    if (before) store.CalEventsNutrition.update(before._id, { ...series, ...day, updatedAt: now })
    else {
      const open = { completed: false, createdAt: now, updatedAt: now }
      store.CalEventsNutrition.insert({ removed: false, ...day, ...open, _id: newId() })
    }
  }
}

export function removeNutritionDays(context: Context, days: NutritionCalendarEvent[]): void {
  for (const { _id } of days) {
    context.store.CalEventsNutrition.update(_id, { removed: true, updatedAt: context.now })
    withdrawReport(context, _id)
  }
}

/** What a nutrition day copies from its plan, taken from the client's own copy of the plan as it is now. */
export function aboutPlan({ store }: Context, clientId: string, nutritionPlanId: string) {
  const plan = planOf(store.Clients.get(clientId), nutritionPlanId) ?? refuse('client-plan-gone')
  const type = 'nutritionPlan' as const
  return { type, nutritionPlanId, title: plan.name, userVisibility: isShownToClient(plan) }
}

/** Whether the client already has another entry by the same plan on that date: one is enough. */
function hasPlanOn(
  { store }: Context,
  { _id, clientId, nutritionPlanId }: NutritionCalendarEvent,
  date: Date,
) {
  if (!nutritionPlanId) return false
  const around = { $gte: date, $lt: new Date(date.getTime() + 1) }
  const same = { clientId, nutritionPlanId, date: withDaysAround(around), removed: false, _id: { $ne: _id } }
  return store.CalEventsNutrition.find(same).some(
    (day) => dayMeant('UTC', day.date) === dayMeant('UTC', date),
  )
}

/** The copy is open, and belongs to no series. As with other tasks, a change of the program doesn't concern it. */
export function copyNutritionDay(context: StaffContext, day: NutritionCalendarEvent, date: Date): void {
  const isOnItsDay = dayMeant('UTC', day.date) === dayMeant('UTC', date)
  if ((day.nutritionPlanId && isOnItsDay) || hasPlanOn(context, day, date)) return
  const { clientId, type, title, nutritionPlanId, userVisibility, programOrigin } = day
  context.store.CalEventsNutrition.insert({
    ...{ clientId, type, title, userVisibility, programOrigin, removed: false },
    ...(nutritionPlanId && aboutPlan(context, clientId, nutritionPlanId)),
    _id: context.newId(),
    professionalId: context.professional._id,
    date,
    completed: false,
    createdAt: context.now,
    updatedAt: context.now,
  })
}

export const nutritionDays = {
  updateEventNutriToClient: method({
    who: staff,
    args: [is.object({ date: is.date }), ownNutritionDay],
    run(context, { date }, day) {
      if (day.completed) refuse('task-done')
      if (hasPlanOn(context, day, date)) return removeNutritionDays(context, [day])
      const { clientId, nutritionPlanId } = day
      context.store.CalEventsNutrition.update(day._id, {
        ...(nutritionPlanId && aboutPlan(context, clientId, nutritionPlanId)),
        date,
        updatedAt: context.now,
      })
    },
  }),

  removeEventNutritionToClient: method({
    who: staff,
    args: [is.object({ _calEventNutrition: taskToDelete(ownNutritionDay) })],
    run: (context, { _calEventNutrition: day }) => removeNutritionDays(context, [day]),
  }),
}
