/*
 * Drives the assigning of library items and programs to clients through a real test backend, from
 * the coach's call to what then stands in the stored calendars. Before a test, a fresh backend is
 * filled with one small team and library, and the clock is set to 09:00 on day 0. The tests act
 * through short helpers for giving, placing, completing and taking back, and read the result
 * straight from the records. Later events, such as messages, linked programs and rounds of long
 * work, come about by moving the clock, by restarting the backend or by waiting for its jobs.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { ArgumentOf } from '@/records'
import { idOfTask } from '@/records/assigning'
import { clockIn } from '@/records/figures/dates'
import { plansOf, type NutritionPlan } from '@/records/nutrition'
import { dayAfter, taskDate } from '@/records/planning'
import { addTask, isBusy, type EndTask, type ProgramContent, type TaskDraft } from '@/records/programs'
import { completeTask } from '@backend/areas/planning/writing'
import { runAutomations } from '@backend/areas/sales/automations/run'
import type { Context } from '@backend/engine'
import { Room } from '@backend/engine/room'
import { addStaff, startTestBackend, until, type TestPage } from '@backend/testing'
import { addTeam, itemOfCoach, programOf, zone } from '@backend/testing/programs'
import { refused } from '@backend/testing/refused'
import { updateFollowers } from './errands'

/** Day 1 is a Monday, and the clocks change on day 7. Each test begins on day 0. */
const day = (number: number) => dayAfter('2041-03-24', number)
/**
 * Noon is the default hour because tasks without a time of their own are expected at 12:00, so
 * at(1) can be compared directly with the date of a stored workout.
 */
const at = (number: number, hour = '12:00') => taskDate(zone, 'programMsg', day(number), hour)

const task = (type: string, more?: object) => ({ type, title: type, ...more }) as TaskDraft
const workout = task('workout', { workout: { _id: 'legs', name: 'Legs', exercises: [] } })
const session = {
  owner: 'coach',
  title: 'Call',
  details: '',
  date: '18:30',
  duration: 30,
  sessionType: 'face2face',
}
/**
 * Two tasks lie in the first week and three in the second. Placed on day 1, they fall on days 1,
 * 2, 8, 9 and 10, so the change of the clocks on day 7 lies between the two groups.
 */
const base = programOf(2, [
  [1, workout],
  [2, task('programMsg', { msgText: 'Hello', time: '9' })],
  [8, task('videoSession', { video: { videoSessionId: 'v', url: 'https://v.test', description: '' } })],
  [9, task('liveSession', { session })],
  [10, task('nutrition', { nutritionPlanId: 'light' })],
])
const link = (days: number): EndTask => {
  return {
    id: 'nextidProgram',
    type: 'nextProgramStart',
    title: 'Next',
    cardioText: null,
    days,
    updatedAt: at(0),
  }
}
/**
 * One week long, with the same number of days written both in the end task and in nextProgram, so
 * the two places agree on when the next program is due.
 */
const linkedTo = (nextProgramId: string, daysBefore: number): ProgramContent => ({
  ...programOf(1, [[1, workout]], link(daysBefore)),
  nextProgram: { nextProgramId, startDate: 'daysBeforeProg', daysBefore },
})

/**
 * The four clients differ in what a choice can go by: eva has both tags and is the trainer's
 * client, luis and sara have one tag each, and gone has both tags but is archived, so he shows
 * whether archived clients are left out.
 */
function fill(context: Context): void {
  const { store, now } = context
  addTeam(context, {
    eva: { tags: ['vip', 'online'], collaboratorId: ['trainer'] },
    luis: { tags: ['vip'] },
    sara: { tags: ['online'] },
    gone: { tags: ['vip', 'online'], archived: true },
  })
  addStaff(context, 'trainer', { leader: 'coach' })
  // The spread of more comes last, so a name given there replaces the id that otherwise serves as
  // the name.
  const item = (_id: string, more?: object) => ({ _id, name: _id, ...itemOfCoach(now), ...more }) as never
  for (const name of ['vip', 'online'])
    store.Tags.insert(item(`tag-${name}`, { name, type: 'client', automations: [] }))
  store.Workouts.insert(item('legs', { exercises: [] }))
  store.Cardio.insert(item('run', { name: { default: 'Correr', en: 'Running' } }))
  store.Forms.insert(item('habits', { questions: [] }))
  store.FilesForClients.insert(item('guide', { visibleAllClients: false }))
  store.NutritionPlans.insert(item('light', { meals: [] } satisfies Partial<NutritionPlan>))
  store.Programs.insert(item('base', base))
}

