import * as v from 'valibot'
import { Refusal, refuse, type CollectionName, type Records } from '@/records'
import { isValidDate } from '@/records/figures/dates'
import { isRecord } from '@/store'
import type { ReadContext } from './context'

/** What may be sent, and what the method gets for it. */
export type Shape<Sent = unknown, Taken = Sent> = v.GenericSchema<Sent, Taken>

export type Sent<S extends v.GenericSchema> = v.InferInput<S>
export type Taken<S extends v.GenericSchema> = v.InferOutput<S>

declare const secretMark: unique symbol

/** Any text may be sent as one. */
export type SentSecret = string & { readonly [secretMark]?: true }

/**
 * A password or key. The functions that check, hash or encrypt one accept no other text, so it has to be declared as
 * `is.secret`. From that declaration the compiler knows which calls a browser must not keep (`shell/live.ts`).
 */
export type Secret = string & { readonly [secretMark]: true }

export type IsSecret<T> = T extends string ? (typeof secretMark extends keyof T ? true : false) : false

/** The context of the caller whose arguments are being read. Reading never waits, so there is only one at a time. */
let reading: ReadContext | undefined

/** The arguments as their shapes make them, or a refusal that tells where they don't fit. */
export function readArgs(shapes: readonly Shape[], args: unknown[], context: ReadContext): unknown[] {
  const outer = reading
  reading = context
  try {
    return shapes.map((shape, place) => {
      const read = v.safeParse(shape, args[place], { abortEarly: true })
      if (read.success) return read.output
      const path = read.issues[0].path?.map(({ key }) => key) ?? []
      return refuse('invalid-argument', { at: [place, ...path].join('.') })
    })
  } finally {
    reading = outer
  }
}

/** Reads JSON that the operator has written, or throws an error that says where it doesn't fit. */
export function readJson<S extends Shape>(shape: S, text: string): Taken<S> {
  const read = v.safeParse(shape, JSON.parse(text))
  if (!read.success) throw new Error(v.summarize(read.issues))
  return read.output
}

/** Refuses `Infinity`, which the compiler accepts as a number. */
function bound(value: number): number {
  if (!Number.isFinite(value)) throw new Error('A shape needs a bound.')
  return value
}

const text = (longest = 1000) => v.pipe(v.string(), v.maxLength(bound(longest)))
const id = text(100)

const number = (least = -1e12, most = 1e12) =>
  v.pipe(v.number(), v.minValue(bound(least)), v.maxValue(bound(most)))

/** Checks the value as a whole before its items are read: each item may cost a look into the records. */
function guarded<S extends Shape>(shape: S, fits: (value: unknown) => boolean): S {
  const guard = v.custom(fits)
  const run: Shape['~run'] = (dataset, config) =>
    (fits(dataset.value) ? shape : guard)['~run'](dataset, config)
  return { ...shape, '~run': run }
}

function list<S extends Shape>(item: S, most = 200) {
  bound(most)
  return { ...guarded(v.array(item), (value) => Array.isArray(value) && value.length <= most), most }
}

/** No name may begin with "$": a selector would read it as an operator. */
const ownName = v.pipe(id, v.regex(/^(?!\$)/))

function dictionary<S extends Shape>(item: S, most = 200) {
  bound(most)
  const fits = (value: unknown) => isRecord(value) && Object.keys(value).length <= most
  return { ...guarded(v.record(ownName, item), fits), most }
}

/**
 * Refuses lists and dates. JavaScript takes them for objects, and they would pass for one whose fields are all left
 * out.
 */
const object = <Fields extends Record<string, Shape>>(fields: Fields) => guarded(v.object(fields), isRecord)

/**
 * Takes the first shape that fits. One that refuses the value counts as not fitting; its refusal is thrown if no
 * other fits.
 */
function either<const Options extends readonly Shape[]>(options: Options) {
  const union = v.union(options)
  const run: Shape['~run'] = (dataset, config) => {
    let refusal: Refusal | undefined
    for (const option of options) {
      try {
        const read = option['~run']({ value: dataset.value }, config)
        if (!read.issues) return read
      } catch (error) {
        if (!(error instanceof Refusal)) throw error
        refusal ??= error
      }
    }
    if (refusal) throw refusal
    return v.never()['~run'](dataset, config)
  }
  return { ...union, '~run': run } as typeof union
}

function optional<S extends Shape>(shape: S): ReturnType<typeof absent<S>>
function optional<S extends Shape>(shape: S, usual: Sent<S>): v.NullishSchema<S, NonNullable<Sent<S>>>
function optional(shape: Shape, usual?: unknown) {
  return usual === undefined ? absent(shape) : v.nullish(shape, usual)
}

