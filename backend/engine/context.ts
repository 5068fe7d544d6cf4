import type { Caller, CollectionName, MethodContext, Readers } from '@/records'
import type { Doc, Selector, Sort } from '@/store'
import type { Dispatch } from '@backend/outside/dispatches'
import type { Settings } from '@backend/settings'
import type { Job } from './entries'
import type { BackendRecords } from './hidden'
import type { Mail } from './mails'
import type { Fields } from './projection'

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

/** What questions and publications work with: who asks, and records to read. */
export interface ReadContext extends Caller, Pick<Origin, 'address' | 'language'> {
  store: Readers
  now: Date
  /** What the operator has set. Some of it is secret: hand out single values only. */
  settings: Settings
}

/** What a method has while it waits: its transaction has not begun, so it only reads. */
export interface WaitingContext extends ReadContext, Origin {
  /** Records that never leave the backend. */
  backendOnly: BackendRecords
}

/** What a method works with, inside its transaction. */
export interface Context extends MethodContext, Omit<WaitingContext, 'store'> {
  /** What the clock shows: later than `now` where a job makes up for a standstill. */
  clockTime: Date
  /** Where people reach the application: the start of every link in a mail. */
  rootUrl: string
  /** Refuses a form that would write back what somebody else has changed, and its page has not heard of. */
  refuseIfChangedSince(record: Doc): void
  /** Carried out only if the work is refused, which undoes all else: a refusal may say that something has been sent. */
  evenIfRefused(work: (context: Context) => void): void
  /** For what a call leaves to jobs: it counts among what the caller may store in a day. */
  willStore(letters: number): void
  /** Sent when the call is stored; a call that is undone sends nothing. */
  mail(mail: Mail): void
  /** The same for a notice to phones, and for whatever else goes to a service beyond us. */
  dispatch(dispatch: Dispatch): void
  /** Has the job run at that time, or at once if it is past. What the job had waiting under this key is replaced. */
  schedule<Args extends unknown[]>(job: Job<Args>, key: string, at: Date, ...args: NoInfer<Args>): void
  cancel(job: Job<never>, key: string): void
  isScheduled(job: Job<never>, key: string): boolean
}

export type Published<Answer = unknown> = PublishedRecords | PublishedAnswer<Answer>

export type PublishedRecords = { [Name in CollectionName]: PublishedFrom<Name> }[CollectionName]

/** Beside records or instead of them, what is worked out of them; it comes anew whenever they change. */
interface PublishedAnswer<Answer> {
  answer: Answer
}

interface PublishedFrom<Name extends CollectionName> {
  from: Name
  where: Selector
  /** What may be seen; all when left out. */
  fields?: Fields
  sort?: Sort
  skip?: number
  /** Makes it a page: the browser learns the records' order too. */
  limit?: number
  /** Publishes under this name how many match, whatever the page. */
  count?: string
}
