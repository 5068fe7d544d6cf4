import { isStaff, refuse } from '@/records'
import { signedIn } from '@backend/access'
import { ownTask, taskToDelete } from '@backend/areas/planning/access'
import { removeTasks } from '@backend/areas/planning/writing'
import { method } from '@backend/engine'
import { cancelBookings } from '../bookings/booking'

export const removingTasks = {
  /** A client can delete only activities that he has entered himself. */
  removeEventToClient: method({
    who: signedIn,
    args: [taskToDelete(ownTask)],
    run(context, task) {
      if (!isStaff(context.user) && task.type !== 'registerActivity') refuse('not-allowed')
      // The task of a session stands for the client's booking, which is cancelled with it.
      if (task.type === 'liveSession')
        cancelBookings(context, [task.payload], [task.clientId], { onClientCalendar: true })
      else removeTasks(context, [task])
    },
  }),
}
