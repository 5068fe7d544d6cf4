import { maySeeFile, mayUseClient, refuse } from '@/records'
import type { CalendarEvent, VoiceNoteContent } from '@/records/planning'
import { is, type Shape } from '@backend/engine'

/** The id of a task of a client whom the caller looks after or, where clients may call, of a task of their own. */
export const ownTask = is.record(
  'CalEvents',
  (context, task) =>
    mayUseClient(context, context.store.Clients.get(task.clientId)) && (!task.removed || refuse('not-found')),
)

/** The same for a task that is sent whole: only its `_id` is trusted. */
export const sentTask = is.transformed(is.object({ _id: ownTask }), ({ _id }): CalendarEvent => _id)

/**
 * A task to delete. It is refused if the client has completed it since it was shown: the result would be deleted too,
 * and nobody was asked about that.
 */
export const taskToDelete = <Task extends { completed: boolean }>(stored: Shape<string, Task>) =>
  is.transformed(
    is.object({ _id: stored, completed: is.optional(is.boolean) }),
    ({ _id: task, completed }) =>
      completed === false && task.completed ? refuse('changed-meanwhile') : task,
  )

const recording = is.record('VoiceNotes', (context, file) =>
  maySeeFile(context, 'VoiceNotes', file, context.store),
)

/** A recorded message. `spokenTo` makes the content of a task of it. */
export const voiceNote = is.object({ type: is.exactly('audio'), id: recording, duration: is.text(10) })

/** A note that was recorded for somebody else must not reach this client. */
export function spokenTo(
  clientId: string,
  {
    type,
    id: file,
    duration,
  }: { type: 'audio'; id: { _id: string; meta: { to?: string } }; duration: string },
): VoiceNoteContent {
  return file.meta.to === clientId ? { type, id: file._id, duration } : refuse('file-not-found')
}
