/*
 * Checks calendar tasks from outside: signed-in pages call the public methods, and the
 * expectations read the stored records. Every test gets a new backend with the people of `fill`,
 * its clock set to day 0 and the coach's page open. Nothing waits for real time: `moveClock` lets
 * days pass, so that due messages, compliance and archiving happen within a test. Changes that no
 * page is asked for go through `write`, which calls the functions of `./writing` directly.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import type { ArgumentOf } from '@/records'
import { clockIn } from '@/records/figures/dates'
import { taskDate } from '@/records/planning'
import type { Context } from '@backend/engine'
import { addClientOf, addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { addTask, changeTask, removeTasks } from './writing'

/**
 * The coach has this zone in his settings and `at` builds its dates in it, so midnight in a test
 * is also midnight for his clients.
 */
const zone = 'America/Mexico_City'
/** Each test begins at nine tomorrow, which is day 0. */
const tomorrow = clockIn(zone, new Date()).add(1, 'day')
/**
 * Days count from `tomorrow` and may be negative: `at(-1)` is noon of the day on which the tests
 * were started.
 */
const at = (day: number, hour = '12:00') =>
  taskDate(zone, 'programMsg', tomorrow.add(day, 'day').format('YYYY-MM-DD'), hour)

/**
 * Two teams, so that a refusal can be tested across teams and within one: the trainer belongs to
 * the coach's team but looks after Eva only, not Luis.
 */
function fill(context: Context): void {
  const { store, now } = context
  addStaff(context, 'coach', { preferences: { settings: { timeZone: zone, isManual: true } } })
  addStaff(context, 'trainer', { leader: 'coach' })
  addStaff(context, 'rival')
  addStaff(context, 'rivalTrainer', { leader: 'rival' })
  for (const _id of ['eva', 'luis']) {
    addClientOf(context, 'coach', _id, { collaboratorId: _id === 'eva' ? ['trainer'] : [] })
    const meta = { from: 'coach', to: _id, createdAt: now }
    const file = {
      name: 'a.wav',
      size: 1,
      extension: 'wav',
      mime: 'audio/wav',
      owner: 'coach',
      team: 'coach',
    }
    // The notes differ only in `_id` and `meta.to`, so a refusal can only come from whom the note
    // is for.
    store.VoiceNotes.insert({ _id: `for-${_id}`, ...file, meta })
  }
}

let backend: Awaited<ReturnType<typeof startTestBackend>>
let coach: TestPage
beforeEach(async () => {
  backend = await startTestBackend(fill)
  // Nine o'clock tomorrow is later than the real time at any hour, so the clock is only ever moved
  // forward.
  await backend.moveClock(at(0, '09:00'))
  coach = await backend.open('coach')
})
afterEach(() => backend.stop())

/**
 * A function and not a constant, because `beforeEach` puts another backend in place for each test.
 */
const records = () => backend.service.records
const eva = () => records().Clients.get('eva')!.subscriptionData
const chat = () =>
  records()
    .Messages.all()
    .map(({ from, content }) => `${from._id}: ${content}`)

/**
 * `more` is spread last, so it can replace the defaults, Eva as the client included. The cast lets
 * a test send fields that the method has to ignore or refuse.
 */
function add(page: TestPage, type: string, date: Date, more: object = {}) {
  const task = { type, clientId: 'eva', title: 'Task', date, ...more }
  return page.call('addEventToClient', task as ArgumentOf<'addEventToClient'>)
}

const write = (work: (context: Context) => void) => backend.service.run(work)

test('a task is placed open, under the caller’s own name, and without results', async () => {
  const result = { sets: [{ reps: '5', weight: '200' }] }
  const squat = {
    type: 'simple',
    exerciseId: 'squat',
    name_provisional: 'Squat',
    sets: 3,
    rest: '60',
    result,
  }
  const workout = {
    _id: 'legs',
    name: 'Leg day',
    description: '',
    exercises: [squat],
    resultGeneral: { rate: 5 },
  }
  // The trainer sends what he may not decide: somebody else's name and a task that is already
  // completed.
  const sent = { workout, professionalId: 'coach', completed: true }
  const { _id } = await add(await backend.open('trainer'), 'workout', at(2), sent)

  const stored = records().CalEvents.get(_id)
  expect(stored).toMatchObject({ professionalId: 'trainer', completed: false, removed: false })
  expect(stored).toMatchObject({ workout: { _id: 'legs', exercises: [{ exerciseId: 'squat', sets: 3 }] } })
  // Searching the whole text for 'result' covers both the `result` of the exercise and the
  // workout's `resultGeneral`.
  expect(JSON.stringify(stored)).not.toContain('result')
})

test('a cardio has the picture of its activity, and keeps the date that it was made with', async () => {
  // A `createdAt` two days ahead can't be mistaken for the backend's own time. `addTasks` spreads
  // the task over its defaults, so a date that is given wins.
  const sent = { cardioLibraryId: 'cardio-rowing', createdAt: at(2) }
  expect(await add(coach, 'cardio', at(9), sent)).toMatchObject({ ...sent, image: '/img/cardio/rowing.svg' })
})

