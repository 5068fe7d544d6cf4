import { columnsOf, landingOfferOf } from '@/records/publicPage'
import { needsNewPrice } from '@/records/sales'
import { same } from '@/store'
import { atStart, type Context } from '@backend/engine'

/**
 * Brings the offers on a leader's public page up to date. The column of a deleted plan or product is removed, and one
 * that needs a new price is hidden until it has one.
 */
export function keepPageOnSale({ store }: Pick<Context, 'store'>, leaderId: string): void {
  const leader = store.Professionals.get(leaderId)
  const columns = columnsOf(leader?.landingInfo)
  const current = columns.flatMap((column) => {
    const offer = store.SubscriptionPlans.get(column.plan.id) ?? store.Addons.get(column.plan.id)
    if (!offer || offer.removed) return []
    const hidden = needsNewPrice(offer, leader) && { hidden: true as const }
    return { ...column, plan: { ...landingOfferOf(offer), ...hidden } }
  })
  if (!same(current, columns)) store.Professionals.update(leaderId, { 'landingInfo.pricing': current })
}

/** For data of older versions, in which deleted offers stayed on the public pages. */
export const pagesOnSale = atStart((context) => {
  for (const { _id } of context.store.Professionals.find({ 'subscriptionData.teamProfessional': null }))
    keepPageOnSale(context, _id)
})
