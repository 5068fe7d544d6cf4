import { isStaff, refuse } from '@/records'
import { dayMeant, isTooLate } from '@/records/planning'
import { pastDay, signedIn } from '@backend/access'
import { reportTask } from '@backend/areas/dashboard/recentActivity/entries'
import { method } from '@backend/engine'
import { trackAssignment } from '@backend/outside/tracking'
import { zoneOfClient } from './compliance'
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
      if (context.client && sent.type === 'workout' && sent.calEventCommunityOrigin)
        return takeUpWorkout(context, context.client, sent.calEventCommunityOrigin, sent.date)
      const isOwn = sent.type === 'registerActivity'
      if (isOwn === isStaff(context.user)) refuse('not-allowed')
      const { title, date, content } = sent
      const { _id: clientId, subscriptionData } = sent.clientId
      const zone = zoneOfClient(context.store, clientId)
      if (isTooLate(zone, sent.type, dayMeant(zone, date), context.now)) refuse('form-in-the-past')
      const task = { ...content, clientId, title, date }
      if (!isOwn) {
        trackAssignment(context, sent.type)
        return addTask(context, { ...task, professionalId: context.professional!._id })
      }
      pastDay(date, context)
      const activity = addTask(context, { ...task, professionalId: subscriptionData.professionalId })
      noteActivity(context, clientId)
      reportTask(context, activity)
      return activity
    },
  }),
}
