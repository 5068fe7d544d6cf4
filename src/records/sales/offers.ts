import type { Doc } from '@/store'
import type { MethodContext } from '../method'
import type { Client } from '../people'
import type { Professional } from '../people'
import { hasRole, teamOf, type Caller } from '../people/rights'
import { preferencesOf, zoneOf } from '../settings/preferences'
import { isExpiredWhenGiven } from '../vouchers'
import { automationOf, type Automation } from './automations'

/**
 * What a professional sells. Its price, tax and currency stay as they were made, since people have bought it for those,
 * unless it `needsNewPrice`.
 */
interface OfferFields extends Doc {
  name: string
  description: string
  /** One of `CURRENCIES`. */
  currency: string
  taxName: string
  /** A tax rate of the connected account, or `NO_TAX`. */
  taxStripeId: string
  visibleAllClients?: boolean
  /** The id of a cover, or the path of one of the application's. */
  image?: string
  automations: Automation[]
  /** Who leads the team, and who in it has made the offer. */
  team: string
  owner: string
  /** No longer for sale. It is kept, because sales and vouchers name it. */
  removed: boolean
  createdAt: Date
  updatedAt: Date
}

export interface SubscriptionPlan extends OfferFields {
  /** In units of the currency: 49.9 is 49.90. */
  price: number
  /** Months from one charge to the next, as typed. */
  frecuency: string
  /** The price of the first period, where it is another. */
  firstMonthExtra?: number
  /** Free days before the first charge. */
  trialPeriod: number | false
  /** Its price and its product at the payment provider. */
  stripePlan?: string
  stripeProduct?: string
}

/** A product that is paid once. */
export interface Addon extends OfferFields {
  /** In units of the currency, as typed. */
  price: string
  /** The same as a number, to sort by: as texts, 19.9 would come before 19.15. */
  worth?: number
}

export type Offer = SubscriptionPlan | Addon

/** What everybody who has the link may know of the offer. */
export const publicOfferFields = [
  'team',
  'name',
  'price',
  'currency',
  'frecuency',
  'firstMonthExtra',
  'trialPeriod',
]

/**
 * Whether the client may have a free trial: there is only one with each professional, and none for a client who owes
 * a payment.
 */
export const mayTryFree = ({ subscriptionData: { hadTrial, status } }: Client) =>
  !hadTrial && status !== 'past_due'

/** The `fields` of an offer that a client gets to see: the free trial only if the client may have it. */
export const offerFieldsFor = (client: Client | undefined, fields: string[]) =>
  client && !mayTryFree(client) ? fields.filter((field) => field !== 'trialPeriod') : fields

/**
 * Whether the team now sells in another currency than when it made the offer. Nobody can buy the offer until somebody
 * has set a new price: 45000 may have been meant as pesos, or as dollars.
 */
export const needsNewPrice = (
  { currency }: Pick<Offer, 'currency'>,
  leader: Pick<Professional, 'preferences'> | undefined,
) => currency !== preferencesOf(leader).payments.currency

/**
 * Whether the offer is a product whose voucher has expired, on a date that was set for all buyers. Nobody can buy it
 * until its voucher has a later date. A plan stays on sale, because it brings more than its voucher.
 */
export function isExpiredProduct(offer: Offer, leader: Professional | undefined, now: Date): boolean {
  const voucher = 'frecuency' in offer ? undefined : voucherOf(offer)
  return voucher !== undefined && isExpiredWhenGiven(voucher, zoneOf(leader), now)
}

export const NO_TAX = 'none'

/** In days, and in months. */
export const longestTrial = 90
export const longestPeriod = 36

/** Takes a plan off sale. Clients who pay for it keep it. */
export function updateRemovedPlanField({ store, now }: MethodContext, planId: string): void {
  store.SubscriptionPlans.update(planId, { removed: true, updatedAt: now })
}

/** The session voucher that comes with it. */
export const voucherOf = ({ automations }: Pick<Offer, 'automations'>) =>
  automationOf(automations, 'sessionsBonus')

/** The professional may delete all offers of the team, a collaborator only the own ones. */
export function mayDeleteOffer(caller: Caller, { team, owner }: Pick<Offer, 'team' | 'owner'>): boolean {
  return (
    team === teamOf(caller) && (hasRole(caller.user, 'professional') || owner === caller.professional?._id)
  )
}
