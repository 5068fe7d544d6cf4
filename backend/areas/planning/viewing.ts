import { mayUseClient } from '@/records'
import { exerciseIdsOf } from '@/records/training'
import { leaderOfStaff, mailClientOrRefuse, ownClient, senderOf, staff, approvedItems } from '@backend/access'
import { visibleExercises } from '@backend/areas/training/exercises/visible'
import { workoutShape } from '@backend/areas/training/workouts/shape'
import { is, method, publication, query } from '@backend/engine'
import { workoutMail } from './workoutMail'

export const viewing = {
  /**
   * The whole task, and what it is shown with. If the task is deleted while somebody looks at it, nothing is sent any
   * more.
   */
  viewedCalEvent: publication({
    who: staff,
    args: [is.id],
    run(context, _id) {
      const { store, team } = context
      const task = store.CalEvents.get(_id)
      if (!task || task.removed || !mayUseClient(context, store.Clients.get(task.clientId))) return []
      const activity = task.type === 'cardio' ? task.cardioLibraryId : undefined
      return [
        { from: 'CalEvents', where: { _id } },
        {
          from: 'Clients',
          where: { _id: task.clientId },
          fields: ['evolution.metrics', 'personalData.forms'],
        },
        { from: 'Programs', where: { _id: task.programOrigin ?? '', team }, fields: ['name'] },
        { from: 'Cardio', where: { _id: activity ?? '' }, fields: ['image'] },
      ]
    },
  }),

  /**
   * Which of a workout's exercises are gone from the library. An exercise that is only hidden from the caller, or
   * away for review, is not gone.
   */
  removedExercises: query({
    who: staff,
    args: [is.list(is.id, 1000)],
    run({ store, team }, ids) {
      const standing = approvedItems({ store }, team)
      return ids.filter((_id) => store.Exercises.count({ _id, ...standing }) === 0)
    },
  }),

  sendPrintWorkout: method({
    who: staff,
    args: [is.object({ _id: ownClient }), is.ignored<object>(), workoutShape],
    run(context, { _id: client }, _professional, workout) {
      const sender = senderOf(context, leaderOfStaff(context))
      const language = context.store.Users.get(client.userId)?.profile.language ?? context.language
      const people = { name: client.personalData.name, professional: sender.name }
      const ids = exerciseIdsOf(workout.exercises)
      const library = context.store.Exercises.find(visibleExercises(context, ids))
      mailClientOrRefuse(context, client, { sender, ...workoutMail(language, workout, people, library) })
    },
  }),
}
