/*
 * Checks the three-way merge of a run with a result from elsewhere: the value before, the run's
 * entries and the other result. The tests lay a run over a result, go on from the `continued` run
 * and lay that over the same result again, because an open question must survive this. Deciding
 * then settles only what clashes.
 */
import { expect, test, vi } from 'vitest'
import { addExercise, type WorkoutItem } from '@/records/training'
import { setAt, withSet } from '@/records/workout'
import type { Entered, Run, Summary } from './storedRun'
import { withStored } from './withStored'

// Clashes are put into words by these two functions. The simple versions let a test expect a set
// as "10 x 20".
vi.mock('../cards/exercises', () => ({
  exercisesOf: ({ name_provisional: name }: { name_provisional: string }) => [{ name }],
  setWords: ({ reps, weight }: { reps: string; weight: string }) => `${reps} x ${weight}`,
}))

const day = '2026-03-02'
const plan = addExercise([], { _id: 'squat', name: 'Squat' })
/** The plan with these sets of its one exercise, such as "10 x 20". */
const done = (...sets: string[]) =>
  sets.reduce<WorkoutItem[]>((items, words, set) => {
    const [reps = '', weight = ''] = words.split(' x ')
    return withSet(items, { position: 0, set }, { reps, weight })
  }, plan)
const result = (items: WorkoutItem[], summary: Partial<Summary> = {}): Entered => ({
  items,
  summary: { comments: '', images: [], day, ...summary },
})
const laidOver = (run: Run, theirs: Entered) =>
  withStored(run, { name: 'Legs', description: '', exercises: theirs.items }, theirs, day)

test('only what clashes is asked about, also after other sets and fields were corrected', () => {
  const left: Run = { startDate: 0, items: done('10 x 20'), summary: { comments: 'Tired' } }
  // The run has no `corrects`, so the value before is empty. The first set and the comments differ
  // on both sides and clash, while the second set, the rate and the image are only in the result
  // and are taken over.
  const theirs = result(done('12 x 25', '8 x 30'), { comments: 'Strong', rate: 4, images: ['a'] })
  // What the browser stores has no undefined fields.
  const { continued } = JSON.parse(JSON.stringify(laidOver(left, theirs))) as { continued: Run }
  const corrected: Run = {
    ...continued,
    items: withSet(continued.items, { position: 0, set: 1 }, { reps: '9', weight: '30' }),
    summary: { ...continued.summary, rate: 5 },
  }
  expect(corrected.beganBeforeResult).toBe(true)

  const again = laidOver(corrected, theirs)
  expect(again.clashes).toMatchObject([
    { mine: '10 x 20', theirs: '12 x 25' },
    { mine: 'Tired', theirs: 'Strong' },
  ])
  // Set 1 and the rate were changed after the result was taken up, from 8 to 9 and from 4 to 5, so
  // they stay although the other side wins.
  const { items, summary } = again.decided('theirs')
  expect([0, 1].map((set) => setAt(items, { position: 0, set }))).toEqual([
    { reps: '12', weight: '25' },
    { reps: '9', weight: '30' },
  ])
  expect(summary).toMatchObject({ comments: 'Strong', rate: 5, images: ['a'] })
})

test('a set beyond the plan, emptied on one device and changed on another, can be decided', () => {
  const before = result(done('5 x 5', '5 x 5', '5 x 5', '5 x 5'))
  // The run lacks the fourth set that `before` has, which counts as emptied here.
  const run: Run = { startDate: 0, corrects: before, items: done('5 x 5', '5 x 5', '5 x 5'), summary: {} }
  const theirs = result(done('5 x 5', '5 x 5', '5 x 5', '6 x 6'))
  const { continued, clashes, decided } = laidOver(run, theirs)
  expect(clashes).toHaveLength(1)
  // `continued` must keep 5 x 5 as the value before of the fourth set. With 6 x 6 there, the
  // emptied set would pass as a correction and nobody would be asked.
  expect(laidOver(continued, theirs).clashes).toHaveLength(1)
  expect(setAt(decided('theirs').items, { position: 0, set: 3 }).reps).toBe('6')
})
