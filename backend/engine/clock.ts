import type { Hidden } from './hidden'

export const minuteMs = 60_000
export const hourMs = 60 * minuteMs
export const dayMs = 24 * hourMs

/** The one time of the whole backend: the machine's, and as much later as it has been moved. */
export class Clock {
  constructor(private readonly moves: Hidden['ClockMoves']) {}

  get aheadMs(): number {
    return this.moves.get('all')?.aheadMs ?? 0
  }

  now(): Date {
    return new Date(Date.now() + this.aheadMs)
  }

  /** Inside a transaction. Only forwards: what has happened stays in the past. */
  move(ms: number): void {
    if (!(ms >= 0)) throw new Error('The clock only moves forwards.')
    const aheadMs = this.aheadMs + ms
    this.moves.remove('all')
    this.moves.insert({ _id: 'all', aheadMs })
  }
}
