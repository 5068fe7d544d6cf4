import { columnsOf, landingOfferOf } from '@/records/publicPage'
import { same } from '@/store'
import { atStart, type Context } from '@backend/engine'

/** A public page offers what is for sale, as it is called now: the column of a deleted plan or product goes with it. */
export function keepPageOnSale({ store }: Pick<Context, 'store'>, leaderId: string): void {
  const columns = columnsOf(store.Professionals.get(leaderId)?.landingInfo)
  const current = columns.flatMap((column) => {
    const offer = store.SubscriptionPlans.get(column.plan.id) ?? store.Addons.get(column.plan.id)
    return offer && !offer.removed ? { ...column, plan: landingOfferOf(offer) } : []
  })
  if (!same(current, columns)) store.Professionals.update(leaderId, { 'landingInfo.pricing': current })
}

/** Pages from before deleted offers left them. */
export const pagesOnSale = atStart((context) => {
  for (const { _id } of context.store.Professionals.find({ 'subscriptionData.teamProfessional': null }))
    keepPageOnSale(context, _id)
})