let backend: Awaited<ReturnType<typeof startTestBackend>>
let coach: TestPage
beforeEach(async () => {
  // Just Date is faked, so the timers the backend waits on keep running, and shouldAdvanceTime
  // lets the faked clock go on with real time. At 09:00 on day 0, everything dated from day 1 on
  // is still ahead.
  vi.useFakeTimers({ toFake: ['Date'], now: at(0, '09:00'), shouldAdvanceTime: true })
  backend = await startTestBackend(fill)
  coach = await backend.open('coach')
})
afterEach(async () => {
  // The backend stops while the clock is still faked, so it doesn't see the date jump to the real
  // one while it is running.
  await backend.stop()
  vi.useRealTimers()
})

const records = () => backend.service.records
const client = (id: string) => records().Clients.get(id)!

/**
 * Nutrition lies in a collection of its own, so both are read and merged by date. Removed tasks
 * are left out, which is why a task taken back counts as gone in the tests below.
 */
function calendarOf(clientId: string) {
  const where = { clientId, removed: false }
  return [...records().CalEvents.find(where), ...records().CalEventsNutrition.find(where)].sort(
    (a, b) => +a.date - +b.date,
  )
}
const lines = (clientId: string) =>
  calendarOf(clientId).map(({ date, type }) => `${clockIn(zone, date).format('MM-DD HH:mm')} ${type}`)
/**
 * The order is that of this fixed list, not that of the assignments, so expectations name the
 * clients as eva, luis, sara, gone.
 */
const withTasks = () => ['eva', 'luis', 'sara', 'gone'].filter((id) => calendarOf(id).length > 0)

type Sent = ArgumentOf<'assignMassiveEvents'>
/**
 * Without more, eva gets the item at noon on day 1. A field in more replaces the default as a
 * whole: a new filterTags has to bring both tags and andOr.
 */
const give = (typeEvent: string, _id: string, more?: Partial<Sent>, page = coach) =>
  page.call('assignMassiveEvents', {
    typeEvent,
    event: { _id },
    selectedClients: [{ _id: 'eva' }],
    filterTags: { tags: [], andOr: 'or' },
    dateObject: at(1),
    ...more,
  })
type Taking = ArgumentOf<'removeClientCalEvents'>
/**
 * Takes back from day 1 on unless another date is given. The type is that of the stored task,
 * whereas give takes the word for the kind of item.
 */
const take = (type: Taking['type'], libraryEventId: string, more?: Partial<Taking>) =>
  coach.call('removeClientCalEvents', { type, libraryEventId, date: day(1), clientsId: ['eva'], ...more })
const place = (_id: string, number: number) =>
  coach.call('addProgramToClient', { _id }, 'eva', 'coach', at(number), 60)
/**
 * The place counts from 0 in eva's calendar as sorted at that moment. With workouts on days 1, 3,
 * 4 and 5, complete(2) is the one on day 4.
 */
const complete = (place: number) =>
  backend.service.run((context) => completeTask(context, calendarOf('eva')[place] as never, {}))
const store = (_id: string, content: ProgramContent) =>
  backend.service.run(({ store, now }) => store.Programs.insert({ _id, ...itemOfCoach(now), ...content }))

const tags = ['tag-vip', 'tag-online']

// In the first case luis is named twice and gone is archived, so a single task for luis remains.
// In the second, allClientsCheck turns the list round: eva, whom give names by default, is the one
// left out. With both tags, "or" finds three clients and "and" finds eva alone.
test.each<[string, Partial<Sent>, string[]]>([
  ['by name', { selectedClients: [{ _id: 'luis' }, { _id: 'luis' }, { _id: 'gone' }] }, ['luis']],
  ['all but one', { allClientsCheck: true }, ['luis', 'sara']],
  ['any tag', { selectedClients: [], filterTags: { tags, andOr: 'or' } }, ['eva', 'luis', 'sara']],
  ['all tags', { selectedClients: [], filterTags: { tags, andOr: 'and' } }, ['eva']],
])('a choice %s reaches those active clients, once', async (_, choice, reached) => {
  await give('entrenamiento', 'legs', choice)
  expect(
    records()
      .CalEvents.all()
      .map(({ clientId }) => clientId)
      .sort(),
  ).toEqual(reached)
})

