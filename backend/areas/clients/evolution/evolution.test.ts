/*
 * Tests what happens to a client's checks, photos, metrics, tasks and awards when entries are made
 * and deleted. Each test gets a freshly filled backend, calls its methods as the coach or as the
 * client Eva, and then looks at the stored records. Checks and photo sets are listed with the
 * newest first, which is why many tests take index 0 as the entry to delete.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import { weightMetricId as weight, type StoredFile } from '@/records'
import { dayIn, type TaskOf } from '@/records/planning'
import { completeTask } from '@backend/areas/planning/writing'
import { dayMs, type Context } from '@backend/engine'
import { addClientOf, addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { beginAt } from '@backend/testing/today'

// Just after midnight, tasks that are planned for this moment would count as those of the day before.
beginAt(new Date('2041-05-06T12:00Z'))

/**
 * Eva and Hugo each get a weight metric with a goal of 70, an open task for today and one stored
 * picture, with ids such as `evaTask` and `evaPhoto`. Both tasks start as photo tasks, but one
 * that is answered with a check turns into a task of type 'bodyStats'.
 */
function fill(context: Context): void {
  const { store, now } = context
  addStaff(context, 'coach')
  for (const _id of ['eva', 'hugo']) {
    const metrics = [{ id: weight, name: 'Peso', unit: 'kg', goal: 70, data: [] }]
    addClientOf(context, 'coach', _id, {}, { evolution: { metrics } })
    store.CalEvents.insert({
      _id: `${_id}Task`,
      clientId: _id,
      type: 'bodyPhoto',
      date: now,
      removed: false,
    } as never)
    store.Images.insert({ _id: `${_id}Photo`, meta: { type: 'bodyPhoto', clientId: _id } } as StoredFile)
  }
}

let backend: Awaited<ReturnType<typeof startTestBackend>>
let coach: TestPage
beforeEach(async () => {
  backend = await startTestBackend(fill)
  coach = await backend.open('coach')
})
afterEach(() => backend.stop())

/**
 * This and `evolution` are functions so that each use reads the state after the latest call.
 */
const records = () => backend.service.records
const evolution = () => records().Clients.get('eva')!.evolution!
/**
 * The `false` says that no task asked for the entry.
 */
const weigh = (kg: number, day: string) =>
  coach.call('newBodyStats', 'eva', false, { metrics: { [weight]: kg } }, new Date(day))
const removeNewest = () => coach.call('removeCheckForClientByCheck', 'eva', evolution().checks![0]!)

// The gap is the goal minus the current value: 70 - 79.5 = -9.5, and 70 - 80 = -10 once the newer
// check is gone.
test('the current value follows the newest check, as checks come and go', async () => {
  await weigh(180.6, '2025-03-01')
  await removeNewest()
  expect(evolution().metrics![0]).toMatchObject({ data: [] })
  expect(evolution().metrics![0]!.current).toBeUndefined()

  await weigh(80, '2025-03-01')
  // Entered later but for an earlier day, so 80 stays current. The 79.5 that follows shares the
  // day of the 80 and counts as newer because it was entered after it.
  await weigh(83, '2025-02-01')
  await weigh(79.5, '2025-03-01')
  expect(evolution().metrics![0]).toMatchObject({ current: 79.5, gap: -9.5 })
  await removeNewest()
  expect(evolution().metrics![0]).toMatchObject({ current: 80, gap: -10 })
  // Deletes by day instead of by check. Only the 83 of February is left to become the current
  // value.
  await coach.call('removeCheckForClient', 'eva', new Date('2025-03-01'))
  expect(evolution().metrics![0]).toMatchObject({ current: 83 })
})

