/*
 * Copies one calendar record to another date, by a path that depends on its kind: nutrition days
 * and sessions have copy functions of their own, while other tasks become a new task built from
 * planOf.
 */
import { refuse } from '@/records'
import { isNutritionDay, whyTooLate } from '@/records/planning'
import { staff } from '@backend/access'
import { ownTask } from '@backend/areas/planning/access'
import { planOf } from '@backend/areas/planning/kinds'
import { copyNutritionDay, ownNutritionDay } from '@backend/areas/planning/nutritionDays'
import { addTask } from '@backend/areas/planning/writing'
import { is, method } from '@backend/engine'
import { itemToChange } from '../access'
import { copySession } from '../writing/sessions'

export const duplicatingTasks = {
  duplicateCalEventByDate: method({
    who: staff,
    // The record itself tells whether it is a day of eating.
    args: [is.either([ownTask, ownNutritionDay]), is.date, is.ignored<boolean>()],
    run(context, task, date) {
      if (isNutritionDay(task)) return copyNutritionDay(context, task, date)
      // The task only points to its session, so the session itself is copied.
      if (task.type === 'liveSession')
        return copySession(context, itemToChange(context, task.type, task.payload._id), date)
      const why = whyTooLate(task.type, date, context.now)
      if (why) refuse(why)
      const plan = planOf(task) ?? refuse('not-allowed')
      const { clientId, programOrigin } = task
      // The plan is spread first, so the client, origin and date given here win. The copy gets the
      // caller as its professional.
      addTask(context, { ...plan, clientId, programOrigin, professionalId: context.professional._id, date })
    },
  }),
}
