/*
 * Checks that what a team has in use goes on working while library items are deleted, reviewed,
 * approved or renamed, and that the team is told where an item is used before deleting it. Each
 * test gets a fresh backend whose records refer to one another: a product's automations hand out a
 * program, a plan, a group, a form and a tag, and the program leads on to further items. The
 * `uses` table drives the first two tests, one through what clients have received, the other
 * through the answers of `usesOf`. The last test follows what a client sees of shared items.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { ArgumentOf } from '@/records'
import { rejectEntry, removeItem, sendBackToQueue } from '@/records/library'
import { taskDate } from '@/records/planning'
import { freshPlan, newMeal, plansOf } from '@/records/nutrition'
import type { EndTask, ProgramContent, TaskDraft } from '@/records/programs'
import type { Automation } from '@/records/sales'
import { runAutomations } from '@backend/areas/sales/automations/run'
import type { Context } from '@backend/engine'
import { addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { addTeam, itemOfCoach, programOf, zone } from '@backend/testing/programs'
import { updateFollowers } from '../assigning/errands'

/** A Monday. */
const today = taskDate(zone, 'workout', '2041-03-25')
/**
 * The tag stands in the link's query, where `listOfLink('tags', url)` reads it, so the guest below
 * counts as a user of "vip".
 */
const invitation = 'http://localhost/checkout-form/coach?product=invitation&tags[]=vip'

const task = (type: string, more: object) => ({ type, title: type, ...more }) as TaskDraft
const meal = { ...newMeal(1, 'Lunch'), option: [{ foodInTheMeal: [], recipes: [] }] }
const plan = (name: string) => ({ ...freshPlan(1), name, meals: [meal] })
const form = (name: string) => ({ name, questions: [{ question: 'How are you?' }] })
const group = (name: string) => ({ name, description: 'All', planes: [{ id: 'grouped', name: '' }] })
const image = '/img/livesession1.jpg'
const cardio = (name: string) => ({ name: { default: name }, image })

/**
 * Its one task refers to nothing in the library, so the plan, form and cardio in `sold` are
 * counted for one program and not for two.
 */
const next = programOf(1, [[1, task('bodyStats', {})]])
/**
 * The task has an id of its own. Which program follows is told by `nextProgram.nextProgramId` in
 * `sold`, and `usesOf` reads it there.
 */
const link: EndTask = {
  id: 'nextidProgram',
  type: 'nextProgramStart',
  title: 'Next',
  cardioText: null,
  days: 1,
  updatedAt: today,
}
/**
 * Its single day holds one task for each of the three kinds that `usesOf` looks for among a
 * program's tasks: plans, forms and cardio.
 */
const sold: ProgramContent = {
  ...programOf(
    1,
    [
      [1, task('nutrition', { nutritionPlanId: 'daily' })],
      [1, task('programForm', { formId: 'checkin', time: '9' })],
      [1, task('cardio', { cardioLibraryId: 'run', cardioText: '' })],
    ],
    link,
  ),
  nextProgram: { nextProgramId: 'next', startDate: 'daysBeforeProg', daysBefore: 1 },
}
/**
 * `groupId` mixes the id of a plan with that of a group, so `usesOf` looks for both kinds in the
 * same list. The plan "menu" is given directly, "grouped" by way of "group".
 */
const automations: Automation[] = [
  { type: 'clientTags', tags: ['vip'], overWriteTags: false },
  { type: 'autoForm', formId: ['habits'] },
  { type: 'workoutProgram', programId: 'sold', startDate: 'buyDayP' },
  { type: 'groupNutrition', groupId: ['menu', 'group'] },
]

function fill(context: Context): void {
  const { store, now } = context
  addTeam(context, { eva: {}, luis: {} })
  // Makes the trainer's work subject to review. `check` refuses a change sent to the queue as
  // "not-allowed" if its sender needs no review.
  store.Professionals.update('coach', { 'preferences.colab': { validateContent: true } })
  addStaff(context, 'trainer', { leader: 'coach' })
  addStaff(context, 'rival')
  // `content` is spread last, so a field given there wins over the owner and over what
  // `itemOfCoach` supplies.
  const item = (_id: string, content: object) =>
    ({ ...itemOfCoach(now), owner: 'trainer', _id, ...content }) as never
  store.Programs.insert(item('sold', { ...sold, name: 'sold' }))
  store.Programs.insert(item('next', { ...next, name: 'next' }))
  for (const id of ['daily', 'menu', 'grouped']) store.NutritionPlans.insert(item(id, plan(id)))
  for (const id of ['checkin', 'habits']) store.Forms.insert(item(id, form(id)))
  store.GroupsPlanNutri.insert(item('group', group('group')))
  store.Cardio.insert(item('run', cardio('run')))
  // Neither `-1` here nor `true` in the next item is a list of tags, so `ofAudience` names no tag
  // for them and they stay out of the uses of "vip".
  store.VideoSessions.insert(item('yoga', { name: 'yoga', visibility: -1 }))
  store.FilesForClients.insert(item('guide', { name: 'guide', visibleAllClients: true }))
  store.Recipes.insert(item('soup', { name: 'soup', tags: [] }))
  // The message is the visible effect of getting the tag: the last row of `uses` looks for it.
  const welcome: Automation[] = [{ type: 'iniChat', message: 'Welcome' }]
  store.Tags.insert(item('tag', { name: 'vip', type: 'client', automations: welcome }))
  store.Addons.insert(item('product', { name: 'Start', price: '49', automations }))
  store.Guests.insert(item('guest', { type: 'client', professionalId: 'coach', url: invitation }))
}

