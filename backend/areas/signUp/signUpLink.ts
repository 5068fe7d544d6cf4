/*
 * Answers what a sign-up page asks before its visitor has signed in: which offer and tag the link
 * names, whether the professional has a vacancy, and whether a password fits. The offers are
 * published as selections of records, while the rest are single calls.
 */
import { preferencesOf } from '@/records'
import { isExpiredProduct, offerFieldsFor, publicOfferFields } from '@/records/sales'
import { anybody, clientAt } from '@backend/access'
import { emailAddress } from '@backend/areas/accounts/logins'
import { countLookUp } from '@backend/areas/accounts/questions'
import { is, method, publication, query } from '@backend/engine'
import { anyLeader, hasVacancy, knowsPassword } from './visitors'

const offerById = (from: 'SubscriptionPlans' | 'Addons') =>
  publication({
    who: anybody,
    args: [is.id],
    run(context, _id) {
      const offer = context.store[from].get(_id)
      const team = offer?.team ?? ''
      const leader = context.store.Professionals.get(team)
      if (offer && isExpiredProduct(offer, leader, context.now)) return []
      // The leader's present currency is part of the condition below, so an offer in usd is no
      // longer published once he sells in eur.
      const { currency } = preferencesOf(leader).payments
      const fields = offerFieldsFor(clientAt(context, context.user, team), publicOfferFields)
      return [{ from, where: { _id, currency, removed: { $ne: true } }, fields }]
    },
  })

/** The queries of the page that a professional's sign-up link opens. */
export const signUpLink = {
  subscriptionPlansById: offerById('SubscriptionPlans'),
  addonById: offerById('Addons'),

  getTagsByName: query({
    who: anybody,
    args: [is.object({ _tagName: is.text(100), _type: is.exactly('client'), _profId: is.id })],
    run(context, { _tagName, _type: type, _profId: team }) {
      countLookUp(context)
      const { Tags } = context.store
      // The name is matched in lower case and without outer spaces: ' VIP ' finds the tag 'vip'. A
      // tag stored with capitals would not be found.
      const named = { team, name: _tagName.trim().toLowerCase() }
      // Deleted tags are found too, so that links that were mailed with them still work.
      const tag = Tags.findOne({ ...named, type }) ?? Tags.findOne(named)
      return tag && { _id: tag._id, name: tag.name }
    },
  }),

  checkVacancies: query({ who: anybody, args: [anyLeader], run: hasVacancy }),

  clientPasswordCheck: method({
    who: anybody,
    args: [emailAddress, anyLeader, is.secret()],
    // The password check has to be awaited, so it is done in `prepare`, and `run` only passes on
    // its result.
    prepare: (context, email, _professional, password) => knowsPassword(context, email, password),
    run: ({ prepared }) => prepared,
  }),

  /** Stores nothing: the analytics only follow professionals and collaborators, not clients. */
  setAmplitudeUserSignUpForm: method({
    who: anybody,
    args: [is.ignored<object>(), is.object({ method: is.text(100) })],
    run() {},
  }),
}
