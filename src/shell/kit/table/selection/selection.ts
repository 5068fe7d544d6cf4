/** Ticked rows, over all pages: the `ids`, or with `all` every row but the `ids`. */
export interface Selection {
  all: boolean
  ids: string[]
}

export const nothingSelected: Selection = { all: false, ids: [] }

export function isSelected({ all, ids }: Selection, id: string): boolean {
  return ids.includes(id) !== all
}

export function countSelected({ all, ids }: Selection, total: number): number {
  return all ? total - ids.length : ids.length
}

/**
 * Unticking the last row selects nothing. Ticking the last one by one never comes to mean `all`: a ticked row may be gone
 * from the `total` by then, and an unticked one be taken for it.
 */
export function toggled({ all, ids }: Selection, id: string, total: number): Selection {
  const next = ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]
  return all && next.length === total ? nothingSelected : { all, ids: next }
}
