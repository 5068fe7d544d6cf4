import { useFileDialog } from '@vueuse/core'
import { ownId } from '@/records'
import { pictureTypes } from '@/shell/kit/files'
import { postedName, sendFile } from '@/shell/kit/talk'
import { recordVoiceNote } from '@/shell/kit/voiceNotes'
import { caller, qvCall } from '@/shell/live'

/** A group's feed, or the thread of one of its publications. */
export interface Target {
  groupId: string
  calEventsCommunityParentId?: string
}

/** The key under which unsent text and running uploads are kept. */
export const placeOf = (target: Target) => target.calEventsCommunityParentId ?? target.groupId

/**
 * Returns a function that lets the user choose a picture or video. The file goes to this target, even if the user
 * has opened another page meanwhile.
 */
export function useMediaChoice(target: Target, professionalId: string, chosen: () => void): () => void {
  const { open, onChange } = useFileDialog({
    accept: `${pictureTypes},video/*`,
    multiple: false,
    reset: true,
  })
  onChange((files) => {
    if (!files?.[0]) return
    const meta = { type: 'fromCommunity', professionalId, groupId: target.groupId } as const
    void sendFile(placeOf(target), files[0], meta, (stored) => {
      const id = postedName(stored)
      return stored.meta.type === 'videoCommunity'
        ? qvCall('addCalEventCommunity', { comment: { type: 'video', id }, type: 'video', ...target })
        : qvCall('addCalEventCommunity', { comment: { type: 'photo', id }, type: 'image', ...target })
    })
    chosen()
  })
  return () => open()
}

export const sendVoiceNote = (groupId: string) =>
  recordVoiceNote(
    { from: ownId(caller()), groupId },
    { post: ({ id }) => qvCall('addCalEventCommunity', { comment: id, type: 'audio', groupId }) },
  )
