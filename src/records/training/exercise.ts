import type { LibraryItem, PerLanguage } from '../library'

/** What its editor writes. It has a video, photos or neither: what it has not is false. */
export interface ExerciseFields {
  name: PerLanguage
  description: PerLanguage
  /** In small letters. */
  tags: PerLanguage<string[]>
  url: string | false
  /** File ids. */
  images: string[] | false
  /** The still image of its video. */
  thumbnailUrl?: string
}

export interface Exercise extends ExerciseFields, Omit<LibraryItem, 'name'> {}

/** What a workout has kept of it is one of the library's names, and so has a translation. */
export const isNameOf = (known: Exercise['name'] | string | undefined, kept: string) =>
  typeof known === 'object' && Object.values(known).includes(kept)

/** The tags that an edit has added, then those that it has dropped. */
export function tagDifference(before: readonly string[], after: readonly string[]): string[] {
  return [...after.filter((tag) => !before.includes(tag)), ...before.filter((tag) => !after.includes(tag))]
}
