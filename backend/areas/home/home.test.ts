/*
 * Runs the pages of a client against a test backend and compares what reaches her with what was
 * stored for her. Each test first calls `start`, which fills the shared `backend`, `eva` and
 * `today`; the date helpers and the clean-up after a test rely on these. Eva then subscribes or
 * calls as a browser would, and `eva.records` holds just what the backend has sent her. Luis has
 * the same tasks, so a record of his that leaked would show up as a duplicate title or an
 * unexpected one.
 */
import { afterEach, expect, test } from 'vitest'
import { taskDate, zoneOf, type NewTask } from '@/records/planning'
import { addTask } from '@backend/areas/planning/writing'
import { dayMs, type Context } from '@backend/engine'
import { addClientOf, addStaff, givePassword, startTestBackend, type TestPage } from '@backend/testing'
import { refused } from '@backend/testing/refused'

let backend: Awaited<ReturnType<typeof startTestBackend>>
let eva: TestPage
let today: Date
afterEach(() => backend.stop())

/**
 * Counts from the instant that `start` has noted, so it fails if called before. Day -1 is past and
 * day 1 is ahead at whatever hour the tests run.
 */
const inDays = (days: number) => new Date(today.getTime() + days * dayMs)
/**
 * Sorted as strings, so the order of arrival doesn't matter: “-1” comes before “-2”, and “9”
 * before “Booked”.
 */
const titles = (found: { title: string }[]) => found.map(({ title }) => title).sort()
const hiding = (option: string) => ({ 'preferences.appFooter.removeFeaturesConfiguration': [option] })

/** Eva and Luis train with one coach. Each has a cardio a day, named by its distance from today. */
async function start(coach: object = {}, client: object = {}) {
  backend = await startTestBackend((context) => {
    // Set before anything is added, since the tasks, meals and reminders below take their dates
    // from it.
    today = context.now
    addStaff(context, 'coach')
    for (const _id of ['eva', 'luis']) addClient(context, _id)
    addOffers(context)
    // Keys with dots, such as those of `hiding`, change one nested field and leave the rest of the
    // record as it was added.
    context.store.Professionals.update('coach', { ...coach })
    context.store.Clients.update('eva', { ...client })
  })
  eva = await backend.open('eva')
}

function addClient(context: Context, _id: string): void {
  addClientOf(context, 'coach', _id)
  // The gap between 2 and 9 gives a limit of seven visible days something to cut off.
  for (const day of [-3, -2, -1, 1, 2, 9]) {
    const task = { clientId: _id, professionalId: 'coach', title: `${day}`, date: inDays(day) }
    addTask(context, { ...task, type: 'cardio' } satisfies NewTask)
    const stored = { completed: false, removed: false, createdAt: today, updatedAt: today }
    // The meal of day 2 is hidden from the client, while the cardio of that day is not.
    const meals = { ...task, ...stored, _id: context.newId(), userVisibility: day !== 2 }
    context.store.CalEventsNutrition.insert({ ...meals, type: 'nutritionPlan' })
  }
}

function addOffers({ store }: Context): void {
  const ofTeam = { team: 'coach', owner: 'coach', removed: false, createdAt: today }
  for (const [name, visibility] of [
    ['Yóga', -1],
    ['Gold', ['gold']],
    ['Nobody', []],
  ] as const) {
    // The three audiences are everyone (-1), clients with the tag “gold”, and nobody (an empty
    // list). Each video is tagged with its own name in lower case, so the tags offered to a client
    // can be derived from the videos she gets.
    const video = { _id: name, name, url: '', description: '', tags: [name.toLowerCase()], visibility }
    store.VideoSessions.insert({ ...ofTeam, ...video } as never)
  }
  // With `inverseSearch` the participants are those who are left out: “all but him” names Luis and
  // so reaches Eva, while “all but her” names Eva and must not.
  const reminder = { ...ofTeam, date: inDays(1), duration: 0, allDay: true, professionals: [] }
  for (const [title, more] of Object.entries({
    hers: { participants: ['eva', 'luis'] },
    his: { participants: ['luis'] },
    'all but him': { participants: ['luis'], inverseSearch: true },
    'all but her': { participants: ['eva'], inverseSearch: true },
    birthday: { participants: ['eva'], type: 'birthday' as const },
  }))
    store.Reminders.insert({ ...reminder, _id: title, title, ...more })
}

