/** The change of a value with its sign: "+1.5", "+0" or "-1.5". */
export function gap(from: number, to: number): string {
  const change = Number((to - from).toFixed(2))
  return change < 0 ? String(change) : `+${Math.abs(change)}`
}

/** A number for a small badge, at most "+99". */
export function getCounter(total = 0): string {
  return total > 99 ? '+99' : String(total)
}
