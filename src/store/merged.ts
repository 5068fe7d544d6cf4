import { mostAlike } from './likeness'
import { isRecord, same, type Plain } from './values'

export interface Merged<T> {
  /** With what both have changed; where it was the same, as I have it. */
  value: T
  /** What both now start from: theirs, but for the places of the clashes. */
  base: T
  clashes: Clash[]
}

/** Of what both have changed, each in his own way; nothing stands for a part that was removed. */
export interface Versions<T = unknown> {
  mine: T
  theirs: T
}

/** One place that both have changed. */
export interface Clash extends Versions {
  /** Of the innermost record around it; none at the top. */
  field?: string
  /** The records around it as each has them, the innermost last. */
  within: Versions<Plain>[]
}

/** What the fields of records are to each other, by their names. */
export interface MergeRules {
  /** Sets of fields that say something only together: whoever changes one of them has decided on all. */
  fieldGroups: readonly (readonly string[])[]
  /** What is written beside every change, and decided by nobody. */
  automaticFields: readonly string[]
  /** What somebody merely has before him, such as the selected one of some choices. Each keeps his own. */
  personalFields: readonly string[]
  /** Lists that are as long as ever, such as the days of a week, whose items are known by their place alone. */
  fixedLengthLists: readonly string[]
}

/**
 * Brings together what two people have made of the same `base`, field by field but for those that belong together. The
 * items of a list are told apart by their ids, texts by what they say, and items without an id by what they hold.
 */
export function merged<T>(
  base: T,
  mine: T,
  theirs: T,
  bonds: MergeRules = { fieldGroups: [], automaticFields: [], personalFields: [], fixedLengthLists: [] },
): Merged<T> {
  const clashes: Clash[] = []
  const both = merge(base, mine, theirs, { bonds, clashes, within: [] })
  return { value: both.value as T, base: both.base as T, clashes }
}

type Both = Pick<Merged<unknown>, 'value' | 'base'>

interface MergePlace extends Pick<Clash, 'field' | 'within'> {
  bonds: MergeRules
  clashes: Clash[]
}

function merge(base: unknown, mine: unknown, theirs: unknown, place: MergePlace): Both {
  const whose = changedBy(base, mine, theirs)
  if (whose !== 'both') return { value: whose === 'mine' ? mine : theirs, base: theirs }
  if (isRecord(base) && isRecord(mine) && isRecord(theirs)) return mergeRecords(base, mine, theirs, place)
  if (Array.isArray(base) && Array.isArray(mine) && Array.isArray(theirs))
    return mergeLists(base, mine, theirs, place)
  return clash(base, mine, theirs, place)
}

/** Theirs also stands for what is the same. */
function changedBy(base: unknown, mine: unknown, theirs: unknown): 'mine' | 'theirs' | 'both' {
  if (same(base, mine) || same(mine, theirs)) return 'theirs'
  return same(base, theirs) ? 'mine' : 'both'
}

function clash(base: unknown, mine: unknown, theirs: unknown, { clashes, field, within }: MergePlace): Both {
  if (!same(mine, theirs)) clashes.push({ mine, theirs, field, within })
  return { value: mine, base }
}

function mergeRecords(base: Plain, mine: Plain, theirs: Plain, place: MergePlace): Both {
  const both = { value: {} as Plain, base: {} as Plain }
  const within = [...place.within, { mine, theirs }]
  for (const field in { ...mine, ...theirs }) {
    const part = mergeField(base, mine, theirs, { ...place, within, field })
    if (part.value !== undefined) both.value[field] = part.value
    if (part.base !== undefined) both.base[field] = part.base
  }
  return both
}

