/*
 * Shows leaders whom their referral code has brought and what they have earned by it, and answers
 * public questions about a code. Leaders' queries go through referredWith, which accepts nothing
 * but their own code; the public ones go through lookUp, which counts each question. The lists are
 * then found by referredBy, which holds the id of the referrer, not the code.
 */
import { businessName, fullName, refuse, type Professional } from '@/records'
import { REFERRAL_REWARDS, subscriptionStatusOf } from '@/records/referrals'
import { getSurnameEmptyImage, initials } from '@/records/words/names'
import { anybody, pageFields, pageOf, teamLeader } from '@backend/access'
import { countLookUp } from '@backend/areas/accounts/questions'
import { atStart, is, query, type ReadContext } from '@backend/engine'
import { giveReferralCode, referrerOf } from './codes'

const anyCode = is.text(100)

const activation = 'subscriptionData.subscriptionActivationDate'
/**
 * Maps the names a page may sort by to stored fields. For beginDemo that is createdAt, the very
 * date that noteReferral copies into it.
 */
const orders = {
  'subscriptionData.beginDemo': ['createdAt'],
  'personalData.name': ['personalData.name', 'personalData.surname'],
  // Status and saving depend on the date of activation, so they are sorted by it.
  status: [activation],
  saving: [activation],
  [activation]: [activation],
}

/** Professionals recommend the service to their colleagues. */
export const referrals = {
  /** For data of older versions: gives a code to leaders who have none. */
  missingReferralCodes: atStart((context) => {
    // null also matches a missing field. Members of a team have a teamProfessional and are passed
    // over.
    const missing = { 'subscriptionData.teamProfessional': null, 'personalData.referralCode': null }
    for (const leader of context.store.Professionals.find(missing)) giveReferralCode(context, leader)
  }),

  getPtsReferralsKpis: query({
    who: teamLeader,
    args: [is.object({ code: anyCode })],
    run({ store, professional }, { code }) {
      const referred = store.Professionals.find(referredWith(professional, code))
      // Whoever has an activation date counts as active. With two registered and one of them
      // paying, one reward is earned.
      const active = referred.filter(
        ({ subscriptionData }) => subscriptionData.subscriptionActivationDate,
      ).length
      return {
        kpis: { registered: referred.length, active, earned: active * REFERRAL_REWARDS.referrer },
        empty: referred.length === 0,
      }
    },
  }),

  getPtsReferrals: query({
    who: teamLeader,
    args: [
      is.object({ code: anyCode, limit: pageFields.limit, toSkip: pageFields.skip, sort: pageFields.sort }),
    ],
    // The code is split off and toSkip renamed, so that pageOf gets only skip, limit and sort.
    run({ store, professional }, { code, toSkip: skip, ...page }) {
      const where = referredWith(professional, code)
      const listed = store.Professionals.find(where, pageOf({ ...page, skip }, orders))
      // The total counts all matches, not just those on this page.
      return { professionals: listed.map(rowOf), total: store.Professionals.count(where) }
    },
  }),

  /** Everybody with a shared link knows the code, so only its owner gets names and prices. */
  referralProfessionals: query({
    who: anybody,
    args: [anyCode, is.optional(is.whole()), is.optional(is.whole())],
    run(context, code, skip, limit) {
      const referrer = lookUp(context, code)
      // An unknown or empty code gives an empty list here, whereas getPublicInfoByReferralCode
      // refuses it.
      if (!referrer) return []
      const { store, now } = context
      // A visitor without a professional has undefined here, which equals no id, so he is treated
      // as a stranger.
      const isOwn = context.professional?._id === referrer._id
      // Oldest first. Both skip and limit are optional, and without them the list is not cut.
      const page = { sort: { createdAt: 1 }, skip, limit } as const
      // To strangers 'Studio cem' becomes 'SC', and the price is left undefined.
      return store.Professionals.find({ referredBy: referrer._id }, page).map((one) => ({
        personalName: isOwn ? shownName(one) : initials(shownName(one), getSurnameEmptyImage(shownName(one))),
        subscriptionPrice: isOwn ? one.subscriptionPrice : undefined,
        createdAt: one.createdAt,
        subscriptionActivationDate: one.subscriptionData.subscriptionActivationDate,
        subscriptionStatus: subscriptionStatusOf(one, now),
        hasClients:
          store.Clients.count({
            'subscriptionData.professionalId': one._id,
            'personalData.demo': { $ne: true },
          }) > 0,
      }))
    },
  }),

  'professional.getPublicInfoByReferralCode': query({
    who: anybody,
    args: [anyCode],
    run: (context, code) => ({ name: shownName(lookUp(context, code) ?? refuse('not-found')) }),
  }),
}

/**
 * Gives the filter for those a professional has referred. The comparison is exact, without the
 * trimming and upper case of referrerOf, so 'ann' is refused where the code is 'ANN'. A
 * professional who has no code yet is refused too.
 */
function referredWith({ _id, personalData }: Professional, code: string) {
  return code === personalData.referralCode ? { referredBy: _id } : refuse('not-allowed')
}

/**
 * Counts before searching, so that wrong codes count as well. Public queries should look codes up
 * through this and not call referrerOf directly.
 */
function lookUp(context: ReadContext, code: string): Professional | undefined {
  countLookUp(context)
  return referrerOf(context, code)
}

/** The professional's name or, as long as he has not entered one, that of his business. */
function shownName(professional: Professional): string {
  // Without trim, a name made of spaces alone would count as entered.
  return fullName(professional).trim() || businessName(professional)
}

/**
 * Picks the fields of one row in the list, nested as in the record. The price is not among them.
 * Without a first name the shown name takes its place, for example that of the business.
 */
function rowOf(professional: Professional) {
  const { name, surname, images } = professional.personalData
  const { beginDemo, subscriptionActivationDate } = professional.subscriptionData
  return {
    _id: professional._id,
    personalData: {
      name: name || shownName(professional),
      surname,
      images: { profileId: images?.profileId },
    },
    subscriptionData: { beginDemo, subscriptionActivationDate },
  }
}
