import { moneyText } from '@/records'
import { isOneTime, type LandingOffer } from '@/records/publicPage'
import { t } from '@/shell/language'

/** "140€", but "49.90€". */
export function priceText(price: number | string, currency: string): string {
  const amount = Number(price)
  return moneyText(Number.isInteger(amount) ? amount : amount.toFixed(2), currency)
}

export function periodText(offer: LandingOffer): string {
  if (isOneTime(offer)) return t('landingpage.ONLYONE')
  const number = Number(offer.frecuency)
  return t(number === 1 ? 'landingpage.ONEMONTH' : 'landingpage.MOREMONTHS', { number })
}
