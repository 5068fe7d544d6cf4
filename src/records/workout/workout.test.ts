/*
 * Checks how sets are entered, ticked, measured and merged, mostly on one shared `plan`. Entries
 * go in through `withSet`, which also decides the status of the item, and are read back with
 * `setAt`, `statuses` or `workoutCompliance`. The functions under test return new lists, so `plan`
 * stays as it was built and each test can start from it. Tables cover the reading of typed
 * numbers, targets, durations and the choice to share.
 */
import { expect, test } from 'vitest'
import { convertMeasure, readMeasure } from '../figures/units'
import {
  addBlock,
  addExercise,
  makeSuperset,
  type BlockItem,
  type SimpleItem,
  type SupersetItem,
  type WorkoutItem,
} from '../training'
import { withEntries } from './replanning'
import { allDoneUnlessTicked, effortBand, sharingOf, timeSpent, wholeTime, workoutCompliance } from './result'
import {
  cleanResultSets,
  enteredByBoth,
  emptySet,
  repsOf,
  setAt,
  tickedAt,
  toggled,
  weightOf,
  withSet,
  type SetPlace,
} from './sets'

const planOf = (...ids: string[]) =>
  ids.reduce<WorkoutItem[]>((items, _id) => addExercise(items, { _id, name: _id }), [])
/** A squat, the squat again, a superset of two, and a block; three sets or rounds each. */
const plan = addBlock(makeSuperset(planOf('squat', 'squat', 'row', 'curl'), ['row', 'curl']))
const ten = { reps: '10', weight: '20' }
const statuses = (items: WorkoutItem[]) => items.map(({ status }) => status === 'completed')
/**
 * Fills all three sets of an exercise or, with `member`, that member's three rounds. Without
 * `member`, a superset gets them in its first one.
 */
const filled = (items: WorkoutItem[], at: Omit<SetPlace, 'set'>, set = ten) =>
  [0, 1, 2].reduce((list, place) => withSet(list, { ...at, set: place }, set), items)

// Repetitions are the leading digits, so "1e30" gives 1, while as a weight it is read as a number
// and capped at 99999. A minus sign or an empty text gives no weight before any conversion is
// tried.
test.each([
  ['12,5', '12', '12.5', '5.67'],
  ['100', '100', '100', '45.36'],
  ['-5', '', '', ''],
  ['-', '', '', ''],
  ['', '', '', ''],
  ['abc', '', '0', '0'],
  ['1e30', '1', '99999', '99999'],
])('"%s" is stored as "%s" repetitions, "%s" kg, or from pounds "%s"', (typed, ...stored) => {
  const pounds = (text: string) => convertMeasure(text, 'lb', 'kg')
  expect([repsOf(typed), weightOf(typed, readMeasure), weightOf(typed, pounds)]).toEqual(stored)
})

test('a set lands in its own place, and an item is done when every set has an entry', () => {
  const half = filled(filled(plan, { position: 1 }), { position: 2, member: 1 })
  expect(statuses(half)).toEqual([false, true, false, false])
  expect([0, 1].map((member) => setAt(half, { position: 2, member, set: 2 }).reps)).toEqual(['', '10'])
  // The first squat has 0 of 3 sets, the second 3 of 3, and the superset 3 of 6, since each member
  // counts its own rounds: 6 of 12. The block doesn't count beside exercises.
  expect(workoutCompliance(half)).toBe(50)

  const whole = filled(half, { position: 2, member: 0 })
  expect(statuses(whole)).toEqual([false, true, true, false])
  // Emptying one set is enough to make a completed item pending again.
  expect(statuses(withSet(whole, { position: 1, set: 0 }, { reps: '', weight: '' }))[1]).toBe(false)
})

// Entered repetitions win over the target. A range, a word or a time gives no single number, so 0
// is recorded.
test.each([
  ['8', '', '8'],
  [' 12 reps', '', '12'],
  ['12', '5', '5'],
  ['8-12', '', '0'],
  ['Max', '', '0'],
  ['30 s', '', '0'],
])('with the target "%s" and "%s" entered, a tick records %s repetitions', (target, reps, recorded) => {
  const [squat, , superset] = plan as [SimpleItem, SimpleItem, SupersetItem]
  const members = superset.supersetExercises.map((member) => ({ ...member, supersetTarget: target }))
  const items = [
    { ...squat, target },
    { ...superset, supersetExercises: members },
  ]
  // A simple exercise and a member of a superset keep their targets in different fields, so both
  // are tried.
  for (const at of [
    { position: 0, set: 1 },
    { position: 1, member: 1, set: 1 },
  ]) {
    const entered = withSet(items, at, { reps, weight: '40' })
    expect(tickedAt(entered, at)).toEqual({ reps: recorded, weight: '40' })
  }
})

test('a simple workout is all done unless exercises were ticked', () => {
  expect(statuses(allDoneUnlessTicked(toggled(plan, 1)))).toEqual([false, true, false, false])
  // Only the block is ticked here. Blocks aren't measured while there are exercises, so this
  // counts as nothing ticked and the whole list is completed.
  expect(statuses(allDoneUnlessTicked(toggled(plan, 3)))).toEqual([true, true, true, true])
  expect(toggled(toggled(plan, 1), 1)).toEqual(plan)
})

