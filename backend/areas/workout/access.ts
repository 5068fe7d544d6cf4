import { refuse } from '@/records'
import { mayRecordTask } from '@backend/areas/planning/visible'
import { is } from '@backend/engine'

/**
 * The id of a workout task that the caller may do: one of the caller's own, or of a client whom the caller looks
 * after.
 */
export const workoutTask = is.transformed(is.record('CalEvents', mayRecordTask), (task) =>
  task.type === 'workout' ? task : refuse('invalid-argument'),
)
