/*
 * Runs the calendar's publications and its copy, move and remove methods against a test backend
 * filled with one client's tasks in May 2020. Before each test the coach subscribes to all three
 * publications for that period, so most checks read what reached the coach's page, while the copy
 * of a workout is checked in the backend's own records. The tests share the tasks by id, and each
 * starts from a fresh backend, so a removal in one doesn't reach the next.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import { freshPlan } from '@/records/nutrition'
import type { CalendarEvent, NutritionCalendarEvent, TaskOf } from '@/records/planning'
import type { SimpleItem } from '@/records/training'
import type { Context } from '@backend/engine'
import { addClientOf, addStaff, startTestBackend, type TestPage } from '@backend/testing'

/**
 * Noon UTC on a day of May 2020, since months count from 0. A day past the 31st rolls over: on(32)
 * is the 1st of June.
 */
const on = (day: number) => new Date(Date.UTC(2020, 4, day, 12))
const [first, last] = [on(1), on(31)]

const squat: SimpleItem = {
  type: 'simple',
  exerciseId: 'squat',
  name_provisional: 'Squat',
  sets: 3,
  target: '10',
  rest: '60',
  notes: '',
  status: 'pending',
}
const workout = { name: 'Leg day', description: '', exercises: [squat] }
/**
 * The same workout with everything a client leaves on it: photos, a rating, sets and a comment. A
 * copy must come out equal to the plain one above.
 */
const done = {
  ...workout,
  images: ['photo'],
  resultGeneral: { rpe: 8 },
  exercises: [
    {
      ...squat,
      status: 'completed',
      result: { sets: [{ reps: '10', weight: '40' }] },
      comment: { comment: 'Heavy', date: on(10), readed: false },
    },
  ],
}

function fill(context: Context): void {
  const { store } = context
  addStaff(context, 'coach')
  const plan = { ...freshPlan(1), _id: 'light', name: 'meals', createdAt: first, updatedAt: first }
  addClientOf(context, 'coach', 'eva', {}, { nutrition: { plan: [plan] } })
  // The professional is a colleague, not the coach who signs in, so the test of the copy can tell
  // who made it.
  const placed = (_id: string, date: Date) => ({
    ...{ _id, clientId: 'eva', professionalId: 'colleague', title: _id, date },
    ...{ completed: false, removed: false, createdAt: first, updatedAt: first },
  })
  // The first two lie exactly on the ends of the period, which must count as inside. The last two
  // must stay hidden, one because it is removed, the other because it falls a day late.
  const tasks: CalendarEvent[] = [
    { ...placed('legs', first), type: 'workout', workout: done, completed: true, shareWithGroup: true },
    { ...placed('form', last), type: 'programForm', formId: 'intake' },
    { ...placed('hike', on(9)), type: 'registerActivity', payload: {}, completed: true },
    { ...placed('gone', on(9)), type: 'bodyStats', removed: true },
    { ...placed('june', on(32)), type: 'bodyStats' },
  ]
  for (const task of tasks) store.CalEvents.insert(task)
  store.CalEventsNutrition.insert({
    ...placed('meals', on(5)),
    type: 'nutritionPlan',
    nutritionPlanId: 'light',
    repeatNutrition: 'series',
  })
  // Two reminders that differ only in id and participant, so that only the participant can keep
  // the second one out.
  for (const [_id, client] of Object.entries({ hers: 'eva', his: 'hugo' }))
    store.Reminders.insert({
      _id,
      title: '',
      date: on(7),
      allDay: true,
      duration: 0,
      participants: [client],
      owner: 'coach',
      team: 'coach',
      professionals: [],
      removed: false,
      createdAt: on(1),
    })
}

let backend: Awaited<ReturnType<typeof startTestBackend>>
let coach: TestPage

beforeEach(async () => {
  backend = await startTestBackend(fill)
  coach = await backend.open('coach')
  for (const name of ['planningCalEvents', 'planningNutrition', 'planningReminders'])
    await coach.subscribe(name, 'eva', first, last)
})
afterEach(() => backend.stop())

/**
 * Sorted, because the order in which records arrive is not what these tests are about.
 */
const shown = (name: 'CalEvents' | 'CalEventsNutrition' | 'Reminders') =>
  coach.records[name]
    .all()
    .map(({ _id }) => _id)
    .sort()

test('a period comes with both its ends, and without what is removed or inside a workout', () => {
  expect(shown('CalEvents')).toEqual(['form', 'hike', 'legs'])
  expect(shown('CalEventsNutrition')).toEqual(['meals'])
  expect(shown('Reminders')).toEqual(['hers'])
  const { workout } = coach.records.CalEvents.get('legs') as TaskOf<'workout'>
  // An exact match: the description, exercises and photos must not reach the page in the list of
  // tasks.
  expect(workout).toEqual({ name: 'Leg day', resultGeneral: { rpe: 8 } })
})

test('a copy is open, and has nothing of what the client has left on the original', async () => {
  await coach.call('duplicateCalEventByDate', 'legs', on(20), false)
  const { CalEvents } = backend.service.records
  const copy = CalEvents.findOne({ date: on(20) }) as TaskOf<'workout'>
  expect(copy).toMatchObject({ title: 'legs', completed: false, professionalId: 'coach' })
  expect(copy.workout).toEqual(workout)
  expect(copy.shareWithGroup).toBeUndefined()
  expect(CalEvents.get('legs')).toMatchObject({ workout: done })
})

// Both target dates lie in the past, which is the reason given for the form. The free activity is
// refused for its type.
test.each([
  ['form', 'form-in-the-past'],
  ['hike', 'not-allowed'],
])('the %s is not copied: %s', async (id, reason) => {
  await expect(coach.call('duplicateCalEventByDate', id, on(20), false)).rejects.toMatchObject({ reason })
})

test('a day of eating is moved, copied out of its series, and removed', async () => {
  await coach.call('updateEventNutriToClient', { date: on(6) }, 'meals')
  await coach.call('duplicateCalEventByDate', 'meals', on(8), true)
  // By date, the original on the 6th comes before the copy on the 8th.
  const [original, copy] = coach.records.CalEventsNutrition.find(
    {},
    { sort: { date: 1 } },
  ) as NutritionCalendarEvent[]
  expect(original).toMatchObject({ date: on(6), repeatNutrition: 'series' })
  expect([copy!.date, copy!.nutritionPlanId, copy!.repeatNutrition]).toEqual([on(8), 'light', undefined])
  await coach.call('removeEventNutritionToClient', { _calEventNutrition: original! })
  expect(shown('CalEventsNutrition')).toEqual([copy!._id])
})

// The form is refused to the client and so remains at the end, while the other two go.
test('the team removes any task, a client only his free activity', async () => {
  const eva = await backend.open('eva')
  await expect(eva.call('removeEventToClient', { _id: 'form' })).rejects.toMatchObject({
    reason: 'not-allowed',
  })
  await eva.call('removeEventToClient', { _id: 'hike' })
  await coach.call('removeEventToClient', { _id: 'legs' })
  expect(shown('CalEvents')).toEqual(['form'])
})
