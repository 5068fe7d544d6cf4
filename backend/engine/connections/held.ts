import { keepWithin } from './bounds'

/** How much the connections of each account keep in memory, in bytes. */
export class Held {
  private readonly bytes = new Map<string, number>()

  change(account: string, by: number): void {
    const total = (this.bytes.get(account) ?? 0) + by
    if (total > 0) this.bytes.set(account, total)
    else this.bytes.delete(account)
    if (by > 0) keepWithin('held', total)
  }
}
