/*
 * Tests the editing functions for workout items, mostly through a short notation: `list` builds
 * items from a line of words, a function changes them, and `words` writes the result back as such
 * a line. The table covers the order and ids of items, and that the given list stays unaltered.
 * The tests after it look at what the notation leaves out, such as notes, rests, comments and
 * removal marks.
 */
import { afterEach, expect, test, vi } from 'vitest'
import {
  addBlock,
  addExercise,
  addRest,
  dissolveSuperset,
  formatWorkoutExercisesIds,
  makeSuperset,
  moveItem,
  removeItems,
  toSimpleMode,
  withoutComments,
} from './workoutItems'
import {
  countOf,
  itemId,
  markRemoved,
  sanitizeRoundsNumber,
  usesExercise,
  type SimpleItem,
  type SupersetItem,
  type WorkoutItem,
} from './workouts'

/** "A R # S:X_1,Y_0" is an exercise, a rest, a block, and a superset of two. The notes tell who each one was. */
function list(words: string): WorkoutItem[] {
  return words.split(' ').map((word): WorkoutItem => {
    const [id = '', members] = word.split(':')
    // The first letter decides, so an exercise in this notation can't have an id that starts with
    // R.
    if (id.startsWith('R')) return { ...addRest([])[0]!, exerciseId: id } as WorkoutItem
    if (id.startsWith('#')) return { ...addBlock([])[0]!, blockId: id } as WorkoutItem
    // `addExercise` would number the item afresh and turn 'A_2' into 'A', so the id is put back
    // afterwards. Its notes keep that first id when later renumbering changes the other.
    if (members === undefined)
      return { ...(addExercise([], { _id: id, name: id }, '60')[0] as SimpleItem), exerciseId: id, notes: id }
    const supersetExercises = members.split(',').map((one) => ({
      supersetExerciseId: one,
      supersetName_provisional: one,
      supersetTarget: '10',
      supersetNotes: one,
    }))
    return { type: 'superset', exerciseId: id, rounds: 5, supersetExercises, status: 'pending' }
  })
}

/**
 * The ids of new supersets hold a random number, so they are written as 'new' to be comparable.
 */
const words = (items: WorkoutItem[]) =>
  items
    .map((item) =>
      item.type === 'superset'
        ? `${item.exerciseId.replace(/superset\d+/, 'new')}:${item.supersetExercises.map((one) => one.supersetExerciseId)}`
        : itemId(item),
    )
    .join(' ')

const A = { _id: 'A', name: 'Squat' }

afterEach(() => vi.restoreAllMocks())

// Each row has a title, the list before, the change and the list after. New members are numbered
// down from the count of ticked items less one, and a ticked rest counts too: A, R and B give A_2
// and B_0. Where that id is taken by another superset the next free one is used, so A_0 becomes
// A_1. A ticked member such as S/X matches no item, which leaves the list as it was.
test.each<[string, string, (items: WorkoutItem[]) => WorkoutItem[], string]>([
  ['numbering', 'A_2 S:A_0 A A_1', formatWorkoutExercisesIds, 'A S:A_0 A_1 A_2'],
  ['adding again', 'A A_1', (items) => addExercise(items, A), 'A A_1 A_2'],
  ['adding after a deletion', 'A A_1 A_2', (items) => addExercise(removeItems(items, ['A']), A), 'A A_1 A_2'],
  ['deleting rows of all kinds', 'A R # B', (items) => removeItems(items, ['R', '#', 'B']), 'A'],
  ['deleting every member', 'S:X,Y T:X', (items) => removeItems(items, ['S/X', 'S/Y']), 'S: T:X'],
  ['a superset', 'C A D B', (items) => makeSuperset(items, ['B', 'A']), 'C new:A_1,B_0 D'],
  ['a superset over a rest', 'A R B', (items) => makeSuperset(items, ['A', 'R', 'B']), 'new:A_2,B_0'],
  ['merging keeps the order', 'S:X_1,Y_0 D', (items) => makeSuperset(items, ['S', 'D']), 'new:X_1,Y_0,D_0'],
  ['members stay apart', 'S:A_0 A', (items) => makeSuperset(items, ['A']), 'S:A_0 new:A_1'],
  ['a ticked member', 'S:X A', (items) => makeSuperset(items, ['S/X', 'A']), 'S:X A'],
  ['bare members', 'A B', (items) => makeSuperset(items, ['A', 'B'], { bare: true }), 'new:A,B'],
  ['dissolving', 'A S:A_1,B_0 T:C', (items) => dissolveSuperset(items, 'S'), 'A A_1 B T:C'],
  ['dissolving what is no superset', 'A R', (items) => dissolveSuperset(items, 'R'), 'A R'],
  ['simple mode', '# A S:A_0_1,B_1 R R2', toSimpleMode, '# A A_1 B'],
  ['moving', 'A B R', (items) => moveItem(items, 2, 1), 'A R B'],
  ['moving beyond the start', 'A B', (items) => moveItem(items, 0, -1), 'A B'],
])('%s', (_, before, change, after) => {
  const items = list(before)
  // The copy has to be taken before the change, or an edit made in place would show in both.
  const untouched = structuredClone(items)
  expect(words(change(items))).toBe(after)
  expect(items).toEqual(untouched)
})

