/*
 * Checks that what a client has entered stays with the right exercise while the plan around it
 * changes. Small builders make stored workouts and edited plans; `replanned` or `withEntries` lays
 * the recorded results over the plan, and the assertions read the ids, weights, statuses and
 * `unplanned` marks that come out. The later tests go on to `withBothEntries`, which brings a base
 * and the entries of two devices onto one common list before it compares them set by set.
 */
import { expect, test } from 'vitest'
import { formatWorkoutExercisesIds } from '../training/workoutItems'
import type { SimpleItem, SupersetItem, WorkoutItem } from '../training/workouts'
import { replanned, withBothEntries, withEntries, withoutEmptied } from './replanning'
import { workoutCompliance } from './result'
import { setAt, withSet } from './sets'

// The superset is found by its own id and gets its status back from there. A member is found by
// that id together with its own, so the result of `plank_0` moves with it from the first place to
// the second.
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
 * Only one set is planned, so a single weight makes the exercise completed. Without a weight it is
 * pending and has no `result` field.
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

// Two entries of one exercise are told apart by the rest of their plan, here the target. When the
// first goes, the squat with the target 5 takes 100, and the one with 40 is kept in front of it
// because it holds a result. When one is changed, 3 fits no stored target and takes the squat that
// is left over.
test.each([
  ['the first goes', ['5'], ['40', '100']],
  ['they change places', ['5', '12'], ['100', '40']],
  ['one is changed', ['12', '3'], ['40', '100']],
  ['a third comes first', ['20', '12', '5'], [undefined, '40', '100']],
])('an exercise that comes twice keeps each result when %s', (_, targets, weights) => {
  const stored = {
    name: 'Legs',
    description: '',
    exercises: [squat('squat', '12', '40'), squat('squat_1', '5', '100')],
  }
  // Ids are numbered by the new place. When the first goes, the squat with the target 5 is called
  // `squat`, the id under which 40 is stored, so matching by id would give it the wrong result.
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

  // Nothing is recorded for `pair` itself, so its status is derived: completed, because both
  // members come from completed exercises.
  const grouped = replanned(done, { ...done, exercises: [pair] })
  expect(grouped.exercises).toMatchObject([
    { status: 'completed', supersetExercises: done.exercises.map(({ result }) => ({ result })) },
  ])
  // Members carry the status of their superset, which makes both exercises completed again.
  expect(replanned(grouped, { ...done, exercises: [squat('squat', '12'), squat('row', '5')] })).toEqual(done)
})

/**
 * Fewer weights than `sets` leave the exercise pending; with none it has no result either.
 */
const exercise = (name: string, sets: number, ...weights: string[]): SimpleItem => ({
  ...squat(name, '5'),
  sets,
  ...(weights.length > 0 && { result: { sets: weights.map((weight) => ({ reps: '5', weight })) } }),
  status: weights.length >= sets ? 'completed' : 'pending',
})
const workoutOf = (...exercises: WorkoutItem[]) => ({ name: 'Legs', description: '', exercises })

test.each([
  ['taken out', [exercise('row', 1)], ['squat unplanned', 'press unplanned', 'row']],
  [
    'replaced',
    [exercise('lunge', 4), exercise('row', 1)],
    ['squat unplanned', 'press unplanned', 'lunge', 'row'],
  ],
  ['moved behind others', [exercise('row', 1), exercise('squat', 4)], ['row', 'squat', 'press unplanned']],
])('what was done stays when it is %s, and only that', (_, plan, left) => {
  // Squat is completed, press is begun and pull is untouched, so pull leaves no trace. A kept
  // exercise goes behind the last planned one that was recorded before it: press follows squat
  // where squat has only moved, but comes before the whole plan where squat is gone too.
  const done = workoutOf(exercise('squat', 2, '80', '90'), exercise('press', 3, '40'), exercise('pull', 3))
  const named = (items: WorkoutItem[]) =>
    items.map((item) => `${(item as SimpleItem).exerciseId}${'unplanned' in item ? ' unplanned' : ''}`)
  const after = replanned(done, workoutOf(...plan))
  expect(named(after.exercises)).toEqual(left)
  // The same where the coach has changed the plan before the result came.
  expect(named(withEntries(workoutOf(...plan), done.exercises))).toEqual(left)

  const weights = (items: WorkoutItem[]) =>
    items.flatMap((item) => (item as SimpleItem).result?.sets.map(({ weight }) => weight) ?? []).toSorted()
  // Sorted, because the order differs between the cases: no set may be lost or appear twice.
  expect(weights(after.exercises)).toEqual(['40', '80', '90'])
  // Taken back into the plan, it is the same exercise again.
  expect(replanned(after, done)).toEqual(done)
})

