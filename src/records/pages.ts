/** The page numbers of a list: 41 rows, 20 a page, make 1, 2, 3. */
export function getPagesArr(total: number, limit: number): number[] {
  if (!(total > 0 && limit > 0)) return []
  return Array.from({ length: Math.ceil(total / limit) }, (_, i) => i + 1)
}
