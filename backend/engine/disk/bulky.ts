import { isRecord, valueAt, type Doc, type Plain } from '@/store'
import { charactersOf, mostInMemory } from '../usage'

/** The bulky fields of one record. */
export interface Bulk {
  id: string
  paths: readonly string[]
  /** The values by path. They are here only while the disk does not have them: not yet, or no longer. */
  values: Plain | undefined
}

/** Under this key, an object with a bulky field knows where the value is. Copies and JSON leave the key out. */
const bulkKey = Symbol('bulk')

type Holder = Plain & { [bulkKey]?: Bulk }

/**
 * Keeps the bulky fields of one collection out of memory: those that are declared so, and all that are large. In the
 * records they are getters that read the disk, so that other code needn't know. A record that is replaced gets its
 * values back into memory: code that still holds it, to compare or to undo, sees what it was.
 */
export class BulkyFields {
  private readonly fields = new Map<string, Field>()

  constructor(
    private readonly declared: readonly string[],
    private readonly fetch: (bulk: Bulk) => Plain,
  ) {
    for (const path of declared) this.field(path)
  }

  /** Returns `doc` as it is stored in place of `before`: with getters for the bulky fields. */
  toStoredForm<T extends Doc>(doc: T | undefined, before: T | undefined): T | undefined {
    const old = before && this.bulkOf(before)
    if (doc && old && this.stillHas(doc, old)) return doc
    const was = old && this.read(old)
    // Fields that are stored apart stay there, also when they are no longer declared, or no longer large. But if only a
    // part of such a field has been declared since, the rest of it returns to memory.
    const stored = (old?.paths ?? []).filter((path) => !this.declaresPartOf(path))
    const known = [...new Set([...this.declared, ...stored])]
    const paths = doc ? [...known.filter((path) => this.field(path).isIn(doc)), ...largeIn(doc, known)] : []
    const values = Object.fromEntries(paths.map((path) => [path, valueAt(doc, path)]))
    // Fields that still have the same values stay as they are on disk.
    if (doc && old && paths.join() === old.paths.join() && paths.every((path) => values[path] === was![path]))
      return this.addGetters(without(doc, paths), old)
    if (old) old.values = was
    if (!doc || (!old && paths.length === 0)) return doc
    return this.addGetters(without(doc, paths), { id: doc._id, paths, values })
  }

  /** Gives getters to a record that nobody else holds yet. */
  addGetters<T extends Doc>(doc: T, bulk: Bulk): T {
    for (const path of bulk.paths) this.field(path).attach(doc, bulk)
    return doc
  }

  /**
   * Drops the values of bulky fields from memory, once the record is on disk as `saved`. After a call that has failed
   * meanwhile, the `present` record may have other bulky fields than the disk. Then its values stay in memory.
   */
  forgetSavedValues(saved: Doc | undefined, present: Doc | undefined): void {
    const bulk = saved && this.bulkOf(saved)
    if (bulk && present && this.bulkOf(present) === bulk) bulk.values = undefined
  }

  bulkOf(doc: Doc): Bulk | undefined {
    for (const field of this.fields.values()) {
      const bulk = field.holderIn(doc)?.[bulkKey]
      if (bulk) return bulk
    }
    return undefined
  }

  /** Whether only a part of this field is declared, as `workout.exercises` is a part of `workout`. */
  private declaresPartOf(path: string): boolean {
    return this.declared.some((declared) => declared.startsWith(`${path}.`))
  }

  /** True if the change has left the bulky fields alone: then they are neither read nor written. */
  private stillHas(doc: Doc, bulk: Bulk): boolean {
    return (
      bulk.paths.every(
        (path) => this.field(path).holderIn(doc)?.[bulkKey] === bulk && !this.declaresPartOf(path),
      ) && this.declared.every((path) => bulk.paths.includes(path) || !this.field(path).isIn(doc))
    )
  }

  private read(bulk: Bulk): Plain {
    return bulk.values ?? this.fetch(bulk)
  }

  private field(path: string): Field {
    let field = this.fields.get(path)
    if (!field) this.fields.set(path, (field = new Field(path, (bulk) => this.read(bulk)[path])))
    return field
  }
}

/** Fields that are too large for the memory, except the known ones and those that contain a known one. */
function largeIn(doc: Doc, known: string[]): string[] {
  const others = Object.keys(doc).filter(
    (field) => !known.some((path) => path === field || path.startsWith(`${field}.`)),
  )
  return others.filter((field) => charactersOf((doc as Doc & Plain)[field]) > mostInMemory)
}

class Field {
  private readonly above: string[]
  private readonly key: string
  /** One getter for all records: with a getter of its own, each would take several times the memory. */
  private readonly getter: PropertyDescriptor

  constructor(path: string, read: (bulk: Bulk) => unknown) {
    this.above = path.split('.')
    this.key = this.above.pop()!
    this.getter = {
      enumerable: true,
      get(this: Holder) {
        return read(this[bulkKey]!)
      },
    }
  }

  holderIn(doc: Doc): Holder | undefined {
    let holder: unknown = doc
    for (const key of this.above) holder = isRecord(holder) ? holder[key] : undefined
    return isRecord(holder) ? holder : undefined
  }

  isIn(doc: Doc): boolean {
    return this.holderIn(doc)?.[this.key] !== undefined
  }

  attach(doc: Doc, bulk: Bulk): void {
    const holder = this.holderIn(doc)!
    Object.defineProperty(holder, bulkKey, { value: bulk })
    Object.defineProperty(holder, this.key, this.getter)
  }
}

/** A copy without these paths, made without reading them. */
export function without<T extends object>(record: T, paths: readonly string[]): T {
  const kept = Object.keys(record).filter((key) => !paths.includes(key))
  const entries = kept.map((key) => {
    const value = (record as Plain)[key]
    const below = paths.filter((path) => path.startsWith(`${key}.`)).map((path) => path.slice(key.length + 1))
    return [key, below.length > 0 ? without(value as Plain, below) : value]
  })
  return Object.fromEntries(entries) as T
}
