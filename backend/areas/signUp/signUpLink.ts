import { weightMetricId, type Client } from '@/records'
import type { Prefilled } from '@/records/signUp'
import { anybody } from '@backend/access'
import { emailAddress } from '@backend/areas/accounts/logins'
import { is, method, publication, query } from '@backend/engine'
import { anyLeader, countLookUp, countQuestion, hasVacancy, knowsPassword, pendingClient } from './visitors'

const offerFields = ['team', 'name', 'price', 'currency', 'frecuency', 'firstMonthExtra', 'trialPeriod']

const offerById = (from: 'SubscriptionPlans' | 'Addons') =>
  publication({
    who: anybody,
    args: [is.id],
    run: (_, _id) => [{ from, where: { _id, removed: { $ne: true } }, fields: offerFields }],
  })

/** What the page behind a professional's sign-up link asks. */
export const signUpLink = {
  subscriptionPlansById: offerById('SubscriptionPlans'),
  addonById: offerById('Addons'),

  /** Of somebody who has not come in yet, what his form is filled with. */
  clientByEmail: query({
    who: anybody,
    args: [emailAddress, is.id],
    run(context, email, professionalId) {
      countLookUp(context)
      const client = pendingClient(context, email, professionalId)
      return client && prefilledOf(client)
    },
  }),

  getTagsByName: query({
    who: anybody,
    args: [is.object({ _tagName: is.text(100), _type: is.exactly('client'), _profId: is.id })],
    run(context, { _tagName, _type: type, _profId: team }) {
      countLookUp(context)
      const tag = context.store.Tags.findOne({ team, type, name: _tagName.trim().toLowerCase() })
      return tag && { _id: tag._id, name: tag.name }
    },
  }),

  checkVacancies: query({ who: anybody, args: [anyLeader], run: hasVacancy }),

  clientPasswordCheck: method({
    who: anybody,
    args: [emailAddress, anyLeader, is.text()],
    prepare: (context, email, _professional, password) => knowsPassword(context, email, password),
    run: ({ prepared }) => prepared,
  }),

  /** Nothing unless there is an invitation to complete. */
  'accounts.client.findForSignup': method({
    who: anybody,
    args: [emailAddress, anyLeader],
    run(context, email, professional) {
      countQuestion(context)
      const client = pendingClient(context, email, professional._id)
      return client && { _id: client._id, subscriptionData: { pendingInvitation: true } }
    },
  }),

  /** Tells how somebody has joined. No analytics service listens. */
  setAmplitudeUserSignUpForm: method({
    who: anybody,
    args: [is.ignored<object>(), is.object({ method: is.text(100) })],
    run() {},
  }),
}

function prefilledOf({ personalData: { gender, birthdate }, evolution }: Client): Prefilled {
  const weight = evolution?.metrics?.find(({ id }) => id === weightMetricId)?.data?.[0]?.y
  return {
    gender,
    birthdate,
    height: Number(evolution?.height) || undefined,
    weight: Number(weight) || undefined,
  }
}
