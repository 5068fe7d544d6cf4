/*
 * Puts into words how often an offer is paid.
 */
import { isOneTime, type LandingOffer } from '@/records/publicPage'
import { t } from '@/shell/language'

export function periodText(offer: LandingOffer): string {
  if (isOneTime(offer)) return t('landingpage.ONLYONE')
  // The period is text, so '3' becomes 3 and gives "Billed every 3 months" in English.
  const number = Number(offer.frecuency)
  return t(number === 1 ? 'landingpage.ONEMONTH' : 'landingpage.MOREMONTHS', { number })
}