/** For all of the team's clients. */
const shown = { VideoSessions: 'yoga', FilesForClients: 'guide', Recipes: 'soup' } as const

let backend: Awaited<ReturnType<typeof startTestBackend>>
let coach: TestPage
let trainer: TestPage
beforeEach(async () => {
  // Only `Date` is faked, so real timers go on working. The date is set before the backend starts,
  // because `fill` dates its records during the start.
  vi.useFakeTimers({ toFake: ['Date'], now: today, shouldAdvanceTime: true })
  backend = await startTestBackend(fill)
  ;[coach, trainer] = [await backend.open('coach'), await backend.open('trainer')]
})
afterEach(async () => {
  await backend.stop()
  vi.useRealTimers()
})

/**
 * A function, because each test has a backend of its own.
 */
const records = () => backend.service.records
/**
 * Reads the client and the product from the store at the time of the call, so a second purchase
 * meets whatever has changed since the first.
 */
const buy = (id: string) =>
  backend.service.run((context) =>
    runAutomations(context, context.store.Clients.get(id)!, context.store.Addons.get('product')!),
  )
const client = (id: string) => records().Clients.get(id)!
const programs = (id: string) => client(id).programs?.map(({ idProgram }) => idProgram) ?? []
const forms = (id: string) => client(id).personalData.forms?.map(({ _id }) => _id) ?? []
const plans = (id: string) => plansOf(client(id)).map(({ _id }) => _id)
const days = (clientId: string, nutritionPlanId: string) =>
  records().CalEventsNutrition.count({ clientId, nutritionPlanId, removed: false })

/** What is used, by what, and whether a client has got it that way. */
const uses: [used: string, by: string, reaches: (client: string) => unknown][] = [
  ['Programs sold', 'addons', (id) => programs(id).includes('sold')],
  ['Programs next', 'programs', (id) => programs(id).includes('next')],
  ['NutritionPlans daily', 'programs', (id) => days(id, 'daily') === 1],
  ['NutritionPlans menu', 'addons', (id) => plans(id).includes('menu')],
  ['NutritionPlans grouped', 'groupsPlanNutri', (id) => plans(id).includes('grouped')],
  ['GroupsPlanNutri group', 'addons', (id) => plans(id).includes('grouped')],
  ['Forms checkin', 'programs', (id) => forms(id).includes('checkin')],
  ['Forms habits', 'addons', (id) => forms(id).includes('habits')],
  [
    'Cardio run',
    'programs',
    (clientId) => records().CalEvents.count({ clientId, image, removed: false }) === 1,
  ],
  ['Tags tag', 'addons', (id) => records().Messages.count({ 'to._id': id, content: 'Welcome' }) === 1],
]

/**
 * The trainer has to make these calls, as the coach's own work needs no review. The new names
 * exist in the queue alone until somebody approves them.
 */
const reviewed = async () => {
  await trainer.call('updateProgramReturnValidation', { ...sold, name: 'Later' }, 'sold')
  await trainer.call('updateProgramReturnValidation', { ...next, name: 'Later' }, 'next')
  for (const id of ['daily', 'menu', 'grouped'])
    await trainer.call('updateNutritionPlanReturnValidation', plan(`Later ${id}`), id)
}

