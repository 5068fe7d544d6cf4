import { fromProvider, type AppliedFilter } from '@/records'
import type { Movement } from '@/records/sales/provider'
import { stripeTransactionDesc, stripeTransactionType } from '@/shell/words/codes'

/** A movement as people read, search and sort it: in units of its currency, and in their words. */
export function rowOf({ id, created, type, amount, fee, net, currency, description }: Movement) {
  return {
    _id: id,
    created,
    currency,
    type: stripeTransactionType(type) ?? '',
    amount: fromProvider(amount, currency),
    fee: fromProvider(fee, currency),
    net: fromProvider(net, currency),
    description: stripeTransactionDesc(description),
  }
}

export type MovementRow = ReturnType<typeof rowOf>

/** An amount passes if it lies between the bounds; on a bound it doesn't. */
export function passes(row: MovementRow, { values }: AppliedFilter): boolean {
  if (Array.isArray(values)) return values.includes(row.type)
  const { $gte = -Infinity, $lte = Infinity } = values as { $gte?: number; $lte?: number }
  return row.amount > $gte && row.amount < $lte
}
