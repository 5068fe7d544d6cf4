import { isToday } from '@/areas/forms'
import type { AnyTask } from '@/records/planning'
import { qvCall } from '@/shell/live'

/**
 * Sends only the date, so that a result which has arrived meanwhile isn't overwritten. A questionnaire is also sent
 * to the client, or taken back, to match its new day.
 */
export async function moveTask(task: AnyTask, date: Date): Promise<void> {
  await qvCall('updateEventToClient', { date }, task._id)
  if (task.type !== 'programForm') return
  const moved = { ...task, date }
  await qvCall('editFormFromCalEventDate', task.clientId, moved, isToday(date) || null)
}
