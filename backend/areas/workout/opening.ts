import { businessName } from '@/records'
import { seesGroupResult } from '@/records/groups'
import type { TaskOf } from '@/records/planning'
import { exerciseIdsOf, itemsOf, withoutComments, type WorkoutContent } from '@/records/training'
import { signedIn } from '@backend/access'
import { sharesWithGroup } from '@backend/areas/planning/takingUp'
import { mayRecordTask, maySeeTask } from '@backend/areas/planning/visible'
import { visibleExercises } from '@backend/areas/training/exercises/visible'
import { is, publication, query, type ReadContext } from '@backend/engine'

const taskId = is.optional(is.id, '')

/** If the task is deleted or not visible to the caller, these answer without records instead of refusing. */
export const opening = {
  /**
   * One whole task of any kind. A client who has left the task's group gets it without `clientPublications`, and so
   * isn't asked whether to share the result there.
   */
  calEventOfClient: publication({
    who: signedIn,
    args: [taskId],
    run(context, _id) {
      const task = context.store.CalEvents.get(_id)
      if (!maySeeTask(context, task)) return []
      const but = sharesWithGroup(context, task) ? ['asked'] : ['asked', 'clientPublications']
      return [{ from: 'CalEvents', where: { _id }, fields: { but } }]
    },
  }),

  /**
   * What the view of a completed workout needs besides the task. A caller who may see the workout only through a
   * group gets the task here, too.
   */
  getCalWorkout: query({
    who: signedIn,
    args: [taskId],
    run(context, _id): { business: string; ofGroup?: TaskOf<'workout'> } {
      const task = context.store.CalEvents.get(_id)
      const isOwn: boolean = maySeeTask(context, task)
      const ofGroup: boolean = !isOwn && seesGroupResult(context, task, context.store)
      if (task?.type !== 'workout' || !(isOwn || ofGroup)) return { business: '' }
      const professional = context.store.Professionals.get(task.professionalId)
      return {
        business: professional ? businessName(professional) : '',
        ...(ofGroup && { ofGroup: forTheGroup(task) }),
      }
    },
  }),

  /** In all languages, for workouts of which only an outline is shown. */
  exerciseNames: publication({
    who: signedIn,
    args: [is.list(is.id, 1000)],
    run: (context, ids) => [{ from: 'Exercises', where: visibleExercises(context, ids), fields: ['name'] }],
  }),

  /**
   * What the library says about a workout's exercises, also about those that were deleted from it since. A client who
   * is doing a task still gets them when the task is deleted meanwhile.
   */
  exercisesOfCalEvent: publication({
    who: signedIn,
    args: [taskId],
    run(context, _id) {
      const task = context.store.CalEvents.get(_id)
      return (maySeeTask(context, task) || mayRecordTask(context, task)) && task.type === 'workout'
        ? [exercisesOfWorkout(context, task.workout)]
        : []
    },
  }),
}

export function exercisesOfWorkout(context: ReadContext, workout: WorkoutContent) {
  return {
    from: 'Exercises',
    where: visibleExercises(context, exerciseIdsOf(itemsOf(workout))),
    fields: ['name', 'description', 'url', 'images', 'thumbnailUrl'],
  } as const
}

/** Comments on single exercises and the client's rating are for the coach, so the group doesn't get them. */
function forTheGroup(task: TaskOf<'workout'>): TaskOf<'workout'> {
  const { rate: _rate, ...resultGeneral } = task.workout.resultGeneral ?? {}
  const exercises = withoutComments(itemsOf(task.workout))
  return { ...task, workout: { ...task.workout, exercises, resultGeneral } }
}
