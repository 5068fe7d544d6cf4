/*
 * Runs tag and plan commands as a team leader and a trainer of his team, and reads their effect
 * from the stored records. One backend serves all the tests, so each finds what the one before
 * left: the chat limit of 20 that a tag sets is what the plan then replaces with 50.
 */
import { afterAll, beforeAll, expect, it } from 'vitest'
import type { Automation } from '@/records/sales'
import { addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { refused } from '@backend/testing/refused'

const limit = (numLimitChat: string): Automation[] => [{ type: 'limitChat', numLimitChat }]

let backend: Awaited<ReturnType<typeof startTestBackend>>
let coach: TestPage
let trainer: TestPage
beforeAll(async () => {
  backend = await startTestBackend((context) => {
    addStaff(context, 'coach')
    addStaff(context, 'trainer', { leader: 'coach' })
    context.store.Clients.insert({
      _id: 'ana',
      createdAt: context.now,
      personalData: { name: 'Ana', surname: '', email: 'ana@x.test' },
      subscriptionData: { professionalId: 'coach', collaboratorId: ['trainer'] },
    })
    context.store.SubscriptionPlans.insert({
      _id: 'gold',
      team: 'coach',
      price: 50,
      automations: limit('50'),
    } as never)
  })
  coach = await backend.open('coach')
  trainer = await backend.open('trainer')
})
afterAll(() => backend.stop())

const chatLimit = () => backend.service.records.Clients.get('ana')!.subscriptionData.configChat?.numLimitChat

it('keeps one tag of a name, whose automations only the leader sets', async () => {
  // This refused call must leave no tag behind, or the leader's call below would end in
  // 'tag-exists'.
  await refused(trainer.call('createNewTag', { _tagName: 'silver', _automations: limit('1') }))
  await coach.call('createNewTag', { _tagName: 'silver', _automations: limit('1'), _type: 'client' })
  expect(await coach.call('existTags', { _tagName: ' Silver ', _type: 'client' })).toBe(true)

  const { _id } = backend.service.records.Tags.findOne({ name: 'silver' })!
  await refused(trainer.call('updateTags', _id, [], 'client'))
  await coach.call('updateTags', _id, limit('20'), 'client')
  // Given after the update, the tag brings 20 and no longer the 1 it was created with.
  await trainer.call('automationsAssignClient', { _id }, 'coach', 'ana@x.test')
  expect(chatLimit()).toBe(20)
})

it("runs a plan's stored automations, not those that are sent", async () => {
  const sent = { _id: 'gold', automations: limit('999') }
  await refused(trainer.call('automationsAssignClient', sent, 'coach', 'ana@x.test', true))
  // Of what is sent, the id picks the stored plan, so the limit becomes 50 and not 999.
  await coach.call('automationsAssignClient', sent, 'coach', 'ana@x.test', true)
  expect(chatLimit()).toBe(50)
})

it('starts what a tag brings for each of many clients, in the language of the caller and within the limit', async () => {
  const { records } = backend.service
  const ids = Array.from({ length: 100 }, (_, number) => `client${number}`)
  // The first round of four clients is not part of the estimate, so the long form counts for 96
  // copies of 6,000,000 characters, about 576 million.
  const questions = { new: 'How are you?', long: 'x'.repeat(6_000_000) }
  await backend.service.run(({ store, now }) => {
    for (const _id of ids) store.Clients.insert({ ...records.Clients.get('ana')!, _id })
    for (const [name, question] of Object.entries(questions)) {
      store.Forms.insert({ _id: name, name, team: 'coach', questions: [{ question }] } as never)
      const automations: Automation[] = [{ type: 'autoForm', formId: [name] }]
      store.Tags.insert({ type: 'client', name, team: 'coach', owner: 'coach', automations, createdAt: now })
    }
  })
  const give = (name: string) => coach.call('addMultiTagsClient', { _inputTags: [name], _clientList: ids })

  await refused(give('long'), 'stored-too-much')
  // putTags has already run for all hundred clients when the estimate is handed over, so a count
  // of 0 shows that the refusal undid it.
  expect(records.Clients.count({ tags: 'long' })).toBe(0)
  // The language goes along with the rounds as an argument, so clients after the first four get
  // Spanish titles too.
  coach.connection.setLanguage('es')
  await give('new')
  expect(records.CalEvents.count({ title: 'Cuestionario programado' })).toBe(ids.length)
})
