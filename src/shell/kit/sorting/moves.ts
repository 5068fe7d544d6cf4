export interface Place<Id> {
  list: Id
  index: number
}

export interface Move<Item, Id = undefined> {
  item: Item
  from: Place<Id>
  /** Where the item stands afterwards. */
  to: Place<Id>
}

/** A copy of the list with one item moved. */
export function moved<Item>(items: readonly Item[], from: number, to: number): Item[] {
  const copy = [...items]
  copy.splice(to, 0, ...copy.splice(from, 1))
  return copy
}

/** The place to which an arrow key moves an item; `undefined` at an edge or for another key. */
export function placeByKey(
  key: string,
  { list, index }: Place<number>,
  lengths: number[],
): Place<number> | undefined {
  if (key === 'ArrowUp' && index > 0) return { list, index: index - 1 }
  if (key === 'ArrowDown' && index < lengths[list]! - 1) return { list, index: index + 1 }
  const beside = key === 'ArrowLeft' ? list - 1 : key === 'ArrowRight' ? list + 1 : -1
  const length = lengths[beside]
  return length === undefined ? undefined : { list: beside, index: Math.min(index, length) }
}