test('an exercise that is no longer planned counts where it was done, and goes with its last set', () => {
  const plan = workoutOf(exercise('row', 1))
  const entered = withEntries(plan, [exercise('squat', 1, '80'), exercise('press', 3, '40')])
  // Squat counts 1 of 1 and row 0 of 1. Press was begun but is neither planned nor completed, so
  // its three sets are left out: 1 of 2 is 50.
  expect(workoutCompliance(entered)).toBe(50)
  const emptied = withEntries({ exercises: entered }, [exercise('squat', 1, ''), exercise('press', 3, '40')])
  expect(withoutEmptied(emptied)).toHaveLength(3)
})

test('a superset that is dissolved or taken out leaves what was done of it', () => {
  const member = (supersetExerciseId: string, weight?: string) => ({
    supersetExerciseId,
    supersetName_provisional: supersetExerciseId,
    supersetTarget: '',
    ...(weight && { result: { sets: [{ reps: '5', weight }] } }),
  })
  const pair: SupersetItem = {
    type: 'superset',
    exerciseId: 'pair',
    rounds: 2,
    status: 'pending',
    supersetExercises: [member('row_1', '60'), member('press_0')],
  }
  // Row becomes a simple exercise, and the two rounds of the superset become its planned sets.
  // Press has no entry and is dropped.
  expect(replanned(workoutOf(pair), workoutOf()).exercises).toMatchObject([
    { type: 'simple', exerciseId: 'row_1', sets: 2, unplanned: true, result: { sets: [{ weight: '60' }] } },
  ])
  expect(
    replanned(workoutOf(pair), workoutOf({ ...pair, supersetExercises: [member('press_0')] })).exercises,
  ).toMatchObject([{ type: 'superset' }, { exerciseId: 'row_1', unplanned: true }])
})

const threeSets = (...ids: string[]) =>
  formatWorkoutExercisesIds(ids.map((id) => ({ ...squat(id, '5'), sets: 3 })))
/**
 * Fills the third set alone. Where the plan was cut to one set, it lies beyond the planned ones.
 */
const lastSet = (items: WorkoutItem[], position: number, weight: string) =>
  withSet(items, { position, set: 2 }, { reps: '5', weight })

test.each([
  ['it gets fewer sets', ['squat', 'row'], [squat('squat', '5'), squat('row', '5')], 1],
  ['it came twice, and is taken out', ['squat', 'row', 'row'], threeSets('squat'), 2],
])('what two devices have entered of an exercise stays when %s meanwhile', (_what, ids, exercises, at) => {
  const [one, other] = [lastSet(threeSets(...ids), 0, '40'), lastSet(threeSets(...ids), at, '60')]
  const plan = { name: '', description: '', exercises }
  // The outcome must not depend on which device was stored first.
  for (const [ours, theirs] of [
    [one, other],
    [other, one],
  ] as const) {
    // The entries of one device are stored when the plan is edited; those of the other, made by
    // the old plan, arrive afterwards. With an empty base, any filled set counts as changed.
    const stored = replanned({ ...plan, exercises: theirs }, plan)
    const { items, clashes } = withBothEntries(stored, [], ours, stored.exercises)
    const weights = items.flatMap((_item, position) => setAt(items, { position, set: 2 }).weight || [])
    expect([weights, clashes]).toEqual([['40', '60'], []])
  }
})

test('where two devices clash, each has its own set also when an exercise before it was taken out', () => {
  const ours = lastSet(lastSet(threeSets('row', 'squat'), 0, '40'), 1, '70')
  const exercises = lastSet(threeSets('squat'), 0, '60')
  const { items, theirs, clashes } = withBothEntries({ exercises }, [], ours, exercises)
  // Squat is second in `ours` but first in `exercises`. Row is kept in front of it, so the clash
  // is at position 1, which fits the returned lists and not the stored one.
  expect(clashes.map((at) => [setAt(items, at).weight, setAt(theirs, at).weight])).toEqual([['70', '60']])
})
