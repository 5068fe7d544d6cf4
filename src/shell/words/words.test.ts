// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest'
import { shallowRef } from 'vue'
import { nobody, type Account, type Caller, type Professional } from '@/records'
import { applyLanguage } from '@/shell/language'
import { getCurrency, getDataCurrency } from './money'
import { translateRepeatDays } from './calendarNames'
import { genderStringHelper, stripeInvoiceStatus, stripePayoutStatus, stripeTransactionDesc } from './codes'
import { translateMetric } from './metrics'
import {
  convertMetricSystemByUnit,
  converMetricSystem,
  getUnitSelected,
  measuredFor,
  measureText,
  measureToStore,
} from './units'

const caller = shallowRef<Caller>(nobody)
// Vitest moves this call above the imports, so `caller` may not be initialised yet when the
// factory runs. The arrow function reads it only when it is called. The other exports stay real.
vi.mock('@/shell/live', async (original) => ({ ...(await original<object>()), caller: () => caller.value }))

// The caller and the language are shared by the tests, so both are reset before each one.
beforeEach(async () => {
  caller.value = nobody
  await applyLanguage('en')
})

/**
 * The casts let a test give only the fields that it needs.
 */
function signIn(professional: object): void {
  caller.value = {
    ...nobody,
    user: { roles: ['professional'] } as Account,
    professional: professional as Professional,
  }
}

test('the professional’s currency', () => {
  const from = (country: string) => ({
    personalData: { ipinfo: { country } },
    subscriptionData: {},
    preferences: {},
  })
  expect([getDataCurrency(), getCurrency()]).toEqual(['USD', '$'])
  signIn(from('GB'))
  expect([getDataCurrency(), getCurrency()]).toEqual(['GBP', '£'])
  signIn({ ...from('JP'), subscriptionData: { overrideCurrency: 'JPY' } })
  expect(getCurrency()).toBe('€')
})

test('measures in the units of who reads them', () => {
  expect([converMetricSystem(70, 'kg', 'lb'), getUnitSelected('kg', 'lb')]).toEqual([70, 'kg'])
  // 72.54 kg shows as 72.5, so the unchanged entry keeps the stored precision.
  expect(measureToStore('72.5', 72.54, 'kg', 'lb')).toBe(72.54)

  signIn({ preferences: { metrics: { imperialSystem: true } } })
  expect([converMetricSystem(70, 'kg', 'lb'), getUnitSelected('kg', 'lb')]).toEqual([154.3, 'lb'])
  // Without an earlier value nothing restores the 70 kg that showed as 154.3 lb: 154.3 × 0.45359
  // gives 69.99.
  expect(measureToStore('154.3', undefined, 'kg', 'lb')).toBe(69.99)
  // 100 g show as 3.5 oz, which would read as 99.2 g.
  expect(measureToStore(3.5, 100, 'g', 'oz')).toBe(100)
  expect(measureToStore(3.6, 100, 'g', 'oz')).toBe(102.1)
  // 70 inches are 177.8 cm. With one decimal, 176 cm and this entry would both read 5.8 ft, yet
  // the entry must count as a change.
  expect(measureToStore(70 / 12, 176, 'cm', 'ft')).toBe(177.8)

  // A function, so that the text is made while `measuredFor` is in force. The second, plain call
  // shows that its choice of units doesn't last.
  const flour = () => measureText(100, 'g', 'oz')
  expect([measuredFor(false, flour), flour()]).toEqual(['100 g', '3.5 oz'])
})

test('a metric’s value in the unit that his professional works in', () => {
  const both = (value: string | number, unit: string) =>
    [true, false].map((toShow) => convertMetricSystemByUnit(value, unit, toShow))
  signIn({ preferences: {} })
  expect(both('72,5', 'kg')).toEqual(['72,5', '72,5'])
  expect(both('150,25', 'lb')).toEqual([150.3, 150.3])

  signIn({ preferences: { metrics: { imperialSystem: true } } })
  // The decimal comma is understood. The flag sets the direction: 72.5 kg become 159.8 lb, while
  // 72.5 taken as pounds become 32.89 kg.
  expect(both('72,5', 'kg')).toEqual([159.8, 32.89])
  expect(both('', 'cm')).toEqual([0, 0])
  // A unit that has no counterpart leaves even the text as it was.
  expect(both('12,34', 'puntos')).toEqual(['12,34', '12,34'])
  expect([translateMetric('abc', 'Grip'), translateMetric('abc')]).toEqual(['Grip', 'abc'])
})

test('days of a week in words', async () => {
  expect(translateRepeatDays('L,X hasta 29/03/2024')).toBe('Monday, Wednesday until 29/03/2024')
})

test('codes in words', () => {
  // `toString` is a name that every plain object inherits, so a bare lookup would return a
  // function here.
  expect([genderStringHelper('woman'), genderStringHelper('toString')]).toEqual(['Female', undefined])
  expect(stripeTransactionDesc('Something else')).toBe('Something else')
  expect(stripePayoutStatus('paid')).toEqual({ look: 'ok', text: 'Completed' })
  expect(stripeInvoiceStatus('uncollectible')).toEqual(stripeInvoiceStatus('open'))
  // A status without words of its own shows its code and asks for attention.
  expect(stripePayoutStatus('failed')).toEqual({ look: 'attention', text: 'failed' })
})
