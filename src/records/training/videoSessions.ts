import type { LibraryItem } from '../library'

/** A training video on one of the supported video services. */
export interface VideoSession extends LibraryItem {
  name: string
  url: string
  description: string
  /** The team's own words for it, in small letters. */
  tags: string[]
  /** -1 for all the team's clients, or the names of the client tags of which one is needed. */
  visibility: -1 | string[]
  thumbnailUrl?: string
}
