/*
 * Checks how amounts are written, read from typed text and searched for, and which currency a
 * professional gets. Typed prices pass through `readAmount` before `isPriceIn` judges them, so the
 * cases cover both steps together.
 */
import { describe, expect, test } from 'vitest'
import { getRegex } from '../words/textSearch'
import type { Professional } from '../people'
import {
  currencyOf,
  currencySymbol,
  formatCurrency,
  isPriceIn,
  moneyText,
  readAmount,
  searchedAmount,
} from './money'

// Yen are not in the list, so there is no sign and the name in capitals stands in for it.
test.each([
  ['gbp', '£', '£12.5', '12.5£', '12.5 £'],
  ['mxn', 'MXN $', '12.5MXN $', '12.5MXN $', '12.5 MXN $'],
  ['jpy', undefined, '12.5JPY', '12.5JPY', '12.5 JPY'],
])('money in %s', (name, sign, ...written) => {
  expect(currencySymbol(name)).toBe(sign)
  const places = [undefined, 'checkout', 'receipt'] as const
  expect(places.map((place) => moneyText(12.5, name, place))).toEqual(written)
})

test.each([
  [10, '€', '10€'],
  [10, '£', '£10'],
  [12, 'gbp', 'gbp12'],
  [9.5, 'CHF', '9.5CHF'],
  ['7.00', 'MXN $', '7.00MXN $'],
])('%s in %s', (amount, currency, expected) => {
  expect(formatCurrency(amount, currency)).toBe(expected)
})

// Only the first comma becomes a point: "1,500" turns into "1.500" and fails for its three
// decimals, and "1.500,00" fails for its two points. Pesos in `clp` refuse even "8000,00".
test.each([
  ['eur', ['49,90', '49.90', ' 7 ', '0.01', '99999999'], ['49.90', '49.90', '7', '0.01', '99999999']],
  ['eur', ['1.500', '1,500', '1.500,00', '1 500', '0', '0,00', '-5', '1e3', '', '123456789'], []],
  ['gbp', ['12.5', '1,500.00', '£12'], ['12.5']],
  ['mxn', ['8000,01', '8.000'], ['8000.01']],
  ['clp', ['8000', '8000.01', '8.000', '8000,00'], ['8000']],
])('prices in %s, of %j', (currency, typed, prices) => {
  expect(typed.map(readAmount).filter((amount) => isPriceIn(currency, amount))).toEqual(prices)
})

test('an amount is found as it is shown, and as people write it', () => {
  // The texts searched are "149.9€", "149.90" and "149,90", so "149,9" is found as a part of the
  // last.
  const finds = (typed: string) => searchedAmount(149.9, 'eur').some((text) => getRegex(typed).test(text))
  expect(['149.9€', '149.90', '149,9', '149,90', '49'].filter(finds)).toHaveLength(5)
  expect(finds('1499')).toBe(false)
})

describe('the currency of a professional', () => {
  const from = (country?: string, overrideCurrency?: string) =>
    ({
      subscriptionData: { overrideCurrency },
      personalData: { ipinfo: country && { country } },
    }) as Professional

  // A chosen currency wins over the country, and the phone's country code counts only when the
  // network address gives none.
  test.each([
    ['France', from('FR'), 'EUR'],
    ['Switzerland', from('CH'), 'EUR'],
    ['Norway', from('NO'), 'EUR'],
    ['Great Britain', from('GB'), 'GBP'],
    ['Mexico', from('MX'), 'USD'],
    ['Mexico, chosen', from('MX', 'MXN'), 'MXN'],
    ['Germany, by his phone', { ...from(), personalData: { countryCode: 'de' } } as Professional, 'EUR'],
    ['an unknown place', from(), 'USD'],
    ['nowhere', undefined, 'USD'],
  ])('in %s', (_, professional, expected) => {
    expect(currencyOf(professional)).toBe(expected)
  })
})
