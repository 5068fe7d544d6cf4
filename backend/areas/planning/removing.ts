import { isStaff, refuse } from '@/records'
import { signedIn } from '@backend/access'
import { cancelBookings } from '@backend/areas/agenda/bookings/booking'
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
      // A session's task stands for a booking, and goes with it.
      if (task.type === 'liveSession') cancelBookings(context, [task.payload], [task.clientId])
      else removeTasks(context, [task])
    },
  }),
}
