/**
 * The candidate that has most in common with a list of ids, or undefined if none has enough. Of two that are equally
 * alike, it is the one that `isExpected`.
 */
export function mostAlike<Candidate>(
  ids: readonly unknown[],
  candidates: Iterable<Candidate>,
  idsOf: (candidate: Candidate) => readonly unknown[],
  isExpected: (candidate: Candidate) => boolean,
): Candidate | undefined {
  let best: { candidate?: Candidate; grade: number } = { grade: 0 }
  for (const candidate of candidates) {
    const grade = likeness(ids, idsOf(candidate)) * (isExpected(candidate) ? 1.01 : 1)
    if (grade > best.grade) best = { candidate, grade }
  }
  return best.candidate
}

/**
 * From 0 to 1. It is 0 unless the lists share half of the shorter one: two meals that only have olive oil in common
 * are not the same meal.
 */
function likeness(some: readonly unknown[], others: readonly unknown[]): number {
  if (some.length + others.length === 0) return 1
  const shared = some.filter((id) => others.includes(id)).length
  return 2 * shared < Math.min(some.length, others.length) ? 0 : shared / Math.max(some.length, others.length)
}
