/*
 * Merges a workout three ways through `adapted`: from a common "squat, row", the client's version
 * and the new version for all. Each is written as short text, built into a plan by `workoutOf`,
 * and the merged plan is turned back into text by `written` for comparison.
 */
import { expect, test } from 'vitest'
import type { PlannedContent } from '../planning'
import { addExercise, itemId, type WorkoutItem } from '../training'
import { adapted } from './adapted'

/** "squat 5, row": a squat with notes of its own, and a row as it was chosen. */
function workoutOf(written: string): PlannedContent {
  const exercises = written.split(', ').reduce<WorkoutItem[]>((items, exercise) => {
    const [_id = '', notes = ''] = exercise.split(' ')
    const added = addExercise(items, { _id, name: _id })
    // Lays the notes over the item just added, so "squat 5" becomes a squat with the notes "5".
    return added.with(-1, { ...added.at(-1)!, notes } as WorkoutItem)
  }, [])
  return { type: 'workout', title: 'Legs', workout: { name: 'Legs', description: '', exercises } }
}

/**
 * Prints ids and not names, so a second press shows up as "press_1".
 */
const written = (plan: PlannedContent) =>
  plan.type === 'workout' &&
  plan.workout.exercises.map((item) => `${itemId(item)} ${'notes' in item && item.notes}`.trim()).join(', ')

// In the second row, press and lunge both stand in for the squat, so they conflict and the
// client's press stays; plank is new and is added.
test.each([
  ['both have changed one', 'squat 5, row', 'squat 8, row 9', 'squat 5, row 9'],
  ['both have swapped one', 'press, row', 'lunge, row, plank', 'press, row, plank'],
  ['one that was taken out for the client is changed', 'row', 'squat 8, row', 'row'],
  ['one that was changed for the client is taken out', 'squat 5, row', 'row', 'squat 5, row'],
  [
    'one was added for the client, and then for all',
    'squat, row, plank',
    'plank, squat, row',
    'plank, squat, row',
  ],
  [
    'all get what the client already has in place of another',
    'press, row',
    'squat, row, press',
    'press, row, press_1',
  ],
])('of a workout with a squat and a row, when %s', (_, his, now, expected) => {
  expect(written(adapted(workoutOf('squat, row'), workoutOf(his), workoutOf(now)))).toBe(expected)
})
