import { uptime } from 'node:os'
import type { Hidden } from './hidden'

export const minuteMs = 60_000
export const hourMs = 60 * minuteMs
export const dayMs = 24 * hourMs

/** The machine's clock may be set by so much at once, and is followed. */
const mostSetMs = minuteMs
/** A larger jump counts once it has lasted so long: one that is taken back must not have let weeks pass. */
const jumpLastsMs = 10 * minuteMs

/** The one time of the whole backend: the machine's, and as much later as it has been moved. */
export class Clock {
  /** What the machine's clock said when the process began; the same as long as nobody sets it. */
  private begun = Date.now() - performance.now()
  private sleptMs = sleptUntilNow()
  private jumpedAt: number | undefined

  constructor(private readonly moves: Hidden['ClockMoves']) {}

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
    const byMs = told - passed - this.begun
    if (Math.abs(byMs) > mostSetMs && !this.follows(byMs, passed)) return this.begun + passed
    this.begun += byMs
    this.jumpedAt = undefined
    return told
  }

  private follows(byMs: number, passed: number): boolean {
    const sleptMs = sleptUntilNow()
    const isAwake = Math.abs(byMs - (sleptMs - this.sleptMs)) > mostSetMs
    const isLasting = this.jumpedAt !== undefined && passed - this.jumpedAt >= jumpLastsMs
    if (isAwake && !isLasting) {
      if (this.jumpedAt === undefined) tell(byMs, 'That counts if it lasts ten minutes.')
      this.jumpedAt ??= passed
      return false
    }
    if (isAwake) tell(byMs, 'It has stayed so for ten minutes, and counts from now on.')
    this.sleptMs = sleptMs
    return true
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
