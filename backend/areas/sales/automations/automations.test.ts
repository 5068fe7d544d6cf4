/*
 * Runs automations on buyers as a purchase would and checks what becomes of their records and
 * messages. fill prepares the team of ann with its member bob, a rival team, three forms and a tag
 * that has an automation of its own. buy runs the steps and returns a reader for the client. The
 * backend and its clock are shared, so each test works with clients of its own.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import type { Automation } from '@/records/sales'
import { voucherEntry } from '@/records/vouchers'
import type { Context } from '@backend/engine'
import { addStaff, startTestBackend } from '@backend/testing'
import { runAutomations } from './run'

function fill(context: Context): void {
  const { store, now: createdAt } = context
  // A fixed time zone keeps the start of the next day the same wherever the tests run.
  addStaff(context, 'ann', { preferences: { settings: { timeZone: 'UTC' } } })
  addStaff(context, 'bob', { leader: 'ann' })
  addStaff(context, 'rival')
  const form = (_id: string, team: string) => ({ _id, name: `Form ${_id}`, team, owner: team, createdAt })
  // Forms a and b belong to ann's team and r to the rival, which must never reach ann's clients.
  for (const one of [form('a', 'ann'), form('b', 'ann'), form('r', 'rival')]) {
    store.Forms.insert({
      ...one,
      updatedAt: createdAt,
      ownerName: one.team,
      public: false,
      removed: false,
      questions: [],
    })
  }
  // Sent when a client is given the tag, so the number of these messages tells how often that has
  // happened.
  const automations: Automation[] = [{ type: 'iniChat', message: 'You are gold' }]
  store.Tags.insert({
    _id: 'gold',
    type: 'client',
    name: 'gold',
    team: 'ann',
    owner: 'ann',
    automations,
    createdAt,
  })
}

let backend: Awaited<ReturnType<typeof startTestBackend>>
beforeAll(async () => {
  backend = await startTestBackend(fill)
})
afterAll(() => backend.stop())

/** Answers how to look at the buyer afterwards. */
async function buy(_id: string, automations: Automation[]) {
  await backend.service.run((context) => {
    const { Clients } = context.store
    const personalData = { name: _id, surname: '', email: '' }
    const subscriptionData = { professionalId: 'ann', planActive: true }
    // A second purchase keeps the client as the first has left him. A new one starts with the tag
    // 'old' and an active plan.
    if (!Clients.get(_id))
      Clients.insert({ _id, createdAt: context.now, tags: ['old'], personalData, subscriptionData })
    runAutomations(context, Clients.get(_id)!, { _id: 'plan', team: 'ann', automations })
  })
  // Looks the record up at each call, so a test can ask again after moving the clock.
  return () => backend.service.records.Clients.get(_id)!
}

const messagesTo = (id: string) =>
  backend.service.records.Messages.find({ 'to._id': id }).map(({ content }) => content)

test('every step is done, and what is gone or another team’s is passed over', async () => {
  // Valid and invalid targets are mixed within one step: bob is a member, rival is not, and 'gone'
  // does not exist. One bad entry must not stop the others. Forms are named once by id and once by
  // name.
  const eva = await buy('eva', [
    { type: 'iniChat', message: 'Welcome' },
    { type: 'clientTags', tags: ['gold', 'deleted'], overWriteTags: false },
    { type: 'collaborator', collaboratorId: ['bob', 'rival', 'gone'] },
    { type: 'autoForm', formId: ['a', 'Form b', 'r', 'Form r'] },
    { type: 'limitChat', numLimitChat: '5' },
    { type: 'clientServices', services: ['Nutrición'] },
    voucherEntry({ name: 'Ten', sessions: '10' }, 'ONETIME', new Date()),
  ])
  // The second message comes from the tag gold, whose own automation runs when the tag is added.
  expect(messagesTo('eva')).toEqual(['Welcome', 'You are gold'])
  expect(
    eva()
      .personalData.forms?.map(({ _id }) => _id)
      .sort(),
  ).toEqual(['a', 'b'])
  // 'old' stays because overWriteTags is false. The limit '5' is stored as a number, and the
  // voucher takes the id of what was sold, 'plan'.
  expect(eva()).toMatchObject({
    tags: ['old', 'gold'],
    personalData: { services: ['Nutrición'] },
    subscriptionData: {
      collaboratorId: ['bob'],
      configChat: { numLimitChat: 5, msgPendingSend: 5 },
      sessionVouchers: [{ name: 'Ten', sessionVoucherId: 'plan', consumedSessions: 0 }],
    },
  })
})

test('tags can take the place of the client’s, and one that he has does not run again', async () => {
  const tagging: Automation = { type: 'clientTags', tags: ['gold'], overWriteTags: true }
  await buy('leo', [tagging])
  const leo = await buy('leo', [tagging])
  // Only a deleted tag is left in this step, and it must not wipe out the client's tags.
  await buy('leo', [{ ...tagging, tags: ['deleted'] }])
  // gold has replaced 'old', and two purchases have brought one message.
  expect([leo().tags, messagesTo('leo')]).toEqual([['gold'], ['You are gold']])
})

test('a plan waits for its start, and a buyer is archived after his days', async () => {
  // buy creates clients with an active plan, so the false below shows that this step has switched
  // it off.
  const waiting = await buy('ana', [{ type: 'initiatePlan', startDate: 'nextDaySP' }])
  const atOnce = await buy('ben', [{ type: 'initiatePlan', startDate: 'buyDaySP' }])
  const guest = await buy('gil', [{ type: 'archiveClient', days: '3' }])
  // Read anew at each check: first whether ana's plan is active, then whether gil is archived.
  const states = () => [waiting().subscriptionData.planActive, guest().subscriptionData.archived]
  expect(atOnce().subscriptionData.planActive).toBe(true)
  expect(states()).toEqual([false, undefined])
  // A full day passes midnight at whatever hour the test runs.
  await backend.moveClock({ days: 1 })
  expect(states()).toEqual([true, undefined])
  // With the day before, this makes three days and a minute, just past the end of gil's time.
  await backend.moveClock({ days: 2, minutes: 1 })
  expect(states()).toEqual([true, true])
})
