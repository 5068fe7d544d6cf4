import { mostAlike } from './likeness'
import { isRecord, same, type Plain } from './values'

export interface Merged<T> {
  /** Contains the changes of both people. Where they clash, it has my version. */
  value: T
  /**
   * The common starting point for the next merge: their version, except where there is a clash, which keeps the old
   * base.
   */
  base: T
  clashes: Clash[]
}

/** Two versions of the same value. One that was removed is undefined. */
export interface Versions<T = unknown> {
  mine: T
  theirs: T
}

/** A value that both people have changed, each in a different way. */
export interface Clash extends Versions {
  /**
   * The field that contains the value, in the innermost record around it. Undefined if there is no record around it.
   */
  field?: string
  /** The records around the value in both versions, the innermost last. */
  within: Versions<Plain>[]
}

/** Names the fields that can't be merged one by one like all others. */
export interface MergeRules {
  /**
   * Sets of fields that make sense only together. If one person has changed any field of a set, all of them are taken
   * from that person's version. If both have, their versions clash.
   */
  fieldGroups: readonly (readonly string[])[]
  /** Fields that the code updates with every save, such as `updatedAt`. They never cause a clash. */
  automaticFields: readonly string[]
  /**
   * Fields that only say what a person is looking at, such as the selected option of a meal. If both people have
   * changed one, each keeps their own value, and there is no clash.
   */
  personalFields: readonly string[]
  /**
   * Lists whose length never changes, such as the days of a week. Their items are matched by index, unless they have
   * ids.
   */
  fixedLengthLists: readonly string[]
}

/**
 * Merges what two people have made of the same `base`, field by field, except for fields that belong together. Items
 * of lists are matched by their ids, texts by their content, and items without an id by the ids inside them.
 */
export function merged<T>(
  base: T,
  mine: T,
  theirs: T,
  rules: MergeRules = { fieldGroups: [], automaticFields: [], personalFields: [], fixedLengthLists: [] },
): Merged<T> {
  const clashes: Clash[] = []
  const both = merge(base, mine, theirs, { rules, clashes, within: [] })
  return { value: both.value as T, base: both.base as T, clashes }
}

type Both = Pick<Merged<unknown>, 'value' | 'base'>

interface MergePlace extends Pick<Clash, 'field' | 'within'> {
  rules: MergeRules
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

/** It is also 'theirs' if I have changed nothing, or if both have made the same change. */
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
  const { rules, field } = place
  const versions = [base[field], mine[field], theirs[field]] as const
  const bound = rules.fieldGroups.find((fields) => fields.includes(field))
  if (!bound) {
    const isUndecided =
      [...rules.automaticFields, ...rules.personalFields].includes(field) && changedBy(...versions) === 'both'
    if (!isUndecided) return merge(...versions, place)
    return { value: (rules.personalFields.includes(field) ? mine : theirs)[field], base: theirs[field] }
  }
  const allOf = (version: Plain) => bound.map((name) => version[name])
  const whose = changedBy(allOf(base), allOf(mine), allOf(theirs))
  if (whose === 'both') return clash(...versions, place)
  return { value: whose === 'mine' ? mine[field] : theirs[field], base: theirs[field] }
}

function mergeLists(base: unknown[], mine: unknown[], theirs: unknown[], place: MergePlace): Both {
  const isInPlace = place.rules.fixedLengthLists.includes(place.field ?? '')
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
 * For each item of `list`: its index in `base`, or undefined if it is new. It identifies items without an id. They
 * are recognised by the ids inside them (the options of a meal by their foods), because an index changes when an
 * earlier item is deleted.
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

/** The ids inside the lists of an item that has no id itself. */
function heldIn(item: unknown): unknown[] {
  if (!isRecord(item) || idOf(item) !== undefined) return []
  const lists = Object.values(item).filter((part) => Array.isArray(part))
  return lists.flat().flatMap((part) => idOf(part) ?? heldIn(part))
}

function idOf(item: unknown): unknown {
  if (!isRecord(item)) return typeof item === 'string' ? item : undefined
  return item._id ?? item.id ?? item[Object.keys(item).find((field) => field.endsWith('Id')) ?? '']
}

/**
 * The order of the merged list: mine if I have moved items, and theirs otherwise. An item that only the other version
 * has comes after the same item as there.
 */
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
