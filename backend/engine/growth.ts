import { isStaff, refuse, type Caller } from '@/records'
import { toJson } from '@/store'
import { dayMs } from './clock'

/** For professionals as much as a plan for every day of half a year takes for a thousand clients. */
const mostADay = { staff: 200_000, client: 20_000 }

/**
 * Counts the records that each account has written within a day; a thousand letters that it sends count as one. In memory
 * alone: this ends a flood, and is no account of anything.
 */
export class Growth {
  private readonly written = new Map<string, number>()
  private until = 0

  take({ user }: Pick<Caller, 'user'>, records: number, sent: unknown[] = []): void {
    if (!user) return
    if (Date.now() > this.until) {
      this.written.clear()
      this.until = Date.now() + dayMs
    }
    const total = (this.written.get(user._id) ?? 0) + records + toJson(sent).length / 1000
    if (total > mostADay[isStaff(user) ? 'staff' : 'client']) refuse('stored-too-much')
    this.written.set(user._id, total)
  }
}
