import { refuse } from '@/records'
import { maySeeTask } from '@backend/areas/planning/visible'
import { is } from '@backend/engine'

/** The id of a workout task that the caller may do: his own, or that of a client whom he looks after. */
export const workoutTask = is.made(is.record('CalEvents', maySeeTask), (task) =>
  task.type === 'workout' ? task : refuse('invalid-argument'),
)
