import { refuse, teamOf, type Professional } from '@/records'
import {
  aboutKind,
  kindOfEntry,
  listsPlatformItems,
  maySeeItem,
  mostPhotos,
  ownersSeenBy,
  PLATFORM,
  type ItemOf,
  type ItemRight,
  type LibraryItem,
  type LibraryKind,
} from '@/records/library'
import type { Selector } from '@/store'
import { byLanguage, languages } from '@/texts'
import { is, type ReadContext, type Shape } from '@backend/engine'
import { matching } from './lists'

export function leaderOfStaff(context: ReadContext): Professional | undefined {
  return context.store.Professionals.get(teamOf(context) ?? '')
}

/** The two collections with items of a kind: the library, and the changes that wait for review. */
export const shelvesOf = <K extends LibraryKind, Store extends ReadContext['store']>(
  store: Store,
  kind: K,
) => [store[kind], store.ItemsToValidate as unknown as Store[K]]

/**
 * The id of a library item that the caller may see and use or, with `mayEditItem` and the like, change. While a
 * change of the item is in review, the approved version stays in use.
 */
export function libraryItem<K extends LibraryKind>(kind: K, may: ItemRight = maySeeItem) {
  return is.record(kind, (context, record) => {
    const item = record as LibraryItem
    if (!may(context, item, leaderOfStaff(context))) return false
    if (!item.removed) return true
    const isInReview = !!context.store.ItemsToValidate.get(item._id)
    if (isInReview && may === maySeeItem) return true
    // The caller may still have the item open, and has to learn why the call fails.
    return refuse(isInReview ? 'in-review' : 'not-found')
  }) as unknown as Shape<string, ItemOf<K>>
}

/** The id of an entry of the review queue; of any kind, unless one is given. */
export function queueEntry(
  may: ItemRight,
  kind?: LibraryKind,
  // A list that has been open for a while still shows entries that a colleague has decided on since.
  whyGone: (context: ReadContext, id: string) => string = () => 'not-found',
) {
  return is.record(
    'ItemsToValidate',
    (context, entry) => {
      if (entry.team !== teamOf(context) || (kind && kindOfEntry(entry) !== kind)) return false
      return may(context, entry, leaderOfStaff(context)) || refuse('not-allowed')
    },
    whyGone,
  )
}

/** The items in the caller's lists: all that `maySeeItem` allows, but the platform's only if the team lists them. */
export function itemsSeenBy(context: ReadContext): Selector {
  const leader = leaderOfStaff(context) ?? refuse('not-allowed')
  const platform = listsPlatformItems(leader) ? [PLATFORM] : []
  const owners = ownersSeenBy(context, leader)
  return {
    team: { $in: [leader._id, ...platform] },
    removed: { $ne: true },
    ...(owners && { owner: { $in: [...owners, ...platform] } }),
  }
}

/** The items of a team that clients see: all that were not removed, and those in review as they were approved. */
export function approvedItems({ store }: Pick<ReadContext, 'store'>, team: string | undefined): Selector {
  const inReview = store.ItemsToValidate.find({ team: team ?? null }).map(({ _id }) => _id)
  return { $or: [{ removed: { $ne: true } }, { _id: { $in: inReview } }] }
}

interface LibrarySearch {
  search?: string
  /** Where names are kept per language: the one to search beside the default name. All unless given. */
  language?: string
  /** Further fields to search, beside the names. */
  beside?: string[]
  /** Further conditions, which can only narrow what the caller sees. */
  where?: Selector[]
}

/**
 * Cuts plural endings off the words of a search, so that "sentadillas" and "sit-ups" also find names in the singular.
 * In a short word that is only an "s" after a consonant, so that "Reis" stays whole.
 */
const inSingular = (search: string) => search.replace(pluralEndings, '')
const endOfLongWord = /(?<=\p{L}{4})(es|en|n|(?<!s)s)(?!\S)/u
const endOfShortWord = /(?<=[b-df-hj-np-rtv-z])s(?!\S)/u
const pluralEndings = new RegExp(`${endOfLongWord.source}|${endOfShortWord.source}`, 'giu')

/**
 * The selector of a library's list, for a publication, a `find` or a `count`:
 *
 *     [{ from: 'Cardio', where: inLibrary(context, 'Cardio', { search }), ...page, count: 'cardioAllCount' }]
 */
export function inLibrary(context: ReadContext, kind: LibraryKind, asked: LibrarySearch = {}): Selector {
  const { search = '', language, beside = [], where = [] } = asked
  const spoken = aboutKind(kind).translated ? ['default', ...(language ? [language] : languages)] : []
  const names = ['name', ...spoken.map((code) => `name.${code}`), ...beside]
  return { ...itemsSeenBy(context), $and: [...where, ...matching(inSingular(search), names)] }
}

/** The ids of an item's photos, which the caller's team has uploaded as such; false for an item without. */
export function photosOrNone(type: 'exercisePhoto' | 'recipePhoto') {
  const photo = is.record('Images', (caller, { team, meta }) => team === teamOf(caller) && meta.type === type)
  return is.either([is.exactly(false), is.list(is.idOf(photo), mostPhotos)])
}

export const tagList = is.optional(is.list(is.text(100)), [])

/** Whether an item needs any of the chosen tags, or all. */
export const tagLogic = is.optional(is.oneOf(['or', 'and']), 'or')

export function tagged(field: string, tags: string[], logic: 'or' | 'and'): Selector {
  return tags.length > 0 ? { [field]: logic === 'and' ? { $all: tags } : { $in: tags } } : {}
}

/** A value per language, as editors write it. */
export function inLanguages<S extends Shape>(value: S) {
  const spoken = is.partial(byLanguage([value])).entries
  return is.object({ default: value, ...spoken })
}
