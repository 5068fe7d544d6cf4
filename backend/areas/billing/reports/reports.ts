import { hasRole, refuse } from '@/records'
import { daysIn, zoneOf } from '@/records/planning'
import { staffWho, teamLeader } from '@backend/access'
import { is, method, publication } from '@backend/engine'
import { paymentAccountOf } from '@backend/outside/payments'
import { billingReport } from './billing'
import { collaboratorReport } from './collaborators'
import { headedFor } from './words'

/** The text of a number field, which may have been left empty. */
const figure = is.transformed(is.text(20), (typed) =>
  /^\d*(\.\d+)?$/.test(typed) ? typed : refuse('invalid-argument'),
)

const configInform = is.dictionary(
  is.object({
    colabFirstPrice: is.optional(figure),
    colabPrice: figure,
    numTask: figure,
    numNutriPlan: figure,
  }),
  2000,
)

/** A day travels as its midnight in UTC. */
const day = is.transformed(is.date, (midnight) => midnight.toISOString().slice(0, 10))
const request = { _professionalId: is.ignored(), startDate: day, endDate: day }

/** From the beginning of the first day to the end of the last, in the professional's time zone. */
function periodOf(zone: string, { startDate, endDate }: { startDate: string; endDate: string }) {
  const { $gte, $lt } = daysIn(zone, startDate, endDate)
  return { from: $gte, to: new Date($lt.getTime() - 1) }
}

export const reports = {
  downloadInfoBilling: method({
    who: teamLeader,
    args: [is.object(request)],
    run(context, days) {
      const { professional, user } = context
      const zone = zoneOf(professional)
      const account = paymentAccountOf(context, professional)
      const { invoices = [], creditNotes = [] } = account
        ? billingReport(account, periodOf(zone, days), zone)
        : {}
      return { invoices: headedFor(user, invoices), creditNotes: headedFor(user, creditNotes) }
    },
  }),

  /**
   * The professional gets a report on the whole team, by the terms that he sends. A collaborator gets
   * one on himself, by the stored terms.
   */
  downloadInfoColl: method({
    who: staffWho(() => true),
    args: [is.object({ ...request, _isProfessional: is.ignored<boolean>(), configInform })],
    run(context, { configInform: sent, ...days }) {
      const { user, professional, leader } = context
      const account = paymentAccountOf(context, leader)
      if (!account) return []
      const leads = hasRole(user, 'professional')
      const settings = { ...leader.configInform, ...(leads && sent) }
      const isAsked = (memberId: string) => (leads ? memberId !== leader._id : memberId === professional._id)
      const asked = { account, settings, isAsked, period: periodOf(zoneOf(leader), days) }
      return headedFor(user, collaboratorReport(context, asked))
    },
  }),

  /** Clients may still pay for plans that are no longer on sale, and trainers go on earning by them. */
  plansStillPaid: publication({
    who: teamLeader,
    args: [],
    run({ store, team }) {
      const paying = store.Clients.find({
        'subscriptionData.professionalId': team,
        'subscriptionData.stripeSubscription': { $exists: true },
        'subscriptionData.ended_at': { $exists: false },
      })
      const _id = { $in: paying.map(({ subscriptionData }) => subscriptionData.plan_id!) }
      return [{ from: 'SubscriptionPlans', where: { _id, removed: true } }]
    },
  }),

  /** The plans that are not sent keep what they have. */
  updateConfigInform: method({
    who: teamLeader,
    args: [is.object({ configInform })],
    run({ store, team, professional }, { configInform: sent }) {
      if (Object.keys(sent).some((planId) => store.SubscriptionPlans.get(planId)?.team !== team))
        refuse('not-found')
      store.Professionals.update(team, { configInform: { ...professional.configInform, ...sent } })
    },
  }),
}
