import { submitLibraryItem } from '@/areas/library'
import { refuse } from '@/records'
import type { LibraryItem } from '@/records/library'
import { formatWorkoutExercisesIds, itemsOf, type Workout, type WorkoutContent } from '@/records/training'
import { workoutMethods } from '@/records/training/workoutMethods'
import { defineDrafts, showDone } from '@/shell/kit'
import { t } from '@/shell/language'
import { apiOf, qvCall, showAtOnce } from '@/shell/live'
import { verticalText } from '@/shell/words/verticals'

/** Copies share their workout's `_id`, so unsaved work is told apart by where it goes. */
export interface WorkoutPlace {
  to: 'library' | 'calendar' | 'program'
  /** Of the workout or task; none for a new one. */
  id?: string
  /** Whatever else tells tasks apart: the client, the program, the day. */
  within?: Record<string, string | number>
}

/** What the editor's opener says about where the workout goes. */
export interface WorkoutDestination {
  place: WorkoutPlace
  /** The library's workout or the queue's entry that is being changed. */
  item?: Workout
  /** The editor asks whether the library is to get it too, as a new workout. */
  offersLibrary?: boolean
  /** Where the workout is a client's: shows what he has lifted so far. */
  showHistory?(exercise: { libraryId: string; name: string }): unknown
  /** As it is stored now, where that is not the library and somebody else may change it meanwhile. */
  current?(): WorkoutContent | undefined
  /** The editor closes when this is done. It stays, with all that was entered, on a refusal and on false. Gets the item as it stands then. */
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

/** What an editor works on, out of a stored workout. */
export function contentOf({ name, description, mode, ...stored }: WorkoutContent): WorkoutContent {
  return { name, description, ...(mode && { mode }), exercises: formatWorkoutExercisesIds(itemsOf(stored)) }
}

/** Into the library, or into the queue for whoever is reviewed; says which it was. */
export async function saveInLibrary(workout: WorkoutContent, opened?: Workout): Promise<void> {
  const { way } = await submitLibraryItem(workoutCalls, { ...opened, ...workout }, opened)
  if (way === 'addToValidate' || way === 'returnValidation')
    showDone(t('rovorizovide.PERFECT'), t('rovorizovide.VALIDATE'))
  else if (opened)
    showDone(t('library.documents.UPDATEFINAL'), verticalText('modals.viewworkout.UPDATEWORKOUT'))
  else
    showDone(verticalText('modals.viewworkout.NEWWORKOUT'), verticalText('library.activity.workouts.SUCCESS'))
}

/** Without a word, beside another save. Brings the id that it has, or will have after its review. */
export async function addToLibrary(workout: WorkoutContent): Promise<string> {
  if (await qvCall('isWorkoutNameTaken', workout.name)) refuse('name-taken')
  const { answer } = await submitLibraryItem(workoutCalls, workout)
  return typeof answer === 'string' ? answer : (answer as LibraryItem)._id
}

/** For a workout of the library, an entry of the queue, or nothing yet. */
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
