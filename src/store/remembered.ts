const nothing = {}

/**
 * Returns a function that calls `work` once for each record or list and caches the result. The result must follow
 * from that object alone, which never changes in place. It is forgotten together with the object.
 */
export function cachedPerObject<Given extends object | undefined, Result>(work: (given: Given) => Result) {
  const known = new WeakMap<object, { result: Result }>()
  return (given: Given): Result => {
    let found = known.get(given ?? nothing)
    if (!found) known.set(given ?? nothing, (found = { result: work(given) }))
    return found.result
  }
}
