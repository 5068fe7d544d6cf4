import { balanceGroups, type BalanceGroup } from '@/records/business'
import { sumOfMoney, type ReceiptState } from '@/records/receipts'
import type { SaleMetadata } from '@/records/sales/provider'
import { teamLeader } from '@backend/access'
import { method } from '@backend/engine'
import { daysOf, isWithin } from '../period'
import { population, sampleAmount } from '../samples'
import { booksOf, buyerOf, financeDay, financePeriod, receiptsOf, totalOf } from './entries'

/** The groups of the balance chart. `sample` is the group's share of a day's sample amount. */
const groups = {
  Nuevos: { status: 'new', color: '#2a9d8f', sign: 1, sample: 0.6 },
  Renovaciones: { status: 'recurring', color: '#3d6fd9', sign: 1, sample: 1 },
  Reembolsos: { status: 'refund', color: '#f5b642', sign: -1, sample: 0.2 },
  Cancelaciones: { status: 'ended', color: '#e76f6f', sign: -1, sample: 0.2 },
} as const satisfies Record<BalanceGroup, object>

/** A method that lists the entries behind one part of a day's bar. */
function dayList(group: BalanceGroup, only?: SaleMetadata['offerType']) {
  return method({
    who: teamLeader,
    args: [financeDay],
    run(context, day) {
      return booksOf(context, day)
        .part(group)
        .filter(({ offerType }) => !only || offerType === only)
        .map((entry) => ({
          ...buyerOf(context, entry),
          productName: entry.productName,
          price: entry.hundredths / 100,
          status: groups[group].status,
        }))
    },
  })
}

export const balance = {
  /**
   * Amounts in whole units of the currency. Refunds are not deducted from the sales, since they have a figure of
   * their own.
   */
  getFinanceIndicators: method({
    who: teamLeader,
    args: [financePeriod],
    run(context, asked) {
      const books = booksOf(context, asked)
      const totalQuelvoSells = totalOf(books.part('sales')) / 100
      const receipts = receiptsOf(context, asked)
      const sumOf = (wanted: ReceiptState) =>
        sumOfMoney(receipts.map(({ state, total }) => (state === wanted ? total : 0)))
      const totalExternalSells = sumOf('payed')
      return {
        totalSells: sumOfMoney([totalQuelvoSells, totalExternalSells]),
        totalQuelvoSells,
        totalExternalSells,
        totalRefundsAndUnPaid: sumOfMoney([
          totalOf([...books.part('Reembolsos'), ...books.part('unpaid')]) / 100,
          sumOf('pending'),
        ]),
        currencies: books.currencies(),
      }
    },
  }),

  /** Amounts in hundredths. Refunds and cancellations are negative, so a day's balance is the sum of its groups. */
  getFinanceQuelvoBalance: method({
    who: teamLeader,
    args: [financePeriod],
    run(context, asked) {
      const books = booksOf(context, asked)
      const filled = balanceGroups.map((name) => ({ name, ...groups[name], entries: books.part(name) }))
      const isOwn = filled.some(({ entries }) => entries.length > 0)
      const rows = daysOf(context, asked).map((day, place) => ({
        date: day.date,
        groupRows: filled.map(({ name, color, sign, sample, entries }, shift) => {
          const amount = isOwn
            ? totalOf(entries.filter(({ date }) => isWithin(day, date)))
            : 100 * sample * sampleAmount(place + shift)
          return { name, color, total: amount && sign * amount }
        }),
      }))
      return { ...population(isOwn), rows }
    },
  }),

  getFinanceQuelvoBalanceNewAddons: dayList('Nuevos', 'addon'),
  getFinanceQuelvoBalanceNewPlans: dayList('Nuevos', 'plan'),
  getFinanceQuelvoBalanceRecurring: dayList('Renovaciones'),
  getFinanceQuelvoBalanceRefunds: dayList('Reembolsos'),
  getFinanceQuelvoBalanceCancelled: dayList('Cancelaciones'),
}
