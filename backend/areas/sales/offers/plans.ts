import { longestTrial } from '@/records/sales'
import { staff } from '@backend/access'
import { is, method, publication, query } from '@backend/engine'
import { typedNumber } from '../automations/shape'
import {
  checkTerms,
  editableFields,
  madeBy,
  offerPage,
  offersOf,
  seller,
  teamPlan,
  termFields,
  toDelete,
} from './offer'

/** For all of the team: they also choose among the plans when they invite somebody. */
const activePlans = publication({
  who: staff,
  args: [offerPage],
  run: ({ team }, page) => [offersOf('SubscriptionPlans', team, page, 'totalSubscriptions')],
})

export const plans = {
  allActiveSubscriptionPlansForProfessional: activePlans,
  allActiveSubscriptionPlansForCollaborator: activePlans,

  'subscriptionPlans.getListActives': query({
    who: staff,
    args: [],
    run: ({ store, team }) =>
      store.SubscriptionPlans.find({ team, removed: { $ne: true } }, { sort: { name: 1 } }),
  }),

  addSubscriptionPlan: method({
    who: seller,
    args: [
      is.object({
        ...editableFields('plan'),
        ...termFields,
        price: is.number(),
        frecuency: typedNumber(1, 36),
        firstMonthExtra: is.optional(is.number()),
        trialPeriod: is.optional(is.either([is.exactly(false), is.whole(1, longestTrial)]), false),
        owner: is.ignored(),
        removed: is.ignored<boolean>(),
      }),
    ],
    run(context, { image, ...plan }) {
      checkTerms(context.leader, plan, [plan.price, plan.firstMonthExtra ?? plan.price])
      return context.store.SubscriptionPlans.insert({ ...plan, ...(image && { image }), ...madeBy(context) })
    },
  }),

  updateSubscriptionPlan: method({
    who: seller,
    args: [is.object({ _id: is.idOf(teamPlan), ...editableFields('plan') })],
    run({ store, now }, { _id, ...changes }) {
      store.SubscriptionPlans.update(_id, { ...changes, updatedAt: now })
    },
  }),

  /** Those who pay for it keep it; it is no longer on offer to anybody. */
  updateRemovedPlanField: method({
    who: seller,
    args: [is.idOf(toDelete('SubscriptionPlans'))],
    run({ store, team, now }, planId) {
      store.SubscriptionPlans.update(planId, { removed: true, updatedAt: now })
      const waiting = store.Clients.find({
        'subscriptionData.professionalId': team,
        'subscriptionData.waitingForOfferedPlan': true,
      })
      for (const { _id, subscriptionData } of waiting) {
        const offered = subscriptionData.offeredPlans ?? []
        const left = offered.filter(({ plan }) => plan !== planId)
        if (left.length === offered.length) continue
        store.Clients.update(_id, {
          'subscriptionData.offeredPlans': left,
          'subscriptionData.waitingForOfferedPlan': left.length > 0,
        })
      }
    },
  }),
}