// The pair holds the direction and the number of days. [-1, 2] takes the two nearest past days, -1
// and -2, and leaves out -3. In the last case ten days are asked for, but the coach shows seven,
// so day 9 is missing.
test.each([
  ['all', {}, [], ['-1', '-2', '-3', '1', '2', '9']],
  ['the last two days', {}, [-1, 2], ['-1', '-2']],
  ['the next day', {}, [1, 1], ['1']],
  ['only the visible days', { 'preferences.program.visibleDays': 7 }, [1, 10], ['1', '2']],
] as const)('a client gets %s of his own tasks', async (_what, coach, [direction, days], expected) => {
  await start(coach)
  await eva.subscribe('calEventsOfClient', 'eva', direction, direction && today, days)
  expect(titles(eva.records.CalEvents.find({}))).toEqual(expected)
})

// Two visible days would end the list at day 2. The session on day 8 still comes because it is
// booked, and the cardio of day 9 because it is completed.
test('what is booked or done shows however few days of his plans a client is shown', async () => {
  await start({ 'preferences.program.visibleDays': 2 })
  await backend.service.run((context) => {
    const session = { clientId: 'eva', professionalId: 'coach', title: 'Booked', date: inDays(8) }
    addTask(context, { ...session, type: 'liveSession', payload: {} } as never)
    const { _id } = context.store.CalEvents.findOne({ clientId: 'eva', title: '9' })!
    context.store.CalEvents.update(_id, { completed: true })
  })
  await eva.subscribe('calEventsOfClient', 'eva', 1, today, 10)
  expect(titles(eva.records.CalEvents.find({}))).toEqual(['1', '2', '9', 'Booked'])
})

// Day 2 is missing from the first row since its meal is hidden, and the past days since the
// direction is 1.
test.each([
  [{}, ['1', '9']],
  [hiding('nutrition'), []],
])('hidden meals are not sent (%o)', async (coach, expected) => {
  await start(coach)
  await eva.subscribe('nutritionEventsOfClient', 'eva', 1, today)
  expect(titles(eva.records.CalEventsNutrition.find({}))).toEqual(expected)
})

test('reminders come without birthdays, and without the names of others', async () => {
  await start()
  await eva.subscribe('remindersOfClient', today, 10)
  expect(titles(eva.records.Reminders.find({}))).toEqual(['all but him', 'hers'])
  // A duration of 0 has to arrive as such and not be dropped as an empty value.
  expect(eva.records.Reminders.get('hers')).toMatchObject({ allDay: true, duration: 0 })
  expect(eva.records.Reminders.get('hers')).not.toHaveProperty('participants')
})

// The last three clients have the tag too, so it is their status or the coach's choice that keeps
// the videos from them, not a missing tag.
test.each([
  ['without the tag', {}, {}, ['Yóga']],
  ['with it', {}, { tags: ['gold'] }, ['Gold', 'Yóga']],
  ['archived', {}, { tags: ['gold'], 'subscriptionData.archived': true }, []],
  ['who is still a lead', {}, { tags: ['gold'], status: 'lead' }, []],
  ['from whom they are hidden', hiding('videos'), { tags: ['gold'] }, []],
])('the videos of a client %s', async (_who, coach, client, names) => {
  await start(coach, client)
  await eva.subscribe('videoSessionsOfClient', '', 6, [])
  // Asks for “Gold” by its id as well. Both subscriptions fill the same records, so a video that
  // slipped through either way would appear among the names.
  await eva.subscribe('videoSessionOfClient', 'Gold')
  expect(eva.records.VideoSessions.find({}, { sort: { name: 1 } }).map(({ name }) => name)).toEqual(names)
  const options = names.map((name) => ({ id: name.toLowerCase() }))
  expect(await eva.call('getAllVideoSessionTags', '', [], 'or', true)).toEqual(options)
})

