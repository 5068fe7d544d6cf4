/*
 * Builds the task drafts that a program stores from what cards and dialogs deliver. The functions
 * rename fields where the two sides differ, add a title, and give videos and live sessions their
 * owner and time stamps. They save nothing: the caller passes the draft on to the board or the
 * day.
 */
import type { EnteredSession } from '@/areas/planning'
import type { ProgramSession, ProgramVideo, TaskDraft } from '@/records/programs'
import type { WorkoutContent } from '@/records/training'
import type { VideoSession } from '@/records/training/videoSessions'
import { now } from '@/shell/clock'
import { t } from '@/shell/language'
import { caller } from '@/shell/live'

/** Converts what was entered in a card or dialog into the form in which a program stores it. */

const ownId = () => caller().professional!._id
/**
 * A function, so that the times are those of the task's creation and not of the module's loading.
 */
const stamps = () => ({ removed: false, createdAt: now(), updatedAt: now() })

/**
 * The workout is stored whole inside the task. Its `_id` is optional, and the title is a copy of
 * its name.
 */
export const workoutTask = (workout: WorkoutContent & { _id?: string }): TaskDraft => ({
  type: 'workout',
  title: workout.name,
  workout,
})

/**
 * The part of a stored video that describes the recording, without owner, notes or progress.
 */
type Recording = Pick<
  ProgramVideo,
  'videoSessionId' | 'title' | 'description' | 'url' | 'thumbnailUrl' | 'duration'
>

/**
 * Renames `_id` to `videoSessionId` and `name` to `title`. The fields are picked one by one, so
 * anything else on the library's video stays out of the program.
 */
export function recordingOf(video: VideoSession & Pick<Recording, 'duration'>): Recording {
  const { _id: videoSessionId, name: title, description, url, thumbnailUrl, duration } = video
  return { videoSessionId, title, description, url, thumbnailUrl, duration }
}

/**
 * Empty notes become undefined instead of being stored as an empty text. The type is set on the
 * task and on the video inside it.
 */
export function videoTask(recording: Recording, notes: string): TaskDraft {
  const type = 'videoSession'
  const own = { professionalId: ownId(), completed: false, notes: notes || undefined, ...stamps() }
  return { type, title: recording.title, video: { ...recording, type, ...own } }
}

/**
 * `date` receives the entered hour, not a calendar date, since a program's days have none of their
 * own. `enteredOf` undoes the renaming, so a field changed here must be changed there too.
 */
export function sessionTask({ hour, url, sessionSource, ...entered }: EnteredSession): TaskDraft {
  const session = { ...entered, date: hour, joinURL: url, source: sessionSource, owner: ownId(), ...stamps() }
  return { type: 'liveSession', title: entered.title, session }
}

/**
 * The reverse of `sessionTask`, for example to fill a form with a stored session. Owner and time
 * stamps are dropped, and `sessionTask` sets them anew.
 */
export function enteredOf(session: ProgramSession): EnteredSession {
  const { title, details, duration, sessionType, categorySession, date: hour, joinURL: url, source } = session
  return { title, details, duration, sessionType, categorySession, hour, url, sessionSource: source }
}

/** `hour` is "HH:00". */
export const messageTask = (msgText: string, hour: string): TaskDraft => ({
  type: 'programMsg',
  title: t('modals.newevent.MESSAGEPROGRAM'),
  msgText,
  time: String(parseInt(hour)),
})

/**
 * `time` has the form that `messageTask` makes of "12:00", a plain hour without minutes. The title
 * is translated on creation, so the task keeps the language of that moment.
 */
export const formTask = (formId: string): TaskDraft => ({
  type: 'programForm',
  title: t('modals.newevent.FORMPROGRAM'),
  formId,
  time: '12',
})
