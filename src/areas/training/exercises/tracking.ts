/*
 * Declares the names of the analytics events for the exercise pages and for the search in a new
 * workout, grouped by area and page. Code that tracks something takes the name from here instead
 * of writing the string itself.
 */
import { trackingEvents } from '@/shell/tracking'

/**
 * Each string is also the property under which the event is read: `usePageTracking` uses
 * `TRACKING_EVENTS.library.exercises.PRO_library_physical_activity_exercises_page_view`. Renaming
 * an entry therefore means changing its readers too, and reports that rely on the old name no
 * longer receive it.
 */
export const TRACKING_EVENTS = trackingEvents({
  library: {
    exercises: [
      'PRO_library_physical_activity_exercises_page_view',
      'PRO_library_physical_activity_exercises_search',
      'PRO_library_physical_activity_exercises_filter_by_tag',
      'PRO_library_physical_activity_exercises_navigate_page',
      'PRO_library_physical_activity_exercises_filter_view',
      'PRO_library_physical_activity_exercises_filter_apply_click',
      'PRO_library_physical_activity_exercises_filter_delete_filter_click',
      'PRO_library_physical_activity_exercises_exercise_detail_view',
      'PRO_library_physical_activity_exercises_create_exercise_view',
      'PRO_library_physical_activity_exercises_create_exercise_save',
      'PRO_library_physical_activity_exercises_exercise_detail_save',
      'PRO_library_physical_activity_exercises_exercise_delete_confirmation_view',
      'PRO_library_physical_activity_exercises_exercise_delete_complete',
    ],
    workout: ['PRO_library_physical_activity_workouts_create_workout_search'],
  },
})
