/*
 * Checks the lists of the dashboard and the sample clients by calling the backend as its users do.
 * Every test starts a backend of its own through `start`, which fills the store, opens the
 * leader's page and sets the `backend`, `coach` and `today` that the helpers share. The helpers
 * that reckon with days therefore work only inside the `fill` callback or after it. Clients are
 * named by their ids, so that expected rows can be read directly.
 */
import { afterEach, expect, test } from 'vitest'
import type { ClientSubscriptionData } from '@/records'
import type { ActivityType } from '@/records/dashboard'
import { setPassword } from '@backend/areas/accounts/logins'
import { hashPassword } from '@backend/areas/accounts/passwords'
import { keepBirthdays } from '@backend/areas/planning/birthdays'
import { addNutritionDays } from '@backend/areas/planning/nutritionDays'
import { addTask } from '@backend/areas/planning/writing'
import { dayMs, type Context, type Secret } from '@backend/engine'
import { addClientOf, addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { beginAt } from '@backend/testing/today'

// Just after midnight, tasks that are planned for this moment would count as those of the day before.
beginAt(new Date('2041-05-06T12:00Z'))

let backend: Awaited<ReturnType<typeof startTestBackend>>
let coach: TestPage
/**
 * The backend's time at its start. It stays put when a test moves the clock, so `inDays(9)` means
 * the same moment before and after `moveClock`.
 */
let today: Date
afterEach(() => backend.stop())

const inDays = (days: number) => new Date(today.getTime() + days * dayMs)
const ids = (rows: { _id: string }[]) => rows.map(({ _id }) => _id)
const all = { skip: 0, limit: 40 }

/**
 * `today` is set before `fill` runs, because the helpers called there compute their dates from it.
 */
async function start(fill: (context: Context) => void) {
  backend = await startTestBackend((context) => {
    today = context.now
    addStaff(context, 'coach')
    addStaff(context, 'carl', { leader: 'coach' })
    fill(context)
  })
  coach = await backend.open('coach')
}

/**
 * `personal` is spread last and so can replace the defaults, while the address follows from the id
 * and differs for each client.
 */
function addClient(context: Context, _id: string, plan: Partial<ClientSubscriptionData> = {}, personal = {}) {
  const personalData = { name: _id, surname: '', email: `${_id}@x.test`, ...personal }
  addClientOf(context, 'coach', _id, plan, { createdAt: today, personalData })
}

const on = (clientId: string, day: number) => ({
  clientId,
  professionalId: 'coach',
  title: 'Run',
  date: inDays(day),
})
const addRun = (context: Context, clientId: string, day: number, completed = false) =>
  addTask(context, { ...on(clientId, day), type: 'cardio', completed })

/**
 * Gives each row as client and type in the order received, so one comparison checks content and
 * order. An empty `types` leaves no kind out.
 */
async function activity(page: TestPage, types: ActivityType[] = [], search = '') {
  const filters = { clients: 'allClients' as const, types }
  const { recentTasks } = await page.call('getRecentTasks', { filters, search, ...all })
  return recentTasks.map(({ client, type }) => `${client} ${type}`)
}

test('what clients complete is told once, to those who look after them, until its task is deleted', async () => {
  let run = ''
  await start((context) => {
    addClient(context, 'eva')
    addClient(context, 'luis', { collaboratorId: ['carl'] })
    // Planned thirty days back but completed last, this run must still lead the list, which goes
    // by when something was done and not by its planned date.
    run = addRun(context, 'eva', -30)._id
    addNutritionDays(context, [{ ...on('luis', -1), type: 'uncalendarNutrition' }])
  })
  const [eva, luis, carl] = [
    await backend.open('eva'),
    await backend.open('luis'),
    await backend.open('carl'),
  ]
  const day = backend.service.records.CalEventsNutrition.findOne()!._id
  const eaten = { meals: [], extraFood: [], water: 1, comment: '', showMacros: true }
  await luis.call('setNutritionDayResult', day, eaten)
  // Saving the same day again must not add a second row; the two results for the run below check
  // the same for training.
  await luis.call('setNutritionDayResult', day, eaten)
  await backend.moveClock({ days: 1 })
  await eva.call('newBodyStats', 'eva', false, { waist: 80 })
  // Measurements that the coach enters himself are no news to him, so no 'luis bodyStats' is
  // expected.
  await coach.call('newBodyStats', 'luis', false, { waist: 80 })
  await backend.moveClock({ days: 1 })
  await eva.call('setResults', run, { rpe: '5' })
  await eva.call('setResults', run, { rpe: '6' })

  expect(await activity(coach)).toEqual(['eva cardio', 'eva bodyStats', 'luis uncalendarNutrition'])
  expect(await activity(coach, ['bodyStats'])).toEqual(['eva bodyStats'])
  // The words may come from different fields and in any case: 'run' from the task's title, 'EVA'
  // from the client's name. Her body stats match just one of them and drop out.
  expect(await activity(coach, [], 'run EVA')).toEqual(['eva cardio'])
  expect(await activity(carl)).toEqual(['luis uncalendarNutrition'])

  await coach.call('removeEventNutritionToClient', { _calEventNutrition: { _id: day } })
  expect(await activity(carl)).toEqual([])
})

test('a plan that does not renew is about to end, and has ended when its time is over', async () => {
  await start((context) => {
    const ending = (days: number) => ({
      status: 'active',
      cancel_at_period_end: true,
      current_period_end: inDays(days),
    })
    addClient(context, 'later', ending(9))
    addClient(context, 'soon', ending(1))
    // Without `cancel_at_period_end` the period's end is not an end of the plan, so this client
    // belongs in neither list.
    addClient(context, 'renews', { status: 'active', current_period_end: inDays(2) })
    addClient(context, 'gone', { status: 'canceled', ended_at: inDays(-5), archived: true })
  })
  const lists = async () => [
    ids((await coach.call('getDueDatesClientStatus', all)).dueDateClients),
    ids((await coach.call('getEndSubsClientStatus', all)).endSubsClients),
  ]
  expect(await lists()).toEqual([['soon', 'later'], ['gone']])
  // Three days on, the plan that ended on day 1 has changed lists and stands before the one that
  // ended on day -5, since the latest end comes first. The plan ending on day 9 is still due.
  await backend.moveClock({ days: 3 })
  expect(await lists()).toEqual([['later'], ['soon', 'gone']])
  // Called without a page, the query falls back to the first forty rows.
  expect((await coach.call('getDueDatesClientStatus')).total).toBe(1)
})

test('a client is without planning in the services that he takes, and behind when he has missed something', async () => {
  await start((context) => {
    addClient(context, 'both', {}, { services: ['Entrenamiento', 'Nutrición'] })
    addClient(context, 'lifter', {}, { services: ['Entrenamiento'] })
    addClient(context, 'today', {}, { services: ['Entrenamiento'] })
    // With no services chosen, a task in one service is enough: today's run leaves a gap in
    // nutrition alone, so the client is not listed.
    addClient(context, 'unsaid')
    addClient(context, 'archived', { archived: true })
    // A run dated today still counts as planned, because gapsOf compares with the start of the
    // day. It is not yet missed either, so 'today' is not behind.
    for (const id of ['both', 'today', 'unsaid']) addRun(context, id, 0)
    for (const id of ['both', 'lifter']) addRun(context, id, -3)
    for (const id of ['both', 'today']) addRun(context, id, -2, true)
  })
  const lacking = async (filters: object) =>
    (await coach.call('getClientsWithoutPlanning', all, filters)).clientsWithoutPlanning
  expect(await lacking({})).toMatchObject([
    { _id: 'both', noTasks: ['Nutrición'] },
    { _id: 'lifter', noTasks: ['Entrenamiento'], lastEvent: inDays(-3) },
  ])
  // With one filter set, a gap in the other service no longer counts, which leaves 'lifter' out
  // here and 'both' out below.
  expect(ids(await lacking({ nutritionFilter: true }))).toEqual(['both'])
  expect(ids(await lacking({ workFilter: true }))).toEqual(['lifter'])

  const behind = await coach.call('getClientsPendingActivities', -1, { limit: 20 })
  // 'lifter' has missed his one past run and 'both' one of two, so order -1 puts 'lifter' first.
  expect(ids(behind.clientPendingActivities)).toEqual(['lifter', 'both'])
})

test('the next tasks are the own coming ones, with each birthday once', async () => {
  await start((context) => {
    // Cutting the time off gives midnight UTC three days ahead, so the birthday falls between the
    // events of day 1 and day 6.
    addClient(context, 'eva', {}, { birthdate: new Date(inDays(3).toISOString().slice(0, 10)) })
    keepBirthdays(context, 'eva')
    const event = {
      team: 'coach',
      duration: 60,
      allDay: false,
      removed: false,
      createdAt: today,
      publicName: '',
    }
    const events = {
      over: ['coach', -0.1],
      late: ['coach', 6],
      next: ['coach', 1],
      other: ['carl', 1],
    } as const
    for (const [title, [owner, day]] of Object.entries(events))
      context.store.PrivateEvents.insert({ ...event, title, owner, date: inDays(day) })
  })
  const titles = async (kinds: object) =>
    (await coach.call('professionalTasks', kinds, 40)).events.map(({ title }) => title)
  expect(await titles({ privateEvents: true, birthdateEvents: true })).toEqual(['next', 'eva', 'late'])
  expect(await titles({ reminders: true })).toEqual([])
  // The limit applies to both kinds together: two rows are one private event and one birthday,
  // told apart by their icons.
  const { events } = await coach.call('professionalTasks', { privateEvents: true, birthdateEvents: true }, 2)
  expect(events.map(({ icon }) => icon)).toEqual(['icon-icon-misc-lock', 'icon-icon-events-cake'])
})

test('sample clients are made once, and one is opened by the professional’s present password', async () => {
  // Hashed beforehand, because `fill` is called without being awaited.
  const first = await hashPassword('first secret' as Secret)
  await start(({ backendOnly: hidden }) => setPassword(hidden, 'coach', first))
  await coach.call('demoClients', 'coach')
  await coach.call('demoClients', 'coach')
  expect(backend.service.records.Clients.count()).toBe(3)
  expect(await coach.call('professional.getCountDemoClients', 'coach')).toBe(3)

  const { email } = (await coach.call('getIfHasClientDemoReal', 'coach'))!.personalData
  const opens = async (password: string) =>
    'token' in (await coach.call('loginWithQuelvoByToken', email, password, 'app'))
  expect(await opens('first secret')).toBe(true)
  await coach.call('changePassword', 'first secret', 'second secret')
  // The sample client has no password of its own to update: once the coach changes his, the old
  // one stops opening it and the new one works.
  expect([await opens('first secret'), await opens('second secret')]).toEqual([false, true])

  await coach.call('sendResetPwdEmail', email)
  expect(backend.service.hidden.Mails.count()).toBe(0)
})

test('a nutritionist’s sample clients eat by a plan in her language', async () => {
  await start(({ store }) => {
    store.Professionals.update('coach', {
      'personalData.mode': 'Nutritionist',
      'preferences.settings': { language: 'de' },
    })
  })
  await coach.call('demoClients', 'coach')
  const plans = backend.service.records.Clients.find({}).map(({ nutrition }) => nutrition?.plan?.[0])
  expect(plans.map((plan) => plan?.name)).toEqual(Array(3).fill('Ein ausgewogener Tag'))
  // A precision of -2 allows a difference of less than 50, so the plan has to come near the target
  // without meeting it exactly.
  expect(Number(plans[0]!.valuesPlan.currentEnergy)).toBeCloseTo(Number(plans[0]!.valuesTarget.energy), -2)
})

test('only a step that is new makes the button pulse', async () => {
  await start(() => {})
  const pulse = () => backend.service.records.Professionals.get('coach')!.demoSteps?.animationSteps
  await coach.call('updateVerticalSteps', 'viewAgenda')
  expect(pulse()).toBe(1)
  await coach.call('closeAnimationSteps')
  // Closing has set the count back to 0, and a step already taken must not raise it again.
  await coach.call('updateVerticalSteps', 'viewAgenda')
  expect(pulse()).toBe(0)
})