// The trainer is a collaborator of eva and not of luis.
test('a collaborator reaches his own clients alone', async () => {
  const trainer = await backend.open('trainer')
  const listed = (...ids: string[]) => ({ selectedClients: ids.map((_id) => ({ _id })) })
  // With nobody left after luis is dropped, the call is refused instead of quietly doing nothing.
  await refused(give('workout', 'legs', listed('luis'), trainer), 'nobody-chosen')
  // The answer names those who were passed over, here luis, while eva still gets her workout.
  expect(await give('workout', 'legs', listed('luis', 'eva'), trainer)).toEqual(['luis'])
  // With allClientsCheck and an empty list nobody is excepted, yet for the trainer that still
  // comes down to eva.
  await give('workout', 'legs', { ...listed(), allClientsCheck: true, dateObject: at(2) }, trainer)
  expect(withTasks()).toEqual(['eva'])
  const held = { type: 'workout', libraryEventId: 'legs', date: day(1) } as const
  // Taking back from day 1 removes eva's workouts of day 1 and day 2. Naming luis too does not
  // make the call fail.
  await trainer.call('removeClientCalEvents', { ...held, clientsId: ['luis', 'eva'] })
  expect(withTasks()).toEqual([])
})

// In order: nobody is chosen, a workout has no day, the word for the kind is unknown, a form is
// dated yesterday, and a repeated plan has a last day but no weekdays.
test.each<[string, string, Partial<Sent>, string]>([
  ['workout', 'legs', { selectedClients: [] }, 'nobody-chosen'],
  ['workout', 'legs', { dateObject: null }, 'invalid-argument'],
  ['exercise', 'legs', {}, 'invalid-argument'],
  ['questionnaire', 'habits', { dateObject: at(-1) }, 'form-in-the-past'],
  [
    'nutrition plan',
    'light',
    { repeatValue: true, repeatDates: { toDateRepeat: at(9) } },
    'invalid-argument',
  ],
])('a %s (%s) with %j is refused', async (word, id, more, reason) => {
  await refused(give(word, id, more), reason)
})

// The kind may be named in several languages, and each word has to lead to the right stored type.
// The cardio item is called "Correr" by default and "Running" in English, and here the task takes
// the English title.
test.each([
  ['cardio', 'run', 'cardio', { title: 'Running', cardioLibraryId: 'run' }],
  ['fragebogen', 'habits', 'programForm', { formId: 'habits' }],
  ['plan de nutrición', 'light', 'nutritionPlan', { nutritionPlanId: 'light', userVisibility: true }],
] as const)('a %s lands on its day, and is taken back', async (word, id, type, fields) => {
  await give(word, id)
  expect(calendarOf('eva')).toMatchObject([{ type, date: at(1), completed: false, ...fields }])
  await take(type, id)
  expect(withTasks()).toEqual([])
})

// Without a day, the document becomes an access flag on the client and the plan a copy of his own,
// so the calendar stays empty. Taking back has to undo these too: the flag disappears instead of
// turning false.
test('a document and a plan need no day', async () => {
  const held = () => [client('eva').documentAccess?.guide, plansOf(client('eva')).length]
  await give('document', 'guide', { dateObject: null })
  await give('nutrition plan', 'light', { dateObject: null })
  expect([...held(), withTasks()]).toEqual([true, 1, []])
  await take('document', 'guide', { date: at(0) })
  await take('nutritionPlan', 'light', { date: at(0) })
  expect(held()).toEqual([undefined, 0])
})

