// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import type { NewCoupon } from '@/records/sales/provider'
import type { Offer } from '@/records/signUp'
import { applyLanguage } from '@/shell/language'
import { termsText } from '@/shell/words/prices'
import { languages } from '@/texts'
import { cardProblems, tidied } from './card/typedCard'
import { couponPrice, struckNote } from './prices'

/** A plan of 30€ a month but for what is said, and how it reads in English, Spanish and German. */
const cases: [Partial<Offer>, Partial<NewCoupon> | undefined, en: string, es: string, de: string][] = [
  [{}, undefined, '30€ a month', '30€ al mes', '30€ pro Monat'],
  [
    { price: 330, firstMonthExtra: 290, frecuency: '3' },
    undefined,
    '290€ the first time, then 330€ every 3 months',
    '290€ la primera vez y después 330€ cada 3 meses',
    '290€ beim ersten Mal, danach 330€ alle 3 Monate',
  ],
  [
    { price: 49.9, currency: 'gbp', firstMonthExtra: 20 },
    undefined,
    '£20 the first time, then £49.90 a month',
    '£20 la primera vez y después £49.90 al mes',
    '£20 beim ersten Mal, danach £49.90 pro Monat',
  ],
  [
    {},
    { amount_off: 500 },
    'a month | 25.00€ for the first payment | Afterwards 30€ a month',
    'al mes | 25.00€ en el primer pago | Después, 30€ al mes',
    'pro Monat | 25.00€ für die erste Zahlung | Danach 30€ pro Monat',
  ],
  [
    { firstMonthExtra: 20 },
    { percent_off: 10, duration: 'forever' },
    'for the first payment | 18.00€ for the first payment | Afterwards 27.00€ a month',
    'en el primer pago | 18.00€ en el primer pago | Después, 27.00€ al mes',
    'für die erste Zahlung | 18.00€ für die erste Zahlung | Danach 27.00€ pro Monat',
  ],
  [
    { price: 30_000, currency: 'clp' },
    { amount_off: 5000, duration: 'forever' },
    'a month | 25000CLP $ a month',
    'al mes | 25000CLP $ al mes',
    'pro Monat | 25000CLP $ pro Monat',
  ],
  [
    { price: 45, frecuency: '3' },
    { percent_off: 20, duration: 'repeating', duration_in_months: 3 },
    'every 3 months | 36.00€ every 3 months for 3 payments | Afterwards 45€ every 3 months',
    'cada 3 meses | 36.00€ cada 3 meses durante 3 pagos | Después, 45€ cada 3 meses',
    'alle 3 Monate | 36.00€ alle 3 Monate für 3 Zahlungen | Danach 45€ alle 3 Monate',
  ],
  [
    { firstMonthExtra: 20 },
    { percent_off: 20, duration: 'repeating', duration_in_months: 3 },
    'for the first payment and 30€ a month | 16.00€ for the first payment | Afterwards 24.00€ a month for 2 payments, then 30€ a month',
    'en el primer pago y 30€ al mes | 16.00€ en el primer pago | Después, 24.00€ al mes durante 2 pagos y luego 30€ al mes',
    'für die erste Zahlung und 30€ pro Monat | 16.00€ für die erste Zahlung | Danach 24.00€ pro Monat für 2 Zahlungen, dann 30€ pro Monat',
  ],
  [
    { firstMonthExtra: 20 },
    { percent_off: 20, duration: 'repeating', duration_in_months: 2 },
    'for the first payment and 30€ a month | 16.00€ for the first payment | Afterwards 24.00€ for the next payment, then 30€ a month',
    'en el primer pago y 30€ al mes | 16.00€ en el primer pago | Después, 24.00€ en el siguiente pago y luego 30€ al mes',
    'für die erste Zahlung und 30€ pro Monat | 16.00€ für die erste Zahlung | Danach 24.00€ für die nächste Zahlung, dann 30€ pro Monat',
  ],
]

// Each case runs once and is read in all languages. The rest parameter gathers the three expected
// texts into one array, so their order in a case has to be the order of languages: English,
// Spanish, German.
test.each(cases)('the price of %o with a coupon %o', async (terms, reduction, ...expected) => {
  // A case names only what differs from this plan of 30€ a month. There is no firstMonthExtra
  // here, so without one in the case the first payment costs the same as the others.
  const usual = { _id: '', team: '', name: '', price: 30, currency: 'eur', frecuency: '1' }
  const plan: Offer = { ...usual, ...terms }
  // A coupon holds for one payment unless the case says otherwise. With amount_off 500 that makes
  // 25.00€ once and 30€ afterwards, as the amount is in cents; for Chilean pesos, which have no
  // smaller unit, 5000 takes off 5000 pesos.
  const coupon: NewCoupon | undefined = reduction && { id: 'CODE', duration: 'once', ...reduction }
  const read: string[] = []
  // The language is shared by all texts, so the languages are applied one after the other and each
  // is awaited before anything is read.
  for (const language of languages) {
    await applyLanguage(language)
    if (!coupon) read.push(termsText(plan))
    else {
      // With 20€ first, 30€ a month and 20% off for 3 months, the first payment is 16.00€. That
      // uses up one of the 3 reduced payments, so 2 remain at 24.00€ before the price returns to
      // 30€.
      const [amount, words, afterwards] = couponPrice(plan, coupon)
      // The last text is empty when nothing changes after the first price, as with a coupon that
      // lasts forever on a plan without a first price of its own. The filter drops it, so such a
      // case expects two parts instead of three.
      const lines = [struckNote(plan, coupon), `${amount} ${words}`, afterwards]
      read.push(lines.filter(Boolean).join(' | '))
    }
  }
  expect(read).toEqual(expected)
})

// Numbers and expiries are given as somebody might type them, with hyphens, without a slash or
// with a month of one digit. The expected problems are in the order of the fields.
test.each([
  ['4242424242424242', '3/27', '123', []],
  ['4242-4242-4242-4242', '0227', '123', ['invalid_expiry']],
  ['4111111111111111', '1330', '12', ['not_a_test_card', 'invalid_expiry', 'incomplete_cvc']],
  ['4242', '12', '1234', ['incomplete_number', 'incomplete_expiry']],
])('the card %s, %s, %s in March 2027', (number, expiry, cvc, problems) => {
  // The cvc is passed on untidied, so the cases give it in digits only.
  const card = { number: tidied.number(number), expiry: tidied.expiry(expiry), cvc }
  // Month 2 is March, so this is the last day on which 03 / 27 is still good, while 02 / 27 has
  // expired.
  expect(cardProblems(card, new Date(2027, 2, 31))).toEqual(problems)
})
