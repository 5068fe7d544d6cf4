import type { Caller, CollectionName, MethodContext, Readers } from '@/records'
import type { Doc, Selector, Sort } from '@/store'
import type { Dispatch } from '@backend/outside/dispatches'
import type { Settings } from '@backend/settings'
import type { Job } from './entries'
import type { BackendRecords } from './backendRecords'
import type { Mail } from './mails'
import type { Fields } from './projection'

/** The page that a call comes from. */
export interface Origin {
  connectionId: string
  /** The page's network address. */
  address: string
  /** The login token that the page has sent in its hello. */
  token?: string
  /** The language in which the page shows its texts. */
  language: string
}

/** What queries and publications work with: who calls, and the records to read. */
export interface ReadContext extends Caller, Pick<Origin, 'address' | 'language'> {
  store: Readers
  now: Date
  /** What the operator has set. Some of it is secret: hand out single values only. */
  settings: Settings
}

/** What the `prepare` of a method works with. The transaction has not begun yet, so it can only read. */
export interface WaitingContext extends ReadContext, Origin {
  /** Records that never leave the backend. */
  backendOnly: BackendRecords
}

/** What a method works with, inside its transaction. */
export interface Context extends MethodContext, Omit<WaitingContext, 'store'> {
  /**
   * The real time. `now` is the time for which a job was planned, which is earlier when the backend was down then.
   */
  clockTime: Date
  /** Where people reach the application: the start of every link in a mail. */
  rootUrl: string
  /**
   * Refuses the call if somebody else has changed the record and the caller's page had not received that yet. Call it
   * before you overwrite a whole record: a form would write back the old values.
   */
  refuseIfChangedSince(record: Doc): void
  /**
   * Runs `work` only if the call fails, in a transaction of its own. A failure undoes everything else, so a refusal
   * that tells of a mail has to send it here.
   */
  evenIfRefused(work: (context: Context) => void): void
  /** Counts characters that jobs will store for this call: they belong to what the caller may store in a day. */
  willStore(characters: number): void
  /** Sent when the call is stored; a call that is undone sends nothing. */
  mail(mail: Mail): void
  /** Sends push notices, and everything else for outside services, when the call is stored. */
  dispatch(dispatch: Dispatch): void
  /** Runs the job at that time, or at once if it is past. Replaces what this job had waiting under the same key. */
  schedule<Args extends unknown[]>(job: Job<Args>, key: string, at: Date, ...args: NoInfer<Args>): void
  cancel(job: Job<never>, key: string): void
  /** Whether this job waits under the key. If `args` are given, it has to have been scheduled with them. */
  isScheduled(job: Job<never>, key: string, ...args: unknown[]): boolean
}

export type Published<Answer = unknown> = PublishedRecords | PublishedAnswer<Answer>

export type PublishedRecords = { [Name in CollectionName]: PublishedFrom<Name> }[CollectionName]

/** A value worked out from records, sent with them or in their place, and sent again whenever it changes. */
interface PublishedAnswer<Answer> {
  answer: Answer
}

interface PublishedFrom<Name extends CollectionName> {
  from: Name
  where: Selector
  /** The fields that the browser gets; all of them when left out. */
  fields?: Fields
  sort?: Sort
  skip?: number
  /** Sends only one page of the list. The browser then learns the order of the records too. */
  limit?: number
  /** Also sends, under this name, how many records match on all pages together. */
  count?: string
}
