import { shownItem, shownMember, type Pictured } from '@/areas/training'
import {
  libraryIdOf,
  type SetResult,
  type SimpleItem,
  type SupersetItem,
  type SupersetMember,
} from '@/records/training'
import { playerAddress } from '@/records'
import type { ExercisePlace } from '@/records/workout'
import { replicas } from '@/shell/live'
import { selectByLang } from '@/shell/words/localTexts'
import { measureText } from '@/shell/words/units'

export type CardExercise = ReturnType<typeof described>

/** The one exercise of a simple item, or the members of a superset. */
export function exercisesOf(item: SimpleItem | SupersetItem, position: number): CardExercise[] {
  if (item.type === 'simple') return [described(item, { position })]
  return item.supersetExercises.map((one, member) => described(one, { position, member }))
}

/**
 * An exercise as its card shows it: with the library's texts in the reader's language or, if the library no longer
 * has the exercise, with what is stored in the workout.
 */
function described(of: SimpleItem | SupersetMember, at: ExercisePlace) {
  const isItem = 'type' in of
  const shown = isItem ? shownItem(of, '”') : shownMember(of)
  const libraryId = libraryIdOf(isItem ? of.exerciseId : of.supersetExerciseId)
  const library = replicas.Exercises.get(libraryId)
  const kept = playable(isItem ? of.url_provisional : of.supersetUrl_provisional)
  // The library's exercise may have got another video since the workout was written. Its own thumbnail is used then.
  const video = library?.url === undefined ? kept : playable(library.url)
  const from: Pictured = video === kept ? of : library!
  const still = from.thumbnailUrl ?? from.supersetThumbnailUrl
  // For a video, the stored thumbnail is used only if its address contains a dash. Otherwise the thumbnail is looked
  // up anew from the video's address.
  const hasOwnStill = !!still && (!video || still.includes('-'))
  return {
    ...shown,
    pictured: hasOwnStill ? from : { url: video },
    at,
    libraryId,
    instructions: selectByLang(library?.description),
    video,
    hasStill: !!video || hasOwnStill,
    photos: library?.images || (isItem ? of.images_provisional : of.supersetImages_provisional) || [],
  }
}

const playable = (link?: string | false) => (link && playerAddress(link) ? link : undefined)

export const setWords = ({ reps, weight }: SetResult) =>
  `${reps || 0} reps X ${measureText(weight, 'kg', 'lb')}`
