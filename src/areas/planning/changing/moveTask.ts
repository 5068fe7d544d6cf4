import { isToday } from '@/areas/forms'
import type { AnyTask } from '@/records/planning'
import { qvCall } from '@/shell/live'

/** Only the date is sent, so a newer result stays. A questionnaire is sent, or taken back, to fit its new day. */
export async function moveTask(task: AnyTask, date: Date): Promise<void> {
  await qvCall('updateEventToClient', { date }, task._id)
  if (task.type !== 'programForm') return
  const moved = { ...task, date }
  await qvCall('editFormFromCalEventDate', task.clientId, moved, isToday(date) || null)
}
