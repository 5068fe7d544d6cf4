/*
 * Checks which record `callerOf` picks when an account is the client of two professionals, and
 * whom `chatWithAll` lets a staff member write to. The first table goes through a store, so the
 * sort order itself is put to the test. The chat tests pass bare objects, cast because they hold
 * little more than what the rule reads.
 */
import { expect, test } from 'vitest'
import { Store } from '@/store'
import { createCollections } from '../collections'
import type { Account, Client, ClientSubscriptionData, Professional } from './index'
import { callerOf, chatWithAll, nobody } from './rights'

// Each row changes ann's record, then bea's. Unchanged, bea's wins by its later `createdAt`, 2026
// against 2020. In the second row ann's wins all the same, since `joinedAt` is compared before
// `createdAt`.
test.each<[string, Partial<ClientSubscriptionData>, Partial<ClientSubscriptionData>, string]>([
  ['the one whom he joined last', {}, {}, 'bea'],
  ['the one to whom he has come back', { joinedAt: new Date('2026-05-31') }, {}, 'ann'],
  ['the one whom he joined, not one who has only added him', {}, { pendingInvitation: true }, 'ann'],
  ['the one who has not archived him', {}, { archived: true }, 'ann'],
  ['the one whom he joined, even when archived', { archived: true }, { pendingInvitation: true }, 'ann'],
])('a client of two professionals is with %s', (_who, ofAnn, ofBea, expected) => {
  const store = new Store()
  const records = createCollections(store)
  const user = { _id: 'zoe', roles: ['client'] } as unknown as Account
  const personalData = { name: 'Zoe', surname: '', email: 'zoe@x.test' }
  const add = (professionalId: string, year: string, about: Partial<ClientSubscriptionData>) =>
    records.Clients.insert({
      userId: user._id,
      createdAt: new Date(year),
      personalData,
      subscriptionData: { professionalId, ...about },
    })
  store.atomic(() => {
    records.Users.insert(user)
    add('ann', '2020', ofAnn)
    add('bea', '2026', ofBea)
  })
  expect(callerOf(records, user._id).client?.subscriptionData.professionalId).toBe(expected)
})

// Only "no" restricts the chat, so a preference never chosen leaves it open, even with no list of
// collaborators.
test.each([
  ['no', ['somebody else'], false],
  ['no', ['me'], true],
  ['yes', [], true],
  [undefined, undefined, true],
])(
  'who writes to all clients (%s) and whom the client is assigned to (%j) open the chat: %s',
  (withAll, collaboratorId, open) => {
    const professional = { _id: 'me', preferences: { chat: { withAll } } } as Professional
    const client = { subscriptionData: { collaboratorId } } as Client
    expect(chatWithAll({ ...nobody, professional }, client)).toBe(open)
    expect(chatWithAll(nobody, client)).toBe(false)
  },
)

// Here `subscriptionData` is absent altogether, so reading the assigned collaborators must give an
// empty list and not throw.
test('a client of whom only the name has arrived opens no chat that is not open to all', () => {
  const professional = { _id: 'me', preferences: { chat: { withAll: 'no' } } } as Professional
  const client = { _id: 'eva', personalData: { name: 'Eva' } } as Client
  expect(chatWithAll({ ...nobody, professional }, client)).toBe(false)
})
