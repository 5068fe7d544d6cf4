import { refuse } from '@/records'
import { isTooLate, zoneOf } from '@/records/planning'
import { staff } from '@backend/access'
import { is, method } from '@backend/engine'
import { ownTask } from './access'
import { changeTask } from './writing'

export const editing = {
  /** Only what arrives is changed: the screen's copy may be older than the client's result. */
  updateEventToClient: method({
    who: staff,
    args: [is.object({ date: is.moment }), ownTask],
    run(context, { date }, task) {
      if (isTooLate(zoneOf(context.professional), task.type, date, context.now)) refuse('form-in-the-past')
      changeTask(context, task, { date })
    },
  }),
}
