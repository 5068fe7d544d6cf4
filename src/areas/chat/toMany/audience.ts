import type { Audience } from '@/records/chat'

export interface ChosenAudience {
  option: Audience
  collaboratorId?: string
  tags: string[]
  rule: 'and' | 'or'
}

/** Of what has been chosen, only what belongs to the option is sent. */
export function audienceFields({ option, collaboratorId, tags, rule }: ChosenAudience) {
  return {
    optionRadioClients: option,
    tagsArray: option === 'tags' ? tags : [],
    _andOr: option === 'tags' && rule,
    _colId: option === 'collab' && (collaboratorId ?? null),
  }
}
