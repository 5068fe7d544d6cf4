import { uptime } from 'node:os'
import type { BackendRecords } from './hidden'

export const minuteMs = 60_000
export const hourMs = 60 * minuteMs
export const dayMs = 24 * hourMs

/** The machine's clock may be set by so much at once, and is followed. */
const mostSetMs = minuteMs
/** A larger jump counts once it has lasted so long: one that is taken back must not have let weeks pass. */
const jumpLastsMs = 10 * minuteMs

/** After a longer standstill, or none at all, a wrong clock is likelier than a holiday: some machines have no battery. */
const longestStandstillMs = 3 * dayMs
/** Time enough for the machine to ask for the time, or for somebody to read the log. */
const doubtLastsMs = hourMs

/** The one time of the whole backend: the machine's, and as much later as it has been moved. */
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

  /** Without the moves, for what has to last as long as it takes people's pages. */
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

  /** At a start: says so when this is an unlikely time for it. */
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

  /** For an hour after a start at an unlikely time, unless the clock is put right meanwhile or somebody trusts it. */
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

/** A process does not notice that its machine sleeps, and the machine's own count does. */
const sleptUntilNow = () => uptime() * 1000 - performance.now()

function tell(byMs: number, what: string): void {
  const hours = Math.abs(byMs / hourMs).toFixed(1)
  console.warn(`The machine's clock was set ${hours} hours ${byMs > 0 ? 'ahead' : 'back'}. ${what}`)
}
