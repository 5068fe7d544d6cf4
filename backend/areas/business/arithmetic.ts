export const sumOf = <Item>(items: readonly Item[], amount: (item: Item) => number) =>
  items.reduce((sum, item) => sum + amount(item), 0)

/** To one decimal; 0 where there is nothing to share out. */
export const meanOf = (sum: number, count: number) => count && Math.round((10 * sum) / count) / 10

export const percentOf = (part: number, whole: number) => meanOf(100 * part, whole)
