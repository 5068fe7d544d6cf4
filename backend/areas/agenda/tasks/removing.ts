import { isStaff, refuse } from '@/records'
import { signedIn } from '@backend/access'
import { ownTask, taskToDelete } from '@backend/areas/planning/access'
import { removeTasks } from '@backend/areas/planning/writing'
import { method } from '@backend/engine'
import { cancelBookings } from '../bookings/booking'

export const removingTasks = {
  /** A client takes back only what he has written down himself. */
  removeEventToClient: method({
    who: signedIn,
    args: [taskToDelete(ownTask)],
    run(context, task) {
      if (!isStaff(context.user) && task.type !== 'registerActivity') refuse('not-allowed')
      // A session's task stands for a booking, and goes with it.
      if (task.type === 'liveSession') cancelBookings(context, [task.payload], [task.clientId])
      else removeTasks(context, [task])
    },
  }),
}
