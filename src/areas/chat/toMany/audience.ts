import type { Audience } from '@/records/chat'
import type { VoiceNote } from '@/shell/kit/voiceNotes'

export interface ChosenAudience {
  option: Audience
  collaboratorId?: string
  tags: string[]
  rule: 'and' | 'or'
}

/** What has been entered for a message to many. */
export interface MassDraft {
  text: string
  /** In place of the text. */
  note: VoiceNote | undefined
  audience: ChosenAudience
}

export const emptyDraft = (): MassDraft => ({
  text: '',
  note: undefined,
  audience: { option: 'assigned', tags: [], rule: 'or' },
})

/** Sends only the choices that belong to the selected option. */
export function audienceFields({ option, collaboratorId, tags, rule }: ChosenAudience) {
  return {
    optionRadioClients: option,
    tagsArray: option === 'tags' ? tags : [],
    _andOr: option === 'tags' && rule,
    _colId: option === 'collab' && (collaboratorId ?? null),
  }
}
