import { isPriceIn, refuse, teamOf, type Professional } from '@/records'
import {
  isExpiredProduct,
  mayDeleteOffer,
  needsNewPrice,
  NO_TAX,
  type AutomationHost,
  type Offer,
} from '@/records/sales'
import { checkName, matching, searchText, type StaffContext } from '@backend/access'
import { cardioPicture } from '@backend/areas/training/cardio'
import { is, type Published, type Shape, type Taken } from '@backend/engine'
import { automationList } from '../automations/shape'

/** What plans and products have in common. */

type Shelf = 'SubscriptionPlans' | 'Addons'

const onSale = <Name extends Shelf>(shelf: Name) =>
  is.record(
    shelf,
    (caller, { team, removed }) => team === teamOf(caller) && (!removed || refuse('not-found')),
  )

/** The id of a plan, or of a product, that the caller's team has on sale. */
export const teamPlan = onSale('SubscriptionPlans')
export const teamAddon = onSale('Addons')

/** The same, but refuses an offer that nobody can buy until it has a new price, or its voucher a later date. */
const sellable = <OnSale extends Offer>(shape: Shape<string, OnSale>) =>
  is.transformed(shape, (offer, { store, now }) => {
    const leader = store.Professionals.get(offer.team)
    if (needsNewPrice(offer, leader)) refuse('offer-needs-price')
    return isExpiredProduct(offer, leader, now) ? refuse('product-expired') : offer
  })
export const sellablePlan = sellable(teamPlan)
export const sellableAddon = sellable(teamAddon)

export const toDelete = <Name extends Shelf>(shelf: Name) => is.record(shelf, mayDeleteOffer)

/**
 * The name appears in mails to people who don't know the sender. So it is checked as long as the professional has not
 * confirmed his address.
 */
const offerName = is.transformed(is.filled(200), (name, { user }) =>
  user?.unconfirmed ? checkName(name) : name,
)

/** The fields that can still be changed when a plan or product is on sale. */
export const editableFields = (host: AutomationHost) => ({
  name: offerName,
  description: is.optional(is.text(5000), ''),
  visibleAllClients: is.optional(is.boolean, false),
  image: cardioPicture,
  automations: automationList(host),
})

export const termFields = { taxName: is.text(200), taxStripeId: is.id, currency: is.text(10) }

/** Refuses a currency, a tax or prices that the leader's payment account can't charge. */
export function checkTerms(
  leader: Professional,
  { currency, taxStripeId }: { currency: string; taxStripeId: string },
  prices: (string | number)[],
): void {
  const rates = leader.paymentsData?.stripeTax ?? []
  if (needsNewPrice({ currency }, leader)) refuse('invalid-argument')
  if (taxStripeId !== NO_TAX && !rates.some((rate) => rate.stripe_taxRate === taxStripeId))
    refuse('not-found')
  if (!prices.every((price) => isPriceIn(currency, price))) refuse('invalid-price')
}

export function madeBy({ newId, team, professional, now }: StaffContext) {
  return { _id: newId(), team, owner: professional._id, removed: false, createdAt: now, updatedAt: now }
}

const everyOffer = 9999

export const offerPage = is.optional(
  is.object({
    search: searchText,
    toSkip: is.optional(is.whole(), 0),
    limit: is.optional(is.whole(), everyOffer),
    sort: is.optional(is.dictionary(is.oneOf([1, -1]), 5), {}),
    refresh: is.ignored<number>(),
  }),
  {},
)

const columns = ['name', 'description', 'price', 'visibleAllClients', 'frecuency', 'createdAt']

/** One page of a team's plans or products. Without a known column to sort by, the last changed come first. */
export function offersOf(from: Shelf, team: string, page: Taken<typeof offerPage>, count: string): Published {
  const [column, direction] = Object.entries(page.sort).find(([name]) => columns.includes(name)) ?? [
    'updatedAt',
    -1,
  ]
  return {
    from,
    where: { team, removed: { $ne: true }, $and: matching(page.search, ['name']) },
    sort: { [from === 'Addons' && column === 'price' ? 'worth' : column]: direction },
    skip: page.toSkip,
    limit: Math.min(page.limit, everyOffer),
    count,
  }
}
