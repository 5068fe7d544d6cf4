/*
 * Reports on the receipts that professionals keep outside the payment provider: a chart of paid
 * totals by day, the receipts of one day, the split between paid and pending, and a list for one
 * state. Each starts from receiptsOf, which fixes team, period and currency, so the sums never mix
 * currencies. The two charts show samples when they have nothing to count, and the lists simply
 * come back empty.
 */
import { fullName } from '@/records'
import { RECEIPT_STATES, sumOfMoney, type Receipt } from '@/records/receipts'
import { teamLeader } from '@backend/access'
import { is, query } from '@backend/engine'
import { percentOf } from '../arithmetic'
import { daysOf, isWithin, pageFrom, paging, type Asking } from '../period'
import { population, sampleAmount, sampleReceipts } from '../samples'
import { financeDay, financeFields, financePeriod, receiptsOf } from './entries'

/**
 * The order here is the order of the rows in the split. Each type is also a key of sampleReceipts,
 * so a new state needs a sample too.
 */
const states = [
  { type: 'payed', color: '#2a9d8f' },
  { type: 'pending', color: '#f5b642' },
] as const

const totalOf = (receipts: Receipt[]) => sumOfMoney(receipts.map(({ total }) => total))

/**
 * Prefers the client's present name, and falls back to the one written on the receipt if that
 * comes out empty. A client who is gone from the store has no clientId or image in the row.
 */
function rowOf({ store }: Asking, receipt: Receipt) {
  const { clientId, clientName, clientSurname, products, disscount, total, state } = receipt
  const client = store.Clients.get(clientId)
  return {
    clientId: client?._id,
    client: fullName(client) || `${clientName} ${clientSurname}`,
    imageId: client?.imgId,
    totalProducts: products.length,
    disscount,
    total,
    type: state,
  }
}

/** A receipt counts as a sale only when it is paid. */
const salesOf = (...asked: Parameters<typeof receiptsOf>) =>
  receiptsOf(...asked).filter(({ state }) => state === 'payed')

/** Sales outside the payment provider, in whole units of the currency. */
export const receipts = {
  getFinanceExternalSells: query({
    who: teamLeader,
    args: [financePeriod],
    run(context, asked) {
      const all = salesOf(context, asked)
      // Only paid receipts count here, so a period with nothing but pending ones still shows
      // samples.
      const isOwn = all.length > 0
      const rows = daysOf(context, asked).map((day, place) => ({
        date: day.date,
        total: isOwn ? totalOf(all.filter(({ date }) => isWithin(day, date))) : sampleAmount(place),
      }))
      return { ...population(isOwn), rows }
    },
  }),

  /** All receipts of that day. Those that are not paid yet are marked, and missing from the day's total. */
  getFinanceExternalSellsList: query({
    who: teamLeader,
    args: [financeDay],
    // The day arrives with the same date as from and to, which spanOf turns into that single day.
    run: (context, day) => ({
      sellsByDate: receiptsOf(context, day).map((receipt) => rowOf(context, receipt)),
    }),
  }),

  getFinanceExternalReceipt: query({
    who: teamLeader,
    args: [financePeriod],
    run(context, asked) {
      const all = receiptsOf(context, asked)
      // Unlike in the daily chart, one pending receipt is enough for real figures.
      const isOwn = all.length > 0
      const sums = states.map(({ type, color }) => ({
        type,
        color,
        total: isOwn ? totalOf(all.filter(({ state }) => state === type)) : sampleReceipts[type],
      }))
      // The shares refer to the sum of the listed states. The samples, for instance, make 480 of
      // 640 and 160 of 640.
      const whole = sumOfMoney(sums.map(({ total }) => total))
      return {
        ...population(isOwn),
        rows: sums.map((sum) => ({ ...sum, percentage: percentOf(sum.total, whole) })),
      }
    },
  }),

  getFinanceExternalReceiptList: query({
    who: teamLeader,
    args: [is.object({ ...financeFields, ...paging, type: is.oneOf(RECEIPT_STATES) })],
    run(context, asked) {
      // Filtered by state before paging, so that skip and total refer to the same list.
      const found = receiptsOf(context, asked).filter(({ state }) => state === asked.type)
      return {
        rows: pageFrom(found, asked).map((receipt) => rowOf(context, receipt)),
        cantDays: daysOf(context, asked).length,
        total: found.length,
      }
    },
  }),
}
