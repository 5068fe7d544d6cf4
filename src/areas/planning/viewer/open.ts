import type { Reminder } from '@/records/agenda'
import type { WorkoutContent } from '@/records/training'
import { openDialog } from '@/shell/kit'

const viewer = () => import('./viewEventModal.vue')

/** Shows one task of a client's calendar, until it is closed. True when it has closed because something was done. */
export async function openEventViewer(taskId: string): Promise<boolean> {
  return !!(await openDialog(viewer, { taskId }))
}

/** The same with the editor on top, which has the changes that were left unsaved. */
export async function resumeTaskWorkout(taskId: string): Promise<void> {
  await openDialog(viewer, { taskId, resuming: true })
}

interface Preview {
  editable?: boolean
  /** Where it was published. */
  groupName?: string
}

/** A workout as it would look on a calendar. True when somebody asks to edit it. */
export const previewWorkout = async (workout: WorkoutContent, preview: Preview): Promise<boolean> =>
  !!(await openDialog(() => import('./workout/workoutPreview.vue'), { workout, ...preview }))

export async function openReminder(reminder: Reminder): Promise<void> {
  await openDialog(() => import('./reminderView.vue'), { reminder })
}
