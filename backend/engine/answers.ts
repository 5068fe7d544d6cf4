import { toJson, type CallMessage } from '@/store'
import { dayMs, hourMs } from './clock'
import type { BackendRecords } from './hidden'

/** So long a page may go on asking for the answer to a call. */
const keptMs = dayMs

/** What is kept for one account, or for all visitors together: far more than a page has under way at once. */
export const mostAnswers = { number: 500, letters: 10_000_000 }

interface Kept {
  userId: string
  result?: unknown
}

/**
 * What the calls that changed something have answered. A page that has lost the answer asks again, a day later perhaps,
 * and must not have it done again.
 */
export class Answers {
  /** Those that hold a secret are remembered here alone, never on disk. */
  private readonly secret = new Map<string, Kept & { at: number }>()
  private readonly grown = new Set<string>()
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
    if (isSecret) return void this.secret.set(id, { userId, result, at: now })
    const letters = result === undefined ? 0 : toJson(result).length
    this.hidden.KeptAnswers.insert({ _id: id, userId, result, letters, at: new Date(now) })
    this.grown.add(userId)
  }

  /** True when nobody can tell any more whether a call of that age was carried out. */
  hasForgotten({ age }: CallMessage, userId: string): boolean {
    if (age === undefined) return false
    const until = this.hidden.ForgottenAnswers.get(userId)?.until.getTime() ?? 0
    return age > keptMs || this.machineTime() - age <= until
  }

  tidy(): void {
    for (const userId of this.grown) this.keepWithinBounds(userId)
    this.grown.clear()
    const now = this.machineTime()
    if (now < this.swept + hourMs) return
    this.swept = now
    // Longer than anybody asks, so that no call is forgotten on its way.
    const old = now - keptMs - hourMs
    const { KeptAnswers } = this.hidden
    for (const { _id } of KeptAnswers.find({ at: { $lt: new Date(old) } })) KeptAnswers.remove(_id)
    for (const [id, { at }] of this.secret) if (at < old) this.secret.delete(id)
  }

  private keepWithinBounds(userId: string): void {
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
