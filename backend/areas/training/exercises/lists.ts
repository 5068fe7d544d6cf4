/*
 * Answers the staff's requests for exercises: two publications deliver them, one query counts them
 * and another returns the platform's tags. The full list and the count turn their arguments into a
 * `Wanted` and pass it through `selector`, so equal filters select the same exercises in both.
 */
import { PLATFORM } from '@/records/library'
import { platformTags } from '@/records/training/exerciseTags'
import type { Selector } from '@/store'
import { languageOf } from '@/texts'
import { inLibrary, searchText, staff, tagged, tagList, tagLogic } from '@backend/access'
import { is, publication, query, type ReadContext } from '@backend/engine'

/** The list in which exercises are chosen grows step by step, and each time asks for all that it shows. */
const longestList = 1000

const withPlatform = is.optional(is.boolean)
const ownerIds = is.optional(is.list(is.id), [])
/**
 * A code that `languageOf` does not resolve becomes 'default', because the result is built into
 * field paths such as `tags.default`.
 */
const spoken = is.transformed(is.optional(is.text(20)), (code) => languageOf(code) ?? 'default')

interface Wanted {
  search: string
  platform: boolean | undefined
  tags: string[]
  logic: 'or' | 'and'
  language: string
  owners: string[]
}

function selector(context: ReadContext, wanted: Wanted): Selector {
  const { search, language } = wanted
  return inLibrary(context, 'Exercises', { search, language, where: [byCreator(wanted), byTags(wanted)] })
}

/**
 * Left undefined, `platform` lifts the restriction and `owners` is ignored. False without owners
 * means everyone but the platform, false with owners only those owners; true with owners ['a']
 * gives [PLATFORM, 'a'].
 */
function byCreator({ platform, owners }: Wanted): Selector {
  if (platform === undefined) return {}
  if (!platform && owners.length === 0) return { owner: { $ne: PLATFORM } }
  return { owner: { $in: platform ? [PLATFORM, ...owners] : owners } }
}

/** Selects by the tags that the reader sees: those in his language, or else the default ones. */
function byTags({ tags, logic, language }: Wanted): Selector {
  // The default tags count only where the reader's language has none. Otherwise an exercise could
  // match by a tag that he doesn't see.
  if (tags.length === 0) return {}
  const own = `tags.${language}`
  return { $or: [tagged(own, tags, logic), { [own]: null, ...tagged('tags.default', tags, logic) }] }
}

export const lists = {
  /** The team's exercises come before those of the platform. */
  allExercises: publication({
    who: staff,
    args: [
      is.whole(),
      searchText,
      withPlatform,
      tagList,
      tagLogic,
      spoken,
      is.optional(is.whole(), 0),
      ownerIds,
      is.ignored<boolean>(),
    ],
    // A limit of 5000 is cut to 1000, while `skip` reaches what lies beyond. The ninth argument is
    // accepted but not used.
    run: (context, limit, search, platform, tags, logic, language, skip, owners) => [
      {
        from: 'Exercises',
        where: selector(context, { search, platform, tags, logic, language, owners }),
        sort: { public: 1, [`name.${language}|name.default`]: 1 },
        limit: Math.min(limit, longestList),
        skip,
        count: 'exerciseAllCount',
      },
    ],
  }),

  /** Only the exercises that the team has created itself. */
  exercisesClient: publication({
    who: staff,
    args: [],
    run: (context) => [
      {
        from: 'Exercises',
        where: inLibrary(context, 'Exercises', { where: [{ owner: { $ne: PLATFORM } }] }),
        limit: longestList,
      },
    ],
  }),

  countVisibleExercises: query({
    who: staff,
    args: [searchText, withPlatform, tagList, tagLogic, spoken, ownerIds],
    // Counts all matches, without the limit that the list has.
    run: (context, search, platform, tags, logic, language, owners) =>
      context.store.Exercises.count(selector(context, { search, platform, tags, logic, language, owners })),
  }),

  'tags.getExercisesQVTags': query({ who: staff, args: [], run: platformTags }),
}
