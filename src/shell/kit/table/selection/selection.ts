/** The selected rows of all pages: those in `ids` or, if `all` is true, all rows except those in `ids`. */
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
 * The selection after a row was ticked or unticked. If all rows have been unticked, the result is `nothingSelected`.
 * If all rows have been ticked one by one, the result is still a list of ids: a ticked row may have been deleted
 * meanwhile, so an equal number doesn't prove that all rows are ticked.
 */
export function toggled({ all, ids }: Selection, id: string, total: number): Selection {
  const next = ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]
  return all && next.length === total ? nothingSelected : { all, ids: next }
}
