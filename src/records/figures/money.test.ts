import { describe, expect, test } from 'vitest'
import { currencyOf, currencySymbol, formatCurrency, getCurrencySymbol, thousandSeparation } from './money'
import type { Professional } from '../people'

test.each([
  ['gbp', '£', '£'],
  ['mxn', 'MXN $', 'MXN $'],
  ['GBP', undefined, '€'],
  ['jpy', undefined, '€'],
])('the sign of %s', (name, sign, orEuro) => {
  expect(currencySymbol(name)).toBe(sign)
  expect(getCurrencySymbol(name)).toBe(orEuro)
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

test.each([
  [999, '999'],
  [1000, '1.000'],
  [1234567, '1.234.567'],
])('%s in groups of three digits', (amount, expected) => {
  expect(thousandSeparation(amount)).toBe(expected)
})

describe('the currency of a professional', () => {
  const from = (country?: string, overrideCurrency?: string) =>
    ({
      subscriptionData: { overrideCurrency },
      personalData: { ipinfo: country && { country } },
    }) as Professional

  test.each([
    ['France', from('FR'), 'EUR'],
    ['Switzerland', from('CH'), 'EUR'],
    ['Norway', from('NO'), 'EUR'],
    ['Great Britain', from('GB'), 'GBP'],
    ['Mexico', from('MX'), 'USD'],
    ['Mexico, chosen', from('MX', 'MXN'), 'MXN'],
    ['an unknown place', from(), 'USD'],
    ['nowhere', undefined, 'USD'],
  ])('in %s', (_, professional, expected) => {
    expect(currencyOf(professional)).toBe(expected)
  })
})
