import type { FileMeta } from '@/records'
import { openDialog } from '@/shell/kit'

/** A spoken message, as chats, events and groups keep it. */
export interface VoiceNote {
  type: 'audio'
  /** Its file in `VoiceNotes`. */
  id: string
  duration: string
}

/** Lets people record a message and listen to it; nothing when they leave without sending. */
export function recordVoiceNote(meta: FileMeta, sendAtOnce?: boolean): Promise<VoiceNote | undefined> {
  return openDialog(() => import('./voiceNotes.vue'), { meta, sendAtOnce })
}
