/*
 * Names the analytics events for planning and reports that content was assigned or a task was
 * created. The kind of task selects its event in a map, and the route on which it happened is sent
 * along. Creating a task reports twice: the assignment itself, then the new task with its title.
 */
import { analyticsTrack, getRouteNameForAmplitude, trackingEvents } from '@/shell/tracking'

export const TRACKING_EVENTS = trackingEvents({
  assignContent: [
    'WO_ASSIGN',
    'PROGRESS_ASSIGN',
    'PROGRESS_PHOTO_ASSIGN',
    'CARDIO_ASSIGN',
    'VIDEO_ASSIGN',
    'MESSAGE_ASSIGN',
    'FORM_ASSIGN',
    'NUTRI_ASSIGN',
    'PROGRAMMES_ASSIGN',
  ],
  createContent: ['CREATE_SESSION'],
  clients: {
    task: [
      'PRO_CLIENTS_PLANIFICATION_CREATE_NEW_TASK_VIEW',
      'PRO_CLIENTS_PLANIFICATION_CREATE_NEW_TASK_CREATE',
    ],
  },
})

/**
 * The keys are the task types as they are sent to the server, besides a whole program, which has
 * its own key.
 */
const assignments = {
  workout: TRACKING_EVENTS.assignContent.WO_ASSIGN,
  bodyStats: TRACKING_EVENTS.assignContent.PROGRESS_ASSIGN,
  bodyPhoto: TRACKING_EVENTS.assignContent.PROGRESS_PHOTO_ASSIGN,
  cardio: TRACKING_EVENTS.assignContent.CARDIO_ASSIGN,
  videoSession: TRACKING_EVENTS.assignContent.VIDEO_ASSIGN,
  programMsg: TRACKING_EVENTS.assignContent.MESSAGE_ASSIGN,
  programForm: TRACKING_EVENTS.assignContent.FORM_ASSIGN,
  nutritionPlan: TRACKING_EVENTS.assignContent.NUTRI_ASSIGN,
  assign_program: TRACKING_EVENTS.assignContent.PROGRAMMES_ASSIGN,
}

/**
 * Derived from the map, so a type added there is accepted by the functions below and can't lack an
 * event.
 */
export type AssignedType = keyof typeof assignments

export function trackAssignment(type: AssignedType): void {
  analyticsTrack(assignments[type], { assignedFrom: getRouteNameForAmplitude() })
}

/**
 * Assigning a program, for example, sends PROGRAMMES_ASSIGN first and then the creation event with
 * `assign_program` as its type.
 */
export function trackNewTask({ type, title }: { type: AssignedType; title: string }): void {
  trackAssignment(type)
  analyticsTrack(TRACKING_EVENTS.clients.task.PRO_CLIENTS_PLANIFICATION_CREATE_NEW_TASK_CREATE, {
    task_type: type,
    task_detail: title,
  })
}
