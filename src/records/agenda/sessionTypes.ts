import type { Doc } from '@/store'
import type { PerLanguage } from '../library/kinds'

export interface SessionType extends Doc {
  name: PerLanguage
  /** The style class "type-custom_1" to "type-custom_9". */
  color: string
  owner: string
  team: string
  removed?: boolean
  createdAt: Date
  updatedAt?: Date
}

/** What an item keeps of its type. The colour that counts is the type's own, as it is now. */
export type SessionTypeChoice = Pick<SessionType, '_id' | 'name'> & { color?: string }
