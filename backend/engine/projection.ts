import { isRecord, type Doc, type Plain } from '@/store'

/** The part of a record that a subscription may see. Undefined stands for all of it. */
type Fields = readonly string[] | undefined

type Tree = { [field: string]: Tree | true }

type Projection = (record: Doc) => Doc

const projections = new Map<string, Projection>()
const ofOneList = new WeakMap<readonly string[], Projection>()

/** Results are forgotten after so many: else every record that was ever shown would be held twice. */
const mostKept = 10_000

const whole: Projection = (record) => record

/**
 * What several subscriptions may see together. Connections that may see the same share the function and its results, so
 * that a change is cut to size once, however many people watch it.
 */
export function projectionOf(allowed: readonly Fields[]): Projection {
  const only = allowed.length === 1 ? allowed[0] : undefined
  if (!only) return joined(allowed)
  // Asked for every record, and mostly about a single list.
  if (!ofOneList.has(only)) ofOneList.set(only, joined(allowed))
  return ofOneList.get(only)!
}

function joined(allowed: readonly Fields[]): Projection {
  const paths = new Set<string>()
  for (const fields of allowed) {
    if (!fields) return whole
    for (const path of fields) paths.add(path)
  }
  const key = [...paths].sort().join()
  let projection = projections.get(key)
  if (!projection) {
    const tree = treeOf([...paths, '_id'])
    const done = new Map<Doc, Doc>()
    projection = (record) => {
      if (done.size > mostKept) done.clear()
      let seen = done.get(record)
      if (!seen) done.set(record, (seen = cut(record, tree) as Doc))
      return seen
    }
    projections.set(key, projection)
  }
  return projection
}

function treeOf(paths: Iterable<string>): Tree {
  const tree: Tree = {}
  for (const path of paths) {
    let branch = tree
    const keys = path.split('.')
    for (const [i, key] of keys.entries()) {
      const below = Object.hasOwn(branch, key) ? branch[key] : undefined
      if (below === true) break
      if (i === keys.length - 1) branch[key] = true
      else branch = below ?? (branch[key] = {})
    }
  }
  return tree
}

function cut(value: unknown, tree: Tree): unknown {
  if (Array.isArray(value)) return value.map((item) => cut(item, tree))
  if (!isRecord(value)) return value
  const part: Plain = {}
  for (const key in tree) {
    if (!(key in value)) continue
    const below = tree[key]!
    part[key] = below === true ? value[key] : cut(value[key], below)
  }
  return part
}