test('of an exercise that comes three times, the ticked one goes', () => {
  // The ids that remain are A and A_1 whichever one goes, so only the notes show that the right
  // one went.
  expect(removeItems(list('A A_1 A_2'), ['A_1'])).toMatchObject([{ notes: 'A' }, { notes: 'A_2' }])
})

test('an exercise comes out of a superset with what it went in with', () => {
  const item = { ...list('A')[0], target: '8', thumbnailUrl: 'https://x.test/a.jpg', removed: true }
  const inside = makeSuperset([item as SimpleItem], ['A'])
  // The second superset is made from the first, so the fields must also survive being passed on as
  // members. Its id is random and therefore read from the result.
  const merged = makeSuperset(inside, inside.map(itemId))
  expect(dissolveSuperset(merged, itemId(merged[0]!))).toEqual([item])
})

test('rests and notes of members', () => {
  const [bare] = makeSuperset(list('A'), ['A'], { bare: true }) as SupersetItem[]
  expect(bare!.supersetExercises[0]).toMatchObject({ supersetRest: '0' })
  expect(bare!.supersetExercises[0]).not.toHaveProperty('supersetNotes')
  // A member built by `list` has no rest, so the default of '30' comes in; members have no sets
  // either, and get 3.
  expect(dissolveSuperset(list('S:X'), 'S')).toMatchObject([{ rest: '30', sets: 3, notes: 'X' }])
})

test('an id is drawn until it is free', () => {
  // The first rest takes 50000. The second draws the same number, finds it in use and draws again.
  vi.spyOn(Math, 'random').mockReturnValueOnce(0.5).mockReturnValueOnce(0.5).mockReturnValueOnce(0.25)
  expect(words(addRest(addRest([])))).toBe('rest50000 rest25000')
})

test('a deleted exercise is marked wherever it stands', () => {
  const items = markRemoved(list('A_1 B S:A_0_1,B_0'), 'A')
  // The two marks are on A_1 and on the member A_0_1, as only the part before the first underscore
  // is compared. For the same reason AB is no use of A.
  expect(JSON.stringify(items).match(/"removed":true/g)).toHaveLength(2)
  expect([usesExercise(list('S:A_0_1'), 'A'), usesExercise(list('AB'), 'A')]).toEqual([true, false])
})

test('comments are left behind', () => {
  const comment = { comment: 'Heavy', date: new Date(), readed: false }
  const [item, superset] = list('A S:X') as [SimpleItem, SupersetItem]
  // One comment goes on both an item and a member, since the two are cleared by separate branches.
  item.comment = superset.supersetExercises[0]!.comment = comment
  expect(withoutComments([item, superset])).toEqual(list('A S:X'))
})

test('sets and rounds are whole, and at least one', () => {
  // An empty text and '0' both come to 0, which falls back to 1; -2 is raised to 1.
  expect(['', '0', -2, '2.7', 4].map(countOf)).toEqual([1, 1, 1, 2, 4])
  const exercises = ['3.5', 2.7, '4'].map((rounds) => ({ ...(list('S:X')[0] as SupersetItem), rounds }))
  expect(sanitizeRoundsNumber({ exercises })).toMatchObject([{ rounds: 3 }, { rounds: 2 }, { rounds: '4' }])
})
