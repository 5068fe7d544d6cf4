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

/** Where items of a kind lie: in the library, and among the changes that wait for review. */
export const shelvesOf = <K extends LibraryKind, Store extends ReadContext['store']>(
  store: Store,
  kind: K,
) => [store[kind], store.ItemsToValidate as unknown as Store[K]]

/**
 * The id of an item in the library, which the caller may see and use or, by `mayEditItem` and the like, change. While a
 * change of it is away for review, it goes on being used as it was approved.
 */
export function libraryItem<K extends LibraryKind>(kind: K, may: ItemRight = maySeeItem) {
  return is.record(kind, (context, record) => {
    const item = record as LibraryItem
    if (!may(context, item, leaderOfStaff(context))) return false
    if (!item.removed) return true
    const isInReview = !!context.store.ItemsToValidate.get(item._id)
    if (isInReview && may === maySeeItem) return true
    // Somebody still has it open, and has to know why nothing more comes of it.
    return refuse(isInReview ? 'in-review' : 'not-found')
  }) as unknown as Shape<string, ItemOf<K>>
}

/** The id of an entry of the review queue; of any kind, unless one is given. */
export function queueEntry(
  may: ItemRight,
  kind?: LibraryKind,
  // A list that has been open for a while still shows what was decided elsewhere.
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

/** What somebody's lists hold: the same items as by `maySeeItem`, less the platform's where his team does without. */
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

/** What clients see of a team's items: one that is away for review stands there as it was approved. */
export function approvedItems({ store }: Pick<ReadContext, 'store'>, team: string | undefined): Selector {
  const inReview = store.ItemsToValidate.find({ team: team ?? null }).map(({ _id }) => _id)
  return { $or: [{ removed: { $ne: true } }, { _id: { $in: inReview } }] }
}

interface LibrarySearch {
  search?: string
  /** Of the names that are searched, where they are kept per language; all unless given. */
  language?: string
  /** Fields that are searched beside the names. */
  beside?: string[]
  /** Further conditions, which can only narrow what the caller sees. */
  where?: Selector[]
}

/**
 * People look for "sentadillas" or "sit-ups" where the name says one: words are searched without what may stand for many.
 * In a short one that is only an "s" after a consonant, so that "Reis" stays whole.
 */
const inSingular = (search: string) =>
  search.replace(/((?<=\p{L}{4})(es|en|n|(?<!s)s)|(?<=[b-df-hj-np-rtv-z])s)(?!\S)/giu, '')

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
