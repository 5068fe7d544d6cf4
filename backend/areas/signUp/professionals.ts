import { firstCurrencyOf, firstCustomMetrics, firstPreferences, refuse, type Professional } from '@/records'
import { REGISTER_TYPE, subdomainCandidate } from '@/records/signUp'
import { anybody, checkName } from '@backend/access'
import { turnProfessional } from '@backend/areas/accounts/firstVisit'
import {
  accountByEmail,
  createAccount,
  emailAddress,
  isUnopened,
  setPassword,
} from '@backend/areas/accounts/logins'
import { askToConfirm } from '@backend/areas/accounts/moving'
import { newPassword } from '@backend/areas/accounts/passwords'
import { countQuestion } from '@backend/areas/accounts/questions'
import { isKeyOf } from '@backend/areas/accounts/signUps'
import { language, place } from '@backend/areas/accounts/visits'
import { visitedFrom } from '@backend/areas/accounts/whereabouts'
import { noteReferral } from '@backend/areas/referrals/codes'
import { is, method, query, type ReadContext } from '@backend/engine'
import { keepWithLogin } from './begun'
import { businessOpened } from './opened'
import { countSignUp, hashForVisitor, knowsPassword, newcomer } from './visitors'

const longestSubdomain = 40

/** Subdomains of the service itself. */
const reserved = ['app', 'www', 'localhost', 'quelvo']

const wish = is.text(320)

/**
 * A professional signs up in two steps: the first creates his login and, once he is signed in, the second creates his
 * record.
 */
export const professionals = {
  /** True if the subdomain is valid and free. */
  checkSubdomainV2: query({
    who: anybody,
    args: [wish],
    run: (context, subdomain) => freeSubdomain(context, subdomain) === subdomain,
  }),

  'professional.calculateSubdomainName': query({ who: anybody, args: [wish], run: freeSubdomain }),

  'user.validEmailNotExists': method({
    who: anybody,
    args: [is.object({ email: emailAddress })],
    run(context, { email }) {
      countQuestion(context, email)
      return !accountByEmail(context.store, email)
    },
  }),

  /**
   * Creates the login of a professional or collaborator. Somebody who was cut off before he had a record can begin
   * again with the same password. Whoever has the key from a mailed invitation owns the address, and chooses a new
   * password for a login that nobody uses yet.
   */
  userSignup: method({
    who: anybody,
    args: [emailAddress, newPassword, is.exactly('professional'), is.optional(is.text(100), '')],
    async prepare(context, email, password, _role, key) {
      countSignUp(context)
      countQuestion(context, email)
      const account = accountByEmail(context.store, email)
      if (account && !isUnopened(context, account)) refuse('email-taken')
      if (!account || isKeyOf(context, email, key)) return hashForVisitor(context, password)
      return (await knowsPassword(context, email, password)) ? undefined : refuse('email-unused')
    },
    run(context, email, _password, _role, key) {
      const { prepared: password, language, store, backendOnly } = context
      const isOwner = isKeyOf(context, email, key)
      const existing = accountByEmail(store, email)
      if (password && existing && isOwner) setPassword(backendOnly, existing._id, password)
      else if (password)
        createAccount(context, { email, roles: ['professional'], password, language, unconfirmed: true })
      const account = accountByEmail(store, email)!
      if (isOwner) store.Users.update(account._id, { unconfirmed: undefined })
      turnProfessional(context, account)
      keepWithLogin(context, account._id)
    },
  }),

  /** Creates a professional's record. The address is taken from his account, and the role can't be chosen. */
  createProfessional: method({
    who: newcomer,
    args: [
      is.object({
        personalData: is.object({
          business: is.transformed(is.trimmed(100), checkName),
          subdomain: wish,
          originURL_pexo: is.optional(is.text(4000)),
          ipinfo: is.optional(place),
        }),
        tracking: is.object({ registerType: is.oneOf(Object.values(REGISTER_TYPE)) }),
        registerInfo: is.partial({ velmoUser: is.boolean, fromSDR: is.boolean }),
        promoCode: is.optional(is.text(100)),
      }),
      is.ignored(),
      is.ignored(),
      language,
    ],
    run(context, { personalData, tracking, registerInfo, promoCode }, _email, _role, language) {
      const { store, user, now } = context
      if (context.professional) return
      const professional: Professional = {
        _id: context.newId(),
        userId: user._id,
        createdAt: now,
        personalData: {
          ...personalData,
          name: '',
          surname: '',
          email: user.emails[0]!.address,
          // Somebody else may have taken the subdomain since the page has checked it.
          subdomain: freeSubdomain(context, personalData.subdomain),
          colorBackground: '#000000',
          colorText: '#ffffff',
        },
        subscriptionData: { compliance: { day: 0, week: 0, month: 0 } },
        preferences: {},
        homeTimeZone: visitedFrom(context, user._id),
        customMetrics: firstCustomMetrics(now),
        notifications: { chat: true, tasks: true },
        consents: { terms: true, communications: true, updateDate: now },
        tracking,
        registerInfo: { ...registerInfo, registerStage: 0 },
      }
      const preferences = firstPreferences(language, firstCurrencyOf(professional))
      store.Professionals.insert({ ...professional, preferences })
      store.Users.update(user._id, { 'profile.language': language, signUp: undefined })
      askToConfirm(context, user)
      businessOpened(context, professional)
      noteReferral(context, professional, promoCode)
    },
  }),
}

/** The wished subdomain, or if it is taken, the same with a number after it. */
function freeSubdomain({ store }: ReadContext, wished: string): string {
  const stem = subdomainCandidate(wished).slice(0, longestSubdomain) || 'coach'
  const isTaken = (name: string) =>
    reserved.includes(name) || store.Professionals.count({ 'personalData.subdomain': name }) > 0
  let subdomain = stem
  for (let number = 1; isTaken(subdomain); number++) subdomain = `${stem}${number}`
  return subdomain
}
