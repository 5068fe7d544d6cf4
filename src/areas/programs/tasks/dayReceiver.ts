/*
 * Turns what the user picks or writes in the planning dialog into task drafts and passes them to
 * `add`, which puts them on the day. Finished items are converted at once, while a workout or
 * cardio that is still to be written opens its editor first and reaches `add` when that editor
 * hands over its result. The day itself is needed only to tell the workout editor where it is
 * working.
 */
import type { TaskReceiver } from '@/areas/planning'
import { openCardioEditor } from '@/areas/training'
import type { TaskDraft } from '@/records/programs'
import { analyticsTrack } from '@/shell/tracking'
import { selectByLang } from '@/shell/words/localTexts'
import { TRACKING_EVENTS } from '../tracking'
import { formTask, messageTask, recordingOf, sessionTask, videoTask, workoutTask } from './taskDrafts'
import { writeWorkout } from './writeWorkout'

/** Adds what the dialog's cards hand over to one day of a program. */
export function dayReceiver(
  day: { programId: string; dayNumber: number },
  add: (...tasks: TaskDraft[]) => void,
): TaskReceiver {
  // None of these methods stores anything itself: what becomes of a task is up to `add`.
  return {
    usualHour: () => '09:00',
    workout(workout) {
      analyticsTrack(TRACKING_EVENTS.clients.task.PRO_CLIENTS_PLANIFICATION_CREATE_NEW_TASK_CREATE, {
        task_type: 'workout',
      })
      add(workoutTask(workout))
    },
    // `from` is the workout to start with, if any. Its id joins the place only then: `{ programId,
    // dayNumber }` for an empty editor, with `from` added otherwise.
    writeWorkout: (from) => writeWorkout({ within: { ...day, ...(from && { from: from._id }) } }, from, add),
    bodyChecks: (checks) => add(...checks),
    // The task keeps the id of the library's cardio. The title has to be a string, so it is empty
    // if the name has no text to select.
    cardio: ({ _id, name }, cardioText) =>
      add({ type: 'cardio', title: selectByLang(name) ?? '', cardioLibraryId: _id, cardioText }),
    writeCardio: () =>
      openCardioEditor({
        destination: {
          // A cardio written here has no `cardioLibraryId`, so the task carries its whole `name`
          // and its image. Without an image the key is left out instead of being set to undefined.
          take: ({ name, image, cardioText }) =>
            add({ type: 'cardio', title: name.default, name, cardioText, ...(image && { image }) }),
        },
      }),
    video: (video, notes) => add(videoTask(recordingOf(video), notes)),
    session: (session) => add(sessionTask(session)),
    message: ({ text, hour }) => add(messageTask(text, hour)),
    form: ({ _id }) => add(formTask(_id)),
  }
}
