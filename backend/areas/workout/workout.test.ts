import { afterEach, beforeEach, expect, test } from 'vitest'
import type { NewTask, TaskOf } from '@/records/planning'
import { addExercise, type SimpleItem } from '@/records/training'
import { withSet } from '@/records/workout'
import { addTask } from '@backend/areas/planning/writing'
import { dayMs, type Context } from '@backend/engine'
import { addAccount, addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { refused } from '@backend/testing/refused'

function fill(context: Context): void {
  const { store, now } = context
  addStaff(context, 'coach')
  for (const _id of ['eva', 'luis']) {
    addAccount(context, _id, 'client')
    const personalData = { name: _id, surname: '', email: '' }
    store.Clients.insert({
      _id,
      userId: _id,
      createdAt: now,
      personalData,
      subscriptionData: { professionalId: 'coach' },
    })
    const file = { name: 'a.jpg', size: 1, extension: 'jpg', mime: 'image/jpeg', owner: _id, team: 'coach' }
    store.Images.insert({
      _id: `of-${_id}`,
      ...file,
      meta: { type: 'resultWorkoutPhoto', clientId: _id, createdAt: now },
    })
  }
}

let backend: Awaited<ReturnType<typeof startTestBackend>>
let eva: TestPage
let coach: TestPage
beforeEach(async () => {
  backend = await startTestBackend(fill)
  eva = await backend.open('eva')
  coach = await backend.open('coach')
})
afterEach(() => backend.stop())

const comment = { comment: 'My knee', date: new Date(), readed: false }
const [squat, row] = ['back-squat', 'barbell-row'].map(
  (_id) => ({ ...addExercise([], { _id, name: _id })[0], sets: 1 }) as SimpleItem,
)
const set = { reps: '10', weight: '12.5' }
const entered = withSet([squat!, row!], { position: 0, set: 0 }, set)
const general = { comments: ' Good ', rpe: '7', rate: 4, dateCompleted: '2026-03-01' }

async function place(inDays = 0, fields: object = {}) {
  const workout = { name: 'Legs', description: '', exercises: [{ ...squat, comment }, row] }
  const date = new Date(Date.now() + inDays * dayMs)
  const task = {
    type: 'workout',
    clientId: 'eva',
    professionalId: 'coach',
    title: 'Legs',
    date,
    workout,
    ...fields,
  }
  let id = ''
  await backend.service.run((context) => void (id = addTask(context, task as NewTask)._id))
  return { id, stored: () => backend.service.records.CalEvents.get(id) as TaskOf<'workout'> }
}

test('a result is stored with the coach’s plan and the stored comments, and can be taken back', async () => {
  const { id, stored } = await place()
  const planned = stored()
  const forged = entered.map((item) => ({ ...item, notes: 'Take it easy' }))
  await eva.call('setWorkoutResults', id, forged, general, ['of-eva'], true, true)

  expect(stored()).toMatchObject({ completed: true, shareWithGroup: null })
  expect(stored().completedByProfessional).toBeUndefined()
  expect(stored().workout).toMatchObject({
    exercises: [{ status: 'completed', notes: '', comment, result: { sets: [set] } }, { status: 'pending' }],
    images: ['of-eva'],
    resultGeneral: { ...general, dateCompleted: new Date('2026-03-01T00:00Z'), compliance: 50 },
  })

  await coach.call('setWorkoutResults', id, entered, general, ['of-eva'], null)
  expect(stored().completedByProfessional).toBe(true)

  const reset = await eva.call('resetWorkoutResults', { _id: id })
  expect({ ...reset, updatedAt: planned.updatedAt }).toEqual(planned)
})

test('a result is refused with another client’s photo, a weight below zero, or for another kind of task', async () => {
  const { id, stored } = await place()
  await refused(coach.call('setWorkoutResults', id, entered, general, ['of-luis'], null), 'file-not-found')
  const negative = withSet(entered, { position: 0, set: 0 }, { reps: '1', weight: '-5' })
  await refused(eva.call('setWorkoutResults', id, negative, general, [], null), 'invalid-argument')
  expect(stored().completed).toBe(false)
  const cardio = await place(0, { type: 'cardio' })
  await refused(eva.call('setWorkoutResults', cardio.id, [], general, [], null), 'invalid-argument')
})

test('a client gets, and does, only the tasks of the days that are shown to him', async () => {
  const [near, far] = [await place(2), await place(5)]
  const message = await place(1, { type: 'programMsg', msgText: 'Surprise' })
  for (const id of [near.id, far.id, message.id, '']) await eva.subscribe('calEventOfClient', id)
  const got = () => [near, far, message].map(({ id }) => !!eva.records.CalEvents.get(id))
  expect(got()).toEqual([true, true, false])

  await coach.call('visibleDaysProgram', 3)
  await expect.poll(got).toEqual([true, false, false])
  await refused(eva.call('setWorkoutResults', far.id, entered, general, [], null))
  await eva.subscribe('exercisesOfCalEvent', far.id)
  expect(eva.records.Exercises.all()).toEqual([])
  await eva.subscribe('exercisesOfCalEvent', near.id)
  expect(eva.records.Exercises.all()).toHaveLength(2)

  await backend.moveClock({ days: 3 })
  await expect.poll(got).toEqual([true, true, false])
})

test('a sheet is mailed to the stored address as plain words', async () => {
  const markup =
    '<h1>Legs</h1><div><strong>Squat &amp; row</strong><div>3 sets</div><img src="x" onerror="a()"></div>'
  await eva.call(
    'sendPrint',
    { _id: 'eva', personalData: { email: 'other@else.test' } } as never,
    {},
    markup,
    'Legs',
  )
  const [mail] = backend.service.hidden.Mails.all()
  expect(mail!.to).toBe(backend.service.records.Users.get('eva')!.emails[0]!.address)
  expect(mail!.text).toContain('\n\nLegs\n\nSquat & row\n3 sets\n\n')
})
