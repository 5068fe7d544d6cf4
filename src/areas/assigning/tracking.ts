/*
 * Reports to analytics how assigning and unassigning content proceeds, from the first press to the
 * answer. The type of the subject decides which events are sent, and workouts have the most
 * detailed ones, with the ids and numbers of the clients. The functions that follow an answer also
 * read the picker's state. Nothing is kept between calls, so the caller has to call at the right
 * step.
 */
import { idsOf, type PickerState } from '@/areas/clients'
import type { AssignedType } from '@/records/assigning'
import { analyticsTrack, getRouteNameForAmplitude, trackingEvents } from '@/shell/tracking'
import { tagNames } from './questions'
import type { Subject } from './subject'

const { assignContent, library, clients } = trackingEvents({
  assignContent: [
    'WO_ASSIGN',
    'CARDIO_ASSIGN',
    'PROGRAMMES_ASSIGN',
    'NUTRI_ASSIGN',
    'DOCUMENT_ASSIGN',
    'FORM_ASSIGN',
  ],
  library: {
    workout: [
      'PRO_library_physical_activity_workouts_workout_assign_confirmation_view',
      'PRO_library_physical_activity_workouts_workout_assign_complete',
      'PRO_library_physical_activity_workouts_workout_unassign_confirmation_view',
      'PRO_library_physical_activity_workouts_workout_unassign_complete',
    ],
  },
  clients: {
    unassing: ['PRO_CORE_NUTRITION_UNASSIGN_PLAN_VIEW', 'PRO_CORE_NUTRITION_UNASSIGN_PLAN_COMPLETE'],
  },
})

/**
 * As a Record over AssignedType, this stops compiling when a type is added without its event.
 */
const assignments: Record<AssignedType, string> = {
  workout: assignContent.WO_ASSIGN,
  cardio: assignContent.CARDIO_ASSIGN,
  program: assignContent.PROGRAMMES_ASSIGN,
  nutritionPlan: assignContent.NUTRI_ASSIGN,
  document: assignContent.DOCUMENT_ASSIGN,
  programForm: assignContent.FORM_ASSIGN,
}

/**
 * A workout sends two events, its own confirmation view and then the general one. Other types send
 * only the general one.
 */
export function trackAssignPressed({ type, item }: Subject): void {
  const event = library.workout.PRO_library_physical_activity_workouts_workout_assign_confirmation_view
  if (type === 'workout') analyticsTrack(event, { workout_id: item._id })
  analyticsTrack(assignments[type], { assignedFrom: getRouteNameForAmplitude() })
}

/** Tracks workouts only. A choice by tags is tracked even after a no, any other choice only after a yes. */
export function trackAssignAnswered(
  { type, item, title }: Subject,
  { choice, count, chosen }: PickerState,
  { accepted, ...more }: { accepted: boolean; source: unknown; event_date?: string },
): void {
  const byTags = choice.mode === 'tags'
  if (type !== 'workout' || !(accepted || byTags)) return
  // `accepted` was taken out of `more`, so it isn't sent. With 'allBut', `chosen` has only the
  // first clients, so `client_id` can be shorter than `number_of_clients`.
  analyticsTrack(library.workout.PRO_library_physical_activity_workouts_workout_assign_complete, {
    ...more,
    workout_id: item._id,
    workout_name: title,
    number_of_clients: count,
    ...(byTags
      ? { tags: tagNames(choice.tags) }
      : { client_id: idsOf(chosen), all_clientes: choice.mode === 'allBut' }),
  })
}

export function trackHolderAdded(): void {
  analyticsTrack(clients.unassing.PRO_CORE_NUTRITION_UNASSIGN_PLAN_VIEW, { source: 'library_nutrition' })
}

export function trackUnassignPressed({ type, item }: Subject): void {
  const event = library.workout.PRO_library_physical_activity_workouts_workout_unassign_confirmation_view
  if (type === 'workout') analyticsTrack(event, { workout_id: item._id })
}

/**
 * Covers workouts and nutrition plans; for other types nothing is sent.
 */
export function trackUnassignAccepted(
  { type, item }: Subject,
  { choice }: PickerState,
  event_date: string,
): void {
  if (type === 'workout') {
    // Number and ids both come from `listed`, which means the chosen clients only in the mode
    // 'names'. In 'allBut' it holds those left out.
    analyticsTrack(library.workout.PRO_library_physical_activity_workouts_workout_unassign_complete, {
      number_of_clients: choice.listed.length,
      unassigned_user_ids: idsOf(choice.listed),
      workout_id: item._id,
      event_date,
    })
  } else if (type === 'nutritionPlan') {
    // The number of plans is fixed and sent as text, whatever the number of clients.
    const properties = { source: 'library_nutrition', number_of_plans: '1' }
    analyticsTrack(clients.unassing.PRO_CORE_NUTRITION_UNASSIGN_PLAN_COMPLETE, properties)
  }
}
