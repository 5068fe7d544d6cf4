const nothing = {}

/**
 * Works out once what follows from a record or a list alone, however many ask: neither ever changes in place. It is
 * forgotten with them.
 */
export function cachedPerObject<Given extends object | undefined, Result>(work: (given: Given) => Result) {
  const known = new WeakMap<object, { result: Result }>()
  return (given: Given): Result => {
    let found = known.get(given ?? nothing)
    if (!found) known.set(given ?? nothing, (found = { result: work(given) }))
    return found.result
  }
}
