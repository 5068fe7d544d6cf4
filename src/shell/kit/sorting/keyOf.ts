import { toRaw } from 'vue'

const given = new WeakMap<object, symbol>()

/** What keeps an item's element, and what was typed into it, with the item when it moves. */
export function keyOf(item: unknown): PropertyKey {
  if (typeof item !== 'object' || item === null) return String(item)
  const record: { _id?: string; id?: string | number } = toRaw(item)
  const key = record._id ?? record.id ?? given.get(record)
  if (key !== undefined) return key
  const made = Symbol()
  given.set(record, made)
  return made
}
