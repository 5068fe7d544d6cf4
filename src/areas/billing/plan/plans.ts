import { currencySymbol, type ClientSubscriptionData } from '@/records'
import type { SubscriptionPlan } from '@/records/sales'
import { priceText } from '@/areas/sales'
import { t } from '@/shell/language'

/** All but the one that he pays, the last changed first. Of several that look like his, the oldest is taken for it. */
export function planOfferChange(
  plans: SubscriptionPlan[],
  { plan_name, plan_price }: Pick<ClientSubscriptionData, 'plan_name' | 'plan_price'>,
): SubscriptionPlan[] {
  const sorted = plans.toSorted((a, b) => +b.updatedAt - +a.updatedAt)
  if (plan_name === 'Invitado') return sorted
  const his = sorted.findLast(({ name, price }) => name === plan_name && Number(price) === Number(plan_price))
  return sorted.filter((plan) => plan !== his)
}

type Terms = Pick<SubscriptionPlan, 'price' | 'currency' | 'frecuency' | 'firstMonthExtra'>

const isMonthly = ({ frecuency }: Terms) => Number(frecuency) === 1

export function periodText(terms: Terms): string {
  return isMonthly(terms)
    ? t('modals.newclient.EACHMONTHS')
    : t('clients.managesubs.MONTHS', { number: terms.frecuency })
}

/** "20€ the first time, then 49.9€ a month". */
export function termsText(terms: Terms, period = periodText(terms)): string {
  const { price, currency, firstMonthExtra } = terms
  const regular = `${priceText(price, currency)} ${period}`
  if (!firstMonthExtra) return regular
  return `${t('modals.newaddon.FIRSTMONTH', { amount: priceText(firstMonthExtra, currency) })} ${regular}`
}

/** A plan among those to choose from. */
export function planOption(plan: SubscriptionPlan, period = periodText(plan)): string {
  const trial = plan.trialPeriod && t('dashboard.topnavbar.DAYSOFPROOFSIMPLE', { count: plan.trialPeriod })
  return [plan.name, termsText(plan, period), trial].filter(Boolean).join(' -- ')
}

/** A plan among those that he has been offered. */
export function planDataHelper(plan: SubscriptionPlan | undefined): string {
  if (!plan || !currencySymbol(plan.currency)) return ''
  const period = isMonthly(plan)
    ? t('dashboard.calendar.MONTH')
    : `${plan.frecuency} ${t('landingpage.MONTHS')}`
  return planOption(plan, `${t('landingpage.EACH')} ${period}`)
}
