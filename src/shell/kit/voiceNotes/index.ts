import type { FileMeta } from '@/records'
import { openDialog } from '@/shell/kit'

export { default as VoiceNotePlayer } from './voiceNotePlayer.vue'

/** A spoken message, as chats, events and groups keep it. */
export interface VoiceNote {
  type: 'audio'
  /** Its file in `VoiceNotes`. */
  id: string
  duration: string
}

export interface Delivery {
  /** For a page with a send button of its own: the note is ready as soon as it is finished. */
  sendAtOnce?: boolean
  /** Inside a phone app it is the phone that records; such a take can't be listened to before it is sent. */
  byPhone?: boolean
  /** Done with the uploaded note before the dialog closes. When it fails, the take is still there to be sent again. */
  post?(note: VoiceNote): Promise<unknown>
}

/** Lets people record a message and listen to it; nothing when they leave without sending. */
export function recordVoiceNote(meta: FileMeta, delivery?: Delivery): Promise<VoiceNote | undefined> {
  return openDialog(() => import('./voiceNotes.vue'), { meta, ...delivery })
}
