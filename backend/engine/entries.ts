import { refuse, type CollectionName, type Records } from '@/records'
import type { Collection } from '@/store'
import type { Context, Published, ReadContext, WaitingContext } from './context'
import { readArgs, type Sent, type Shape, type Taken } from './shapes'

/** Refuses callers who have no right to the entry. What it returns about the others joins the context of `run`. */
export type Who<Known extends object = object> = (context: ReadContext) => Known

interface Declared<Known extends object, Args extends Shape[]> {
  who: Who<Known>
  args: [...Args]
}

type TakenArgs<Args extends Shape[]> = { [Place in keyof Args]: Taken<Args[Place]> }
type SentArgs<Args extends Shape[]> = OpenEnded<{ [Place in keyof Args]: Sent<Args[Place]> }>

/** The last arguments may be left out if they may be undefined. */
type OpenEnded<Args extends unknown[]> = Args extends [...infer Front, infer Last]
  ? undefined extends Last
    ? [...OpenEnded<Front>, Last?]
    : Args
  : Args

/** Something that the backend does under a name: for a call, for a subscription, at a time, or when it starts. */
export interface Entry {
  who: Who
  args: Shape[]
  call?: {
    prepare?(context: WaitingContext, args: unknown[]): Promise<unknown>
    run(context: Context, args: unknown[], prepared: unknown): unknown
    secret?: boolean
    evenIfLocked?: boolean
  }
  follow?(context: ReadContext, args: unknown[]): Published[]
  job?: {
    every?: 'hour' | 'day'
    rightAfterCall?: boolean
    beforeAnswer?: boolean
    skipIfLateByMs?: number
    implementsJob?: Entry
    run(context: Context, args: unknown[]): unknown
  }
  atStart?(context: Context): void
}

export interface Job<Args extends unknown[]> extends Entry {
  /** For the compiler alone. */
  scheduled: (...args: Args) => void
}

export type Entries = Record<string, Entry>

/** These two exist for the compiler alone: they carry an entry's signature to the browser. */
interface Callable<Args extends unknown[], Result> extends Entry {
  called: (...args: Args) => Result
}

interface Followable<Args extends unknown[], Answer> extends Entry {
  followed: (...args: Args) => Answer
}

export type MethodsOf<E> = {
  [Name in keyof E as 'called' extends keyof E[Name] ? Name : never]: E[Name]['called' & keyof E[Name]]
}

export type PublicationsOf<E> = {
  [Name in keyof E as 'followed' extends keyof E[Name] ? Name : never]: E[Name]['followed' & keyof E[Name]]
}

/**
 * A call that changes something. `run` is one transaction: it keeps all its changes, or throws (`refuse('reason')`)
 * and keeps none.
 */
export function method<Known extends object, Args extends Shape[], Result, Prepared = undefined>(
  declared: Declared<Known, Args> & {
    /**
     * Work that takes time, such as a request to an outside service, happens here, before the transaction. Caller and
     * arguments are checked again afterwards, since records may have changed meanwhile.
     */
    prepare?(context: WaitingContext & Known, ...args: TakenArgs<Args>): Promise<Prepared>
    run(context: Context & Known & { prepared: Prepared }, ...args: TakenArgs<Args>): Result
    /** The answer holds a secret: it is never kept on disk. */
    secret?: boolean
    /** A locked account may still make this call, so that the application can take it to the right login page. */
    evenIfLocked?: boolean
  },
) {
  const { who, args, prepare, run, secret, evenIfLocked } = declared
  const call: Entry['call'] = {
    prepare: prepare && checked(declared, prepare),
    run: (context, args, prepared) => checked(declared, run)({ ...context, prepared }, args),
    secret,
    evenIfLocked,
  }
  const entry: Entry = { who, args, call }
  return entry as Callable<SentArgs<Args>, Result>
}

/** Reads records and writes nothing. The browser can call it once, or subscribe to it and get each new answer. */
export function query<Known extends object, Args extends Shape[], Answer>(
  declared: Declared<Known, Args> & { run(context: ReadContext & Known, ...args: TakenArgs<Args>): Answer },
) {
  const { who, args } = declared
  const run = checked(declared, declared.run)
  const entry: Entry = { who, args, call: { run }, follow: (...asked) => [{ answer: run(...asked) }] }
  return entry as Callable<SentArgs<Args>, Answer> & Followable<SentArgs<Args>, Answer>
}

/**
 * Records that a page subscribes to. `run` runs again when a record changes that it has read to decide, so a lost
 * right takes effect at once.
 */
export function publication<Known extends object, Args extends Shape[], Answer = void>(
  declared: Declared<Known, Args> & {
    run(context: ReadContext & Known, ...args: TakenArgs<Args>): Published<Answer>[]
  },
) {
  const { who, args } = declared
  const entry: Entry = { who, args, follow: checked(declared, declared.run) }
  return entry as Followable<SentArgs<Args>, Answer>
}

/** One name for both, each with its own arguments: a call gets the answer, a subscription the records. */
export function withPublication<Args extends unknown[], Result, Followed extends unknown[]>(
  called: Callable<Args, Result>,
  { follow }: Followable<Followed, void>,
) {
  const entry: Entry = { ...called, follow }
  return entry as Callable<Args, Result> & Followable<Followed, void>
}

const nobody: Who = () => refuse('not-allowed')

