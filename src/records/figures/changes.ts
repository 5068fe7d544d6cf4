export type Changes = { [key: string]: unknown }

/** True when both lists hold the same elements, in whatever order. */
export function checkSameContentArray(a: readonly unknown[], b: readonly unknown[]): boolean {
  if (a.length !== b.length) return false
  const [first, second] = [[...a].sort(), [...b].sort()]
  return first.every((element, i) => element === second[i])
}

/**
 * What became of a record: for each changed field "ADD", "UPDATE" or "DELETE", for a record within it the same again,
 * and for a record that gave way to something else, that. Nothing when nothing changed.
 */
export function getChangesOnObject(before: unknown = {}, after: unknown = {}, depth = 12): unknown {
  if (depth === 0 || before === after) return undefined
  if (!isObject(after)) return after
  const old = isObject(before) ? before : {}
  const changes: Changes = {}
  for (const key of new Set([...Object.keys(old), ...Object.keys(after)])) {
    const [was, is] = [comparable(old[key]), comparable(after[key])]
    const change =
      typeof was === 'object' || typeof is === 'object'
        ? getChangesOnObject(was, is, depth - 1)
        : plainChange(was, is)
    if (change !== undefined) changes[key] = change
  }
  return Object.keys(changes).length > 0 ? changes : undefined
}

function comparable(value: unknown): unknown {
  return value instanceof Date ? value.getTime() : value
}

function plainChange(was: unknown, is: unknown): string | undefined {
  if (was === is) return undefined
  if (!is) return 'DELETE'
  return was ? 'UPDATE' : 'ADD'
}

function isObject(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null
}
