import { businessName, teamAround } from '@/records'
import { exerciseIdsOf, itemsOf } from '@/records/training'
import { signedIn } from '@backend/access'
import { maySeeTask } from '@backend/areas/planning/visible'
import { is, publication, query } from '@backend/engine'

const taskId = is.optional(is.id, '')

/** For a task that is gone or not the caller's to see, all get ready with nothing. */
export const opening = {
  /** One whole task of any kind. */
  calEventOfClient: publication({
    who: signedIn,
    args: [taskId],
    run: (context, _id) =>
      maySeeTask(context, context.store.CalEvents.get(_id)) ? [{ from: 'CalEvents', where: { _id } }] : [],
  }),

  /** What the view of a completed workout needs besides the task. */
  getCalWorkout: query({
    who: signedIn,
    args: [taskId],
    run(context, _id) {
      const task = context.store.CalEvents.get(_id)
      const professional = maySeeTask(context, task) && context.store.Professionals.get(task.professionalId)
      return { business: professional ? businessName(professional) : '' }
    },
  }),

  /** What the library says about a workout's exercises, also about those that it has lost since. */
  exercisesOfCalEvent: publication({
    who: signedIn,
    args: [taskId],
    run(context, _id) {
      const task = context.store.CalEvents.get(_id)
      if (!maySeeTask(context, task) || task.type !== 'workout') return []
      const where = {
        _id: { $in: exerciseIdsOf(itemsOf(task.workout)) },
        // Whoever plans a workout may write any id into it.
        $or: [{ public: true }, { team: teamAround(context) ?? '' }],
      }
      return [{ from: 'Exercises', where, fields: ['name', 'description', 'url', 'images', 'thumbnailUrl'] }]
    },
  }),
}
