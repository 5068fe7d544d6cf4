import { expect, test } from 'vitest'
import type { Account, Professional, Role } from '../people'
import { nobody } from '../people/rights'
import { mayAccessPayments, mayAddClients, preferencesOf, type StoredPreferences } from './index'

const withPreferences = (preferences: StoredPreferences) => ({ preferences }) as Professional

test('what is chosen holds, also when it is false, and the rest of its group keeps the defaults', () => {
  const { nutrition, chat } = preferencesOf(withPreferences({ nutrition: { includeGET: false } }))
  expect(nutrition).toMatchObject({ includeGET: false, formulaTBM: 'MIFFLIN' })
  expect(chat.withAll).toBe('yes')
})

test.each([
  ['professional', mayAccessPayments, { accessPlanAndProducts: false }, true],
  ['collaborator', mayAccessPayments, { accessPlanAndProducts: false }, false],
  ['collaborator', mayAccessPayments, {}, true],
  ['collaborator', mayAccessPayments, undefined, false],
  ['collaborator', mayAddClients, {}, false],
  ['collaborator', mayAddClients, { addNewClientsCol: true }, true],
  ['client', mayAddClients, { addNewClientsCol: true }, false],
])('right %#: a %s', (role, may, colab, expected) => {
  const caller = { ...nobody, user: { roles: [role as Role] } as Account }
  expect(may(caller, colab && withPreferences({ colab }))).toBe(expected)
})
