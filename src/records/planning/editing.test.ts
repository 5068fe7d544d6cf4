/*
 * Pins down which day a stored date stands for, and what becomes of a client's results when a
 * workout is edited. `replanned` takes the stored workout first and the edited one second. The
 * edited exercises carry no results, so each one expected afterwards must come from the stored
 * workout.
 */
import { expect, test } from 'vitest'
import type { SimpleItem, SupersetItem } from '../training/workouts'
import { executionDay, replanned } from './editing'

// Midnight in UTC is still 18:00 on 4 January in Mexico City, and noon in Auckland is 23:00 UTC on
// 4 January. Neither the zone's day nor the UTC day alone is right for all rows.
test.each([
  ['a workout’s day, west of UTC', 'America/Mexico_City', '2026-01-05T00:00Z'],
  ['a video’s noon in Madrid', 'Europe/Madrid', '2026-01-05T12:00+01:00'],
  ['a video’s noon in Auckland’s summer', 'Pacific/Auckland', '2026-01-05T12:00+13:00'],
])('the day of execution: %s', (_, zone, date) => {
  expect(executionDay(zone, new Date(date))).toBe('2026-01-05')
})

test('the members of a superset keep their results when they change places', () => {
  const member = (id: string) => ({
    supersetExerciseId: id,
    supersetName_provisional: id,
    supersetTarget: '',
  })
  const workoutOf = (status: string, supersetExercises: SupersetItem['supersetExercises']) => ({
    name: 'Core',
    description: '',
    exercises: [{ type: 'superset' as const, exerciseId: 'pair', rounds: 3, status, supersetExercises }],
  })
  const done = { ...member('plank_0'), result: { sets: [{ reps: '1', weight: '' }] } }

  expect(
    replanned(
      workoutOf('completed', [done, member('row_1')]),
      workoutOf('pending', [member('row_1'), member('plank_0')]),
    ),
  ).toEqual(workoutOf('completed', [member('row_1'), done]))
})

/**
 * The weight shows from which stored exercise a result was taken; giving one also makes the
 * exercise completed.
 */
const squat = (exerciseId: string, target: string, weight?: string): SimpleItem => ({
  type: 'simple',
  exerciseId,
  name_provisional: 'Squat',
  sets: 1,
  target,
  rest: '60',
  notes: '',
  status: weight ? 'completed' : 'pending',
  ...(weight && { result: { sets: [{ reps: target, weight }] } }),
})

// Targets are those after the edit, weights the results expected. In the third row, 3 matches no
// stored target, so that exercise gets the result left over, 100. In the last, 12 and 5 claim both
// results and 20 gets none.
test.each([
  ['the first goes', ['5'], ['100']],
  ['they change places', ['5', '12'], ['100', '40']],
  ['one is changed', ['12', '3'], ['40', '100']],
  ['a third comes first', ['20', '12', '5'], [undefined, '40', '100']],
])('an exercise that comes twice keeps each result when %s', (_, targets, weights) => {
  const stored = {
    name: 'Legs',
    description: '',
    exercises: [squat('squat', '12', '40'), squat('squat_1', '5', '100')],
  }
  // Ids are given anew by place: once the first has gone, the exercise with target 5 is called
  // `squat`, the stored id of the other one. The id alone would bring the wrong result.
  const edited = targets.map((target, place) => squat(place ? `squat_${place}` : 'squat', target))
  const exercises = replanned(stored, { ...stored, exercises: edited }).exercises as SimpleItem[]
  expect(exercises.map(({ result }) => result?.sets[0]!.weight)).toEqual(weights)
})

test('results follow exercises into a superset and out of it again', () => {
  const done = {
    name: 'Legs',
    description: '',
    exercises: [squat('squat', '12', '40'), squat('row', '5', '60')],
  }
  // These ids end in a place that the stored ids lack, so `squat_0` has to find `squat`.
  const supersetExercises = ['squat_0', 'row_1'].map((supersetExerciseId) => ({
    supersetExerciseId,
    supersetName_provisional: '',
    supersetTarget: '',
  }))
  const pair: SupersetItem = {
    type: 'superset',
    exerciseId: 'pair',
    rounds: 1,
    status: 'pending',
    supersetExercises,
  }

  const grouped = replanned(done, { ...done, exercises: [pair] })
  expect(grouped.exercises).toMatchObject([
    { status: 'completed', supersetExercises: done.exercises.map(({ result }) => ({ result })) },
  ])
  expect(replanned(grouped, { ...done, exercises: [squat('squat', '12'), squat('row', '5')] })).toEqual(done)
})
