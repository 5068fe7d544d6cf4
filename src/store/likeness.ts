/**
 * How much two lists of ids have in common, from 0 to 1. Half of the shorter one has to be the same: some oil and an
 * orange make no other lunch the same.
 */
export function likeness(some: readonly unknown[], others: readonly unknown[]): number {
  if (some.length + others.length === 0) return 1
  const shared = some.filter((id) => others.includes(id)).length
  return 2 * shared < Math.min(some.length, others.length) ? 0 : shared / Math.max(some.length, others.length)
}
