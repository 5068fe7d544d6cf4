/**
 * How much two lists of ids have in common, from 0 to 1. It is 0 unless they share half of the shorter one: two meals with
 * olive oil are not the same meal.
 */
export function likeness(some: readonly unknown[], others: readonly unknown[]): number {
  if (some.length + others.length === 0) return 1
  const shared = some.filter((id) => others.includes(id)).length
  return 2 * shared < Math.min(some.length, others.length) ? 0 : shared / Math.max(some.length, others.length)
}
