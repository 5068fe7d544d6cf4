import { isActiveClient, refuse, type Client, type Professional } from '@/records'
import { isExpiredProduct, needsNewPrice, type Offer, type SubscriptionPlan } from '@/records/sales'
import { isPaidUp } from '@/records/sales/provider'
import { anybody, Attempts } from '@backend/access'
import { accountFor } from '@backend/areas/billing/subscriptions/customers'
import { subscribe } from '@backend/areas/billing/subscriptions/subscriptions'
import { dropLead } from '@backend/areas/clients/joining/joined'
import { dayOfPlanStart } from '@backend/areas/sales/automations/planStart'
import { anyLeader, hasVacancy } from '@backend/areas/signUp/visitors'
import { is, method, minuteMs, query, type Context, type Taken } from '@backend/engine'
import { sellingAccountOf } from '@backend/outside/payments'
import { buyerOf, proveVisitor, visitorForm, type Proof } from './buyers'
import { sellProduct } from './products'

/** Limits by network address, because checkouts are misused to try out stolen cards and to guess coupon codes. */
const cardsTried = new Attempts(100, minuteMs / 6)
const codesTried = new Attempts(30, minuteMs / 2)

/** Only the id of the sent plan or product is used. */
const stored = <Name extends 'SubscriptionPlans' | 'Addons'>(collection: Name) =>
  is.transformed(is.object({ _id: is.record(collection, () => true, 'not-found') }), ({ _id }) => _id)

const confirmedSetup = is.transformed(
  is.object({ setupIntent: is.object({ id: is.id, payment_method: is.id }) }),
  ({ setupIntent }) => setupIntent,
)

export const buying = {
  /** The day on which a plan begins if it is bought now. Undefined if it begins at once. */
  startOfPlan: query({
    who: anybody,
    args: [is.record('SubscriptionPlans', () => true, 'not-found')],
    run: dayOfPlanStart,
  }),

  /** Prepares saving a card in the seller's payment account. Nothing is charged. */
  createPaymentIntent: method({
    who: anybody,
    args: [is.object({ profId: anyLeader })],
    secret: true,
    run(context, { profId: seller }) {
      cardsTried.use(context.address, context.now)
      return sellingAccountOf(context, seller).cardSetups.create()
    },
  }),

  checkStripePromoCode: method({
    who: anybody,
    args: [is.text(100), anyLeader],
    run(context, typed, seller) {
      const coupon = couponTried(context, seller, typed.trim())
      if (!coupon?.valid) return refuse('invalid-coupon')
      const { id, name, amount_off, percent_off, currency, duration, duration_in_months } = coupon
      return { id, name, amount_off, percent_off, currency, duration, duration_in_months }
    },
  }),

  /**
   * Sells a plan and returns the subscription's status. A visitor has an account afterwards, also if his card was
   * declined.
   */
  createSubscriptionIntent: method({
    who: anybody,
    args: [
      stored('SubscriptionPlans'),
      anyLeader,
      visitorForm,
      confirmedSetup,
      is.optional(is.text(100)),
      is.ignored<number>(),
    ],
    prepare: (context, _plan, seller, form) => proveVisitor(context, seller, form),
    run: (context, plan, seller, form, setup, coupon) =>
      sellOnce(context, { offer: plan, seller, form, setup }, (client, payment_method) => {
        // Unlike a product, a plan may cost something later.
        if (!payment_method) refuse('card-not-saved')
        if (coupon) couponTried(context, seller, coupon)
        checkKnowsPlans(context, client, plan, setup.id)
        return subscribe(context, client, plan, { payment_method, coupon })
      }),
  }),

  /** Sells a product and returns the invoice's status. */
  createInvoiceAddonIntent: method({
    who: anybody,
    args: [
      stored('Addons'),
      anyLeader,
      confirmedSetup,
      is.optional(is.object({ id: is.text(100) })),
      is.ignored(),
      visitorForm,
    ],
    prepare: (context, _product, seller, _setup, _coupon, _price, form) =>
      proveVisitor(context, seller, form),
    run: (context, product, seller, setup, sent, _price, form) =>
      sellOnce(context, { offer: product, seller, form, setup }, (client, payment_method) => {
        const coupon = sent && couponTried(context, seller, sent.id)
        if (coupon?.duration === 'repeating') refuse('invalid-coupon')
        return sellProduct(context, client, product, { payment_method, coupon: sent?.id })
      }),
  }),

  /**
   * Does nothing. The checkout reports a refused card with the address that the visitor has typed, which may be that of
   * somebody else.
   */
  updateStatusPaymentLeads: method({ who: anybody, args: [is.ignored<object>()], run() {} }),
}

/** Looks up a coupon. Every call that takes a code uses this function, so that all guesses are counted. */
function couponTried(context: Context, seller: Professional, code: string) {
  codesTried.use(context.address, context.now)
  const coupon = sellingAccountOf(context, seller).coupons.get(code)
  if (coupon?.valid) codesTried.giveBack(context.address)
  return coupon
}

/**
 * Refuses if another plan was bought after this window was opened, for example in a second window. This purchase
 * would end that plan, which has just been paid, and the window has not warned of it. The card set-up is as old as
 * the window.
 */
function checkKnowsPlans(context: Context, client: Client, plan: SubscriptionPlan, setupId: string): void {
  const { subscriptions, cardSetups } = accountFor(context, client)
  const { stripeSubscription, nextPlan } = client.subscriptionData
  for (const id of [stripeSubscription, nextPlan?.subscription]) {
    const bought = subscriptions.get(id ?? '')
    const isOther = isPaidUp(bought?.status) && bought!.metadata.offerId !== plan._id
    if (isOther && bought!.created > cardSetups.createdAt(setupId)) refuse('plan-bought-meanwhile')
  }
}

interface Purchase {
  offer: Offer
  seller: Professional
  form: Taken<typeof visitorForm>
  setup: Taken<typeof confirmedSetup>
}

/** Each card set-up is used for one sale. If the same call comes again, it gets the first answer. */
function sellOnce(
  context: Context & { prepared: Proof },
  { offer, seller, form, setup }: Purchase,
  sell: (buyer: Client, paymentMethod: string) => string,
): string {
  const { cardSetups } = sellingAccountOf(context, seller)
  const earlier = cardSetups.outcome(setup.id, offer._id)
  if (earlier) return earlier
  if (offer.removed || offer.team !== seller._id || needsNewPrice(offer, seller)) refuse('not-found')
  if (isExpiredProduct(offer, seller, context.now)) refuse('product-expired')
  return cardSetups.use(setup, offer._id, (paymentMethod) => {
    const buyer = buyerOf(context, seller, form, context.prepared)
    dropLead(context, buyer)
    // A purchase makes an archived client or a lead an active client, so the professional needs a free place for him.
    if (!isActiveClient(buyer) && !hasVacancy(context, seller)) refuse('no-vacancies')
    return sell(buyer, paymentMethod)
  })
}
