/*
 * Offers to continue a workout left unsaved, asking with the editor's own question and reopening
 * it through `openLibraryWorkout`.
 */
import { offerUnsavedItem } from '@/areas/library'
import { workoutDrafts } from './destination'
import { openLibraryWorkout, resumeQuestion } from './openWorkout'

export const offerUnsavedWorkout = () =>
  offerUnsavedItem(workoutDrafts, {
    kind: 'Workouts',
    question: resumeQuestion,
    open: (workout) => openLibraryWorkout(workout),
  })
