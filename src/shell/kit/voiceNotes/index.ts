import type { FileMeta } from '@/records'
import { openDialog } from '@/shell/kit'

export { default as VoiceNotePlayer } from './voiceNotePlayer.vue'

/** A voice note, as it is stored in chats, events and groups. */
export interface VoiceNote {
  type: 'audio'
  /** The id of the file in `VoiceNotes`. */
  id: string
  duration: string
}

export interface Delivery {
  /** Uploads the note and closes the dialog when the recording ends, for pages that have their own send button. */
  sendAtOnce?: boolean
  /** In a phone app, the phone itself records. Such a recording can't be played before it is sent. */
  byPhone?: boolean
  /** Runs with the uploaded note before the dialog closes. If it fails, the user can send the recording again. */
  post?(note: VoiceNote): Promise<unknown>
}

/** Opens a dialog to record a voice note. Resolves with `undefined` if the user closes it without sending. */
export function recordVoiceNote(meta: FileMeta, delivery?: Delivery): Promise<VoiceNote | undefined> {
  return openDialog(() => import('./voiceNotes.vue'), { meta, ...delivery })
}
