import { isStaff, refuse } from '@/records'
import { isTooLate, TASK_LIMITS as most, type NewTask } from '@/records/planning'
import { libraryItem, ownClient, pastDay, signedIn } from '@backend/access'
import { reportTask } from '@backend/areas/dashboard/recentActivity/entries'
import { ownPicture } from '@backend/areas/files/stored'
import { ownPublication } from '@backend/areas/groups/feed/access'
import { takeUpWorkout } from '@backend/areas/groups/training'
import { cardioPicture } from '@backend/areas/training/cardio'
import { workoutCopyShape } from '@backend/areas/training/workouts/shape'
import { is, method, type Shape, type Taken } from '@backend/engine'
import { trackAssignment } from '@backend/outside/tracking'
import { spokenTo, voiceNote } from './access'
import { zoneOfClient } from './compliance'
import { addTask, noteActivity } from './writing'

function kind<const Type extends string, Fields extends Record<string, Shape>>(type: Type, fields: Fields) {
  return is.object({
    type: is.exactly(type),
    clientId: ownClient,
    professionalId: is.ignored(),
    title: is.filled(most.title),
    date: is.moment,
    completed: is.ignored<boolean>(),
    ...fields,
  })
}

const text = is.text(most.text)
const amount = is.either([is.number(0), is.text(20)])

const newTask = is.kinds('type', [
  kind('workout', {
    workout: workoutCopyShape,
    calEventCommunityOrigin: is.optional(ownPublication),
    // The publication's own are copied.
    calEventCommunityGroup: is.ignored(),
    communityOriginName: is.ignored(),
  }),
  kind('bodyStats', {}),
  kind('bodyPhoto', {}),
  kind('cardio', {
    cardioLibraryId: is.optional(libraryItem('Cardio')),
    image: cardioPicture,
    cardioText: is.optional(text, ''),
    removed: is.ignored<boolean>(),
    createdAt: is.optional(is.moment),
    updatedAt: is.optional(is.moment),
  }),
  kind('videoSession', {
    videoSessionId: libraryItem('VideoSessions'),
    // The library's own are copied.
    url: is.ignored(),
    description: is.ignored(),
    duration: is.ignored<number | string>(),
    notes: is.optional(text),
  }),
  kind('programMsg', { msgText: is.optional(text, ''), content: is.optional(voiceNote) }),
  kind('programForm', { formId: is.idOf(libraryItem('Forms')), insertToday: is.optional(is.exactly(true)) }),
  kind('registerActivity', {
    payload: is.some({
      details: text,
      multimedia: is.list(is.idOf(ownPicture('resultWorkoutPhoto')), 20),
      effort: amount,
      distance: amount,
      steps: amount,
      calories: amount,
      timeHour: amount,
      timeMinute: amount,
      timeSecond: amount,
    }),
  }),
])

function taskOf(sent: Taken<typeof newTask>, professionalId: string): NewTask {
  const common = { clientId: sent.clientId._id, professionalId, title: sent.title, date: sent.date }
  switch (sent.type) {
    case 'workout':
      return { ...common, type: sent.type, workout: sent.workout }
    case 'cardio': {
      const { type, cardioLibraryId: activity, cardioText, image, createdAt, updatedAt } = sent
      return {
        ...common,
        type,
        cardioText,
        image: activity?.image ?? image,
        ...(activity && { cardioLibraryId: activity._id }),
        ...(createdAt && { createdAt }),
        ...(updatedAt && { updatedAt }),
      }
    }
    case 'videoSession': {
      const { type, videoSessionId: video, notes } = sent
      const { _id: videoSessionId, url, description } = video
      return { ...common, type, videoSessionId, url, description, ...(notes && { notes }) }
    }
    case 'programMsg':
      return sent.content
        ? { ...common, type: sent.type, msgText: null, content: spokenTo(common.clientId, sent.content) }
        : { ...common, type: sent.type, msgText: sent.msgText }
    case 'programForm': {
      const { type, formId, insertToday } = sent
      return { ...common, type, formId, ...(insertToday && { insertToday }) }
    }
    case 'registerActivity':
      return { ...common, type: sent.type, payload: sent.payload, completed: true }
    default:
      return { ...common, type: sent.type }
  }
}

export const placing = {
  /** The team plans; a client only writes down what he has done on his own, or begins a workout of his group. */
  addEventToClient: method({
    who: signedIn,
    args: [newTask],
    run(context, sent) {
      if (context.client && sent.type === 'workout' && sent.calEventCommunityOrigin)
        return takeUpWorkout(context, context.client, sent.calEventCommunityOrigin, sent.date)
      const isOwn = sent.type === 'registerActivity'
      if (isOwn === isStaff(context.user)) refuse('not-allowed')
      const { _id: clientId, subscriptionData } = sent.clientId
      if (isTooLate(zoneOfClient(context.store, clientId), sent.type, sent.date, context.now))
        refuse('form-in-the-past')
      trackAssignment(context, sent.type)
      if (!isOwn) return addTask(context, taskOf(sent, context.professional!._id))
      pastDay(sent.date, context)
      const task = addTask(context, taskOf(sent, subscriptionData.professionalId))
      noteActivity(context, clientId)
      reportTask(context, task)
      return task
    },
  }),
}
