/** The parts of records that publications and answers show, as dotted paths. */

/**
 * What anybody may see of a professional. The account at his payment provider and the keys of the services he uses are
 * not for others, so they stand in no list but the provider's own.
 */
const publicFields = [
  ...within('personalData', [
    ...['name', 'surname', 'email', 'phone', 'business', 'subdomain', 'images', 'linkToStores', 'appEnabled'],
    ...['colorBackground', 'colorText', 'headerDegraded', 'referralCode', 'fbPixel', 'adsPixel'],
  ]),
  ...['userId', 'registerInfo', 'subscriptionData', 'bookingPreferences', 'preferences', 'customMetrics'],
]

export const professionalFields = {
  PublicFields: publicFields,
  /** A team's leader, as his collaborators know him. */
  TeamOwnerFields: [...publicFields, 'personalData.mode', 'quelvoRecipes'],
  /** A collaborator, as his team knows him. */
  ColleagueFields: [
    'userId',
    ...within('personalData', ['name', 'surname', 'email', 'phone', 'mode', 'images']),
    'subscriptionData.teamProfessional',
  ],
  /** Of the payment provider only what those who buy have to know. */
  PaymentsFields: within('paymentsData', ['stripe_user_id', 'disabled', 'stripeTax', 'maxActiveClients']),
}

function within(field: string, names: string[]): string[] {
  return names.map((name) => `${field}.${name}`)
}
