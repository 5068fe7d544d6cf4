import { toRaw } from 'vue'

const given = new WeakMap<object, symbol>()

/** A key for an item that stays the same when it moves, so that its element and the text typed there move with it. */
export function keyOf(item: unknown): PropertyKey {
  if (typeof item !== 'object' || item === null) return String(item)
  const record: { _id?: string; id?: string | number } = toRaw(item)
  const key = record._id ?? record.id ?? given.get(record)
  if (key !== undefined) return key
  const made = Symbol()
  given.set(record, made)
  return made
}
