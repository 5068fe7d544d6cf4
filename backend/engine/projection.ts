import { isRecord, type Doc, type Plain } from '@/store'

/**
 * The part of a record that a subscription may see, as dotted paths: these alone, or all `but` these, which also shows
 * whatever is added to the records later. Undefined stands for all of it.
 */
export type Fields = readonly string[] | { but: readonly string[] }

/**
 * What is shown of a value: all of it (`true`), nothing, or a part. `others` holds for the fields that are not
 * `named`.
 */
type Sight = boolean | { named: Map<string, Sight>; others: boolean }

type Projection = (record: Doc) => Doc

/**
 * After so many results, a projection forgets them all. Each leaves an entry for as long as its record exists, also once
 * no page shows it any more, and the entries slow down the garbage collection. With far fewer, pages that show the same
 * records would no longer share the results.
 */
const resultsKept = 100_000

const projections = new Map<string, Projection>()
const ofOneList = new WeakMap<Fields, Projection>()

const whole: Projection = (record) => record

/**
 * Returns the function that cuts a record down to what these subscriptions may show together. Connections that may
 * see the same share the function and its results, so a change is cut once, however many people watch it.
 */
export function projectionOf(allowed: readonly (Fields | undefined)[]): Projection {
  const only = allowed.length === 1 ? allowed[0] : undefined
  if (!only) return joined(allowed)
  // This runs for every record, and mostly with a single list.
  if (!ofOneList.has(only)) ofOneList.set(only, joined(allowed))
  return ofOneList.get(only)!
}

const lists = new Map<string, Fields>()

/** One list for all that are equal: hundreds of subscriptions may show the same of each record. */
export function sharedFields(fields: Fields | undefined): Fields | undefined {
  if (!fields) return undefined
  const key = JSON.stringify(fields)
  if (!lists.has(key)) lists.set(key, fields)
  return lists.get(key)
}

function joined(allowed: readonly (Fields | undefined)[]): Projection {
  const keys = new Set<string>()
  let sight: Sight = only('_id')
  for (const fields of allowed) {
    if (!fields) return whole
    const isOpen = 'but' in fields
    const paths = isOpen ? fields.but : fields
    const named = paths.map(only).reduce(together, false)
    sight = together(sight, isOpen ? opposite(named) : named)
    if (isOpen) keys.add(`but ${paths.toSorted().join(' ')}`)
    else for (const path of paths) keys.add(path)
  }
  const key = [...keys].sort().join()
  let projection = projections.get(key)
  if (!projection) {
    // Both are held weakly. Otherwise records that have been replaced would stay in memory, with their bulky fields. A
    // result is needed only as long as a page shows it.
    let results = new WeakMap<Doc, WeakRef<Doc>>()
    let count = 0
    projection = (record) => {
      const known = results.get(record)?.deref()
      if (known) return known
      if (count === resultsKept) {
        results = new WeakMap()
        count = 0
      }
      count++
      const result = cut(record, sight) as Doc
      results.set(record, new WeakRef(result))
      return result
    }
    projections.set(key, projection)
  }
  return projection
}

const only = (path: string): Sight =>
  path
    .split('.')
    .reduceRight<Sight>((below, key) => ({ named: new Map([[key, below]]), others: false }), true)

const of = (sight: Sight, key: string): Sight =>
  typeof sight === 'boolean' ? sight : (sight.named.get(key) ?? sight.others)

function together(one: Sight, other: Sight): Sight {
  if (one === true || other === true) return true
  if (one === false) return other
  if (other === false) return one
  const keys = new Set([...one.named.keys(), ...other.named.keys()])
  return {
    named: new Map(Array.from(keys, (key) => [key, together(of(one, key), of(other, key))])),
    others: one.others || other.others,
  }
}

const opposite = (sight: Sight): Sight =>
  typeof sight === 'boolean'
    ? !sight
    : {
        named: new Map(Array.from(sight.named, ([key, below]) => [key, opposite(below)])),
        others: !sight.others,
      }

function cut(value: unknown, sight: Sight): unknown {
  if (sight === true) return value
  if (Array.isArray(value)) return value.map((item) => cut(item, sight))
  if (!isRecord(value) || sight === false) return value
  const part: Plain = {}
  for (const key of sight.others ? Object.keys(value) : sight.named.keys()) {
    const below = of(sight, key)
    if (below && key in value) part[key] = cut(value[key], below)
  }
  return part
}
