/** True when both lists hold the same elements, in whatever order. */
export function checkSameContentArray(a: readonly unknown[], b: readonly unknown[]): boolean {
  if (a.length !== b.length) return false
  const [first, second] = [[...a].sort(), [...b].sort()]
  return first.every((element, i) => element === second[i])
}