test('a workout of blocks is measured by those with a text, without headings and empty supersets', () => {
  const blocks = ['', 'Run 5 km', 'Stretch'].map((descriptionBlock, place): BlockItem => ({
    type: 'block',
    blockId: `block${place}`,
    titleBlock: 'Part',
    descriptionBlock,
    status: 'pending',
  }))
  const [superset] = makeSuperset(planOf('row'), ['row']) as [SupersetItem]
  const one = toggled([...blocks, { ...superset, supersetExercises: [] }], 1)
  // Two blocks have a text and each counts as one set, so one tick is 50 percent. The superset has
  // no members, otherwise it would be measured in place of the blocks.
  expect([one, toggled(one, 2)].map(workoutCompliance)).toEqual([50, 100])
  expect(statuses(allDoneUnlessTicked(one))).toEqual([false, true, false, false])
})

test('the team edits zeros only in what was done, and keeps sets that were ticked without numbers', () => {
  const done = filled(plan, { position: 0 }, { reps: '8', weight: '' })
  const begun = withSet(done, { position: 2, set: 0 }, { reps: '5', weight: '0' })
  // The superset is still pending, so the 0 beside 5 repetitions is blanked. A set of two zeros
  // would lose its only sign of having been ticked, and is left alone.
  const cleaned = cleanResultSets(withSet(begun, { position: 2, set: 1 }, { reps: '0', weight: '0' }))
  expect([0, 2].map((position) => setAt(cleaned, { position, set: 0 }))).toEqual([
    { reps: '8', weight: '0' },
    { reps: '5', weight: '' },
  ])
  expect(setAt(cleaned, { position: 2, set: 1 })).toEqual({ reps: '0', weight: '0' })
})

test('what was entered in two places is brought together', () => {
  const five = { reps: '5', weight: '' }
  const entered = (sets: number[], set = five, items = plan) =>
    sets.reduce((list, place) => withSet(list, { position: 0, set: place }, set), items)
  const theirs = entered([0], ten, filled(plan, { position: 1 }))
  const { items, clashes } = enteredByBoth(plan, entered([1, 2]), theirs)
  expect([0, 1, 2].map((set) => setAt(items, { position: 0, set }).reps)).toEqual(['10', '5', '5'])
  // Neither side had finished the first squat, but together its three sets are filled, so its
  // status is worked out anew. The second squat was changed by them alone and takes their status.
  expect([statuses(items), clashes]).toEqual([[true, true, false, false], []])
  // A block has no sets to compare; its status comes from the side that changed it.
  expect(statuses(enteredByBoth(plan, entered([1]), toggled(plan, 3)).items)).toEqual([
    false,
    false,
    false,
    true,
  ])

  // A correction can also take something away, and theirs may say the same.
  const corrected = enteredByBoth(theirs, entered([0], emptySet, theirs), entered([1], ten, theirs))
  // Our empty set differs from the base and theirs doesn't, so the removal wins. In the second set
  // it is the other way round.
  expect([0, 1].map((set) => setAt(corrected.items, { position: 0, set }).reps)).toEqual(['', '10'])
  // Both sides changed the first two sets, to different values. The third is empty on both and is
  // no clash.
  expect(enteredByBoth(plan, entered([0, 1]), entered([0, 1], ten)).clashes).toMatchObject([
    { set: 0 },
    { set: 1 },
  ])
  expect(enteredByBoth(plan, entered([0]), entered([0])).clashes).toEqual([])
})

test('entries follow their exercise when the coach edits the plan meanwhile', () => {
  const comment = { comment: 'Knee', date: new Date(), readed: false }
  const [press, squat] = planOf('press', 'squat') as SimpleItem[]
  const stored = { name: '', description: '', exercises: [press!, { ...squat!, target: '5', comment }] }
  // Squat was entered in first place and is found in second, although its target has changed.
  // Target and comment come from the stored plan; row has no entry and isn't added.
  expect(withEntries(stored, filled(planOf('squat', 'row'), { position: 0 }))).toEqual([
    press,
    { ...squat, target: '5', comment, status: 'completed', result: { sets: [ten, ten, ten] } },
  ])
})

test('efforts fall into three bands, and a duration is cut, not rounded', () => {
  expect([5, 6, 8, 9].map(effortBand)).toEqual([1, 2, 2, 3])
  // 3723.7 seconds are 1 hour, 2 minutes and 3.7 seconds.
  expect(timeSpent(3_723_700)).toEqual({ hours: '1', minutes: '2', seconds: '3' })
})

// Empty fields count as 0 when the time is converted: 5 hours and 99 minutes become 6:39:0. With
// minutes and seconds both below 60 the input is returned as typed, blanks included.
test.each([
  ['5:99:', '6:39:0'],
  [':90:', '1:30:0'],
  [':59:75', '1:0:15'],
  [':45:', ':45:'],
])('a workout of %s took %s', (typed, whole) => {
  const [hours = '', minutes = '', seconds = ''] = typed.split(':')
  expect(Object.values(wholeTime({ hours, minutes, seconds })).join(':')).toBe(whole)
})

// Null means that there is no group at all. With a group the answer is true or false, and the wish
// counts only where `clientPublications` is set.
test.each([
  [{}, true, null],
  [{ communityOriginName: 'Runners' }, true, false],
  [{ communityOriginName: 'Runners', clientPublications: true }, true, true],
  [{ communityOriginName: 'Runners', clientPublications: true }, null, false],
])('%o with the wish %s is shared: %s', (task, wish, kept) => expect(sharingOf(task, wish)).toBe(kept))