// The two zones are 25 hours apart, so their calendar days differ at any moment. The check made in
// Kiritimati comes first although it was entered first, because its day is later. Both dates are
// stored as midnight in UTC, whatever the zone.
test('a check without a date is of today, wherever the professional lives', async () => {
  for (const timeZone of ['Pacific/Kiritimati', 'Pacific/Pago_Pago']) {
    await backend.service.run(({ store }) =>
      store.Professionals.update('coach', { 'preferences.settings.timeZone': timeZone }),
    )
    await coach.call('newBodyStats', 'eva', false, { metrics: { [weight]: 80 } })
  }
  const dates = evolution().checks!.map(({ date }) => date.getTime())
  expect(dates[0]! - dates[1]!).toBeGreaterThanOrEqual(dayMs)
  expect(dates.map((date) => date % dayMs)).toEqual([0, 0])
})

// Eva's record lists the weight but no metric called `other`, so that value is dropped while the
// rest of the check is saved.
test('a client completes his task with a check, which holds only metrics that he has', async () => {
  const eva = await backend.open('eva')
  await eva.call(
    'newBodyStats',
    'eva',
    'evaTask',
    { waist: 92.5, metrics: { [weight]: 80, other: '1' } },
    null,
  )
  const [check] = evolution().checks!
  expect(check!.metrics).toEqual({ [weight]: 80 })
  expect(records().CalEvents.get('evaTask')).toMatchObject({
    type: 'bodyStats',
    completed: true,
    result: check,
  })
})

// Both answers become checks of their own, and the task shows them merged: hips of 101 replace the
// 100, and the waist of 92.5 stays from the first. Once the newer check is deleted, the result
// must equal the remaining one exactly, with nothing left over from the merge.
test('a task that is answered in two parts shows both, and the one that is left', async () => {
  for (const stats of [
    { waist: 92.5, hips: 100 },
    { waist: '', hips: 101, metrics: { [weight]: 80 } },
  ] as const)
    await coach.call('newBodyStats', 'eva', 'evaTask', stats)
  expect(records().CalEvents.get('evaTask')).toMatchObject({
    result: { waist: 92.5, hips: 101, metrics: { [weight]: 80 } },
  })
  expect(evolution().checks).toHaveLength(2)
  await removeNewest()
  const { result } = records().CalEvents.get('evaTask') as TaskOf<'bodyStats'>
  expect(result).toEqual(evolution().checks![0])
})

// Each call saves a set with one side, and the task collects both. When the coach deletes the
// first set, its picture must stay in the store, because the task still shows it.
test('a photo task that is answered from two devices shows the sides of both, also once a set is deleted', async () => {
  await backend.service.run(({ store }) =>
    store.Images.insert({ _id: 'second', meta: { type: 'bodyPhoto', clientId: 'eva' } } as StoredFile),
  )
  await coach.call('newPhotosForClient', 'eva', 'evaPhoto', null, null, 'evaTask')
  const [first] = evolution().photos!
  await coach.call('newPhotosForClient', 'eva', null, 'second', null, 'evaTask')
  expect(records().CalEvents.get('evaTask')).toMatchObject({ photo: { front: 'evaPhoto', side: 'second' } })
  await coach.call('removePhotosForClient', { clientId: 'eva', id: first!.id })
  expect(records().Images.count({ _id: 'evaPhoto' })).toBe(1)
})

// The decimal comma in '72,5' is understood, which makes the gap 60 - 72.5 = -12.5. Hiding has to
// come before deleting, as a removed metric can no longer be changed. The entry stays in the list,
// marked as removed.
test('a metric of his own is added, hidden and deleted', async () => {
  await coach.call('newMetricForClient', 'eva', { name: 'Pulse', unit: 'bpm', goal: '60', current: '72,5' })
  const { id, gap } = evolution().metrics![1]!
  await coach.call('updateCustomMetricVisibilityForClient', 'eva', id)
  await coach.call('removeMetricForClient', 'eva', id)
  expect({ gap, ...evolution().metrics![1] }).toMatchObject({ gap: -12.5, show: false, removed: true })
})

