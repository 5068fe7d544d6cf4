import { escaped, type Client } from '@/records'
import { exerciseIdsOf, itemsOf, type Workout, type WorkoutContent } from '@/records/training'
import { openDialog, openWithDraft, type ResumeQuestion } from '@/shell/kit'
import { markupOf, printDocument, withRecords } from '@/shell/kit/output'
import { t } from '@/shell/language'
import { writtenForClient } from '@/shell/words/forClient'
import { verticalText } from '@/shell/words/verticals'
import { same } from '@/store'
import { libraryDestination, workoutDrafts, type WorkoutDestination } from './destination'

export const resumeQuestion = ({ name }: WorkoutContent): ResumeQuestion => ({
  title: verticalText('library.activity.workouts.NOTSAVE'),
  text: verticalText(
    'library.activity.workouts.CONTINUE',
    escaped(name || t('modals.viewworkout.EMPTYTITLE')),
  ),
})

/**
 * Opens the editor on a workout, or on a new one after asking for its mode. Unsaved changes for the same destination
 * are restored. True if the workout was saved.
 */
export async function openWorkoutEditor(
  destination: WorkoutDestination,
  workout?: WorkoutContent,
): Promise<boolean> {
  const edit = (opened: WorkoutContent) =>
    openWithDraft({
      drafts: workoutDrafts,
      destination: destination.place,
      question: resumeQuestion,
      open: () => openDialog(() => import('./editor/viewWorkoutModal.vue'), { destination, opened }),
    })
  if (workout) return edit(workout)

  const left = workoutDrafts.latest((place) => same(place, destination.place))?.value
  const mode = await openDialog(() => import('./editor/selectWorkoutMode.vue'), { begunAs: left?.mode })
  if (!mode) return false
  if (left) workoutDrafts.keep(destination.place, { ...left, mode })
  return edit({ name: '', description: '', mode, exercises: [] })
}

/** Opens a workout of the library or of the review queue or, without one, a new workout. */
export const openLibraryWorkout = (workout?: Workout) =>
  openWorkoutEditor(libraryDestination(workout), workout)

/** Adds a task's workout to the library, after asking for a name. */
export const saveWorkoutAsNew = (workout: WorkoutContent) =>
  openDialog(() => import('./changeNameWorkoutModal.vue'), { workout })

export const viewWorkout = (workout: WorkoutContent) =>
  openDialog(() => import('./views/basicViewWorkoutsModal.vue'), { workout })

/** The exercises are named in the reader's language. */
const withNames = <Result>(workout: WorkoutContent, write: () => Result) =>
  withRecords(['exerciseNames', exerciseIdsOf(itemsOf(workout))], write)

export async function printWorkout(workout: WorkoutContent): Promise<void> {
  const { default: sheet } = await import('./views/printBasicViewWorkouts.vue')
  await withNames(workout, () => printDocument(sheet, { workout }, workout.name))
}

/** The printable page as HTML, to be mailed to this client. */
export async function workoutMarkup(workout: WorkoutContent, client: Client): Promise<string> {
  const { default: sheet } = await import('./views/printBasicViewWorkouts.vue')
  return withNames(workout, () => writtenForClient(client, () => markupOf(sheet, { workout })))
}