/**
 * Work for later: `context.schedule(job, key, at, …args)`. It runs once, as one transaction with nobody signed in, in
 * the order of its time. `now` is that time, also when the backend was down then. The arguments are stored: pass ids,
 * not records.
 */
export function job<Args extends unknown[] = []>(declared: {
  /**
   * Runs by itself, at each full hour or each midnight UTC. A job for people's own midnight runs every hour and
   * checks their time zones.
   */
  every?: 'hour' | 'day'
  /**
   * Runs right after the call that schedules it, because somebody waits for it. Other jobs wait for the next look at
   * the clock.
   */
  rightAfterCall?: boolean
  /**
   * One part of a call that changes very many records: the call is answered after the last part. A part only works
   * out what follows from the records that the call itself has written, so that all of it happens, also after a
   * restart, or nothing.
   */
  beforeAnswer?: boolean
  /** For reminders: if the backend was down and the job would run later than this, it is skipped. */
  skipIfLateByMs?: number
  /** The `openJob` that lower areas schedule, and that this job gives its body. */
  implementsJob?: Job<Args>
  run(context: Context, ...args: Args): void
}): Job<Args> {
  const { run, ...about } = declared
  const entry: Entry = {
    who: nobody,
    args: [],
    job: { ...about, run: (context, args) => run(context, ...(args as Args)) },
  }
  return entry as Job<Args>
}

/**
 * When a lower area has to schedule work that only an upper area can do, it declares an `openJob` (a name without a
 * body) and schedules that. The upper area gives it its body with `job({ implementsJob: thatJob, run })`.
 */
export const openJob = <Args extends unknown[]>(): Job<Args> =>
  ({ who: nobody, args: [] }) as Entry as Job<Args>

/** Work for every start, such as adding what the data folder of an older version lacks. */
export const atStart = (work: (context: Context) => void): Entry => ({
  who: nobody,
  args: [],
  atStart: work,
})

/**
 * Records that the platform brings, under ids that never change. Every start adds the new ones and sets the listed
 * fields of the others. A record that is no longer listed stays, since people's records may point to it.
 */
export function stock<Name extends CollectionName>(
  into: Name,
  list: (context: Context) => Records[Name][],
): Entry {
  return atStart((context) => {
    const collection = context.store[into] as unknown as Collection
    for (const record of list(context)) {
      if (collection.get(record._id)) collection.update(record._id, { ...record })
      else collection.insert(record)
    }
  })
}

/** Checks the caller (`who`) and the arguments (`args`), then calls the body with the results. */
function checked<Result>(
  { who, args: shapes }: Pick<Entry, 'who' | 'args'>,
  body: (context: never, ...args: never) => Result,
) {
  return <Given extends ReadContext>(given: Given, args: unknown[]): Result => {
    const known = who(given)
    // A refusal inside a promise would come too late: everybody would be let in.
    if (known instanceof Promise) throw new Error('`who` cannot wait.')
    const context = { ...given, ...known }
    return body(context as never, ...(readArgs(shapes, args, context) as never))
  }
}

type Called<E> = E extends Callable<infer Args, infer Result> ? [Args, Result] : never

type WithSides<All, Sides> = {
  [Name in keyof All]: Name extends keyof Sides
    ? Omit<All[Name], 'called'> &
        Callable<Called<All[Name] | Sides[Name]>[0], Called<All[Name] | Sides[Name]>[1]>
    : All[Name]
}

type SidesOf<All> = { [Name in keyof All]?: Entry }

/**
 * Gives some of the methods a second declaration, with its own rights and arguments, for callers who are signed out, or
 * have a login and no record yet.
 */
export const withSignedOut = <All extends Entries, Sides extends SidesOf<All>>(all: All, sides: Sides) =>
  withSides(all, sides, ({ professional, client }) => !professional && !client)

/** The same for clients. */
export const withClients = <All extends Entries, Sides extends SidesOf<All>>(all: All, sides: Sides) =>
  withSides(all, sides, ({ client }) => !!client)

function withSides<All extends Entries, Sides extends SidesOf<All>>(
  all: All,
  sides: Sides,
  takesSecond: (context: ReadContext) => boolean,
) {
  const twoSided = Object.entries(sides as Entries).map(([name, second]) => {
    const first = all[name]!
    const sideOf = (context: ReadContext) => (takesSecond(context) ? second : first)
    const waits = first.call!.prepare ?? second.call!.prepare
    const call: Entry['call'] = {
      ...first.call,
      prepare: waits && (async (context, args) => sideOf(context).call!.prepare?.(context, args)),
      run: (context, ...rest) => sideOf(context).call!.run(context, ...rest),
    }
    const entry: Entry = { ...first, who: (context) => sideOf(context).who(context), call }
    return [name, entry]
  })
  return { ...all, ...Object.fromEntries(twoSided) } as WithSides<All, Sides>
}

type Together<Parts> = Parts extends [infer First, ...infer Rest] ? First & Together<Rest> : unknown

/** The entries of several files or areas. A name is given once, or one entry would silently hide another. */
export function together<Parts extends Entries[]>(...parts: Parts): Together<Parts> {
  const all: Entries = {}
  for (const [name, entry] of parts.flatMap((part) => Object.entries(part))) {
    if (Object.hasOwn(all, name)) throw new Error(`${name} is declared twice.`)
    all[name] = entry
  }
  return all as Together<Parts>
}
