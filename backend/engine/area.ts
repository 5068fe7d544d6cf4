import type { Caller, CollectionName, MethodContext, Methods, Publications, Readers } from '@/records'
import type { Selector, Sort } from '@/store'
import type { Hidden } from './hidden'
import type { Mail } from './mails'

/** What an area of the backend hands to the service: its methods and its publications. */
export interface Area {
  methods?: { [M in keyof Methods]?: Method<M> }
  publications?: { [P in keyof Publications]?: Publication<P> }
}

/** The page that a call comes from. */
export interface Origin {
  connectionId: string
  /** Its network address. */
  address: string
  /** The login that it has greeted with. */
  token?: string
  /** The language of its texts. */
  language: string
}

export interface Context extends MethodContext, Origin {
  /** Records that never leave the backend. */
  hidden: Hidden
  /** Where people reach the application: the start of every link in a mail. */
  rootUrl: string
  /** Sent when the call is stored; a call that is undone sends nothing. */
  mail(mail: Mail): void
}

export type Run<M extends keyof Methods> = (
  context: Context,
  ...args: Parameters<Methods[M]>
) => ReturnType<Methods[M]>

export type Method<M extends keyof Methods> = Run<M> | Waiting<M, unknown>

/**
 * A method that has to wait for something: `prepare` does the waiting and writes nothing, `run` is the transaction.
 * Rights are checked in `run`, since the world may have changed in between.
 */
export interface Waiting<M extends keyof Methods, Ready> {
  prepare(context: WaitingContext, ...args: Parameters<Methods[M]>): Promise<Ready>
  run(context: Context, ready: Ready, ...args: Parameters<Methods[M]>): ReturnType<Methods[M]>
  /** The answer holds a secret: it is never kept on disk. */
  secret?: boolean
}

/** Reading only: the transaction has not begun. */
export interface WaitingContext extends Caller, Origin {
  store: Readers
  hidden: Hidden
  now: Date
}

export function waiting<M extends keyof Methods, Ready>(
  prepare: Waiting<M, Ready>['prepare'],
  run: Waiting<M, Ready>['run'],
): Waiting<M, unknown> {
  return { prepare, run } as Waiting<M, unknown>
}

/** All methods of a contract's interface: one that is missing is an error of the compiler. */
export type MethodsOf<I> = { [M in keyof I & keyof Methods]: Method<M> }

/**
 * What a subscription brings, and keeps bringing: it is asked again when a record changes that it has read to decide.
 */
export type Publication<P extends keyof Publications> = (
  context: PublishContext,
  ...args: Parameters<Publications[P]>
) => Published[]

export type PublicationsOf<I> = { [P in keyof I & keyof Publications]: Publication<P> }

export interface PublishContext extends Caller {
  store: Readers
}

export type Published = PublishedRecords | PublishedAnswer

export type PublishedRecords = { [Name in CollectionName]: PublishedFrom<Name> }[CollectionName]

/** Instead of records, what is worked out of them; it comes anew whenever they change. */
interface PublishedAnswer {
  answer: unknown
}

interface PublishedFrom<Name extends CollectionName> {
  from: Name
  where: Selector
  /** Dotted paths that may be seen; all when left out. */
  fields?: readonly string[]
  sort?: Sort
  skip?: number
  /** Makes it a page: the browser learns the records' order too. */
  limit?: number
  /** Publishes under this name how many match, whatever the page. */
  count?: string
}
