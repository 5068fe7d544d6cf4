/** By the names of their routes. */
export const LEGAL_PAGES = [
  'termsConditions',
  'termsConditionsClient',
  'privacyPolicy',
  'cookiesPolicy',
  'pexoClubTerms',
] as const

export type LegalPage = (typeof LEGAL_PAGES)[number]