test('a result is stored as typed, and only on a task that he may see', async () => {
  await start({ 'preferences.program.visibleDays': 7 })
  const coach = await backend.open('coach')
  // Eva never receives the ids of the tasks that she may not see, so they are read from the
  // coach's page.
  for (const id of ['eva', 'luis']) await coach.subscribe('planningCalEvents', id, inDays(-9), inDays(20))
  const idOf = (clientId: string, title: string) => coach.records.CalEvents.findOne({ clientId, title })!._id
  // The comma in “5,5” and the empty calories must be kept as text, neither converted nor left
  // out.
  const result = { target: { distance: '5,5', calories: '' }, comments: 'Windy', rpe: '7', rate: 4 }

  await eva.subscribe('calEventOfClient', idOf('eva', '-1'))
  await eva.call('setResults', idOf('eva', '-1'), result)
  // The task was planned for yesterday but is done today, so the day of completion is added to the
  // target. The expected date follows the coach's time zone.
  const doneOn = taskDate(zoneOf(backend.service.records.Professionals.get('coach')), 'cardio', today)
  const target = { ...result.target, dateCompleted: doneOn }
  expect(eva.records.CalEvents.findOne({})).toMatchObject({
    completed: true,
    resultCardio: { ...result, target },
  })
  // The first task belongs to Luis; the second is Eva's own, but on day 9, beyond her seven
  // visible days.
  await refused(eva.call('setResults', idOf('luis', '-1'), result))
  await refused(eva.call('setResults', idOf('eva', '9'), result))
})

test('a client from whom his progress is hidden enters none on his own', async () => {
  await start(hiding('evolution'))
  await refused(eva.call('newBodyStats', 'eva', undefined, { metrics: {} }), 'progress-hidden')
})

test('hidden progress leaves his record, and comes back when it is shown again', async () => {
  const weight = { id: 'weight', name: 'Weight', unit: 'kg' }
  const evolution = { height: 170, metrics: [{ ...weight, current: 66 }], checks: [], photos: [] }
  await start(hiding('evolution'), { evolution })
  const received = () => eva.records.Clients.get('eva')!.evolution
  await eva.subscribe('professionalProfile')
  await eva.subscribe('clientByUserId', 'eva')
  await eva.subscribe('clientProfileByUserIdBasic', 'eva')
  // The height and the definition of the metric stay, while its current value, the checks and the
  // photos are left out.
  expect(received()).toEqual({ height: 170, metrics: [weight] })

  const coach = await backend.open('coach')
  // This list names what is shown, the reverse of `hiding`. Eva doesn't subscribe again: the
  // values come back through her open subscriptions, hence the polling.
  await coach.call('saveAppFooterConfiguration', { _preferences: ['evolution', 'videos'] })
  await expect.poll(received).toEqual(evolution)
})

test('an address is swapped once its owner has confirmed it, or not at all', async () => {
  await start()
  const luis = await backend.open('luis')
  const address = () => eva.records.Users.get('eva')!.emails[0]!.address
  const before = address()

  expect(await eva.call('removeEmail', 'new@test.example')).toEqual([{ address: before }])
  const taken = luis.records.Users.get('luis')!.emails[0]!.address
  await givePassword(backend, 'eva', 'secret')
  await refused(eva.call('addEmailClient', taken, 'secret'), 'email-taken')
  expect(address()).toBe(before)
  // The address is tidied: the mail is found below under its trimmed, lower-case form. Until the
  // link in it is used, the old address stays.
  await eva.call('addEmailClient', ' New@test.example', 'secret')
  expect(address()).toBe(before)
  const { text } = backend.service.hidden.Mails.findOne({ to: 'new@test.example' })!
  // The code is cut from the mail's link and confirmed on a page where nobody is signed in.
  await (await backend.open()).call('confirmAddress', /nuevo-correo#(\S+)/.exec(text)![1]!, 'secret')
  await eva.subscribe('clientByUserId', 'eva')
  // The address is kept in both the login and the client's record, and the two must change
  // together.
  expect([address(), eva.records.Clients.get('eva')!.personalData.email]).toEqual([
    'new@test.example',
    'new@test.example',
  ])
})
