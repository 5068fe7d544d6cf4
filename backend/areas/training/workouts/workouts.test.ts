/*
 * Runs the workout methods against a test backend, from storing and refusing plans to copying,
 * naming, deleting and listing them. All tests share that backend and its three open pages, so
 * workouts stay stored from one test to the next. New tests need names that don't collide with
 * those already used by the same caller.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { addExercise, makeSuperset, type WorkoutContent } from '@/records/training'
import { addLibraryTeam, startTestBackend, type TestPage } from '@backend/testing'

let backend: Awaited<ReturnType<typeof startTestBackend>>
let ann: TestPage, carl: TestPage, rob: TestPage

beforeAll(async () => {
  backend = await startTestBackend((context) => {
    addLibraryTeam(context)
    // Carl's language is what makes the copy's name end in `copia` further down.
    context.store.Users.update('carl', { 'profile.language': 'es' })
  })
  ;[ann, carl, rob] = [await backend.open('ann'), await backend.open('carl'), await backend.open('rob')]
})
afterAll(() => backend.stop())

/**
 * The samples come from the functions that build real plans, so they carry the fields the backend
 * expects. Tests spread them and change only what they are about.
 */
const [squat] = addExercise([], { _id: 'squat', name: 'Squat' })
const [superset] = makeSuperset([squat!], ['squat'])
const workout = (name: string, exercises: unknown[] = [squat]) =>
  ({ name, description: 'Heavy', exercises }) as WorkoutContent
const stored = (id: string) => backend.service.records.Workouts.get(id)!

test('only the plan is stored: whole rounds, no gaps, no results, no claims to ownership', async () => {
  const done = { ...squat, result: { sets: [{ reps: '5', weight: '80' }] } }
  // Everything the backend must drop or replace is sent at once: results, a gap, a fraction of a
  // round, and a foreign id, owner and public flag. The 2.7 rounds are cut to 2, not rounded to 3.
  const sent = {
    ...workout('Legs', [done, null, { ...superset, rounds: 2.7 }]),
    _id: 'mine',
    owner: 'rob',
    public: true,
  }
  const id = await ann.call('addWorkoutPrivate', sent)
  expect(id).not.toBe('mine')
  expect(stored(id)).toMatchObject({ owner: 'ann', team: 'ann', public: false, removed: false })
  expect(stored(id).exercises).toEqual([squat, { ...superset, rounds: 2 }])
})

// Each row breaks one rule of the item shape. For example, sets start at 1, a rest must consist of
// digits, and a picture must be a web address, a path under `/img/` or empty.
test.each([
  ['no sets', { ...squat, sets: 0 }],
  ['a rest in words', { ...squat, rest: 'long' }],
  ['a script as a picture', { ...squat, thumbnailUrl: 'javascript:alert(1)' }],
  ['a long block title', { type: 'block', blockId: 'b', titleBlock: 'x'.repeat(49) }],
  ['an unknown kind', { type: 'nap' }],
])('%s is refused', async (_, item) => {
  await expect(ann.call('addWorkoutPrivate', workout('Odd', [item]))).rejects.toMatchObject({
    reason: 'invalid-argument',
  })
})

test('a copy is its maker’s, and named in his language', async () => {
  const id = await ann.call('addWorkoutPrivate', workout('Arms'))
  const copy = await carl.call('duplicateWorkout', id)
  expect(copy).toMatchObject({ name: 'Arms - copia', owner: 'carl', team: 'ann', exercises: [squat] })
  expect(stored(copy._id)).toEqual(copy)
  expect(stored(id)).toMatchObject({ name: 'Arms', owner: 'ann' })

  const long = await ann.call(
    'duplicateWorkout',
    await ann.call('addWorkoutPrivate', workout('x'.repeat(200))),
  )
  // Sending the copy back proves that its name still fits the length limit, although the original
  // already had 200 letters. A refusal would reject the call and fail the test.
  await ann.call('updateWorkout', long, long._id)
})

test('a name is taken within one library, until its workout is deleted', async () => {
  const id = await ann.call('addWorkoutPrivate', workout('Core'))
  const taken = (page: TestPage, name: string) => page.call('isWorkoutNameTaken', name)
  // Capitals count, so `core` is free, and Rob's library isn't affected by Ann's workout.
  expect([await taken(ann, 'Core'), await taken(ann, 'core'), await taken(rob, 'Core')]).toEqual([
    true,
    false,
    false,
  ])
  expect(await rob.call('itemToOpen', 'Workouts', id)).toBeNull()
  await ann.call('removeWorkout', id)
  expect([await taken(ann, 'Core'), await ann.call('itemToOpen', 'Workouts', id)]).toEqual([false, null])
})

test('the list is searched, sorted and paged; the newest come first', async () => {
  for (const name of ['Día B', 'Día C', 'Día A', 'Other']) {
    // A day between the workouts gives each its own creation time, which makes the newest-first
    // order certain.
    await backend.moveClock({ days: 1 })
    await rob.call('addWorkoutPrivate', workout(name))
  }
  async function listed(asked: object) {
    const { state } = await rob.subscribe('workoutsPaginated', {
      limit: 2,
      search: 'dia',
      refresh: 0,
      ...asked,
    })
    // The count covers all matches, not just the page, so it stays 3 while at most two names
    // follow.
    return [state.counts!.workoutAllCount, ...state.pages!.workouts!.map((id) => stored(id).name)]
  }
  // The search finds `Día` without its accent and leaves out `Other`. Newest first gives A, C, B,
  // of which the limit keeps two.
  expect(await listed({})).toEqual([3, 'Día A', 'Día C'])
  expect(await listed({ sort: { name: -1 } })).toEqual([3, 'Día C', 'Día B'])
  expect(await listed({ sort: { name: 1 }, toSkip: 2 })).toEqual([3, 'Día C'])
})
