/*
 * Puts the price of a plan into words in the reader's language. The sentence is built from the
 * inside out: the renewal first, then the first payment around it, then the trial period around
 * both.
 */
import { priceText } from '@/records/figures/money'
import type { SubscriptionPlan } from '@/records/sales'
import { translate, wordsIn } from '@/texts'

/**
 * The count selects between a key and its _plural form. Each language needs the same keys, but a
 * text may leave out the number, as the German one for a single day does.
 */
const texts = {
  en: {
    renewal: '__price__ a month',
    renewal_plural: '__price__ every __count__ months',
    first: '__first__ the first time, then __renewal__',
    trial: '__terms__, after __count__ free day',
    trial_plural: '__terms__, after __count__ free days',
  },
  es: {
    renewal: '__price__ al mes',
    renewal_plural: '__price__ cada __count__ meses',
    first: '__first__ la primera vez y después __renewal__',
    trial: '__terms__, tras __count__ día gratis',
    trial_plural: '__terms__, tras __count__ días gratis',
  },
  de: {
    renewal: '__price__ pro Monat',
    renewal_plural: '__price__ alle __count__ Monate',
    first: '__first__ beim ersten Mal, danach __renewal__',
    trial: '__terms__, nach einem kostenlosen Tag',
    trial_plural: '__terms__, nach __count__ kostenlosen Tagen',
  },
}

/** What a plan costs, in a mail: "20€ the first time, then 140€ a month, after 7 free days". */
export function termsText(
  language: string,
  {
    price,
    currency,
    frecuency,
    firstMonthExtra,
    trialPeriod,
  }: Pick<SubscriptionPlan, 'price' | 'currency' | 'frecuency'> &
    Partial<Pick<SubscriptionPlan, 'firstMonthExtra' | 'trialPeriod'>>,
): string {
  const say = (key: keyof typeof texts.en, values: object) => translate(wordsIn(language, texts), key, values)
  // A count of 1 gives "a month", a count of 3 "every 3 months".
  const renewal = say('renewal', { price: priceText(price, currency), count: Number(frecuency) })
  // A first price that is missing or 0 is not mentioned.
  const terms = firstMonthExtra
    ? say('first', { first: priceText(firstMonthExtra, currency), renewal })
    : renewal
  // With 90€ every 3 months, no first price and a trial of 1, this gives "90€ every 3 months,
  // after 1 free day".
  return trialPeriod ? say('trial', { terms, count: trialPeriod }) : terms
}
