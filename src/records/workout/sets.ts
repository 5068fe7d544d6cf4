import {
  countOf,
  itemsOf,
  modeOf,
  type SetResult,
  type SimpleItem,
  type SupersetMember,
  type WorkoutContent,
  type WorkoutItem,
} from '../training/workouts'

/** What a client does with a workout's items. Each function returns a new list. */

type Items = readonly WorkoutItem[]
type Exercise = SimpleItem | SupersetMember

/** An item by its position in the whole list and, in a superset, one of its members; both from 0. */
export interface ExercisePlace {
  position: number
  member?: number
}

/** A set of an exercise, or a round of a member; from 0. */
export interface SetPlace extends ExercisePlace {
  set: number
}

export const emptySet: SetResult = { reps: '', weight: '' }

/**
 * `open` is only used on the device on which the result is entered: the set was touched, but is not ticked off. It
 * counts all the same.
 */
interface EnteredSet extends SetResult {
  open?: true
}

export const isOpen = (set: EnteredSet) => !!set.open

export const opened = ({ reps, weight }: SetResult): EnteredSet => ({ reps, weight, open: true })

export const isDone = ({ status }: WorkoutItem) => status === 'completed'

export const hasEntry = ({ reps, weight }: SetResult) => !!(reps || weight)

/** The set as done, also if nothing was counted or lifted. */
const tickedOff = ({ reps, weight }: SetResult, planned = '0'): SetResult => ({
  reps: reps || planned,
  weight: weight || '0',
})

/** A whole number, or nothing. */
export const repsOf = (typed: string) => /^\d{1,4}/.exec(typed.trim())?.[0] ?? ''

/** Nothing below zero is kept. */
export function weightOf(typed: string, inKilograms: (typed: string) => number): string {
  return /^\s*(-|$)/.test(typed) ? '' : String(Math.min(inKilograms(typed), 99_999))
}

export function setAt(items: Items, { position, member = 0, set }: SetPlace): SetResult {
  const item = items[position]
  return (item && exercisesOf(item)[member]?.result?.sets[set]) ?? emptySet
}

/** A target that is one number of repetitions, such as "10" or "10 reps", but not "8-12" or "30 s". */
const plainReps = /^\s*(\d{1,4})\s*(reps?|repeticiones|repetitions|wdh|wiederholungen)?\.?\s*$/i

/** The set as ticked off. If no repetitions were entered, it gets the planned ones, where the plan has one number. */
export function tickedAt(items: Items, at: SetPlace): SetResult {
  const exercise = exercisesOf(items[at.position]!)[at.member ?? 0]!
  const target = 'target' in exercise ? exercise.target : exercise.supersetTarget
  const [, planned] = plainReps.exec(target) ?? []
  return tickedOff(setAt(items, at), planned)
}

export function withSet(items: Items, at: SetPlace, entered: SetResult): WorkoutItem[] {
  return items.map((item, position) => {
    if (item.type !== 'simple' && item.type !== 'superset') return item
    if (position !== at.position) return withSets(item, (sets) => sets)
    const rebuilt = withSets(
      item,
      (sets, member) => (member === (at.member ?? 0) ? sets.with(at.set, entered) : sets),
      // The set may lie beyond those that are planned and filled in.
      Math.max(shownSets(item), at.set + 1),
    )
    return { ...rebuilt, status: isWhole(rebuilt) ? 'completed' : 'pending' }
  })
}

/** Each exercise of the item, by its planned sets: whether they were done. */
const entriesOf = (item: WorkoutItem) =>
  exercisesOf(item).flatMap(({ result }) =>
    Array.from({ length: plannedSets(item) }, (_, set) => hasEntry(result?.sets[set] ?? emptySet)),
  )

/** Whether every planned set of the item is done. */
export const isWhole = (item: WorkoutItem) => entriesOf(item).every(Boolean)

/** A block is one set, and so is an exercise that asks for none. */
export function setsDone(item: WorkoutItem): { done: number; planned: number } {
  const entries = entriesOf(item)
  const planned = entries.length || 1
  return { planned, done: isDone(item) ? planned : entries.filter(Boolean).length }
}

/** A workout's sets are shown, also where it was made a simple one after some had been entered. */
export const showsSets = (workout: Pick<WorkoutContent, 'mode' | 'exercises'>) =>
  modeOf(workout) === 'standard' ||
  itemsOf(workout).some((item) => exercisesOf(item).some(({ result }) => result?.sets.some(hasEntry)))

