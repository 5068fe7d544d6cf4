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

/** Ticking the last row one by one selects all; unticking the last selects nothing. */
export function toggled({ all, ids }: Selection, id: string, total: number): Selection {
  const next = ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]
  return next.length === total ? { all: !all, ids: [] } : { all, ids: next }
}
