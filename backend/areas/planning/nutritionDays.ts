import { mayUseClient, refuse } from '@/records'
import type { NewNutritionDay, NutritionCalendarEvent } from '@/records/planning'
import { staff, type StaffContext } from '@backend/access'
import { withdrawReport } from '@backend/areas/dashboard/recentActivity/entries'
import { is, method, type Context } from '@backend/engine'
import { taskToDelete } from './access'

export const ownNutritionDay = is.record(
  'CalEventsNutrition',
  (context, day) => !day.removed && mayUseClient(context, context.store.Clients.get(day.clientId)),
)

export function addNutritionDays({ store, now, newId }: Context, days: NewNutritionDay[]): void {
  const open = { completed: false, removed: false, createdAt: now, updatedAt: now }
  for (const day of days) store.CalEventsNutrition.insert({ ...day, ...open, _id: newId() })
}

export function removeNutritionDays(context: Context, days: NutritionCalendarEvent[]): void {
  for (const { _id } of days) {
    context.store.CalEventsNutrition.update(_id, { removed: true, updatedAt: context.now })
    withdrawReport(context, _id)
  }
}

/** The copy is open, and belongs to no series. */
export function copyNutritionDay(context: StaffContext, day: NutritionCalendarEvent, date: Date): void {
  const { result: _result, repeatNutrition: _series, daysRepeat: _days, ...planned } = day
  context.store.CalEventsNutrition.insert({
    ...planned,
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
    args: [is.object({ date: is.moment }), ownNutritionDay],
    run({ store, now }, { date }, day) {
      if (day.completed) refuse('task-done')
      store.CalEventsNutrition.update(day._id, { date, updatedAt: now })
    },
  }),

  removeEventNutritionToClient: method({
    who: staff,
    args: [is.object({ _calEventNutrition: taskToDelete(ownNutritionDay) })],
    run: (context, { _calEventNutrition: day }) => removeNutritionDays(context, [day]),
  }),
}