test.each<[string, () => Promise<unknown>]>([
  [
    'deleted',
    async () => {
      for (const id of ['sold', 'next']) await coach.call('removeProgram', id)
      for (const id of ['daily', 'menu', 'grouped']) await coach.call('removeNutritionPlan', id)
      for (const id of ['checkin', 'habits']) await coach.call('deleteForm', id)
      await coach.call('removeGroupPlan', 'group', 'coach')
      await coach.call('deleteCardio', 'run')
      await coach.call('deleteClientTags', { _tagId: 'tag', _profId: 'coach', _type: 'client' })
    },
  ],
  ['away for review', reviewed],
  [
    'approved',
    async () => {
      await reviewed()
      // An entry in the queue has the id of its library item, so the same ids serve for approval.
      for (const id of ['sold', 'next']) await coach.call('validateProgram', id)
      expect(records().Programs.get('sold')!.automation).toBe(true)
      for (const id of ['daily', 'menu', 'grouped']) await coach.call('validateNutritionPlan', id)
    },
  ],
  [
    'renamed',
    async () => {
      await coach.call('updateProgram', { ...sold, name: 'New' }, 'sold', null)
      await coach.call('updateProgram', { ...next, name: 'New' }, 'next', null)
      for (const id of ['daily', 'menu', 'grouped'])
        await coach.call('updateNutritionPlan', plan(`New ${id}`), id)
      for (const id of ['checkin', 'habits'])
        await coach.call('updateForm', { ...form(`New ${id}`), _id: id })
      await coach.call('updateGroupNutrition', { ...group('New'), id: 'group' })
      await coach.call('editCardio', 'run', cardio('New'))
    },
  ],
])('what is in use and has been %s goes on reaching people', async (_, happen) => {
  // Luis buys before the change and Eva after it, so the test covers both what was handed out
  // already and what has to be found afterwards. The seven days leave time for the one-day program
  // to be followed by `next`.
  await buy('luis')
  await happen()
  await buy('eva')
  await backend.service.run((context) => updateFollowers(context, 'sold'))
  await backend.moveClock({ days: 7 })
  // Comparing names instead of a number lets a failure show which reference has broken.
  const expected = uses.map(([used]) => used)
  for (const id of ['luis', 'eva'])
    expect(uses.filter(([, , reaches]) => reaches(id)).map(([used]) => used)).toEqual(expected)

  // The page is opened for no particular user and asks by name, which must also work after the tag
  // was deleted.
  const asked = { _tagName: 'vip', _type: 'client', _profId: 'coach' } as const
  expect(await (await backend.open()).call('getTagsByName', asked)).toMatchObject({ name: 'vip' })
})

test.each([
  ['stands in the library', async () => {}],
  ['is away for review', reviewed],
])('before something is deleted, people are told where it is in use, when that %s', async (_, happen) => {
  await happen()
  // "vip" is used by the guest's link as well as by the product, hence `arrayContaining`. The
  // count must stay 1 during review, when an item has one version in the library and another in
  // the queue.
  for (const [used, by] of uses) {
    const [kind, id] = used.split(' ') as [ArgumentOf<'usesOf'>['kind'], string]
    expect([used, await coach.call('usesOf', { kind, id })]).toEqual([
      used,
      expect.arrayContaining([{ type: by, count: 1 }]),
    ])
  }
  // This list is exact: the video and the file for all clients must not appear as users of the
  // tag.
  expect(await coach.call('allItemsTags', { _tagName: 'vip', _professionalId: 'coach' })).toEqual([
    { type: 'addons', count: 1 },
    { type: 'guests', count: 1 },
  ])
  // The program is in use, but by another team. The rival gets the same empty answer as for an id
  // that doesn't exist.
  const rival = await backend.open('rival')
  expect(await rival.call('usesOf', { kind: 'Programs', id: 'next' })).toEqual([])
})

test('clients go on seeing what is away for review, and no longer what is deleted', async () => {
  const eva = await backend.open('eva')
  await eva.subscribe('videoSessionsOfClient', '', 20, [])
  await eva.subscribe('allRecipesV2', '', false, 20, true)
  // Videos and recipes are read from what the page has received by subscription, documents are
  // asked for anew each time. The order is that of `shown`.
  const seen = async () => [
    ...eva.records.VideoSessions.find().map(({ name }) => name),
    ...(await eva.call('ownDocuments')).map(({ name }) => name),
    ...eva.records.Recipes.find().map(({ name }) => name),
  ]
  const kinds = Object.keys(shown) as (keyof typeof shown)[]
  await backend.service.run((context) => {
    const { Users, Professionals } = context.store
    // `sendBackToQueue` is called directly here, without a signed-in caller, so the context is
    // given the trainer's user and professional.
    const byTrainer = { ...context, user: Users.get('trainer'), professional: Professionals.get('trainer') }
    for (const kind of kinds) sendBackToQueue(byTrainer, kind, shown[kind], { name: 'Later' })
  })
  // The old names show that the client still gets the library's version, not "Later" from the
  // queue.
  expect(await seen()).toEqual(['yoga', 'guide', 'soup'])
  expect((await coach.call('clientFiles', { clientId: 'eva', limit: 20 })).total).toBe(1)
  // Both versions have to go, the entry in review and the library's item.
  await backend.service.run((context) => {
    for (const kind of kinds) {
      rejectEntry(context, context.store.ItemsToValidate.get(shown[kind])!)
      removeItem(context, kind, shown[kind])
    }
  })
  // Subscriptions deliver a removal some time after the change, so the check is repeated until the
  // lists are empty.
  await expect.poll(seen).toEqual([])
})
