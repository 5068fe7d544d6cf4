/*
 * Checks which first steps a professional gets and which shortcuts a caller may see or choose, on
 * plain objects without a backend.
 */
import { expect, test } from 'vitest'
import type { Caller, Professional, Role } from '..'
import { allowedShortcuts, offeredShortcuts, shortcutNames, stepsOf } from '.'

// The first three modes share one list: three steps between the common first and last make 5.
// Every plain object inherits `constructor`, so that row stays empty only while the lookup is
// limited to own keys.
test.each([
  [undefined, 5, 'clientPlanCard'],
  ['Student', 5, 'clientPlanCard'],
  ['Other Audience', 5, 'clientPlanCard'],
  ['Yoga Instructor', 6, 'sessionsCard'],
  ['Physiotherapist', 7, 'sessionsCardPhysio'],
  ['Astronaut', 0, undefined],
  ['constructor', 0, undefined],
])('a professional of the kind %s has %i steps, the second %s', (mode, length, second) => {
  const steps = stepsOf({ personalData: { mode } })
  expect([steps.length, steps[1]?.name]).toEqual([length, second])
})

test('the sample client takes the first step, which adding a client does not complete', () => {
  const verticalSteps = [
    { name: 'addClient', completed: true },
    { name: 'viewAgenda', completed: true },
    { name: 'createShop', completed: false },
  ]
  const professional = { personalData: {}, demoSteps: { verticalSteps } }
  const steps = stepsOf(professional, { _id: 'sam', personalData: { email: 'sam@x.invalid' } })
  expect(steps[0]).toMatchObject({ id: 'inviteDemo', clientId: 'sam', clientMail: 'sam@x.invalid' })
  // Only `viewAgenda`, the third step, is recorded as done in this list; the finished `addClient`
  // has given its place to `inviteDemo`.
  expect(steps.map(({ completed }) => completed)).toEqual([false, false, true, false, false])
  expect(stepsOf(professional)[0]!.completed).toBe(true)
})

test.each<[Role, object, string[], string[]]>([
  ['professional', { paymentsData: { stripe_user_id: 'account' } }, [], []],
  ['professional', {}, [], ['addShopItem']],
  [
    'collaborator',
    {},
    ['addClient', 'scheduledSession', 'newAppointment', 'addShopItem'],
    ['addClient', 'scheduledSession', 'newAppointment', 'addShopItem'],
  ],
])('a %s with %j has no buttons %j, and cannot choose %j', (role, professional, hidden, unoffered) => {
  const caller = { user: { roles: [role] }, professional } as Caller
  const leader = { preferences: { colab: { addNewClientsCol: false, addForms: true } } } as Professional
  // Turns a list into the names it lacks, in the order of `shortcutNames`, so the expected names
  // must stand in that order too.
  const missing = (names: string[]) => shortcutNames.filter((name) => !names.includes(name))
  expect(missing(allowedShortcuts(caller, leader))).toEqual(hidden)
  expect(missing(offeredShortcuts(caller, leader))).toEqual(unoffered)
})
