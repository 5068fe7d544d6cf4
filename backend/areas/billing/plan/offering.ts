import {
  businessName,
  checkoutLink,
  formatNameMobile,
  offersToClients,
  preferencesOf,
  refuse,
  type Client,
} from '@/records'
import { isExpiredProduct, offerFieldsFor, voucherOf, type Offer } from '@/records/sales'
import { paysFor } from '@/records/vouchers'
import {
  leaderOfCaller,
  mailInvitation,
  ownClient,
  staffWithPayments,
  teamLeader,
  theClient,
  type StaffContext,
} from '@backend/access'
import { signUpKey } from '@backend/areas/accounts/signUps'
import { sellableAddon, sellablePlan } from '@backend/areas/sales/offers/offer'
import { withdrawOffer } from '@backend/areas/sales/offers/plans'
import { is, method, publication, query, type Published, type ReadContext } from '@backend/engine'
import { sellingAccountOf } from '@backend/outside/payments'
import { writePlan } from '../subscriptions/customers'
import { offerMail } from './mails'

/** Plans and products that are offered to one client, who then pays for them himself. */
export const offering = {
  /** Offering it again mails it again. */
  sendPlanToActiveGuest: method({
    who: teamLeader,
    args: [ownClient, sellablePlan],
    run(context, client, plan) {
      const others = (client.subscriptionData.offeredPlans ?? []).filter((offer) => offer.plan !== plan._id)
      const offeredPlans = [...others, { plan: plan._id }]
      writePlan(context, client._id, { offeredPlans, waitingForOfferedPlan: true })
      mailOffer(context, client, plan, 'product')
    },
  }),

  /** Takes one plan off the stored list. The list that is sent is ignored, because it may be out of date. */
  updateOfferedPlans: method({
    who: teamLeader,
    args: [is.ignored<{ plan: string }[]>(), ownClient, is.id],
    run: (context, _list, client, planId) => withdrawOffer(context, client, planId),
  }),

  offerPrivateAddonToClient: method({
    who: staffWithPayments,
    args: [ownClient, sellableAddon],
    run(context, client, product) {
      const offeredAddons = [...new Set(client.subscriptionData.offeredAddons).add(product._id)]
      writePlan(context, client._id, { offeredAddons })
      mailOffer(context, client, product, 'addon')
    },
  }),

  plansOfClient: publication({
    who: theClient,
    args: [],
    run: (context) => [shelf(context, 'SubscriptionPlans', offeredPlans(context.client))],
  }),

  addonsOfClient: publication({
    who: theClient,
    args: [],
    run: (context) => [shelf(context, 'Addons', context.client.subscriptionData.offeredAddons)],
  }),

  /** What the client could buy to book a session of that type, by its name: a product, or else a plan. */
  packForSession: query({
    who: theClient,
    args: [is.optional(is.id)],
    run(context, typeId) {
      const { store, client } = context
      const { offeredAddons, plan_id } = client.subscriptionData
      const cheapestFirst = { sort: { price: 1 } } as const
      const onSale = [
        ...store.Addons.find(forSale(context, 'Addons', offeredAddons), cheapestFirst),
        ...store.SubscriptionPlans.find(
          forSale(context, 'SubscriptionPlans', offeredPlans(client)),
          cheapestFirst,
        ),
      ]
      const pack = onSale.find((offer) => {
        const voucher = voucherOf(offer)
        return voucher && offer._id !== plan_id && paysFor(voucher, typeId)
      })
      return pack?.name
    },
  }),
}

const shopFields = ['name', 'description', 'image', 'price', 'currency']
const planTerms = ['frecuency', 'firstMonthExtra', 'trialPeriod']

const offeredPlans = ({ subscriptionData }: Client) => subscriptionData.offeredPlans?.map(({ plan }) => plan)

/**
 * What is open to all clients, unless the shop is hidden from them, and what was offered to this one. Products whose
 * voucher has expired are left out.
 */
function forSale(context: ReadContext, from: 'SubscriptionPlans' | 'Addons', offered: string[] = []) {
  const leader = leaderOfCaller(context)!
  const { currency } = preferencesOf(leader).payments
  const forAll = offersToClients(leader, 'store') ? [{ visibleAllClients: true }] : []
  const team = leader._id
  const products = from === 'Addons' ? context.store.Addons.find({ team }) : []
  const expired = products.filter((product) => isExpiredProduct(product, leader, context.now))
  const $or = [{ _id: { $in: offered } }, ...forAll]
  return { _id: { $nin: expired.map(({ _id }) => _id) }, team, currency, removed: false, $or }
}

function shelf(context: ReadContext, from: 'SubscriptionPlans' | 'Addons', offered?: string[]): Published {
  return {
    from,
    where: forSale(context, from, offered),
    fields: offerFieldsFor(context.client, ['team', ...shopFields, ...planTerms]),
  }
}

function mailOffer(
  context: StaffContext,
  client: Client,
  offer: Offer,
  parameter: 'product' | 'addon',
): void {
  const { rootUrl } = context
  const leader = leaderOfCaller(context)!
  const { name, surname, email } = client.personalData
  const subdomain = leader.personalData.subdomain ?? refuse('not-found')
  const page = parameter === 'product' ? 'checkout-pay' : 'checkout-pay-addon'
  sellingAccountOf(context, leader)
  // A client who has not accepted his invitation has no password to log in with, so the link lets him
  // sign up on the way.
  const link = client.subscriptionData.pendingInvitation
    ? checkoutLink(rootUrl, subdomain, { [parameter]: offer._id, email, name, surname }) +
      signUpKey(context, leader._id, email)
    : `${rootUrl}/${page}/${subdomain}?${parameter}=${offer._id}&login=true`
  const account = context.store.Users.get(client.userId)
  const words = { name: formatNameMobile(name), professional: businessName(leader), offer: offer.name, link }
  mailInvitation(context, {
    // The login's address comes first, because a new one may not be confirmed yet.
    to: account?.emails[0]!.address ?? email,
    ...offerMail(account?.profile.language ?? context.language, 'offer', words),
  })
}
