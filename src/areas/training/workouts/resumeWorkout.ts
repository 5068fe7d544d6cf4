import { allowed } from '@/areas/library'
import { escaped } from '@/records'
import { mayEditItem } from '@/records/library'
import { modeOf } from '@/records/training'
import { quelvoSwal } from '@/shell/kit'
import { t } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { verticalText } from '@/shell/words/verticals'
import { libraryDestination, workoutDrafts } from './destination'
import { openLibraryWorkout, openWorkoutEditor } from './openWorkout'

/** Offers back a workout for the library that was left unsaved. Only a no throws it away. */
export async function offerUnsavedWorkout(): Promise<void> {
  const left = workoutDrafts.latest(({ to }) => to === 'library')
  if (!left) return
  const { destination: place, value: draft } = left
  const name = draft.name || t('modals.viewworkout.EMPTYTITLE')
  const goesOn = await quelvoSwal({
    title: verticalText('library.activity.workouts.NOTSAVE'),
    text: verticalText('library.activity.workouts.CONTINUE', escaped(name)),
    icon: 'info',
    buttons: {
      cancel: { text: t('clients.tags.NO'), value: false, type: 'secondary', closeModal: true },
      confirm: { text: t('profileprof.complete.CONTINUE'), value: true, type: 'primary', closeModal: true },
    },
  })
  if (!goesOn) return workoutDrafts.discard(place)
  if (!place.id) return void openLibraryWorkout()

  const stored = await qvCall('libraryWorkout', place.id)
  if (stored && allowed(mayEditItem, stored)) return void openLibraryWorkout(stored)

  // It has been deleted meanwhile: the work goes on as a new workout.
  const anew = libraryDestination()
  workoutDrafts.keep(anew.place, draft)
  workoutDrafts.discard(place)
  void openWorkoutEditor(anew, { name: '', description: '', mode: modeOf(draft), exercises: [] })
}
