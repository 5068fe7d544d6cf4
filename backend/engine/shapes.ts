import * as v from 'valibot'
import { refuse, type CollectionName, type Records } from '@/records'
import { isValidDate } from '@/records/figures/dates'
import type { ReadContext } from './context'

/** What may be sent, and what the method gets for it. */
export type Shape<Sent = unknown, Taken = Sent> = v.GenericSchema<Sent, Taken>

export type Sent<S extends v.GenericSchema> = v.InferInput<S>
export type Taken<S extends v.GenericSchema> = v.InferOutput<S>

/** Whose arguments are being read. Reading never waits, so there is only one at a time. */
let reading: ReadContext | undefined

/** The arguments as their shapes make them, or a refusal that tells where they don't fit. */
export function readArgs(shapes: readonly Shape[], args: unknown[], context: ReadContext): unknown[] {
  reading = context
  try {
    return shapes.map((shape, place) => {
      const read = v.safeParse(shape, args[place], { abortEarly: true })
      if (read.success) return read.output
      const path = read.issues[0].path?.map(({ key }) => key) ?? []
      return refuse('invalid-argument', { at: [place, ...path].join('.') })
    })
  } finally {
    reading = undefined
  }
}

const text = (longest = 1000) => v.pipe(v.string(), v.maxLength(longest))
const id = text(100)

const number = (least = -1e12, most = 1e12) => v.pipe(v.number(), v.minValue(least), v.maxValue(most))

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

function made<S extends Shape, Made>(shape: S, make: (value: Taken<S>, context: ReadContext) => Made) {
  return v.pipe(
    shape,
    v.transform((value) => make(value, reading!)),
  )
}

function record<Name extends CollectionName>(
  collection: Name,
  may: (context: ReadContext, record: Records[Name]) => boolean,
  reason = 'not-allowed',
) {
  const find = (id: string, context: ReadContext) => {
    const found = context.store[collection].get(id) as Records[Name] | undefined
    return found && may(context, found) ? found : refuse(reason)
  }
  return made(v.pipe(id, v.metadata({ collection })), find)
}

/**
 * The shapes that arguments are made of. Anybody can send anything, so each has its bounds, and an object keeps only the
 * fields that it names.
 */
export const is = {
  text,
  /** A text with something in it, without the blanks around it. */
  filled: (longest = 1000) => v.pipe(text(longest), v.trim(), v.nonEmpty()),
  /** An id that stands for itself. One that leads to somebody's record is a `record`. */
  id,
  number,
  whole: (least = 0, most = 1e12) => v.pipe(number(least, most), v.integer()),
  flag: v.boolean(),
  moment: v.date(),
  /** A calendar day, "YYYY-MM-DD". */
  day: v.pipe(
    v.string(),
    v.isoDate(),
    v.check((date) => isValidDate({ date })),
  ),
  exactly: v.literal,
  oneOf: v.picklist,
  object: v.object,
  /** An object of which any field may be left out. */
  some: <Fields extends v.ObjectEntries>(fields: Fields) => v.partial(v.object(fields)),
  list: <S extends Shape>(item: S, most = 200) => v.pipe(v.array(item), v.maxLength(most)),
  /** Values under names that the caller chooses. */
  dictionary: <S extends Shape>(value: S, most = 200) => v.pipe(v.record(id, value), v.maxEntries(most)),
  /** The first shape that fits. */
  either: v.union,
  /** Objects that one of their fields tells apart. */
  kinds: v.variant,
  /** May be null or left out: the method gets nothing then, or the `usual` value. */
  optional,
  /** May be null or left out: the method gets null then. */
  nullable: <S extends Shape>(shape: S) => v.nullish(shape, null),
  /** Sent, and not to be trusted: the method never sees it. */
  ignored: <Value = string>() => made(v.optional(v.custom<Value>(() => true)), () => undefined),
  /** Goes on from a shape to what the method wants; `make` may refuse with a reason of its own. */
  made,
  /** An id, for which the method gets the record. One that is missing is refused like one that the caller may not use. */
  record,
  /** The id of a `record`, checked alike: for shared methods, which the browser runs with what it sends. */
  idOf: <S extends Shape<string, { _id: string }>>(shape: S) => made(shape, ({ _id }) => _id),
}
