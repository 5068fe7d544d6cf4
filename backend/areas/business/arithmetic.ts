export const sumOf = <Item>(items: readonly Item[], amount: (item: Item) => number) =>
  items.reduce((sum, item) => sum + amount(item), 0)

/** The mean, rounded to one decimal; 0 if `count` is 0. */
export const meanOf = (sum: number, count: number) => count && Math.round((10 * sum) / count) / 10

export const percentOf = (part: number, whole: number) => meanOf(100 * part, whole)
