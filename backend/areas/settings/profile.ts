/*
 * Lets staff change their own name, pictures, time zone and addresses. A profile call merges what
 * was sent into the record, then carries the new name to the other places that show it, and may
 * end the sign-up. The login address takes a separate path with a password, while the address for
 * clients is stored at once.
 */
import {
  businessName,
  firstCurrencyOf,
  hasRole,
  refuse,
  setPreferences,
  validFormatEmail,
  type Professional,
} from '@/records'
import { isTimeZone } from '@/records/figures/timeZones'
import { checkNewNames, ownProfile, signedIn, staff } from '@backend/access'
import { moveLogin } from '@backend/areas/accounts/address'
import { accountByEmail, emailAddress } from '@backend/areas/accounts/logins'
import { mayTakeBack } from '@backend/areas/accounts/moving'
import { countQuestion } from '@backend/areas/accounts/questions'
import { ownLogin } from '@backend/areas/accounts/signIn'
import { place } from '@backend/areas/accounts/visits'
import { keepHours } from '@backend/areas/accounts/whereabouts'
import { ownPicture } from '@backend/areas/files/stored'
import { followAuthor } from '@backend/areas/groups/feed/posting'
import { followOwner } from '@backend/areas/library/owners'
import { is, method, query, type Context } from '@backend/engine'

/**
 * Adds a stricter test to the basic one: "ann@studio" is refused here.
 */
export const wellFormedEmail = is.transformed(emailAddress, (_email) =>
  validFormatEmail({ _email }) ? _email : refuse('invalid-email'),
)
/**
 * "600 11 22 33" becomes "600112233". Letters are refused, and an empty text passes, which clears
 * the number.
 */
export const phone = is.transformed(is.text(40), (typed) => {
  const compact = typed.replace(/\s/g, '')
  return /^\+?[\d().-]*$/.test(compact) ? compact : refuse('invalid-argument')
})
const timeZone = is.transformed(is.text(100), (name) =>
  isTimeZone(name) ? name : refuse('invalid-argument'),
)

/**
 * False or nothing at all keeps the present picture, so this can't remove one.
 */
const pictureOrNone = (type: 'profilePhoto' | 'logo') =>
  is.optional(is.either([is.exactly(false), is.idOf(ownPicture(type))]))

/** Name, photo and addresses of professionals and collaborators. */
export const profile = {
  /** Fields that are not sent stay as they are. The last argument is true if this completes the sign-up. */
  updateProfessionalProfile: method({
    who: staff,
    args: [
      is.object({
        professionalId: ownProfile,
        name: is.filled(100),
        surname: is.text(100),
        businessLocation: is.filled(100),
        ...is.partial({
          birthdate: is.either([is.exactly(''), is.day]),
          interestQuelvo: is.list(is.text(1000), 10),
          business: is.trimmed(100),
          description: is.text(2000),
          phone,
          dialCode: is.text(8),
          countryCode: is.text(2),
          customTimeZone: is.object({ isManual: is.boolean, timeZone }),
          ipinfo: place,
        }).entries,
      }),
      pictureOrNone('profilePhoto'),
      pictureOrNone('logo'),
      is.optional(is.boolean, false),
    ],
    run(context, { professionalId: me, birthdate, customTimeZone, ...told }, profileId, logoId, fromWizard) {
      const { store, user, now } = context
      context.refuseIfChangedSince(me)
      const { name, surname, business } = me.personalData
      checkNewNames([told.name, told.surname, told.business], [name, surname, business])
      // Later entries win, so what was sent covers what was stored. The birthdate is handled
      // apart: an empty one clears the date, and one that was not sent leaves it alone.
      const personalData = {
        ...me.personalData,
        ...told,
        ...(birthdate !== undefined && { birthdate: birthdate ? new Date(birthdate) : undefined }),
        updatedAt: now,
      }
      store.Professionals.update(me._id, { personalData, 'subscriptionData.mode': told.businessLocation })
      // If the headline of the professional's public page is still his former name, it gets the new one.
      if (me.landingInfo?.h1 === businessName(me))
        store.Professionals.update(me._id, { 'landingInfo.h1': businessName({ ...me, personalData }) })
      // The pictures have to follow the update above. It writes personalData as built from the
      // earlier record and would put the old pictures back.
      if (profileId) store.Professionals.update(me._id, { 'personalData.images.profileId': profileId })
      // A collaborator's logo is ignored, since only a professional has one of his own.
      if (logoId && hasRole(user, 'professional'))
        store.Professionals.update(me._id, { 'personalData.images.logoId': logoId })
      // The variable "me" still holds the record from before the updates, so the new name has to
      // be read again.
      const renamed = store.Professionals.get(me._id)!
      followAuthor(context, renamed)
      followOwner(context, renamed)
      if (fromWizard) finishSignUp(context, me)
      // Trimmed because the surname may be empty: "Ann" and "" give "Ann" without a trailing
      // space.
      store.Users.update(user._id, { 'profile.name': `${told.name} ${told.surname}`.trim() })
      if (customTimeZone) {
        const { isManual, timeZone } = customTimeZone
        // Called while the former time zone is still stored; the next line replaces it.
        keepHours(context, me)
        setPreferences(context, 'settings', { isManual, timeZone })
        // Only a zone chosen by hand is kept. Otherwise the block ends up with isManual false and
        // no zone.
        if (!isManual) store.Professionals.update(me._id, { 'preferences.settings.timeZone': undefined })
      }
    },
  }),

  checkEmailNotExist: query({
    who: signedIn,
    args: [is.object({ email: emailAddress })],
    run(context, { email }) {
      // Counted before the lookup, so questions about free addresses count as well.
      countQuestion(context, email)
      const account = accountByEmail(context.store, email)
      // True means that the caller can have the address, either because nobody uses it or because
      // he may take it back.
      return !account || mayTakeBack(context, account)
    },
  }),

  /** Changes the address with which the caller signs in. */
  updateEmail: method({
    who: staff,
    args: [wellFormedEmail, is.secret()],
    // The password is checked here, before run starts. A wrong one ends the call before moveLogin
    // is reached.
    prepare: (context, _address, password) => ownLogin(context, password),
    run: (context, address) => moveLogin(context, address),
  }),

  /** Changes the address that the caller's clients see. */
  updateAlternativeEmailPT: method({
    who: staff,
    args: [wellFormedEmail],
    run({ store, professional }, address) {
      store.Professionals.update(professional._id, { 'personalData.alternativeEmail': address })
    },
  }),
}

/**
 * Ends the sign-up and sets the first currency, which is safe because the professional can't have sold anything yet.
 * His phone number may tell his country if his network address has not.
 */
function finishSignUp({ store }: Context, { _id, registerInfo }: Professional): void {
  // Without a stage the sign-up is already over, so a repeated call can't change the currency
  // later.
  if (typeof registerInfo?.registerStage !== 'number') return
  // Reads the record again because the phone number may have been stored only a moment ago, by the
  // same call.
  const currency = firstCurrencyOf(store.Professionals.get(_id)!)
  // Setting the stage to undefined removes it. If no currency can be told, the stored one is left
  // alone.
  store.Professionals.update(_id, {
    'registerInfo.registerStage': undefined,
    ...(currency && { 'preferences.payments.currency': currency }),
  })
}
