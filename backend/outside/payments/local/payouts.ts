/*
 * Turns the ledger's movements into weekly payouts and balances. A movement counts as soon as its
 * `available_on` has come. A payout is itself a negative movement, so the same sums tell what is
 * due and what is left. Its status isn't stored, but follows from the ledger's clock.
 */
import { sumsByCurrency } from '@/records'
import type { Balance, Movement, Payout } from '@/records/sales/provider'
import type { Kept } from './books'
import { daySeconds, type Ledger } from './ledger'

const weekSeconds = 7 * daySeconds
const transitSeconds = 4 * daySeconds

/** The latest Friday, at midnight UTC. The calculation starts from 2 January 1970, which was a Friday. */
export const lastPayday = (now: number) => now - ((now - daySeconds) % weekSeconds)

/**
 * Pays out all available money each Friday. If refunds have made a balance negative, later sales first fill it up.
 */
export function payOut(ledger: Ledger): void {
  const { paidOutUntil } = ledger.account()
  // Catches up on missed Fridays one by one, each with what was available by then.
  for (let created = paidOutUntil + weekSeconds; created <= ledger.now; created += weekSeconds) {
    const available = ledger.movements.list().filter(({ available_on }) => available_on <= created)
    // With 4883 from a sale and -1999 from a refund, 2884 is paid out.
    for (const { amount, currency } of sums(available).filter((sum) => sum.amount > 0)) {
      const payout = ledger.payouts.add({ created, amount, currency, arrival_date: created + transitSeconds })
      ledger.movements.add({
        created,
        type: 'payout',
        amount: -amount,
        fee: 0,
        net: -amount,
        currency,
        description: 'STRIPE PAYOUT',
        available_on: created,
        source: payout.id,
      })
    }
    // Moves on even if nothing was due, so that no Friday is handled twice.
    ledger.changeAccount({ paidOutUntil: created })
  }
}

export function withStatus({ now }: Ledger, payout: Kept['payouts']): Payout {
  return { ...payout, status: payout.arrival_date <= now ? 'paid' : 'in_transit' }
}

export function balanceOf({ movements, now }: Ledger): Balance {
  const all = movements.list()
  return {
    available: sums(all.filter(({ available_on }) => available_on <= now)),
    pending: sums(all.filter(({ available_on }) => available_on > now)),
  }
}

const sums = (movements: Movement[]) =>
  sumsByCurrency(movements.map(({ net, currency }) => ({ amount: net, currency })))