test('a repeated plan is one series, up to its last day', async () => {
  // Places count from Sunday as 0, so 1 is Monday and 5 is Friday. The null and the missing
  // Saturday count as not chosen. From day 1 to day 8 this gives days 1, 5 and 8, the last day
  // included.
  const weekDaysArray = [false, true, null, false, false, true]
  await give('nutrition plan', 'light', {
    repeatValue: true,
    repeatDates: { toDateRepeat: at(8), weekDaysArray },
  })
  const { repeatNutrition } = records().CalEventsNutrition.all()[0]!
  // Checked first, since otherwise the comparison below would also pass if no task had a series
  // id.
  expect(repeatNutrition).toBeTruthy()
  expect(calendarOf('eva')).toMatchObject(
    [1, 5, 8].map((number) => ({ date: at(number), repeatNutrition, daysRepeat: 'L,V hasta 01/04/2041' })),
  )
})

// Workouts lie on days 1, 3, 4 and 5, and that of day 4 is done. Taking back from day 3 removes 3
// and 5. The call with an empty list goes from day 1, so if empty meant everybody, day 1 would be
// missing at the end.
test('taking back leaves what is earlier or done, and an empty choice is nobody', async () => {
  for (const number of [1, 3, 4, 5]) await give('workout', 'legs', { dateObject: at(number) })
  await complete(2)
  await take('workout', 'legs', { clientsId: [] })
  await take('workout', 'legs', { date: day(3) })
  expect(calendarOf('eva').map(({ date }) => date)).toEqual([at(1), at(4)])
})

// With inverseSearch the listed client, eva by default, is the one who keeps the workout. With a
// tag instead of names, eva and luis lose it and sara keeps it.
test.each<[Partial<Taking>, string[]]>([
  [{ inverseSearch: true }, ['eva']],
  [{ clientsId: [], selectedTags: ['tag-vip'] }, ['sara']],
])('taking back by %j', async (choice, keeping) => {
  await give('workout', 'legs', { selectedClients: [], allClientsCheck: true })
  const held = { type: 'workout', libraryEventId: 'legs', date: day(1) } as const
  // The limit of 1 applies to the rows and not to the count, which still has to be 3.
  const holders = await coach.subscribe('clientsHoldingItem', { ...held, limit: 1 })
  expect(holders.state.counts).toEqual({ clientsAllCount: 3 })
  // The tags come back by name, though they are chosen by id.
  expect(await coach.call('tagsOfHolders', held)).toEqual(['vip', 'online'])
  await take('workout', 'legs', choice)
  expect(withTasks()).toEqual(keeping)
})

test('a program keeps its days and hours across a change of the clocks, and is placed once', async () => {
  await place('base', 1)
  // The same program from the same day is refused. If it were let through, the five lines below
  // would appear twice.
  await refused(give('programa', 'base'), 'program-begins-already')
  // The hours are read in the zone of the tests. Days 8 to 10 lie after the change of the clocks
  // and still show 12:00 and 18:30, so the dates are worked out from day and hour, not by adding
  // 24 hours at a time.
  expect(lines('eva')).toEqual([
    '03-25 12:00 workout',
    '03-26 09:00 programMsg',
    '04-01 12:00 videoSession',
    '04-02 18:30 liveSession',
    '04-03 12:00 nutritionPlan',
  ])
  // Two weeks from day 1 end at day 15, the first day that no longer belongs to the program.
  expect(client('eva').programs).toMatchObject([
    { idProgram: 'base', weeksCounter: 2, startDate: at(1), endDate: at(15) },
  ])
  expect(calendarOf('eva').every(({ programOrigin }) => programOrigin === 'base')).toBe(true)
  expect(calendarOf('eva')[2]).toMatchObject({ url: 'https://v.test' })
  expect(records().LiveSessions.all()).toMatchObject([{ participants: ['eva'], date: at(9, '18:30') }])
})

// Nine in New York is 14:00 in the zone of the tests on day 2, and nine in Tokyo is 01:00. In the
// first case the zone becomes known after the placing, so a message that is already planned has to
// move.
test.each([
  ['before the first visit from New York', 'America/New_York', '14:00'],
  ['after a visit from Tokyo', 'Asia/Tokyo', '01:00'],
])('a program placed %s sends its message at nine in the client’s morning', async (order, timeZone, hour) => {
  // A row of activity is what tells the backend the client's zone.
  const visit = () =>
    backend.service.run(({ store, now }) =>
      store.Activity.insert({ userId: client('eva').userId, timeZone, createdAt: now }),
    )
  if (order.startsWith('after')) await visit()
  await place('base', 1)
  if (order.startsWith('before')) await visit()
  const sent = () => records().Messages.count({ content: 'Hello' })
  // One minute before the hour nothing may have gone out. Two minutes later the message has to be
  // there once, so both too early and too late would fail.
  await backend.moveClock(new Date(+at(2, hour) - 60_000))
  expect(sent()).toBe(0)
  await backend.moveClock({ minutes: 2 })
  expect(sent()).toBe(1)
})