test('only those who look after a client plan for him; he himself only writes down what he has done', async () => {
  // In order: another team's trainer, a trainer of the team who doesn't look after Luis, Eva
  // planning for herself, Luis writing in Eva's calendar, and the coach noting an activity in her
  // place.
  const refused = [
    ['rivalTrainer', 'bodyStats', {}],
    ['trainer', 'bodyStats', { clientId: 'luis' }],
    ['eva', 'bodyStats', {}],
    ['luis', 'registerActivity', { payload: {} }],
    ['coach', 'registerActivity', { payload: {} }],
  ] as const
  for (const [who, type, more] of refused) {
    await expect(add(await backend.open(who), type, at(0), more)).rejects.toMatchObject({
      reason: 'not-allowed',
    })
  }
  const own = await add(await backend.open('eva'), 'registerActivity', at(0), { payload: { steps: 9000 } })
  expect(own).toMatchObject({ completed: true, professionalId: 'coach' })
  // Only Eva's own entry is there, so the refused calls have stored nothing.
  expect(records().CalEvents.size).toBe(1)
})

test('compliance follows the tasks, and the days that pass, for each of many clients', async () => {
  // `client19` is the last of the twenty, so its figures show that the nightly work gets through
  // all of them.
  const many = Array.from({ length: 20 }, (_, place) => `client${place}`)
  await write((context) => many.forEach((name) => addClientOf(context, 'coach', name)))
  await add(coach, 'bodyPhoto', at(0), { clientId: 'client19' })
  const { _id } = await add(coach, 'bodyStats', at(-1))
  expect(eva().compliance).toEqual({ week: 0, month: 0 })
  await coach.call('newBodyStats', 'eva', _id, { waist: 80 })
  await add(coach, 'bodyPhoto', at(0))

  await backend.moveClock(at(0, '23:50'))
  // Today's open photo doesn't count against Eva before the day is over: one task of one is done,
  // which makes 100.
  expect(eva().compliance).toMatchObject({ week: 100, month: 100 })
  await backend.moveClock(at(1, '00:10'))
  // After midnight the photo counts as missed: one of two is done, which makes 50.
  expect(eva().compliance).toMatchObject({ week: 50, month: 50 })
  expect(records().Clients.get('client19')!.subscriptionData.compliance).toEqual({ week: 0, month: 0 })
  await backend.moveClock(at(8, '00:10'))
  // Both tasks are now more than a week old, so there is no figure for the week, while the month
  // still has one of two.
  expect(eva().compliance).toEqual({ month: 50, lastCalEventCompleted: expect.any(Date) })
})

test('a message is sent once, at the hour at which it stands by then, also after a restart', async () => {
  // Four messages, of which one may arrive: the others are deleted, dated in the past or blank.
  const moved = await add(await backend.open('trainer'), 'programMsg', at(1, '08:00'), { msgText: 'Moved' })
  const deleted = await add(coach, 'programMsg', at(1, '08:00'), { msgText: 'Deleted' })
  await add(coach, 'programMsg', at(-1, '08:00'), { msgText: 'Yesterday' })
  await add(coach, 'programMsg', at(1, '08:00'), { msgText: ' ' })
  await write((context) => {
    changeTask(context, moved, { date: at(2, '08:00') })
    removeTasks(context, [deleted])
  })

  await backend.moveClock(at(2, '07:59'))
  // The hour first planned for the moved message went by a day ago, and nothing was sent.
  expect(chat()).toEqual([])
  await backend.restart()
  await backend.moveClock(at(2, '08:01'))
  // Changing a message that has been sent must not make it due again, so the chat still holds the
  // first text alone a day later.
  await write((context) => changeTask(context, moved, { msgText: 'Again' }))
  await backend.moveClock({ days: 1 })
  expect(chat()).toEqual(['trainer: Moved'])
  expect(records().CalEvents.get(moved._id)!.completed).toBe(true)
})

test('a voice note reaches only the client for whom it was recorded', async () => {
  const spoken = (id: string) => ({ msgText: null, content: { type: 'audio', id, duration: '00:07' } })
  await expect(add(coach, 'programMsg', at(1, '08:00'), spoken('for-luis'))).rejects.toMatchObject({
    reason: 'file-not-found',
  })
  await add(coach, 'programMsg', at(1, '08:00'), spoken('for-eva'))
  await backend.moveClock(at(1, '08:01'))
  expect(chat()).toEqual(['coach: for-eva'])
})

// The task stands on day 1 and `days` is '2', so day 3 is the last day. Eva is still active at
// 23:59, and `archivedAt` is the last millisecond before day 4.
test('a client is archived at the end of the day that comes the given days after his task', async () => {
  const task = { clientId: 'eva', professionalId: 'coach', title: 'Archive', date: at(1) }
  await write((context) => addTask(context, { ...task, type: 'archiveClient', days: '2' }))
  await backend.moveClock(at(3, '23:59'))
  expect(eva().archived).toBeUndefined()
  await backend.moveClock(at(4, '00:00'))
  expect(eva()).toMatchObject({ archived: true, archivedAt: new Date(at(4, '00:00').getTime() - 1) })
})