// Two sets share one picture, and only the newer may belong to a task. Deleting the older leaves
// the picture because the newer set has it; deleting that one too removes the picture unless the
// task still shows it.
test.each([
  ['a task’s set keeps its pictures', 'evaTask', true],
  ['any other takes them along, unless another set has them', false, false],
] as const)('when photos are deleted, %s', async (_, task, kept) => {
  await coach.call('newPhotosForClient', 'eva', null, 'evaPhoto', null, task, new Date('2025-03-01'))
  await coach.call('newPhotosForClient', 'eva', 'evaPhoto', null, null, false, new Date('2025-02-01'))
  const [set, other] = evolution().photos!
  expect(set).toEqual({ id: expect.any(String), date: expect.any(Date), side: 'evaPhoto' })
  await coach.call('removePhotosForClient', { clientId: 'eva', ...other })
  expect(records().Images.count({ _id: 'evaPhoto' })).toBe(1)
  await coach.call('removePhotosForClient', { clientId: 'eva', ...set })
  expect([evolution().photos, records().Images.count({ _id: 'evaPhoto' }) > 0]).toEqual([[], kept])
})

// Unlike the coach, a client who deletes a set also takes its picture off the task. The first
// removal changes nothing there, since the copy of the other day still has the picture; the second
// clears the task and the store. The task itself stays completed.
test('what the client takes back herself is nowhere to be seen any more, once its copy is deleted too', async () => {
  for (const day of ['2025-03-01', '2025-03-02'])
    await coach.call('newPhotosForClient', 'eva', null, 'evaPhoto', null, 'evaTask', new Date(day))
  await weigh(80, '2025-03-01')
  const eva = await backend.open('eva')
  const removePhotos = () => eva.call('removePhotosForClient', { clientId: 'eva', ...evolution().photos![0] })
  await removePhotos()
  expect(records().Images.count({ _id: 'evaPhoto' })).toBe(1)
  expect(records().CalEvents.get('evaTask')).toMatchObject({ photo: { side: 'evaPhoto' } })
  await removePhotos()
  await eva.call('removeCheckForClientByCheck', 'eva', evolution().checks![0]!)
  expect([evolution().photos, evolution().checks, records().Images.count({ _id: 'evaPhoto' })]).toEqual([
    [],
    [],
    0,
  ])
  expect(records().CalEvents.get('evaTask')).toMatchObject({ completed: true })
  expect(records().CalEvents.get('evaTask')).not.toHaveProperty('photo')
})

// The waist of 29 is deleted from Hugo's task, which leaves it completed but empty. An entry for
// the day before does not touch it. Of the two for its own day, 92 fills the task, and 93 then
// finds no empty one and stands alone.
test('what is entered anew for the day of a task from which it was deleted answers that task', async () => {
  const task = (of: string) => records().CalEvents.get(`${of}Task`)
  const day = new Date(dayIn('UTC', task('eva')!.date))
  const measure = (askedBy: string | false, waist: number, date = day) =>
    coach.call('newBodyStats', 'hugo', askedBy, { waist }, date)
  await measure('hugoTask', 29)
  const [wrong] = records().Clients.get('hugo')!.evolution!.checks!
  await coach.call('removeCheckForClientByCheck', 'hugo', wrong!)
  await measure(false, 91, new Date(+day - dayMs))
  expect(task('hugo')).not.toHaveProperty('result')
  for (const waist of [92, 93]) await measure(false, waist)
  expect(task('hugo')).toMatchObject({ result: { waist: 92 } })

  const eva = await backend.open('eva')
  await backend.service.run(({ store }) =>
    store.Images.insert({ _id: 'right', meta: { type: 'bodyPhoto', clientId: 'eva' } } as StoredFile),
  )
  // The same with photos, entered and deleted by the client herself: the new set names no task,
  // yet lands on the emptied one.
  await eva.call('newPhotosForClient', 'eva', 'evaPhoto', null, null, 'evaTask', day)
  await eva.call('removePhotosForClient', { clientId: 'eva', id: evolution().photos![0]!.id })
  await eva.call('newPhotosForClient', 'eva', 'right', null, null, false, day)
  expect(task('eva')).toMatchObject({ photo: { front: 'right' } })
})

