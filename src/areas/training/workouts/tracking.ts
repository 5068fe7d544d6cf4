/*
 * Registers the names of the analytics events for workouts and exports them for use by name.
 */
import { trackingEvents } from '@/shell/tracking'

/**
 * The commands read these events as properties, such as `events.PRO_core_workout_print_click`, so
 * the strings are keys as well as names. Changing a spelling here means changing it where it is
 * read, and reports that count the old name would no longer see the event.
 */
export const TRACKING_EVENTS = trackingEvents({
  library: {
    workout: [
      'PRO_core_create_workout_Step1_view',
      'PRO_core_create_workout_Step2_view',
      'PRO_core_workouts_cancel_create_workout',
      'PRO_core_workout_edit_view',
      'PRO_core_workout_print_click',
      'PRO_core_workout_delete_view',
      'PRO_core_workout_delete_complete',
      'PRO_library_physical_activity_workouts_page_view',
      'PRO_library_physical_activity_workouts_search',
      'PRO_library_physical_activity_workouts_navigate_page',
      'PRO_library_physical_activity_workouts_workout_detail_view',
      'PRO_library_physical_activity_workouts_workout_duplicate_click',
      'PRO_library_physical_activity_workouts_workout_assign_view',
      'PRO_library_physical_activity_workouts_workout_unasassign_view',
      'PRO_library_physical_activity_workouts_create_workout_more_info_click',
      'PRO_library_physical_activity_workouts_create_workout_view_sort_click',
      'PRO_library_physical_activity_workouts_create_workout_view_sort',
      'PRO_library_physical_activity_workouts_rm_calculator_calculate',
    ],
  },
})

/**
 * Shortcut to the one list above, so that callers needn't repeat the `library.workout` path.
 */
export const events = TRACKING_EVENTS.library.workout
