/*
 * Checks that measures are read from typed text, converted between metric and imperial units, and
 * kept intact when stored and shown again. It also checks whose setting picks the system.
 */
import { expect, test } from 'vitest'
import type { Account, Client, Professional } from '../people'
import { nobody } from '../people/rights'
import { convertMeasure, readMeasure, usesImperialSystem } from './units'

// Halves depend on the binary value: 1.25 is exact and rounds up, while 1.45 is held slightly
// below and gives 1.4.
test.each([
  ['72,5', 72.5],
  ['3,25', 3.3],
  [1.25, 1.3],
  [1.45, 1.4],
  ['70 kg', 70],
  ['heavy', 0],
  ['', 0],
  [null, 0],
  [undefined, 0],
])('%s reads %s', (value, expected) => {
  expect(readMeasure(value)).toBe(expected)
})

test.each([
  [70, 'kg', 'lb', 154.3],
  [154.3, 'lb', 'kg', 69.99],
  [72.5, 'kg', 'lb', 159.8],
  [1000, 'g', 'oz', 35.3],
  [180, 'cm', 'ft', 5.9],
  [180, 'cm', 'in', 70.9],
  [10, 'km', 'mi', 6.2],
  [20, '%', '%', 20],
])('%s %s in %s', (value, from, to, expected) => {
  expect(convertMeasure(value, from, to)).toBe(expected)
})

// A tenth of a pound is about 0.045 kg, so kilograms with one decimal could not tell neighbouring
// values apart.
test.each([
  ['lb', 'kg'],
  ['in', 'cm'],
  ['mi', 'km'],
  ['oz', 'g'],
])('what was typed in %s is read again as it was typed', (typed, stored) => {
  const readAgain = (value: number) => convertMeasure(convertMeasure(value, typed, stored), stored, typed)
  const values = Array.from({ length: 5000 }, (_, tenths) => tenths / 10)
  expect(values.map(readAgain)).toEqual(values)
})

// A collaborator follows the professional's preferences, a client his own settings; without
// settings the measures stay metric.
test('each person chooses his own system', () => {
  const asked = (role: string) => ({ ...nobody, user: { roles: [role] } as Account })
  const professional = { preferences: { metrics: { imperialSystem: true } } } as Professional
  const client = { settings: { measureSystem: 'imperial' } } as Client
  expect(usesImperialSystem({ ...asked('collaborator'), professional })).toBe(true)
  expect(usesImperialSystem({ ...asked('client'), client })).toBe(true)
  expect(usesImperialSystem({ ...asked('client'), client: {} as Client })).toBe(false)
  expect(usesImperialSystem(nobody)).toBe(false)
})
