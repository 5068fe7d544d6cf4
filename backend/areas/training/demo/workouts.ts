/*
 * Turns the short plans into workouts and adds them to the demo, each in its maker's name and on a
 * past day. A plan's steps are folded into a growing list: every step appends an item with the
 * editor's own functions, and filledIn then completes the last one. That alternation matters,
 * because filledIn knows its item only by its position.
 */
import {
  addBlock,
  addExercise,
  addRest,
  itemId,
  makeSuperset,
  type WorkoutContent,
  type WorkoutItem,
} from '@/records/training'
import { inLanguage } from '@/records/library'
import type { Demo } from '@backend/demo'
import { coachPlans, rivalPlan, trainerPlans, type Plan, type Step } from './workoutPlans'

export function fillWorkouts({ as, day, store, teams }: Demo): void {
  coachPlans.forEach((plan, i) =>
    as(teams.coach, day(36 * i - 300)).call('addWorkoutPrivate', workoutOf(store, plan)),
  )
  trainerPlans.forEach((plan, i) =>
    as(teams.trainer, day(45 * i - 130)).call('addWorkoutPrivate', workoutOf(store, plan)),
  )
  as(teams.rival, day(-50)).call('addWorkoutPrivate', workoutOf(store, rivalPlan))
}

/** Builds a workout as a coach does in the editor: adds an item, then fills it in. */
export function workoutOf(store: Demo['store'], { name, description, simple, steps }: Plan): WorkoutContent {
  function added(items: WorkoutItem[], step: Step): WorkoutItem[] {
    if (typeof step === 'number') return filledIn(addRest(items), { rest: String(step) })
    if (typeof step === 'string') {
      const [titleBlock, descriptionBlock = ''] = step.split(': ')
      return filledIn(addBlock(items), { titleBlock, descriptionBlock })
    }
    if ('rounds' in step) {
      // The members are first appended as ordinary exercises. Their ids are read only afterwards,
      // because an exercise that occurs twice gets a numbered id when it is added.
      const longer = step.of.reduce(added, items)
      return filledIn(makeSuperset(longer, longer.slice(items.length).map(itemId)), { rounds: step.rounds })
    }
    const [id, sets, target, rest, notes = ''] = step
    const exercise = store.Exercises.get(id)!
    const chosen = { ...exercise, name: inLanguage(exercise.name, 'es') }
    return filledIn(addExercise(items, chosen, String(rest)), { sets, target, notes })
  }
  return { name, description, mode: simple ? 'simple' : 'standard', exercises: steps.reduce(added, []) }
}

/**
 * Returns a new list. An empty one would throw a RangeError, so an item must have been added
 * before.
 */
const filledIn = (items: WorkoutItem[], fields: object) => items.with(-1, { ...items.at(-1)!, ...fields })
