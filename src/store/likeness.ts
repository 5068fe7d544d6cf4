/**
 * How much two lists of ids have in common, from 0 to 1. It is 0 unless they share half of the shorter one: two meals with
 * olive oil are not the same meal.
 */
function likeness(some: readonly unknown[], others: readonly unknown[]): number {
  if (some.length + others.length === 0) return 1
  const shared = some.filter((id) => others.includes(id)).length
  return 2 * shared < Math.min(some.length, others.length) ? 0 : shared / Math.max(some.length, others.length)
}

/** Which of some lists of ids is most like this one, or -1 if none is. Of two that are as good it is the one in the same place. */
export function likeliest(
  ids: readonly unknown[],
  lists: readonly (readonly unknown[])[],
  isSamePlace: (place: number) => boolean,
): number {
  const grades = lists.map((list, place) => likeness(ids, list) * (isSamePlace(place) ? 1.01 : 1))
  const best = Math.max(0, ...grades)
  return best > 0 ? grades.indexOf(best) : -1
}
