import { submitLibraryItem } from '@/areas/library'
import { refuse } from '@/records'
import type { LibraryItem } from '@/records/library'
import { formatWorkoutExercisesIds, itemsOf, type Workout, type WorkoutContent } from '@/records/training'
import { workoutMethods } from '@/records/training/workoutMethods'
import { defineDrafts, showDone } from '@/shell/kit'
import { t } from '@/shell/language'
import { apiOf, qvCall, showAtOnce } from '@/shell/live'
import { verticalText } from '@/shell/words/verticals'

/**
 * Where a workout is stored. Drafts are kept by this and not by the workout's `_id`, which a copy shares with the
 * original.
 */
export interface WorkoutPlace {
  to: 'library' | 'calendar' | 'program'
  /** The id of the workout or task; undefined for a new one. */
  id?: string
  /** Whatever else distinguishes the place: the client, the program, the day. */
  within?: Record<string, string | number>
}

/** Given to the workout editor by its caller: where the workout comes from, and how it is saved. */
export interface WorkoutDestination {
  place: WorkoutPlace
  /** The library workout or the review queue's entry that is edited. */
  item?: Workout
  /** The editor offers to add the result to the library as a new workout too. */
  offersLibrary?: boolean
  /** For a client's workout: shows the client's earlier results with an exercise. */
  showHistory?(exercise: { libraryId: string; name: string }): unknown
  /**
   * Returns the workout as it is stored now. Needed if it is not in the library and somebody else can change it while
   * it is edited.
   */
  current?(): WorkoutContent | undefined
  /**
   * Saves the workout. The editor then closes. If this throws or returns false, it stays open with all that was
   * entered. `item` is the library's current version.
   */
  store(workout: WorkoutContent, toLibrary: boolean, item?: Workout): Promise<false | void>
}

showAtOnce(workoutMethods)

export const workoutDrafts = defineDrafts<WorkoutContent, WorkoutPlace>('autoSaveWorkout')

export const workoutCalls = apiOf({
  add: 'addWorkoutPrivate',
  addToValidate: 'addWorkoutToValidate',
  update: 'updateWorkout',
  returnValidation: 'updateWorkoutReturnValidation',
  updateToValidate: 'updateWorkoutToValidate',
  validate: 'validateWorkout',
  remove: 'removeWorkout',
})

/** The part of a stored workout that the editors change. */
export function contentOf({ name, description, mode, ...stored }: WorkoutContent): WorkoutContent {
  return { name, description, ...(mode && { mode }), exercises: formatWorkoutExercisesIds(itemsOf(stored)) }
}

/** Saves to the library or, if the author's work is reviewed, to the review queue, and shows which it was. */
export async function saveInLibrary(workout: WorkoutContent, opened?: Workout): Promise<void> {
  const { way } = await submitLibraryItem(workoutCalls, { ...opened, ...workout }, opened)
  if (way === 'addToValidate' || way === 'returnValidation')
    showDone(t('rovorizovide.PERFECT'), t('rovorizovide.VALIDATE'))
  else if (opened)
    // Shown for longer, because there are two sentences to read.
    showDone(
      t('library.documents.UPDATEFINAL'),
      `${verticalText('modals.viewworkout.UPDATEWORKOUT')} ${t('library.activity.workouts.PLANNED_STAYS')}`,
      4000,
    )
  else
    showDone(verticalText('modals.viewworkout.NEWWORKOUT'), verticalText('library.activity.workouts.SUCCESS'))
}

/**
 * Adds a workout to the library without a message, as part of another save. Returns the id that it has there, or will
 * have once it is approved.
 */
export async function addToLibrary(workout: WorkoutContent): Promise<string> {
  if (await qvCall('isWorkoutNameTaken', workout.name)) refuse('name-taken')
  const { answer } = await submitLibraryItem(workoutCalls, workout)
  return typeof answer === 'string' ? answer : (answer as LibraryItem)._id
}

/**
 * Saves to the library. `opened` is a library workout or an entry of the review queue; leave it out for a new
 * workout.
 */
export function libraryDestination(opened?: Workout): WorkoutDestination {
  return {
    place: { to: 'library', ...(opened && { id: opened._id }) },
    item: opened,
    async store(workout, _, item) {
      if (!item && (await qvCall('isWorkoutNameTaken', workout.name))) refuse('name-taken')
      await saveInLibrary(workout, item)
    },
  }
}