// At 18:00 it is 2:00 on the next day there.
test.each([
  ['tomorrow', '9', ['25 01:00 first', '26 01:00 second']],
  ['today', '20', ['25 12:00 first', '25 12:00 second']],
])(
  'a program that begins %s keeps its hours for a client in Tokyo, whenever he first opens the application',
  async (begin, time, expected) => {
    // Nine in Tokyo is 01:00 here, which gives the first case. In the second, the program begins
    // on the 24th, whose 20:00 in Tokyo is already past at the time of placing. The first message
    // therefore goes out at 20:00 on the 25th, 12:00 here, together with the second.
    const message = (msgText: string) => task('programMsg', { msgText, time })
    await store(
      'hello',
      programOf(1, [
        [1, message('first')],
        [2, message('second')],
      ]),
    )
    await backend.moveClock(at(0, '18:00'))
    const visit = (userId: string) =>
      backend.service.run(({ store, now }) =>
        store.Activity.insert({ userId, timeZone: 'Asia/Tokyo', createdAt: now }),
      )
    // Eva's zone is known before the program is placed. Luis opens the application ten minutes
    // after it, so his plan is first made without his zone and has to end up the same as hers.
    await visit('eva')
    for (const who of ['eva', 'luis'])
      await coach.call(
        'addProgramToClient',
        { _id: 'hello' },
        who,
        'coach',
        at(begin === 'today' ? 0 : 1),
        60,
      )
    await backend.moveClock({ minutes: 10 })
    await visit('luis')
    await backend.moveClock({ days: 4 })
    const sentTo = (who: string) =>
      records()
        .Messages.find({ 'to._id': who }, { sort: { createdAt: 1 } })
        .map(({ createdAt, content }) => `${clockIn(zone, createdAt).format('DD HH:mm')} ${content}`)
    expect([sentTo('eva'), sentTo('luis')]).toEqual([expected, expected])
  },
)

// Both runs are of the same program, so its id alone doesn't tell them apart: the call also passes
// idClientProgram.
test('deleting one assignment leaves the other, and calls its session off', async () => {
  await place('base', 1)
  await place('base', 50)
  await coach.call(
    'removeProgramCalEventsToClient',
    'base',
    client('eva').programs![0]!.idClientProgram,
    'eva',
    true,
  )
  // Comparing with five times true checks the number of tasks as well as their dates.
  expect(calendarOf('eva').map(({ date }) => date > at(49))).toEqual(Array(5).fill(true))
  expect(client('eva').programs!.map(({ removed }) => removed)).toEqual([true, false])
  expect(records().LiveSessions.count({ removed: false })).toBe(1)
  // The second run has tasks on days 50, 51, 57, 58 and 59. Taken back from day 52, it keeps two
  // and ends there, but is not marked as removed.
  await take('program', 'base', { date: day(52) })
  expect(calendarOf('eva')).toHaveLength(2)
  expect(client('eva').programs![1]).toMatchObject({ removed: false, startDate: at(50), endDate: at(52) })
  // An update lays the program out again, and must not bring back what lies beyond the shortened
  // end.
  await backend.service.run((context) => updateFollowers(context, 'base'))
  expect(calendarOf('eva')).toHaveLength(2)
  expect(client('eva').programs![1]).toMatchObject({ endDate: at(52) })
})

