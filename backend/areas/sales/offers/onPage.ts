import { columnsOf } from '@/records/publicPage'
import { atStart, type Context } from '@backend/engine'

/** A public page offers what is for sale: the column of a deleted plan or product goes with it. */
export function keepPageOnSale({ store }: Pick<Context, 'store'>, leaderId: string): void {
  const columns = columnsOf(store.Professionals.get(leaderId)?.landingInfo)
  const isForSale = (id: string) =>
    !(store.SubscriptionPlans.get(id) ?? store.Addons.get(id) ?? { removed: true }).removed
  const left = columns.filter(({ plan }) => isForSale(plan.id))
  if (left.length < columns.length) store.Professionals.update(leaderId, { 'landingInfo.pricing': left })
}

/** Pages from before deleted offers left them. */
export const pagesOnSale = atStart((context) => {
  for (const { _id } of context.store.Professionals.find({ 'subscriptionData.teamProfessional': null }))
    keepPageOnSale(context, _id)
})
