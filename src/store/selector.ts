import { compare, isRecord, same, type Plain } from './values'

/**
 * Says which records to find: field paths with the wanted value, or with a record of `$` operators. A list matches if
 * one of its elements does. `null` finds the records without a value. `undefined` is an error, because it is mostly
 * an id that is missing by mistake, and so is an unknown operator.
 */
export type Selector = { [path: string]: unknown }

export type Test = (value: unknown) => boolean

export function matcher(selector: Selector): Test {
  const tests = Object.entries(selector).map(([key, wanted]) => {
    if (holdsUndefined(wanted)) throw new Error(`A selector holds undefined at ${key}`)
    if (!key.startsWith('$')) return fieldTest(key, wanted)
    if (key !== '$or' && key !== '$and') throw new Error(`Unknown operator ${key}`)
    const parts = (wanted as Selector[]).map(matcher)
    return key === '$or'
      ? (doc: unknown) => parts.some((part) => part(doc))
      : (doc: unknown) => parts.every((part) => part(doc))
  })
  if (tests.length === 1) return tests[0]!
  return (doc) => tests.every((test) => test(doc))
}

function holdsUndefined(value: unknown): boolean {
  if (Array.isArray(value)) return value.some(holdsUndefined)
  return value === undefined || (isRecord(value) && Object.values(value).some(holdsUndefined))
}

function fieldTest(path: string, wanted: unknown): Test {
  const keys = path.split('.')
  const single = keys.length === 1 ? path : undefined
  const tests = conditions(wanted).map(({ holds, negated }) => {
    const found: Test = single
      ? (doc) => holdsOrContains((doc as Plain)[single], holds)
      : (doc) => reaches(doc, keys, 0, holds)
    return negated ? (doc: unknown) => !found(doc) : found
  })
  if (tests.length === 1) return tests[0]!
  return (doc) => tests.every((test) => test(doc))
}

function holdsOrContains(value: unknown, holds: Test): boolean {
  return holds(value) || (Array.isArray(value) && value.some(holds))
}

function reaches(start: unknown, keys: string[], from: number, holds: Test): boolean {
  let value = start
  for (let i = from; i < keys.length; i++) {
    if (Array.isArray(value)) {
      const position = Number(keys[i])
      if (Number.isInteger(position)) return reaches(value[position], keys, i + 1, holds)
      return value.some((item) => isRecord(item) && reaches(item, keys, i, holds))
    }
    value = value === undefined || value === null ? undefined : (value as Plain)[keys[i]!]
  }
  return holdsOrContains(value, holds)
}

interface Condition {
  holds: Test
  /** True if the field matches only when `holds` is true for none of its values. */
  negated?: boolean
}

function conditions(wanted: unknown): Condition[] {
  if (!isRecord(wanted) || !Object.keys(wanted).some((key) => key.startsWith('$')))
    return [{ holds: equals(wanted) }]
  return Object.entries(wanted).flatMap(([operator, operand]) => {
    if (operator === '$options') return []
    const make = operators[operator]
    if (!make) throw new Error(`Unknown operator ${operator}`)
    return [make(operand, wanted)]
  })
}

function equals(wanted: unknown): Test {
  if (wanted instanceof RegExp) return (value) => typeof value === 'string' && value.search(wanted) >= 0
  if (wanted === null) return (value) => value === null || value === undefined
  if (typeof wanted !== 'object') return (value) => value === wanted
  return (value) => same(value, wanted)
}

/** Only values of the same type are compared: a text is neither above nor below a number. */
function inRange(bound: unknown, accepts: (order: number) => boolean): Condition {
  const isDate = bound instanceof Date
  return {
    holds: (value) =>
      typeof value === typeof bound && value instanceof Date === isDate && accepts(compare(value, bound)),
  }
}

const operators: Record<string, (operand: unknown, all: Plain) => Condition> = {
  $eq: (operand) => ({ holds: equals(operand) }),
  $ne: (operand) => ({ holds: equals(operand), negated: true }),
  $in: (operand) => ({ holds: oneOf(operand) }),
  $nin: (operand) => ({ holds: oneOf(operand), negated: true }),
  $gt: (operand) => inRange(operand, (order) => order > 0),
  $gte: (operand) => inRange(operand, (order) => order >= 0),
  $lt: (operand) => inRange(operand, (order) => order < 0),
  $lte: (operand) => inRange(operand, (order) => order <= 0),
  $exists: (operand) => ({ holds: (value) => value !== undefined, negated: !operand }),
  $regex: (operand, all) => ({
    holds: equals(new RegExp(operand as string | RegExp, all.$options as string)),
  }),
  $size: (operand) => ({ holds: (value) => Array.isArray(value) && value.length === operand }),
  $all: (operand) => {
    const each = (operand as unknown[]).map(equals)
    return { holds: (value) => each.length > 0 && each.every((holds) => holdsOrContains(value, holds)) }
  },
  $elemMatch: (operand) => {
    const element = matcher(operand as Selector)
    return { holds: (value) => Array.isArray(value) && value.some(element) }
  },
  $not: (operand) => {
    const inner = fieldTest('item', operand)
    return { holds: (value) => inner({ item: value }), negated: true }
  },
}

function oneOf(operand: unknown): Test {
  const list = operand as unknown[]
  if (list.every((item) => typeof item === 'string')) {
    const values = new Set<unknown>(list)
    return (value) => values.has(value)
  }
  const each = list.map(equals)
  return (value) => each.some((holds) => holds(value))
}

/**
 * The values of which the field must have one for the selector to match. An index looks the records up by them.
 * Undefined if the selector doesn't name such values.
 */
export function valuesWanted(selector: Selector, field: string): unknown[] | undefined {
  const wanted = selector[field]
  if (isKey(wanted)) return [wanted]
  if (isRecord(wanted)) {
    if (isKey(wanted.$eq)) return [wanted.$eq]
    if (Array.isArray(wanted.$in) && wanted.$in.every(isKey)) return [...new Set(wanted.$in)]
  }
  for (const part of (selector.$and as Selector[] | undefined) ?? []) {
    const found = valuesWanted(part, field)
    if (found) return found
  }
  return undefined
}

/**
 * The least and the greatest value that the field may have for the selector to match. An end that the selector leaves
 * open is undefined.
 */
export function endsWanted(selector: Selector, field: string): [least: unknown, greatest: unknown] {
  const wanted = selector[field]
  if (wanted instanceof Date || isKey(wanted)) return [wanted, wanted]
  let [least, greatest] = isRecord(wanted) ? [wanted.$gte ?? wanted.$gt, wanted.$lte ?? wanted.$lt] : []
  for (const part of (selector.$and as Selector[] | undefined) ?? []) {
    const ends = endsWanted(part, field)
    least ??= ends[0]
    greatest ??= ends[1]
  }
  return [least, greatest]
}

function isKey(value: unknown): boolean {
  return typeof value === 'string' || typeof value === 'number' || typeof value === 'boolean'
}

/** One text for equal selectors, whatever the order of their fields. */
export function keyOf(value: unknown): string {
  if (value instanceof Date) return `d${value.getTime()}`
  if (value instanceof RegExp) return String(value)
  if (Array.isArray(value)) return `[${value.map(keyOf).join()}]`
  if (typeof value === 'object' && value !== null) {
    const record = value as Plain
    const names = Object.keys(record).sort()
    return `{${names.map((name) => `${JSON.stringify(name)}:${keyOf(record[name])}`).join()}}`
  }
  return typeof value === 'string' ? JSON.stringify(value) : String(value)
}
