import type { LibraryItem, PerLanguage } from '../library'

export const longestCardioName = 48

export interface CardioActivity extends LibraryItem {
  name: PerLanguage
  /** A stock picture's path, the id of an uploaded one, or empty. */
  image: string
}