// The first run has workouts on days 1 and 8, so its second one lies after the start of the run
// given by mistake on day 4.
test('a program that was given by mistake is taken back, and an earlier run of it goes on', async () => {
  const end = { type: 'archiveClient', title: 'End', days: '0' } as const
  await store(
    'trial',
    programOf(
      2,
      [
        [1, workout],
        [8, workout],
      ],
      end,
    ),
  )
  await place('trial', 1)
  const before = calendarOf('eva')
  await place('trial', 4)
  // The coach's zone changes between placing and taking back, and the start of the second run must
  // still be recognised as day 4.
  await coach.call('updateProfessionalProfile', {
    ...{ professionalId: 'coach', name: 'coach', surname: 'Smith', businessLocation: 'online' },
    customTimeZone: { isManual: true, timeZone: 'Asia/Tokyo' },
  })
  // Day 4 is where the second run begins, so that run goes as a whole and the first keeps even its
  // day 8. From day 5, where no run begins, the first one is cut and keeps day 1.
  await take('program', 'trial', { date: day(4) })
  expect(calendarOf('eva')).toEqual(before)
  expect(client('eva').programs).toMatchObject([{ removed: false, endDate: at(15) }, { removed: true }])
  await take('program', 'trial', { date: day(5) })
  expect(calendarOf('eva')).toHaveLength(1)
})

test('a program in an older folder is known to lie on its client’s calendar week by week', async () => {
  await place('base', 1)
  // The assignment is stored without weekIds, as an older folder has it. The restart has to work
  // them out again, and they must equal the ones made at placing, one for each of the two weeks.
  const { weekIds, ...older } = client('eva').programs![0]!
  await backend.service.run(({ store }) => store.Clients.update('eva', { programs: [older] }))
  await backend.restart()
  expect(weekIds).toHaveLength(2)
  expect(client('eva').programs).toEqual([{ ...older, weekIds }])
})

test('a change reaches what is open from today on, and asks for nothing twice', async () => {
  await place('base', 1)
  await backend.moveClock(at(8, '08:00'))
  // On day 8 this is the video session, third in the calendar. Being done, it must neither be
  // replaced nor asked for again.
  await complete(2)
  const longer = programOf(3, [[20, task('bodyStats')]]).program
  // Two changes at once: a task on day 3, which is over by day 8, and a third week with a task on
  // day 20. The first must not appear in the calendar, the second must.
  const weeks = [...addTask(base.program, 3, task('bodyPhoto'), at(8)).weeks, longer.weeks[2]!]
  await backend.service.run((context) => {
    context.store.Programs.update('base', { program: { weeks }, name: 'Longer' })
    updateFollowers(context, 'base')
  })
  expect(calendarOf('eva').map(({ type }) => type)).toEqual([
    ...['workout', 'programMsg', 'videoSession', 'liveSession', 'nutritionPlan', 'bodyStats'],
  ])
  // Three weeks from day 1 end at day 22, so the end moves along with the longer program.
  expect(client('eva').programs).toMatchObject([{ name: 'Longer', weeksCounter: 3, endDate: at(22) }])
  expect(records().LiveSessions.count({ removed: false })).toBe(1)
})

// A week from day 1 ends at day 8. Linked one day before the end, b begins on day 7 and ends on
// 14, and a follows on day 13. Linked seven days before, b begins on day 1 like a, and the chain
// has to stop there, since a would begin on day 1 again and so on without end.
test.each([
  [1, ['a', 'b', 'a'], [1, 7, 13]],
  [7, ['a', 'b'], [1, 1]],
])(
  'programs that link to each other %i days before the end follow as they fall due, also on a full disk',
  async (days, programs, starts) => {
    await store('a', linkedTo('b', days))
    await store('b', linkedTo('a', days))
    await place('a', 1)
    // The link is not followed within the call: even a follower that is due on the same day comes
    // later.
    expect(client('eva').programs).toHaveLength(1)
    // The full disk is simulated on the prototype, so it holds for the room the backend already
    // uses. A new assignment by hand is refused, while programs that follow by a link still have
    // to be placed.
    const isShort = vi.spyOn(Room.prototype, 'isShort', 'get').mockReturnValue(true)
    await refused(place('base', 1), 'disk-full')
    await backend.moveClock(at(14))
    isShort.mockRestore()
    expect(client('eva').programs).toMatchObject(
      programs.map((idProgram, turn) => ({ idProgram, startDate: at(starts[turn]!) })),
    )
  },
)

