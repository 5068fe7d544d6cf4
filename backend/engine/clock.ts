import { uptime } from 'node:os'
import type { BackendRecords } from './backendRecords'

export const minuteMs = 60_000
export const hourMs = 60 * minuteMs
export const dayMs = 24 * hourMs

/** If the machine's clock is set by no more than this, the backend follows at once. */
const mostSetMs = minuteMs
/** A larger jump counts only when it has lasted this long. If it is taken back before, no weeks must have passed. */
const jumpLastsMs = 10 * minuteMs

/**
 * If the backend was down for longer than this, or the clock shows a time before the last run, the clock is probably
 * wrong: some machines have no battery for it.
 */
const longestStandstillMs = 3 * dayMs
/**
 * The clock is doubted for this long, so that the machine can ask for the right time, or somebody can read the log.
 */
const doubtLastsMs = hourMs

/** The time that the whole backend goes by: the machine's, and as much later as the clock was moved. */
export class Clock {
  /** What the machine's clock said when the process began; the same as long as nobody sets it. */
  private startedAt = Date.now() - performance.now()
  private sleptMs = sleptUntilNow()
  private jumpedAt: number | undefined
  private doubted: { since: number; lastRun: Date } | undefined

  constructor(private readonly moves: BackendRecords['ClockMoves']) {}

  get aheadMs(): number {
    return this.moves.get('all')?.aheadMs ?? 0
  }

  now(): Date {
    return new Date(this.machineTime() + this.aheadMs)
  }

  /**
   * The time without the moves, for periods that open pages really live through, such as how long an answer is kept.
   */
  machineTime(): number {
    const passed = performance.now()
    const told = Date.now()
    const byMs = told - passed - this.startedAt
    if (Math.abs(byMs) > mostSetMs && !this.follows(byMs, passed)) return this.startedAt + passed
    this.startedAt += byMs
    this.jumpedAt = undefined
    return told
  }

  private follows(byMs: number, passed: number): boolean {
    const sleptMs = sleptUntilNow()
    const isAwake = Math.abs(byMs - (sleptMs - this.sleptMs)) > mostSetMs
    const isLasting = this.jumpedAt !== undefined && passed - this.jumpedAt >= jumpLastsMs
    if (isAwake && !isLasting && !this.doubted) {
      if (this.jumpedAt === undefined) tell(byMs, 'That counts if it lasts ten minutes.')
      this.jumpedAt ??= passed
      return false
    }
    const why = this.doubted ? 'It was doubted before' : 'It has stayed so for ten minutes'
    if (isAwake) tell(byMs, `${why}, and counts from now on.`)
    this.sleptMs = sleptMs
    return true
  }

  /** At a start: doubts the clock, and says so in the log, if this is an unlikely time after the last run. */
  compareWith(lastRun: Date): void {
    if (this.isLikelyAfter(lastRun)) return
    this.doubted = { since: performance.now(), lastRun }
    const [present, last] = [this.now(), lastRun].map((time) => time.toLocaleString('en-GB'))
    console.warn(
      `It is ${present} by the machine's clock, and this last ran on ${last}. Charges, payouts and mails that have fallen due wait for an hour, or until you say that the clock is right: npm run clock -- right`,
    )
  }

  private isLikelyAfter(lastRun: Date): boolean {
    const passed = this.now().getTime() - lastRun.getTime()
    return passed > -mostSetMs && passed < longestStandstillMs
  }

  /** True for an hour after a start at an unlikely time, unless the clock is put right or trusted before. */
  isDoubted(): boolean {
    if (!this.doubted) return false
    const { since, lastRun } = this.doubted
    if (performance.now() - since < doubtLastsMs && !this.isLikelyAfter(lastRun)) return true
    this.trust()
    return false
  }

  trust(): void {
    if (this.doubted) console.warn('The clock is trusted from now on, and what has fallen due is done.')
    this.doubted = undefined
  }

  /** Inside a transaction. Only forwards: what has happened stays in the past. */
  move(ms: number): void {
    if (!(ms >= 0)) throw new Error('The clock only moves forwards.')
    const aheadMs = this.aheadMs + ms
    this.moves.remove('all')
    this.moves.insert({ _id: 'all', aheadMs })
  }
}

/** Grows by the time that the machine sleeps: its uptime goes on then, and the process's own count does not. */
const sleptUntilNow = () => uptime() * 1000 - performance.now()

function tell(byMs: number, what: string): void {
  const hours = Math.abs(byMs / hourMs).toFixed(1)
  console.warn(`The machine's clock was set ${hours} hours ${byMs > 0 ? 'ahead' : 'back'}. ${what}`)
}
