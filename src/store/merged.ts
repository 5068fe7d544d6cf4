import { isRecord, same, type Plain } from './values'

export interface Merged<T> {
  /** With what both have changed; where it was the same, as I have it. */
  value: T
  /** What both now start from: theirs, but for the places of the clashes. */
  base: T
  clashes: Clash[]
}

/** One place that both have changed, each in his own way; nothing stands for a part that was removed. */
export interface Clash {
  mine: unknown
  theirs: unknown
}

/**
 * Brings together what two people have made of the same `base`, field by field. The items of a list are told apart by
 * their ids, and texts by what they say.
 */
export function merged<T>(base: T, mine: T, theirs: T): Merged<T> {
  const clashes: Clash[] = []
  const both = merge(base, mine, theirs, clashes)
  return { value: both.value as T, base: both.base as T, clashes }
}

type Both = Pick<Merged<unknown>, 'value' | 'base'>

function merge(base: unknown, mine: unknown, theirs: unknown, clashes: Clash[]): Both {
  if (same(base, mine) || same(mine, theirs)) return { value: theirs, base: theirs }
  if (same(base, theirs)) return { value: mine, base: theirs }
  if (isRecord(base) && isRecord(mine) && isRecord(theirs)) return mergeRecords(base, mine, theirs, clashes)
  if (Array.isArray(base) && Array.isArray(mine) && Array.isArray(theirs))
    return mergeLists(base, mine, theirs, clashes)
  clashes.push({ mine, theirs })
  return { value: mine, base }
}

function mergeRecords(base: Plain, mine: Plain, theirs: Plain, clashes: Clash[]): Both {
  const both = { value: {} as Plain, base: {} as Plain }
  for (const field in { ...mine, ...theirs }) {
    const part = merge(base[field], mine[field], theirs[field], clashes)
    if (part.value !== undefined) both.value[field] = part.value
    if (part.base !== undefined) both.base[field] = part.base
  }
  return both
}

function mergeLists(base: unknown[], mine: unknown[], theirs: unknown[], clashes: Clash[]): Both {
  const before = byId(base, base.length)
  const here = byId(mine, base.length)
  const there = byId(theirs, base.length)
  const parts = new Map<string, Both>()
  for (const id of orderOf(before, here, there))
    parts.set(id, merge(before.get(id), here.get(id), there.get(id), clashes))
  const isThere = (item: unknown) => item !== undefined
  const ids = new Set([...there.keys(), ...before.keys()])
  return {
    value: Array.from(parts.values(), ({ value }) => value).filter(isThere),
    base: Array.from(ids, (id) => parts.get(id)?.base).filter(isThere),
  }
}

type Items = Map<string, unknown>

function byId(list: unknown[], known: number): Items {
  const items: Items = new Map()
  for (const [place, item] of list.entries()) {
    const id = idOf(item) ?? (place < known ? String(place) : JSON.stringify(item))
    let times = 0
    while (items.has(`${id} ${times}`)) times++
    items.set(`${id} ${times}`, item)
  }
  return items
}

/** An item without an id is known by its place, unless it has been added. */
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