function absent<S extends Shape>(shape: S) {
  return v.pipe(
    v.nullish(shape),
    v.transform((value): Taken<S> | undefined => value ?? undefined),
  )
}

function transformed<S extends Shape, Made>(shape: S, make: (value: Taken<S>, context: ReadContext) => Made) {
  return v.pipe(
    shape,
    v.transform((value) => make(value, reading!)),
  )
}

function later<S extends Shape>(shape: S) {
  // Written out for speed: there may be many thousands.
  const run: Shape['~run'] = ({ value }) => {
    const context = reading!
    return { typed: true, value: () => readArgs([shape], [value], context)[0] }
  }
  return { ...v.custom(() => true), '~run': run, wrapped: shape } as unknown as Shape<Sent<S>, () => Taken<S>>
}

function record<Name extends CollectionName>(
  collection: Name,
  may: (context: ReadContext, record: Records[Name]) => boolean,
  reason: string | ((context: ReadContext, id: string) => string) = 'not-allowed',
) {
  const find = (id: string, context: ReadContext) => {
    const found = context.store[collection].get(id) as Records[Name] | undefined
    if (found && may(context, found)) return found
    return refuse(typeof reason === 'string' ? reason : reason(context, id))
  }
  return transformed(v.pipe(id, v.metadata({ collection })), find)
}

/**
 * Years have four digits: beyond them adding a day can fail, and days no longer sort as texts. A programme or series that
 * begins on the last day ends before that.
 */
const lastDay = '9900-01-01'

/**
 * The shapes that arguments are made of. Anybody can send anything, so each has its bounds, and an object keeps only the
 * fields that it names.
 */
export const is = {
  text,
  /** A text without the spaces around it, so that spaces alone don't pass for a name. */
  trimmed: (longest?: number) => v.pipe(text(longest), v.trim()),
  /** A text that is not empty, without the spaces around it. */
  filled: (longest = 1000) => v.pipe(text(longest), v.trim(), v.nonEmpty()),
  secret: (longest?: number) => text(longest) as Shape<string> as Shape<SentSecret, Secret>,
  /**
   * An id that is not checked. For the id of somebody's record use `record`, which checks the caller's right to it.
   */
  id,
  number,
  whole: (least = 0, most = 1e12) => v.pipe(number(least, most), v.integer()),
  boolean: v.boolean(),
  date: v.pipe(v.date(), v.minValue(new Date('1000-01-01')), v.maxValue(new Date(lastDay))),
  /** A calendar day, "YYYY-MM-DD". */
  day: v.pipe(
    v.string(),
    v.isoDate(),
    v.maxValue(lastDay),
    v.check((date) => isValidDate({ date })),
  ),
  exactly: v.literal,
  oneOf: v.picklist,
  object,
  /** An object of which any field may be left out. */
  partial: <Fields extends Record<string, Shape>>(fields: Fields) =>
    guarded(v.partial(v.object(fields)), isRecord),
  list,
  /**
   * Calls `check` with the value as a whole before anything in it is read, which may take far longer. `check` may
   * refuse; it has to cope with whatever was sent.
   */
  checkedFirst: <S extends Shape>(shape: S, check: (sent: unknown, context: ReadContext) => void): S =>
    guarded(shape, (sent) => {
      check(sent, reading!)
      return true
    }),
  /** Values under names that the caller chooses. */
  dictionary,
  /** The first shape that fits. */
  either,
  /** One of several kinds of objects, which one field tells apart. */
  variant: v.variant,
  /** May be null or left out: the method gets nothing then, or the `usual` value. */
  optional,
  /** May be null or left out: the method gets null then. */
  nullable: <S extends Shape>(shape: S) => v.nullish(shape, null),
  /** Accepted because callers send it, but never used: the method gets `undefined`. */
  ignored: <Value = string>() => transformed(v.optional(v.custom<Value>(() => true)), () => undefined),
  /**
   * The method gets a function that reads the value. The rows of a long list are read in portions that way: all at
   * once they would keep other callers waiting.
   */
  later,
  /** Turns what was sent into what the method needs; `make` may refuse with a reason of its own. */
  transformed: transformed,
  /**
   * An id, for which the method gets the record. A missing record is refused like one that the caller may not use.
   */
  record,
  /**
   * Checked like a `record`, but the method gets the id: for shared methods, which the browser runs too, with the id
   * that it sends.
   */
  idOf: <S extends Shape<string, { _id: string }>>(shape: S) => transformed(shape, ({ _id }) => _id),
}
