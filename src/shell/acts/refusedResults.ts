import { typeTo, unsentTo } from '@/shell/kit/talk/unsent'
import { connection } from '@/shell/live'

/**
 * The workouts whose results were refused after their page was closed. What was entered is still on the device then. All
 * windows have to know it, and it must outlast another person's log-in, so it is not kept in `Session`.
 */
const keyOf = (taskId: string) => `refusedResult-${connection.userId.value}-${taskId}`

export function markRefused(taskId: string, isRefused: boolean): void {
  if (!isRefused) typeTo(taskId, '')
  try {
    if (isRefused) localStorage.setItem(keyOf(taskId), 'true')
    else localStorage.removeItem(keyOf(taskId))
  } catch {
    // If the browser forbids access to its storage, nothing of the workout was kept either.
  }
}

/**
 * Ask only about a workout of which something is stored: this throws if the browser forbids access to its storage. Older
 * versions marked such a workout by an unsent text.
 */
export const wasRefused = (taskId: string) =>
  localStorage.getItem(keyOf(taskId)) !== null || unsentTo(taskId) !== ''
