/** The share of the one-repetition maximum that can be lifted so many times. */
const shareAt = (repetitions: number) => 1.0278 - 0.0278 * repetitions

export interface RmRow {
  percent: number
  /** Whole kilograms. */
  result: number
  /** The maximum itself. */
  active?: true
}

/** From 100 % down to 5 %. Empty without a weight or a count, and from 37 repetitions, where the estimate turns negative. */
export function computeRmTable(kilograms: number, repetitions: number | undefined): RmRow[] {
  if (!kilograms || repetitions === undefined || shareAt(repetitions) <= 0) return []
  const maximum = Math.trunc(kilograms / shareAt(repetitions))
  const rows: RmRow[] = []
  // The factor drifts just below its percentage, so most halves round to the lighter weight.
  for (let factor = 1; factor >= 0; factor -= 0.05) {
    const row = { percent: Math.round(100 * factor), result: Math.round(factor * maximum) }
    rows.push(factor === 1 ? { ...row, active: true } : row)
  }
  return rows
}

/** The weights for 1 to 20 repetitions. */
export const weightsByRepetitions = (maximum: number) =>
  Array.from({ length: 20 }, (_, place) => Math.round(shareAt(place + 1) * maximum))
