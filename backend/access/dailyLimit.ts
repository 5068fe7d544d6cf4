import { refuse } from '@/records'
import { dayMs, type Context } from '@backend/engine'

/**
 * Limits how much each key may use in a day. `use` refuses with the reason when that would be exceeded. The use is
 * counted in the transaction, so a call that is undone has used nothing. To count failed tries too, use `Attempts`.
 */
export function dailyLimit(name: string, most: number, reason: string) {
  /** Counts the amount as used and returns true, unless that would exceed the limit. */
  function tryUse({ backendOnly: { DailyUses }, now }: Context, key: string, amount = 1): boolean {
    const _id = `${name} ${key}`
    const begun = DailyUses.get(_id)
    const { used, until } =
      begun && begun.until > now ? begun : { used: 0, until: new Date(now.getTime() + dayMs) }
    if (used + amount > most) return false
    DailyUses.remove(_id)
    DailyUses.insert({ _id, used: used + amount, until })
    return true
  }
  return { tryUse, use: (...about: Parameters<typeof tryUse>) => void (tryUse(...about) || refuse(reason)) }
}
