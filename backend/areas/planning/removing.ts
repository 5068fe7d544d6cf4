import { isStaff, refuse } from '@/records'
import { signedIn } from '@backend/access'
import { method } from '@backend/engine'
import { sentTask } from './access'
import { removeTasks } from './writing'

export const removing = {
  /** A client takes back only what he has written down himself. */
  removeEventToClient: method({
    who: signedIn,
    args: [sentTask],
    run(context, task) {
      if (!isStaff(context.user) && task.type !== 'registerActivity') refuse('not-allowed')
      removeTasks(context, [task])
    },
  }),
}
