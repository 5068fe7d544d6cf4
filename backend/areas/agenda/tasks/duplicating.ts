import { refuse } from '@/records'
import { isNutritionDay, whyTooLate, zoneOf, type CalendarEvent, type NewTask } from '@/records/planning'
import { itemsOf, withoutResults } from '@/records/training'
import { staff } from '@backend/access'
import { ownTask } from '@backend/areas/planning/access'
import { kindOf } from '@backend/areas/planning/kinds'
import { copyNutritionDay, ownNutritionDay } from '@backend/areas/planning/nutritionDays'
import { addTask } from '@backend/areas/planning/writing'
import { is, method } from '@backend/engine'
import { itemToChange } from '../access'
import { copySession } from '../writing/sessions'

function planOf(task: CalendarEvent): NewTask {
  const content = kindOf(task).copied ?? refuse('not-allowed')
  const copied: Record<string, boolean> = {
    type: true,
    clientId: true,
    title: true,
    programOrigin: true,
    ...content,
  }
  const plan = Object.fromEntries(Object.entries(task).filter(([field]) => copied[field])) as NewTask
  if (plan.type !== 'workout') return plan
  const { resultGeneral: _result, images: _images, ...workout } = plan.workout
  return { ...plan, workout: { ...workout, exercises: withoutResults(itemsOf(workout)) } }
}

export const duplicatingTasks = {
  duplicateCalEventByDate: method({
    who: staff,
    // The record itself tells whether it is a day of eating.
    args: [is.either([ownTask, ownNutritionDay]), is.moment, is.ignored<boolean>()],
    run(context, task, date) {
      if (isNutritionDay(task)) return copyNutritionDay(context, task, date)
      if (task.type === 'liveSession')
        return copySession(context, itemToChange(context, task.type, task.payload._id), date)
      const why = whyTooLate(zoneOf(context.professional), task.type, date, context.now)
      if (why) refuse(why)
      addTask(context, { ...planOf(task), professionalId: context.professional._id, date })
    },
  }),
}
