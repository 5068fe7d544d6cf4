/*
 * Checks that stored preferences are filled up with defaults, that a right depends on the caller's
 * role and the leader's preferences, and how many messages remain when a limit changes.
 */
import { expect, test } from 'vitest'
import type { Account, Professional, Role } from '../people'
import { nobody } from '../people/rights'
import {
  allowanceUnder,
  mayAccessPayments,
  mayAddClients,
  preferencesOf,
  type StoredPreferences,
} from './index'

const withPreferences = (preferences: StoredPreferences) => ({ preferences }) as Professional

test('what is chosen holds, also when it is false, and the rest of its group keeps the defaults', () => {
  const { nutrition, chat } = preferencesOf(withPreferences({ nutrition: { includeGET: false } }))
  expect(nutrition).toMatchObject({ includeGET: false, formulaTBM: 'MIFFLIN' })
  expect(chat.withAll).toBe('yes')
})

// An empty `colab` means a leader who has chosen nothing, so the defaults decide: payments are
// allowed, adding clients is not. With `undefined` there is no leader at all, and a collaborator
// is refused even what the defaults allow.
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

// What has been sent counts against the new limit: 10 - 6 = 4 sent, so 20 leaves 16, and 3 leaves
// 0 rather than -1. With 15 left of 10 nothing counts as sent, and the extra ones don't carry
// over.
test.each([
  ['a first limit', 20, undefined, 20],
  ['after no limit', 20, { numLimitChat: -1, msgPendingSend: -1 }, 20],
  ['four are sent', 20, { numLimitChat: 10, msgPendingSend: 6 }, 16],
  ['more are sent than the new limit', 3, { numLimitChat: 10, msgPendingSend: 6 }, 0],
  ['he was given extra ones', 20, { numLimitChat: 10, msgPendingSend: 15 }, 20],
  ['the limit is lifted', -1, { numLimitChat: 10, msgPendingSend: 0 }, -1],
])('messages left under a new limit: %s', (_, limit, before, left) => {
  expect(allowanceUnder(limit, before)).toEqual({ numLimitChat: limit, msgPendingSend: left })
})
