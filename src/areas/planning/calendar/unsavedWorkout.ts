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
  if (goesOn) await (place.id ? resumeTaskWorkout(place.id) : resumeNewEvent(place))
  else workoutDrafts.discard(place)
}