/** The items without the marks of open sets. */
export const closed = (items: Items) =>
  items.map((item) =>
    withExercises(item, ({ result, ...exercise }) => ({
      ...exercise,
      ...(result && { result: { sets: result.sets.map(({ reps, weight }) => ({ reps, weight })) } }),
    })),
  )

export function toggled(items: Items, position: number): WorkoutItem[] {
  const item = items[position]!
  return items.with(position, { ...item, status: isDone(item) ? 'pending' : 'completed' })
}

/**
 * A stored result, prepared for the team to edit: zeros are kept only in what was done. A set of zeros alone was done too:
 * the client has ticked it without numbers, such as one of 30 seconds.
 */
export function cleanResultSets(items: Items): WorkoutItem[] {
  const withoutZero = (amount: string) => (amount === '0' ? '' : amount)
  function blanked(set: SetResult): SetResult {
    const rest = { reps: withoutZero(set.reps), weight: withoutZero(set.weight) }
    return hasEntry(rest) ? rest : set
  }
  return items.map((item) => {
    if (!exercisesOf(item).some(({ result }) => result)) return item
    if (!isDone(item)) return withSets(item, (sets) => sets.map(blanked))
    return item.type === 'simple' ? withSets(item, (sets) => sets.map((set) => tickedOff(set))) : item
  })
}

/**
 * For a result that is entered in two places, all three of the same plan: whatever was changed on either side since `base`,
 * and ours in the sets that clash because both have changed them.
 */
export function enteredByBoth(base: Items, ours: Items, theirs: Items) {
  const clashes: SetPlace[] = []
  const items = ours.map((item, position) => {
    const there = theirs[position]!
    const status = item.status === base[position]!.status ? there.status : item.status
    if (![item, there].some((one) => exercisesOf(one).some(({ result }) => result)))
      return { ...item, status }
    let isTheirs = true
    const bothSets = (sets: SetResult[], member: number) =>
      sets.map((entered, set) => {
        const at = { position, member, set }
        const [before, other] = [setAt(base, at), setAt(theirs, at)]
        if (sameSet(entered, other)) return entered
        if (sameSet(entered, before)) return other
        if (!sameSet(other, before)) clashes.push(at)
        isTheirs = false
        return entered
      })
    // Either may have entered sets that are no longer planned.
    const both = withSets(item, bothSets, Math.max(shownSets(item), shownSets(there)))
    if (isTheirs) return { ...both, status }
    return { ...both, status: isWhole(both) ? 'completed' : 'pending' }
  })
  return { items, clashes }
}

const sameSet = (one: SetResult, other: SetResult) => one.reps === other.reps && one.weight === other.weight

/** Ready to be done again. What the client has said about an exercise stays. */
export function reopened(items: Items): WorkoutItem[] {
  return items.map((item) => ({
    ...withExercises(item, ({ result: _dropped, ...planned }) => planned),
    status: 'pending',
  }))
}

function exercisesOf(item: WorkoutItem): Exercise[] {
  if (item.type === 'superset') return item.supersetExercises
  return item.type === 'simple' ? [item] : []
}

function withExercises(item: WorkoutItem, change: (exercise: Exercise, member: number) => Exercise) {
  if (item.type === 'simple') return change(item, 0) as SimpleItem
  if (item.type !== 'superset') return item
  return { ...item, supersetExercises: item.supersetExercises.map(change) as SupersetMember[] }
}

/** Every exercise of the item gets as many sets as are shown. */
function withSets(
  item: WorkoutItem,
  change: (sets: SetResult[], member: number) => SetResult[],
  length = shownSets(item),
) {
  return withExercises(item, (exercise, member) => {
    const sets = Array.from({ length }, (_, set) => exercise.result?.sets[set] ?? emptySet)
    return { ...exercise, result: { sets: change(sets, member) } }
  })
}

/**
 * How many sets are shown: the planned ones, and any further ones that were filled in before the plan was shortened.
 */
export function shownSets(item: WorkoutItem): number {
  const entered = exercisesOf(item).map(
    ({ result }) => 1 + (result?.sets.findLastIndex((set) => hasEntry(set) || isOpen(set)) ?? -1),
  )
  return Math.max(plannedSets(item), ...entered)
}

/** The sets of an exercise, or the rounds of a superset. */
export function plannedSets(item: WorkoutItem): number {
  if (item.type === 'superset') return countOf(item.rounds)
  return item.type === 'simple' ? countOf(item.sets) : 0
}
