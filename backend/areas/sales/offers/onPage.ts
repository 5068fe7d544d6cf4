import { columnsOf, landingOfferOf } from '@/records/publicPage'
import { isExpiredProduct, needsNewPrice } from '@/records/sales'
import { same } from '@/store'
import { atStart, dayMs, job, type Context } from '@backend/engine'

/**
 * Brings the offers on a leader's public page up to date. The column of a deleted plan or product is removed, and that
 * of one that nobody can buy at present is hidden: it needs a new price, or its voucher has expired.
 */
export function keepPageOnSale({ store, now }: Pick<Context, 'store' | 'now'>, leaderId: string): void {
  const leader = store.Professionals.get(leaderId)
  const columns = columnsOf(leader?.landingInfo)
  const current = columns.flatMap((column) => {
    const offer = store.SubscriptionPlans.get(column.plan.id) ?? store.Addons.get(column.plan.id)
    if (!offer || offer.removed) return []
    const isHidden = needsNewPrice(offer, leader) || isExpiredProduct(offer, leader, now)
    return { ...column, plan: { ...landingOfferOf(offer), ...(isHidden && { hidden: true as const }) } }
  })
  if (!same(current, columns)) store.Professionals.update(leaderId, { 'landingInfo.pricing': current })
}

/** For data of older versions, in which deleted offers stayed on the public pages. */
export const pagesOnSale = atStart((context) => {
  for (const { _id } of context.store.Professionals.find({ 'subscriptionData.teamProfessional': null }))
    keepPageOnSale(context, _id)
})

/** A product whose voucher has expired leaves the page within an hour of the studio's midnight. */
export const pagesOfNewDay = job({
  every: 'hour',
  run(context) {
    // Two days before and after are enough for every time zone.
    const [from, to] = [-2, 2].map((days) => new Date(context.now.getTime() + days * dayMs))
    const ending = context.store.Addons.find({ 'automations.expirationDate': { $gt: from, $lt: to } })
    for (const team of new Set(ending.map((product) => product.team))) keepPageOnSale(context, team)
  },
})