// The calls are wrapped in functions because the table is built before `beforeEach` has set
// `coach`. A date two days ahead lies in the future in every time zone.
test.each<[string, () => Promise<unknown>, string]>([
  ['another client’s task', () => coach.call('newBodyStats', 'eva', 'hugoTask', {}, null), 'not-found'],
  [
    'another client’s photo',
    () => coach.call('newPhotosForClient', 'eva', 'hugoPhoto', null, null, null, null),
    'not-found',
  ],
  [
    'a set without photos',
    () => coach.call('newPhotosForClient', 'eva', null, '', null, null, null),
    'invalid-argument',
  ],
  [
    'a day to come',
    () => coach.call('newBodyStats', 'eva', false, {}, new Date(Date.now() + 2 * dayMs)),
    'date-in-future',
  ],
  [
    'a check without a measure',
    () => coach.call('newBodyStats', 'eva', false, { waist: 0 }),
    'nothing-measured',
  ],
  ['a weight of 6500 kg', () => weigh(6500, '2025-03-01'), 'invalid-argument'],
  ['a waist of -5 cm', () => coach.call('newBodyStats', 'eva', false, { waist: -5 }), 'invalid-argument'],
  [
    'a metric beyond its unit',
    () => coach.call('newMetricForClient', 'eva', { name: 'Fat', unit: '%', goal: '20', current: '9999' }),
    'invalid-argument',
  ],
  ['deleting the weight', () => coach.call('removeMetricForClient', 'eva', weight), 'not-allowed'],
  [
    'an award that is not reached',
    () => coach.call('sendAwardToCli', 'eva@x.test', { _id: 'workout-1' }, ''),
    'not-found',
  ],
])('%s is refused', (_, call, reason) => expect(call()).rejects.toMatchObject({ reason }))

// The second check is again the only one, so the count reaches 1 twice, yet the award is listed
// once. The other recipient given to `sendAwardToCli` gets no mail.
test('an award is earned once, and mailed to the client alone', async () => {
  await weigh(80, '2025-03-01')
  await removeNewest()
  await weigh(81, '2025-03-02')
  expect(records().Clients.get('eva')!.achievements).toMatchObject([{ achievementId: 'bodyStats-1' }])
  await coach.call('sendAwardToCli', 'eva@x.test', { _id: 'bodyStats-1' }, 'other@x.test')
  expect(backend.service.hidden.Mails.find()).toMatchObject([
    {
      to: 'eva@x.test',
      subject: 'You did it: First measurements',
      html: expect.stringContaining('/img/achievements/bodyStats-1.png') as string,
    },
  ])
})

// Of the eleven workouts, w1 to w8 count at the start: w0 is deleted, w9 and w10 are still open.
// Finishing w9 makes nine, enough for the first award only, and w10 makes ten. If deleted or
// planned ones counted, the second award would come one workout early.
test('finished workouts earn their awards; what is planned or deleted does not count', async () => {
  const finish = (_id: string) =>
    backend.service.run((context) => completeTask(context, context.store.CalEvents.get(_id)!, {}))
  const earned = () =>
    records()
      .Clients.get('eva')!
      .achievements?.map(({ achievementId }) => achievementId)
  await backend.service.run(({ store, now }) => {
    for (let place = 0; place < 11; place++) {
      const state = { completed: place < 9, removed: place === 0 }
      store.CalEvents.insert({
        _id: `w${place}`,
        clientId: 'eva',
        type: 'workout',
        date: now,
        ...state,
      } as never)
    }
  })
  await finish('w9')
  expect(earned()).toEqual(['workout-1'])
  await finish('w10')
  expect(earned()).toEqual(['workout-1', 'workout-10'])
})
