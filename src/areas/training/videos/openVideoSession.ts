import type { VideoSession } from '@/records/training/videoSessions'
import { openDialog } from '@/shell/kit'

/** A video of the library or of the review queue; without one, a new one is made. */
export function openVideoSession(video?: VideoSession) {
  return openDialog(() => import('./viewVideoSessionModal.vue'), { video })
}
