import { toJson, type CallMessage } from '@/store'
import { dayMs, hourMs } from './clock'
import type { BackendRecords } from './backendRecords'

/** A page may ask for the answer to a call for this long. */
const keptMs = dayMs

/**
 * What is kept for one account, or for all visitors together: more than a page has under way at once. A daily series for
 * two years is saved with more than 700 calls.
 */
export const mostAnswers = { number: 2000, letters: 10_000_000 }

/**
 * How many answers with a secret are kept, for all accounts together. If the page repeats a call whose answer is gone, it
 * is carried out again, as after a restart. A log-in does no harm a second time; a new password is set all the same, but
 * the user reads that the link has expired.
 */
export const mostSecretAnswers = 50_000

interface Kept {
  userId: string
  result?: unknown
}

/**
 * The answers of calls that have changed something. A page that has not received its answer sends the call again,
 * perhaps a day later, and the call must not be carried out twice.
 */
export class Answers {
  /** Answers that hold a secret are kept only here, in memory, and never on disk. */
  private readonly secret = new Map<string, Kept & { at: number }>()
  /** By account: how many answers were added since the surplus was last removed. */
  private readonly added = new Map<string, number>()
  private swept = 0

  constructor(
    private readonly hidden: BackendRecords,
    private readonly machineTime = Date.now,
  ) {}

  get(id: string): Kept | undefined {
    return this.secret.get(id) ?? this.hidden.KeptAnswers.get(id)
  }

  /** Within the transaction of the call, so that neither is stored without the other. */
  keep(id: string, userId: string, result: unknown, isSecret: boolean): void {
    const now = this.machineTime()
    if (isSecret) return this.keepSecret(id, { userId, result, at: now })
    const letters = result === undefined ? 0 : toJson(result).length
    this.hidden.KeptAnswers.insert({ _id: id, userId, result, letters, at: new Date(now) })
    const added = (this.added.get(userId) ?? 0) + 1
    this.added.set(userId, added)
    // Removing the surplus reads all answers of the account, which would take too long at each call.
    if (added > mostAnswers.number) this.removeSurplus(userId)
  }

  private keepSecret(id: string, answer: Kept & { at: number }): void {
    this.secret.set(id, answer)
    if (this.secret.size <= mostSecretAnswers) return
    const [oldest] = this.secret.keys()
    this.secret.delete(oldest!)
  }

  /** True if the answer to a call of that age may have been deleted: whether it was carried out is unknown then. */
  hasForgotten({ age }: CallMessage, userId: string): boolean {
    if (age === undefined) return false
    const until = this.hidden.ForgottenAnswers.get(userId)?.until.getTime() ?? 0
    return age > keptMs || this.machineTime() - age <= until
  }

  tidy(): void {
    for (const userId of this.added.keys()) this.removeSurplus(userId)
    this.added.clear()
    const now = this.machineTime()
    if (now < this.swept + hourMs) return
    this.swept = now
    // They are kept for an hour longer than a page may ask, so that none is deleted while a call is on its way.
    const old = now - keptMs - hourMs
    const { KeptAnswers } = this.hidden
    for (const { _id } of KeptAnswers.find({ at: { $lt: new Date(old) } })) KeptAnswers.remove(_id)
    for (const [id, { at }] of this.secret) if (at < old) this.secret.delete(id)
  }

  private removeSurplus(userId: string): void {
    this.added.set(userId, 0)
    const { KeptAnswers, ForgottenAnswers } = this.hidden
    const newest = KeptAnswers.find({ userId }, { sort: { at: -1 } })
    let letters = 0
    const end = newest.findIndex(
      (answer, place) =>
        place >= mostAnswers.number || (letters += answer.letters ?? 0) > mostAnswers.letters,
    )
    if (end === -1) return
    ForgottenAnswers.remove(userId)
    ForgottenAnswers.insert({ _id: userId, until: newest[end]!.at })
    for (const { _id } of newest.slice(end)) KeptAnswers.remove(_id)
  }
}
