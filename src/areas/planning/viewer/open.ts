import type { Reminder } from '@/records/agenda'
import { openDialog } from '@/shell/kit'

const viewer = () => import('./viewEventModal.vue')

/** Shows one task of a client's calendar, until it is closed. True when it has closed because something was done. */
export async function openEventViewer(taskId: string): Promise<boolean> {
  return !!(await openDialog(viewer, { taskId }))
}

/** Opens the viewer with the workout editor on top, to continue unsaved changes. False if the task was deleted. */
export async function resumeTaskWorkout(taskId: string): Promise<boolean> {
  return (await openDialog(viewer, { taskId, resuming: true })) !== false
}

export async function openReminder(reminder: Reminder): Promise<void> {
  await openDialog(() => import('./reminderView.vue'), { reminder })
}
