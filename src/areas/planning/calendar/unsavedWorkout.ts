import { workoutDrafts } from '@/areas/training'
import { escaped } from '@/records'
import { asksToResume } from '@/shell/kit'
import { t } from '@/shell/language'
import { daySlashed } from '@/shell/words/dates'
import { verticalText } from '@/shell/words/verticals'
import { resumeNewEvent } from '../newEvent/open'
import { resumeTaskWorkout } from '../viewer/open'

/** Offers to continue an unsaved workout for this client. */
export async function offerWorkoutResume(clientId: string): Promise<void> {
  const unsaved = workoutDrafts.latest(({ to, within }) => to === 'calendar' && within?.clientId === clientId)
  if (!unsaved) return
  const { destination: place, value: workout } = unsaved
  const goesOn = await asksToResume({
    title: `${verticalText('library.activity.workouts.NOTSAVE')} ${daySlashed(place.within!.day)}`,
    text: t('library.activity.workouts.CONTINUE', escaped(workout.name)),
  })
  if (!goesOn) return workoutDrafts.discard(place)
  if (!place.id) return void (await resumeNewEvent(place))
  if (await resumeTaskWorkout(place.id)) return

  // The work on a task that has been deleted goes on as a new one. The old draft goes first, because a nearly full
  // storage has no room for both.
  const { to, within } = place
  workoutDrafts.discard(place)
  workoutDrafts.keep({ to, within }, workout)
  await resumeNewEvent({ to, within })
}
