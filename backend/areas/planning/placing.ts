/*
 * Places a new task in a client's calendar: the sent task arrives already checked and shaped by
 * `newTask`, and who is calling decides whether it becomes planned work, a recorded activity or a
 * group workout taken up.
 */
import { isStaff, refuse } from '@/records'
import { isDayOver } from '@/records/planning'
import { pastDay, signedIn } from '@backend/access'
import { reportTask } from '@backend/areas/dashboard/recentActivity/entries'
import { method } from '@backend/engine'
import { trackAssignment } from '@backend/outside/tracking'
import { newTask } from './kinds'
import { takeUpWorkout } from './takingUp'
import { addTask, noteActivity } from './writing'

export const placing = {
  /**
   * The team places tasks. Clients only record what they have done on their own, or begin a workout of their group.
   */
  addEventToClient: method({
    who: signedIn,
    args: [newTask],
    run(context, sent) {
      // This comes before the role check below, which would refuse a client who sends a workout.
      if (context.client && sent.type === 'workout' && sent.calEventCommunityOrigin)
        return takeUpWorkout(context, context.client, sent.calEventCommunityOrigin, sent.date)
      const isOwn = sent.type === 'registerActivity'
      // Equal values mean the wrong side is calling: true and true is staff recording an activity,
      // false and false a client placing planned work.
      if (isOwn === isStaff(context.user)) refuse('not-allowed')
      const { title, date, content } = sent
      const { _id: clientId, subscriptionData } = sent.clientId
      // `fallingDue.ts` never delivers a questionnaire whose day is over.
      if (sent.type === 'programForm' && isDayOver(date, context.now)) refuse('form-in-the-past')
      const task = { ...content, clientId, title, date }
      if (!isOwn) {
        trackAssignment(context, sent.type)
        return addTask(context, { ...task, professionalId: context.professional!._id })
      }
      pastDay(date, context)
      // `content` already carries `completed: true` here.
      const activity = addTask(context, { ...task, professionalId: subscriptionData.professionalId })
      noteActivity(context, clientId)
      reportTask(context, activity)
      return activity
    },
  }),
}
