/** The parts of records that publications and answers show, as dotted paths. */

/** What buyers have to know of the professional's account at the payment provider. */
const PaymentsFields = within('paymentsData', ['stripe_user_id', 'disabled', 'stripeTax', 'maxActiveClients'])

/** What everybody may see of a professional: nothing about payments, and no key of an outside service. */
const PublicFields = [
  ...within('personalData', [
    ...['name', 'surname', 'email', 'phone', 'business', 'subdomain', 'images', 'linkToStores', 'appEnabled'],
    ...['alternativeEmail', 'dialCode', 'countryCode'],
    ...['colorBackground', 'colorText', 'headerDegraded', 'referralCode', 'fbPixel', 'adsPixel'],
  ]),
  ...['userId', 'registerInfo', 'subscriptionData', 'bookingPreferences', 'preferences', 'customMetrics'],
]

const LandingFields = [...PublicFields, 'landingInfo']

/** What collaborators and clients get of the professional who leads their team. */
const TeamOwnerFields = [
  ...PublicFields,
  ...PaymentsFields,
  'personalData.mode',
  'quelvoRecipes',
  'appFooterType',
  'homeTimeZone',
]

/** What the team gets of a collaborator. */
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

/** What the pages about payments get of a client. */
const paymentsField = [
  ...within('personalData', ['name', 'surname', 'email']),
  ...within('subscriptionData', ['stripeCustomer', 'professionalId']),
]

/**
 * The ways to reach a client, only for those who `maySeeClientInfo`. The address of the sign-up page is among them
 * because it can contain such data.
 */
const contactFields = within('personalData', ['email', 'phone', 'prefix', 'originURL'])

export const clientFields = { paymentsField, contactFields }

function within(field: string, names: string[]): string[] {
  return names.map((name) => `${field}.${name}`)
}