// Day 0 is a Sunday, so next Monday is day 1. The mark in the library has to vanish, not turn
// false, once no tag hands the program out.
test('a tag hands out its program from next Monday, and marks it in the library', async () => {
  const entry = { id: 'x', type: 'workoutProgram', programId: 'base', startDate: 'nextMondayP' } as const
  await coach.call('updateTags', 'tag-vip', [entry], 'client')
  expect(records().Programs.get('base')!.automation).toBe(true)
  await backend.service.run((context) =>
    runAutomations(context, client('sara'), records().Tags.get('tag-vip') as never),
  )
  expect(client('sara').programs).toMatchObject([{ startDate: at(1) }])
  await coach.call('updateTags', 'tag-vip', [], 'client')
  expect(records().Programs.get('base')!.automation).toBeUndefined()
})

test('long work shows its progress, and a backend that is stopped in the middle gives everybody one whole program', async () => {
  const ids = Array.from({ length: 300 }, (_, number) => `client${number}`)
  // With 50 tasks for each client and 200 in a round, a round holds at most four clients, so 300
  // clients take many rounds and there is time to stop in between.
  await store(
    'long',
    programOf(
      8,
      Array.from({ length: 50 }, (_, number) => [number + 1, workout]),
    ),
  )
  await backend.service.run(({ store }) =>
    ids.forEach((_id) => store.Clients.insert({ ...client('luis'), _id, userId: _id })),
  )
  // The different numbers of workouts that clients have. A client served in part would show up as
  // a number between 0 and 50.
  const counts = () => new Set(ids.map((clientId) => records().CalEvents.count({ clientId })))
  const program = () => records().Programs.get('long')!

  await give('programme', 'long', { selectedClients: ids.map((_id) => ({ _id })) })
  // Waits until the first clients are served. That 0 is still among the counts afterwards shows
  // that the work is caught in the middle.
  await until(() => counts().has(50))
  expect(program().runningProcess).toEqual({
    inProgress: true,
    progressMessage: expect.stringMatching(/^\d+ \/ 300$/),
  })
  expect(counts()).toEqual(new Set([0, 50]))
  // The remaining rounds are stored jobs and go on after the restart. The program stays busy until
  // the closing job clears its progress, which is why the wait is for isBusy and not for a number
  // of tasks.
  await backend.restart()
  await until(() => !isBusy(program()))
  expect(counts()).toEqual(new Set([50]))
  // A round that ran twice would give some clients a second assignment.
  expect(ids.every((id) => client(id).programs!.length === 1)).toBe(true)
})

// There are 250 live sessions, one a day, which fit into the 252 days of 36 weeks.
test('a program of very many sessions is placed, changed, left, held again and taken away whole', async () => {
  const sessions = Array.from(
    { length: 250 },
    (_, number) => [number + 1, task('liveSession', { session })] as const,
  )
  await store('calls', programOf(36, sessions as never))
  const held = () => calendarOf('eva').filter(({ type }) => type === 'liveSession').length
  await place('calls', 1)
  expect([held(), calendarOf('eva').every(({ programOrigin }) => programOrigin === 'calls')]).toEqual([
    250,
    true,
  ])
  const { program } = records().Programs.get('calls')!
  // Gives every session a new title. On days with an odd number the task also gets a new id, for
  // example "3 0", so it looks like another task, while on even days it keeps its id. The update
  // thus has to cope with replaced and with changed tasks at once.
  const weeks = program.weeks.map(({ weekDays, ...week }) => ({
    ...week,
    weekDays: weekDays.map(({ dayTasks, ...day }) => ({
      ...day,
      dayTasks: dayTasks.map((one, place) => ({
        ...{ ...one, updatedAt: at(1), session: { ...session, title: 'Talk' } },
        id: day.dayNumber % 2 ? `${day.dayNumber} ${place}` : idOfTask(one),
      })),
    })),
  }))
  await backend.service.run((context) => {
    context.store.Programs.update('calls', { program: { weeks } })
    updateFollowers(context, 'calls')
  })
  await until(() => records().LiveSessions.count({ removed: false, title: 'Talk' }) === 250)
  // Still 250: the replaced tasks have gone, and none stands beside its successor.
  expect(held()).toBe(250)
  // Archiving clears the sessions from the calendar. After the return they come back through a
  // job, not within the call, so the test waits for them.
  await coach.call('archiveClient', { clientId: 'eva' })
  expect(held()).toBe(0)
  await coach.call('removeArchiveClient', { clientId: 'eva' })
  await until(() => held() === 250)
  await take('program', 'calls')
  expect(held()).toBe(0)
})
