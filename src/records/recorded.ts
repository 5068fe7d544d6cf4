/**
 * Finds what was recorded for each part of a plan as it is now. `unplanned` is what was recorded for parts that the
 * plan no longer has: a change of the plan never changes what somebody has recorded. Parts are matched by their
 * marks, never by their position; `marksOf` lists the marks of a part, the surest first.
 */
export function answersTo<Planned, Recorded>(
  plan: readonly Planned[],
  record: readonly Recorded[],
  marksOf: (one: Planned | Recorded) => readonly string[],
): { answers: Map<Planned, Recorded>; unplanned: Recorded[] } {
  const answers = new Map<Planned, Recorded>()
  const unplanned = record.map((one) => ({ one, marks: marksOf(one) }))
  const parts = plan.map((part) => ({ part, marks: marksOf(part) }))
  const grades = Math.max(0, ...parts.map(({ marks }) => marks.length))
  for (let grade = 0; grade < grades; grade++) {
    for (const { part, marks } of parts.filter((open) => !answers.has(open.part))) {
      const place = unplanned.findIndex((left) => left.marks[grade] === marks[grade])
      if (place >= 0) answers.set(part, unplanned.splice(place, 1)[0]!.one)
    }
  }
  return { answers, unplanned: unplanned.map(({ one }) => one) }
}
