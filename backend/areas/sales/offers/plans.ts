/*
 * Publishes a team's plans to its staff, and lets those who may handle payments add, change and
 * delete them. Where terms are set, the price is created at the payment provider first and the ids
 * that come back are stored with the plan. Each change then marks the automated programs, and
 * changes to an existing plan also bring the public page up to date. A new name is passed on to
 * buyers, and a deleted plan is withdrawn from the clients who wait for an offer.
 */
import { preferencesOf, refuse, toProvider, type Client, type Professional } from '@/records'
import {
  longestPeriod,
  longestTrial,
  needsNewPrice,
  updateRemovedPlanField,
  type SubscriptionPlan,
} from '@/records/sales'
import { staffWithPayments, staff, type StaffContext } from '@backend/access'
import { is, method, publication, query, type Context, type Taken } from '@backend/engine'
import { paymentAccountOf, sellingAccountOf } from '@backend/outside/payments'
import { markAutomatedPrograms } from '../automations/programMarks'
import { typedNumber } from '../automations/shape'
import { keepPageOnSale } from './onPage'
import {
  checkTerms,
  editableFields,
  madeBy,
  offerPage,
  offersOf,
  teamPlan,
  termFields,
  toDelete,
} from './offer'

/** All staff get the plans, because they choose one when they invite a client. */
const activePlans = publication({
  who: staff,
  args: [offerPage],
  run: ({ team }, page) => [offersOf('SubscriptionPlans', team, page, 'totalSubscriptions')],
})

/** The terms that a client agrees to when he buys the plan. */
const planTerms = is.object({
  ...termFields,
  price: is.number(),
  frecuency: typedNumber({ min: 1, max: longestPeriod }),
  firstMonthExtra: is.optional(is.number()),
  trialPeriod: is.optional(is.either([is.exactly(false), is.whole(1, longestTrial)]), false),
})

/**
 * Both names lead to the same publication, so a change to it reaches both kinds of caller.
 */
export const plans = {
  allActiveSubscriptionPlansForProfessional: activePlans,
  allActiveSubscriptionPlansForCollaborator: activePlans,

  'subscriptionPlans.getListActives': query({
    who: staff,
    args: [],
    run({ store, team }) {
      // Only plans in the currency that the leader has set now are listed. After a change of
      // currency, the older plans drop out of this list although they are not removed.
      const { currency } = preferencesOf(store.Professionals.get(team)).payments
      return store.SubscriptionPlans.find({ team, currency, removed: { $ne: true } }, { sort: { name: 1 } })
    },
  }),

  addSubscriptionPlan: method({
    who: staffWithPayments,
    args: [
      is.object({
        ...editableFields('plan'),
        ...planTerms.entries,
        owner: is.ignored(),
        removed: is.ignored<boolean>(),
      }),
    ],
    // The image is taken out so that an empty one adds no field to the stored plan.
    run(context, { image, ...plan }) {
      // The argument is built before the insert runs, so if the provider or the check of the terms
      // throws, no plan is stored.
      const _id = context.store.SubscriptionPlans.insert({
        ...plan,
        ...(image && { image }),
        ...createPriceAtProvider(context, plan, plan.name),
        ...madeBy(context),
      })
      markAutomatedPrograms(context)
      return _id
    },
  }),

  updateSubscriptionPlan: method({
    who: staffWithPayments,
    args: [is.object({ _id: teamPlan, ...editableFields('plan'), newTerms: is.optional(planTerms) })],
    run(context, { _id: plan, newTerms, ...changes }) {
      const { _id, stripeProduct } = plan
      // Stands before the provider calls and the writes, so that an edit refused here changes
      // nothing.
      context.refuseIfChangedSince(plan)
      if (newTerms) {
        // Terms can be replaced only while the plan needs a new price. Otherwise the whole edit is
        // refused, including a new name.
        if (!needsNewPrice(plan, context.leader)) refuse('invalid-argument')
        const { firstMonthExtra } = newTerms
        const ids = createPriceAtProvider(context, newTerms, changes.name, stripeProduct)
        // Naming firstMonthExtra again puts the key into the update even if the new terms lack it.
        // It is then undefined, whereas the spread alone would leave the key out.
        context.store.SubscriptionPlans.update(_id, { ...newTerms, firstMonthExtra, ...ids })
      }
      if (stripeProduct)
        paymentAccountOf(context, context.leader)?.products.rename(stripeProduct, changes.name)
      context.store.SubscriptionPlans.update(_id, { ...changes, updatedAt: context.now })
      // Gets the plan as it was loaded for this call, because the old name and description are
      // needed to see whether anything changed.
      nameWhereBought(context, plan, changes)
      markAutomatedPrograms(context)
      keepPageOnSale(context, context.team)
    },
  }),

  /** Deletes a plan, and withdraws it from the clients to whom it was offered. */
  updateRemovedPlanField: method({
    who: staffWithPayments,
    args: [is.idOf(toDelete('SubscriptionPlans'))],
    run(context, planId) {
      const { store, team } = context
      // The removal comes first, since the page drops the column of a plan only once it is gone or
      // marked as removed.
      updateRemovedPlanField(context, planId)
      markAutomatedPrograms({ store, team })
      keepPageOnSale(context, team)
      const waiting = store.Clients.find({
        'subscriptionData.professionalId': team,
        'subscriptionData.waitingForOfferedPlan': true,
      })
      // The search finds all waiting clients of the team, whichever plan they were offered. Those
      // without this plan are left as they are.
      for (const client of waiting) withdrawOffer(context, client, planId)
    },
  }),
}

