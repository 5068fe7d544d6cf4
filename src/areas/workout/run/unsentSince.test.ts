// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import type { TaskOf } from '@/records/planning'
import { addExercise } from '@/records/training'
import { replanned, withSet } from '@/records/workout'
import { beginRun } from './storedRun'
import { unsentSince } from './useRun'

test('a workout that was begun and finished by the coach lacks nothing, also once more sets are planned', () => {
  const workout = {
    name: 'Legs',
    description: '',
    exercises: addExercise([], { _id: 'squat', name: 'Squat' }),
  }
  const task = { _id: 'legs', workout } as unknown as TaskOf<'workout'>
  beginRun(task)
  const exercises = withSet(workout.exercises, { position: 0, set: 0 }, { reps: '10', weight: '20' })
  const done = { ...task, completed: true, workout: { ...workout, exercises } }
  expect(unsentSince(done)).toBeUndefined()
  const [squat] = workout.exercises
  const more = { ...workout, exercises: [{ ...squat, sets: 9 }] } as typeof workout
  expect(unsentSince({ ...done, workout: replanned(done.workout, more) })).toBeUndefined()
})