function mergeField(base: Plain, mine: Plain, theirs: Plain, place: MergePlace & { field: string }): Both {
  const { bonds, field } = place
  const versions = [base[field], mine[field], theirs[field]] as const
  const bound = bonds.fieldGroups.find((fields) => fields.includes(field))
  if (!bound) {
    const isUndecided =
      [...bonds.automaticFields, ...bonds.personalFields].includes(field) && changedBy(...versions) === 'both'
    if (!isUndecided) return merge(...versions, place)
    return { value: (bonds.personalFields.includes(field) ? mine : theirs)[field], base: theirs[field] }
  }
  const allOf = (version: Plain) => bound.map((name) => version[name])
  const whose = changedBy(allOf(base), allOf(mine), allOf(theirs))
  if (whose === 'both') return clash(...versions, place)
  return { value: whose === 'mine' ? mine[field] : theirs[field], base: theirs[field] }
}

function mergeLists(base: unknown[], mine: unknown[], theirs: unknown[], place: MergePlace): Both {
  const isInPlace = place.bonds.fixedLengthLists.includes(place.field ?? '')
  const before = byId(base, base, isInPlace)
  const here = byId(mine, base, isInPlace)
  const there = byId(theirs, base, isInPlace)
  const parts = new Map<string, Both>()
  for (const id of orderOf(before, here, there))
    parts.set(id, merge(before.get(id), here.get(id), there.get(id), place))
  const isThere = (item: unknown) => item !== undefined
  const ids = new Set([...there.keys(), ...before.keys()])
  return {
    value: Array.from(parts.values(), ({ value }) => value).filter(isThere),
    base: Array.from(ids, (id) => parts.get(id)?.base).filter(isThere),
  }
}

type Items = Map<string, unknown>

function byId(list: unknown[], base: unknown[], isInPlace: boolean): Items {
  const items: Items = new Map()
  const places = formerPlaces(list, base, isInPlace)
  for (const [place, item] of list.entries()) {
    const id = idOf(item) ?? places[place] ?? JSON.stringify(item)
    let times = 0
    while (items.has(`${id} ${times}`)) times++
    items.set(`${id} ${times}`, item)
  }
  return items
}

/**
 * Which places of `base` the items without an id had. One that holds others is known by those, as the choices of a meal are
 * by their foods: when one is deleted, the next stands in its place. Nothing stands for an item that has been added.
 */
function formerPlaces(list: unknown[], base: unknown[], isInPlace: boolean): (number | undefined)[] {
  const heldBy = (item: unknown) => (isInPlace ? [] : heldIn(item))
  const [before, present] = [base.map(heldBy), list.map(heldBy)]
  const free = new Set(base.keys())
  const take = (place = -1) => (free.delete(place) ? place : undefined)

  const known = present.map((held, at) => {
    if (held.length === 0) return undefined
    const idsAt = (place: number) => before[place]!
    return take(mostAlike(held, free, idsAt, (place) => place === at))
  })
  const isAnother = (at: number) => !!before[at]?.length && present[at]!.length > 0
  return known.map((place, at) => place ?? (isAnother(at) ? undefined : take(at)))
}

/** The ids of what lies in the lists of an item that has none itself. */
function heldIn(item: unknown): unknown[] {
  if (!isRecord(item) || idOf(item) !== undefined) return []
  const lists = Object.values(item).filter((part) => Array.isArray(part))
  return lists.flat().flatMap((part) => idOf(part) ?? heldIn(part))
}

function idOf(item: unknown): unknown {
  if (!isRecord(item)) return typeof item === 'string' ? item : undefined
  return item._id ?? item.id ?? item[Object.keys(item).find((field) => field.endsWith('Id')) ?? '']
}

/** As I have moved them, or else as they stand there; what only the other has stays behind the same item. */
function orderOf(before: Items, here: Items, there: Items): string[] {
  const shared = (items: Items) =>
    [...items.keys()].filter((id) => [before, here, there].every((all) => all.has(id)))
  const [first, second] = same(shared(before), shared(here)) ? [there, here] : [here, there]
  const order = [...first.keys()]
  let last = -1
  for (const id of second.keys()) {
    const place = order.indexOf(id)
    if (place < 0) order.splice(++last, 0, id)
    else last = place
  }
  return order
}
