import { openWorkoutEditor, workoutDrafts, type WorkoutDestination } from '@/areas/training'
import { openExerciseHistory } from '@/areas/workout'
import { dayIn, taskDate, type TaskWorkout } from '@/records/planning'
import { modeOf } from '@/records/training'
import { showDone } from '@/shell/kit'
import { t } from '@/shell/language'
import { getTimeZone } from '@/shell/words/dates'
import { verticalText } from '@/shell/words/verticals'
import { same } from '@/store'
import { taskSender } from './sendTasks'
import { trackNewTask } from './tracking'

type Place = WorkoutDestination['place']

export const workoutPlaced = (isSeries: boolean) => ({
  title: isSeries ? t('rovorizovide.PERFECT') : verticalText('modals.newevent.NEWPROGRAMWORK'),
  text: verticalText('modals.newevent.PROGRAMWORKOUT'),
})

/**
 * Opens the editor on a workout for this client alone: a new one, or a copy of a library workout, which is not
 * changed.
 */
export function planInEditor(clientId: string, dates: Date[], from?: TaskWorkout): Promise<boolean> {
  const day = dayIn(getTimeZone(), dates[0]!)
  const place: Place = { to: 'calendar', within: { clientId, day, ...(from?._id && { from: from._id }) } }
  return openWorkoutEditor(destination(place, dates), from)
}

/** Continues a new workout that was left unsaved. It is added on its first day only, without the repetitions. */
export function resumeNewWorkout(place: Place): Promise<boolean> {
  const left = workoutDrafts.latest((other) => same(other, place))?.value
  const date = taskDate(getTimeZone(), 'workout', String(place.within!.day))
  const empty = { name: '', description: '', mode: modeOf(left ?? {}), exercises: [] }
  return openWorkoutEditor(destination(place, [date]), empty)
}

function destination(place: Place, dates: Date[]): WorkoutDestination {
  const { clientId, from } = place.within!
  const send = taskSender(String(clientId))
  return {
    place,
    showHistory: (exercise) => openExerciseHistory(exercise, String(clientId)),
    async store(content) {
      const workout = { ...content, ...(from && { _id: String(from) }) }
      const task = { type: 'workout' as const, title: workout.name, workout }
      trackNewTask(task)
      await send([task], dates)
      const { title, text } = workoutPlaced(dates.length > 1)
      showDone(title, text)
    },
  }
}
