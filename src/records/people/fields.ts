/** The parts of records that publications and answers show, as dotted paths. */

/** Of the account at the payment provider only what those who buy have to know. */
const PaymentsFields = within('paymentsData', ['stripe_user_id', 'disabled', 'stripeTax', 'maxActiveClients'])

/** What anybody may see of a professional: nothing of his payments, and no key of a service that he uses. */
const PublicFields = [
  ...within('personalData', [
    ...['name', 'surname', 'email', 'phone', 'business', 'subdomain', 'images', 'linkToStores', 'appEnabled'],
    ...['alternativeEmail', 'dialCode', 'countryCode'],
    ...['colorBackground', 'colorText', 'headerDegraded', 'referralCode', 'fbPixel', 'adsPixel'],
  ]),
  ...['userId', 'registerInfo', 'subscriptionData', 'bookingPreferences', 'preferences', 'customMetrics'],
]

const LandingFields = [...PublicFields, 'landingInfo']

/** A professional, as his collaborators and clients know him. */
const TeamOwnerFields = [
  ...PublicFields,
  ...PaymentsFields,
  'personalData.mode',
  'quelvoRecipes',
  'appFooterType',
  'homeTimeZone',
]

/** A collaborator, as his team knows him. */
const ColleagueFields = [
  'userId',
  ...within('personalData', ['name', 'surname', 'email', 'phone', 'mode', 'images']),
  'subscriptionData.teamProfessional',
]

export const professionalFields = {
  PublicFields,
  LandingFields,
  PaymentsFields,
  TeamOwnerFields,
  ColleagueFields,
}

/** A client, as the pages about money know him. */
const paymentsField = [
  ...within('personalData', ['name', 'surname', 'email']),
  ...within('subscriptionData', ['stripeCustomer', 'professionalId']),
]

/** The ways to reach a client, for those alone who `maySeeClientInfo`; the address of his sign-up page can hold them too. */
const contactFields = within('personalData', ['email', 'phone', 'prefix', 'originURL'])

export const clientFields = { paymentsField, contactFields }

function within(field: string, names: string[]): string[] {
  return names.map((name) => `${field}.${name}`)
}
