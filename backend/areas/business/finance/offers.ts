/*
 * Turns the sales on the payment account into a table with one row per plan or product, and a list
 * of the purchases of one of them. Both start from the 'sales' part of booksOf, which holds one
 * currency, so amounts can be added up; refunds are a separate part and don't lower the income.
 * Rows are counted before pageFrom cuts them, so the totals cover more than the page shown.
 */
import { getRegex, grouped } from '@/records'
import { pageFields, searchText, teamLeader } from '@backend/access'
import { is, method } from '@backend/engine'
import { daysOf, pageFrom, paging, type Asking } from '../period'
import { population, sampleOffers } from '../samples'
import { booksOf, buyerOf, financeFields, totalOf, type Entry } from './entries'

/** One row for each plan or product, under the name that it has today. */
function offersOf({ store }: Asking, sales: Entry[]) {
  const byOffer = grouped(sales, ({ offerId }) => offerId)
  return Array.from(byOffer, ([_id, its]) => {
    const { offerType: type, productName } = its[0]!
    // An offer that is no longer in the store keeps its row, under the product name from the
    // invoice.
    const offer = type === 'plan' ? store.SubscriptionPlans.get(_id) : store.Addons.get(_id)
    return { _id, type, name: offer?.name ?? productName, cant: its.length, income: totalOf(its) / 100 }
  })
}

export const offers = {
  getFinanceQuelvoProductPlan: method({
    who: teamLeader,
    args: [
      is.object({
        ...financeFields,
        ...pageFields,
        plans: is.boolean,
        addons: is.boolean,
        search: searchText,
      }),
    ],
    run(context, asked) {
      const sold = offersOf(context, booksOf(context, asked).part('sales'))
      // Decided before the search and the plan and addon switches apply, so a search without a
      // match gives an empty real table, not samples.
      if (sold.length === 0) {
        const rows = sampleOffers(context.language)
        return { ...population(false), rows, totalItems: rows.length }
      }
      const { name = 1, cant = 0, income = 0 } = asked.sort ?? {}
      const wanted = getRegex(asked.search.trim())
      // A column that isn't sorted by has the factor 0, so its term is 0 and || moves on to the
      // next. With cant -1, counts of 12 and 7 give -5, which puts 12 first; equal counts fall
      // through to the name, ascending unless asked otherwise.
      const found = sold
        .filter((offer) => (offer.type === 'plan' ? asked.plans : asked.addons) && wanted.test(offer.name))
        .sort(
          (one, other) =>
            cant * (one.cant - other.cant) ||
            income * (one.income - other.income) ||
            name * one.name.localeCompare(other.name),
        )
      return { ...population(true), rows: pageFrom(found, asked), totalItems: found.length }
    },
  }),

  getFinanceQuelvoProductPlanList: method({
    who: teamLeader,
    args: [is.object({ ...financeFields, ...paging, type: is.ignored(), elementId: is.id })],
    run(context, asked) {
      const sales = booksOf(context, asked)
        .part('sales')
        .filter(({ offerId }) => offerId === asked.elementId)
      const productsPurchased = pageFrom(sales, asked).map((sale) => ({
        ...buyerOf(context, sale),
        price: sale.hundredths / 100,
        discountObject: sale.coupon ? { id: sale.coupon } : null,
        purchaseDate: sale.date,
      }))
      return { productsPurchased, cantDays: daysOf(context, asked).length, total: sales.length }
    },
  }),
}
