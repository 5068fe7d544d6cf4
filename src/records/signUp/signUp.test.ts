/*
 * Checks the sign-up helpers: names and subdomains of businesses, e-mail addresses, translated
 * objectives, the phone question and the export of leads.
 */
import { expect, test } from 'vitest'
import { businessOf, checkIFOriginal, isRegistrationEmail, leadExportRecord, showPhone, type Lead } from '.'

// Accented letters are dropped, not replaced: "Café Ñú 2" gives "caf2". "Ñú" leaves nothing, so
// the part of the address before the @ serves for both.
test.each([
  [' Café Ñú 2 ', 'a@x.test', 'Café Ñú 2', 'caf2'],
  ['Ñú', 'coach.team+01@x.test', 'COACHTEAM01', 'coachteam01'],
  ['', 'ana@x.test', 'ANA', 'ana'],
])('the business "%s" of %s', (typed, email, business, subdomain) => {
  expect(businessOf(typed, email)).toEqual({ business, subdomain })
})

// A quoted part can't contain another quote, so a list of several addresses doesn't pass as one.
test.each([
  ['a.b+c@x-y.co.uk', true],
  ['"a b"@[10.0.0.1]', true],
  ['josé@x.test', true],
  ['"a", b@x.test, "c"@x.test', false],
  ['a..b@x.test', false],
  ['a b@x.test', false],
  ['a@x.t', false],
  ['a@test', false],
])('%s can register: %s', (email, can) => expect(isRegistrationEmail(email)).toBe(can))

// The Spanish default is recognised by its exact text, and the same field is then read in German.
test('a default objective comes in the visitor’s language, a professional’s own as he wrote it', () => {
  expect(checkIFOriginal('Ganar músculo', 'de')).toBe('Muskeln aufbauen')
  expect(checkIFOriginal('Correr un maratón', 'de')).toBe('Correr un maratón')
})

test('a phone is asked only where the professional has said so', () => {
  const choices = [undefined, 'noPhone', 'optional', 'required'] as const
  expect(choices.map((askClientPhone) => showPhone({ askClientPhone }))).toEqual([false, false, true, true])
})

test('a lead is exported also without product, day or known step', () => {
  const lead = { name: 'Ana', surname: 'Gil', email: 'ana@x.test', type: 'other' } as unknown as Lead
  expect(leadExportRecord(lead)).toMatchObject({ Producto: '', Fecha: '--', Tipo: 'Limite de plazas' })
  // The day is taken in UTC, so half past eleven at night stays on the 4th in every time zone.
  expect(leadExportRecord({ ...lead, createdAt: new Date('2026-03-04T23:30Z') }).Fecha).toBe('04/03/2026')
})