/**
 * Creates the plan's price at the payment provider and returns its ids. Clients who have bought the plan already go
 * on paying the former price.
 */
function createPriceAtProvider(
  context: StaffContext & { leader: Professional },
  terms: Taken<typeof planTerms>,
  name: string,
  stripeProduct?: string,
): Pick<SubscriptionPlan, 'stripePlan' | 'stripeProduct'> {
  // Without a first price the normal one takes its place, so both amounts can be checked alike: a
  // price of 140 alone gives 140 and 140, with a first price of 20 it gives 140 and 20.
  const { price, currency, frecuency, firstMonthExtra = price } = terms
  const { products, prices } = sellingAccountOf(context, context.leader)
  // Has to precede the creation of product and price, or refused terms would leave both behind at
  // the provider.
  checkTerms(context.leader, terms, [price, firstMonthExtra])
  // A plan that already has a product keeps it and only gets a further price.
  const product = stripeProduct ?? products.create({ name })
  // Only the recurring amount goes into this price. The first price and the trial period are not
  // part of it.
  const stripePlan = prices.create({
    product,
    unit_amount: toProvider(price, currency),
    currency,
    interval_count: Number(frecuency),
  })
  return { stripePlan, stripeProduct: product }
}

/** Passes a plan's new name on to the clients who have bought it: their page, mails and invoices show it. */
function nameWhereBought(
  { store, team }: StaffContext,
  plan: SubscriptionPlan,
  { name, description }: Pick<SubscriptionPlan, 'name' | 'description'>,
): void {
  if (plan.name === name && plan.description === description) return
  const buyers = { 'subscriptionData.professionalId': team }
  // A client can have this plan now, as the next one, or both, so the two places are searched
  // separately. The next plan gets only the name.
  for (const { _id } of store.Clients.find({ ...buyers, 'subscriptionData.plan_id': plan._id }))
    store.Clients.update(_id, {
      'subscriptionData.plan_name': name,
      'subscriptionData.plan_description': description,
    })
  for (const { _id } of store.Clients.find({ ...buyers, 'subscriptionData.nextPlan.id': plan._id }))
    store.Clients.update(_id, { 'subscriptionData.nextPlan.name': name })
}

/** Withdraws an offered plan from a client. If it was his last offer, he no longer waits for one. */
export function withdrawOffer({ store }: Context, { _id, subscriptionData }: Client, planId: string): void {
  const offered = subscriptionData.offeredPlans ?? []
  const left = offered.filter(({ plan }) => plan !== planId)
  // Equal lengths mean that this plan was not among the offers, so nothing is written.
  if (left.length === offered.length) return
  // Both fields change together. With offers A and B, withdrawing A leaves B and the client still
  // waits; withdrawing B as well leaves an empty list and ends the waiting.
  store.Clients.update(_id, {
    'subscriptionData.offeredPlans': left,
    'subscriptionData.waitingForOfferedPlan': left.length > 0,
  })
}
