import { refuse, setPreferences, validFormatEmail } from '@/records'
import { isTimeZone } from '@/records/figures/timeZones'
import { ownProfile, signedIn, staff } from '@backend/access'
import { accountByEmail, emailAddress } from '@backend/areas/accounts/logins'
import { place } from '@backend/areas/accounts/visits'
import { is, method, query } from '@backend/engine'

const wellFormedEmail = is.made(emailAddress, (_email) =>
  validFormatEmail({ _email }) ? _email : refuse('invalid-email'),
)
const phone = is.made(is.text(40), (typed) => {
  const compact = typed.replace(/\s/g, '')
  return /^\+?[\d().-]*$/.test(compact) ? compact : refuse('invalid-argument')
})
const timeZone = is.made(is.text(100), (name) => (isTimeZone(name) ? name : refuse('invalid-argument')))

/** Who a professional or collaborator is, and how he is reached. */
export const profile = {
  /** What is not sent stays as it is. */
  updateProfessionalProfile: method({
    who: staff,
    args: [
      is.object({
        professionalId: ownProfile,
        name: is.filled(100),
        surname: is.text(100),
        businessLocation: is.filled(100),
        birthdate: is.either([is.exactly(''), is.day]),
        ...is.some({
          business: is.text(100),
          description: is.text(2000),
          phone,
          dialCode: is.text(8),
          countryCode: is.text(2),
          customTimeZone: is.object({ isManual: is.flag, timeZone }),
          ipinfo: place,
        }).entries,
      }),
      is.ignored<false>(),
      is.ignored<false>(),
      is.ignored<false>(),
    ],
    run(context, { professionalId: me, birthdate, customTimeZone, ...told }) {
      const { store, user, now } = context
      const personalData = {
        ...me.personalData,
        ...told,
        birthdate: birthdate ? new Date(birthdate) : undefined,
        updatedAt: now,
      }
      store.Professionals.update(me._id, { personalData })
      store.Users.update(user._id, { 'profile.name': `${told.name} ${told.surname}`.trim() })
      if (customTimeZone) setPreferences(context, 'settings', customTimeZone)
    },
  }),

  checkEmailNotExist: query({
    who: signedIn,
    args: [is.object({ email: emailAddress })],
    run: ({ store }, { email }) => accountByEmail(store, email) === undefined,
  }),

  /** The address with which the caller signs in. */
  updateEmail: method({
    who: staff,
    args: [wellFormedEmail],
    run({ store, hidden, user, professional }, address) {
      const holder = accountByEmail(store, address)
      if (holder && holder._id !== user._id) refuse('email-taken')
      store.Professionals.update(professional._id, { 'personalData.email': address })
      if (holder) return
      store.Users.update(user._id, { emails: [{ address, verified: false }] })
      // A link that lies in the former mailbox must not open the account any more.
      hidden.Logins.update(user._id, { reset: undefined })
    },
  }),

  /** The address that his clients are given. */
  updateAlternativeEmailPT: method({
    who: staff,
    args: [wellFormedEmail],
    run({ store, professional }, address) {
      store.Professionals.update(professional._id, { 'personalData.alternativeEmail': address })
    },
  }),
}
