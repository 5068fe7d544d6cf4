// @vitest-environment happy-dom
import { beforeEach, expect, test } from 'vitest'
import type { TaskOf } from '@/records/planning'
import { addExercise } from '@/records/training'
import { replanned, withSet } from '@/records/workout'
import { markRefused } from '@/shell/acts/refusedResults'
import { giveBack } from '@/shell/kit/talk'
import { connection } from '@/shell/live'
import { toJson } from '@/store'
import { beginRun, leftRun, useStoredRun } from './storedRun'
import { unsentSince } from './useRun'

// The key under which a run is stored contains the user's id, so the id is set before anything is
// stored or read.
connection.userId.value = 'eva'
beforeEach(() => localStorage.clear())

const workout = {
  name: 'Legs',
  description: '',
  exercises: addExercise([], { _id: 'squat', name: 'Squat' }),
}
const exercises = withSet(workout.exercises, { position: 0, set: 0 }, { reps: '10', weight: '20' })
const task = { _id: 'legs', workout } as unknown as TaskOf<'workout'>
const done = { ...task, completed: true, workout: { ...workout, exercises } }

test('a workout that was begun and finished by the coach lacks nothing, also once more sets are planned', () => {
  beginRun(task)
  // The run from `beginRun` has the planned items and an empty summary. Laid over the result, it
  // gives the same as a run without items, so nothing counts as unsent.
  expect(unsentSince(done)).toBeUndefined()
  const [squat] = workout.exercises
  const more = { ...workout, exercises: [{ ...squat, sets: 9 }] } as typeof workout
  expect(unsentSince({ ...done, workout: replanned(done.workout, more) })).toBeUndefined()
})

test.each([
  ['has arrived', () => {}, false],
  ['is still on its way', () => localStorage.setItem('outbox eva 1', toJson({ act: { to: 'legs' } })), true],
  ['was refused', () => markRefused('legs', true), true],
  ['was refused in an older version', () => giveBack('legs', 'Legs'), true],
])('a run whose result %s is dropped only if nothing could be lost', (_how, happen, isKept) => {
  // The second set, 8 x 20, is missing from `done`, so `unsentSince` has something to report as
  // long as the run is kept.
  const items = withSet(exercises, { position: 0, set: 1 }, { reps: '8', weight: '20' })
  // Only a run marked as `sent` can be dropped as arrived. Without `corrects` it doesn't count as
  // a correction either, which would end `unsentSince` before the comparison.
  useStoredRun('legs').value = { startDate: 0, items, summary: {}, sent: true }
  happen()
  // The order matters: `unsentSince` is what drops the run, and `leftRun` then looks at what
  // remains in the storage.
  expect([!!unsentSince(done), !!leftRun('legs')]).toEqual([isKept, isKept])
})
