import type { LegalPage } from '@/records/signUp'
import { LINK_PRIVACY, LINK_TERMS } from '@/shell/device/surroundings'
import { router } from '@/shell/pages/router'
import { getAppliedLanguage } from '@/shell/language'

/**
 * The link names the language, because it opens in another tab or in the phone's browser, which don't know what was
 * chosen here.
 */
export function legalLink(name: LegalPage): string {
  return location.origin + router.resolve({ name, query: { lang: getAppliedLanguage() } }).href
}

export const termsLink = () => LINK_TERMS[getAppliedLanguage()] || legalLink('termsConditions')
export const privacyLink = () => LINK_PRIVACY[getAppliedLanguage()] || legalLink('privacyPolicy')
