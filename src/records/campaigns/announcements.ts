import type { Doc } from '@/store'

type InLanguages = Record<string, string>

/** What the service announces to its professionals. */
export interface Campaign extends Doc {
  type: string
  endDate?: Date
  /** Names of the pages that show it; all without them. */
  routes?: string[]
  title?: InLanguages
  text?: InLanguages
  button?: InLanguages
  linkbutton?: InLanguages
}
