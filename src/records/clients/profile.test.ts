/*
 * Pins down the rules for a client's phone, chat quota and list of questionnaires, mostly at their
 * limits. Each table row is one case, and the records hold just the fields that the case needs,
 * hence the casts.
 */
import { expect, test } from 'vitest'
import type { Client, Professional } from '../people'
import { passesFormsFilter, type ClientFormsFilter } from './formsFilter'
import { chatQuotaOf, checkPhoneField, wholePhone } from './profile'

// Eight digits fail and nine pass; thirteen pass and fourteen fail. The short 112 passes because
// it is the number already there.
test.each([
  ['', true],
  ['12345678', false],
  [' 123456789 ', true],
  ['+3412345678901', true],
  ['+34123456789012', false],
  ['call me soon', false],
  ['112', true],
])('the phone "%s" in place of 112: %s', (typed, passes) => {
  expect(checkPhoneField(typed, '112')).toBe(passes)
})

// The leading 0 goes for +49 but stays for +39, and a number with its own + ignores the country.
test.each([
  ['600112233', '+34', '+34 600112233'],
  ['0171 2345678', '+49', '+49 171 2345678'],
  ['0612345678', '+39', '+39 0612345678'],
  ['+34600112233', '+49', '+34600112233'],
  ['600112233', undefined, '600112233'],
])('the phone "%s" of the country %s is dialled as "%s"', (phone, dialCode, whole) => {
  expect(wholePhone(phone, dialCode)).toBe(whole)
})

test.each([
  ['true', undefined, [30, 30]],
  ['false', undefined, [-1, 0]],
  ['true', { numLimitChat: 5, msgPendingSend: 2 }, [5, 2]],
])('with the team’s chat limit %s and his own %o', (limitChat, configChat, expected) => {
  const leader = {
    preferences: { chat: { preferencesLimitChat: { limitChat, limitNumChat: 30 } } },
  } as Professional
  // `Object.values` follows the order of the properties, so the limit has to come before what is
  // left to send.
  expect(Object.values(chatQuotaOf({ subscriptionData: { configChat } } as Client, leader))).toEqual(expected)
})

const march = (day: number) => new Date(Date.UTC(2026, 2, day, 12))
/**
 * `waiting` has an answer date without being completed, so that date must not count. `undated`
 * can't lie in a range.
 */
const forms = {
  old: { createdAt: march(1), formCompleted: true, formCompletedDate: march(10) },
  waiting: { createdAt: march(9), formCompleted: false, formCompletedDate: march(10) },
  undated: { formCompleted: false },
}

// In the last row `old` was sent too early but answered in time, and `waiting` was sent in time:
// one range is enough.
test.each<[Partial<ClientFormsFilter>, string]>([
  [{ completed: true }, 'old'],
  [{ completed: true, pending: true }, 'old waiting undated'],
  [{ pending: true, sendInitial: '2026-03-09' }, 'waiting'],
  [{ sendEnd: '2026-03-01' }, 'old'],
  [{ answerInitial: '2026-03-10' }, 'old'],
  [{ pending: true, answerInitial: '2026-03-10' }, ''],
  [{ sendInitial: '2026-03-05', answerEnd: '2026-03-10' }, 'old waiting'],
])('the filter %o keeps the forms "%s"', (filter, kept) => {
  const dayOf = (moment: Date) => moment.toISOString().slice(0, 10)
  const passing = Object.entries(forms).filter(([, form]) =>
    passesFormsFilter(form, filter as ClientFormsFilter, dayOf),
  )
  // The names come in the order in which `forms` lists them.
  expect(passing.map(([name]) => name).join(' ')).toBe(kept)
})
