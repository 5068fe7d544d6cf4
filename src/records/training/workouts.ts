import type { LibraryItem } from '../library'

export const WORKOUT_MODES = ['standard', 'simple'] as const

/** A simple workout shows only picture, name and notes of its exercises. */
export type WorkoutMode = (typeof WORKOUT_MODES)[number]

/** What a coach writes. The library keeps it, and calendar tasks and program days each keep a copy of their own. */
export interface WorkoutContent {
  name: string
  description: string
  mode?: WorkoutMode
  /** In the order in which they are done. */
  exercises: WorkoutItem[]
}

export interface Workout extends WorkoutContent, LibraryItem {
  name: string
}

export type WorkoutItem = SimpleItem | SupersetItem | RestItem | BlockItem

/** Both as typed; the weight is in kilograms. */
export interface SetResult {
  reps: string
  weight: string
}

/** What a client leaves in the copy of a calendar task. */
interface Performed {
  result?: { sets: SetResult[] }
  comment?: { comment: string; date: Date; readed: boolean }
}

/** One exercise, as the library had it when it was added. */
export interface SimpleItem extends Performed {
  type: 'simple'
  /** The library's id, with "_1", "_2" … when the exercise comes again. */
  exerciseId: string
  name_provisional: string
  /** False, also as a text, means no video. */
  url_provisional?: string | false
  images_provisional?: string[] | false
  thumbnailUrl?: string
  sets: number | string
  target: string
  /** Seconds after each set. */
  rest: string
  notes: string
  status: string
  /** The library no longer has the exercise. */
  removed?: boolean
  /** The coach has taken it out of a task since its client has recorded something of it. */
  unplanned?: true
}

export interface SupersetItem {
  type: 'superset'
  exerciseId: string
  rounds: number | string
  supersetExercises: SupersetMember[]
  status: string
}

export interface SupersetMember extends Performed {
  supersetExerciseId: string
  supersetName_provisional: string
  supersetUrl_provisional?: string | false
  supersetImages_provisional?: string[] | false
  supersetThumbnailUrl?: string
  supersetTarget: string
  supersetRest?: string
  supersetNotes?: string
  removed?: boolean
}

export interface RestItem {
  type: 'rest'
  exerciseId: string
  rest: string
  status: string
}

/** A heading for the items under it. */
export interface BlockItem extends Pick<Performed, 'comment'> {
  type: 'block'
  blockId: string
  titleBlock: string
  descriptionBlock: string
  status: string
  unplanned?: true
}

export const WORKOUT_LIMITS = {
  name: 200,
  description: 5000,
  blockTitle: 48,
  target: 200,
  notes: 2000,
  /** Of sets, and of rounds. */
  count: 999,
  items: 300,
}

/** The rests that can be chosen, in seconds. */
export const SHORT_RESTS = [0, 10, 15, 20, 25, 30, 35, 40, 45, 50, 55, 60, 90, 120, 180, 240, 300]
export const ALL_RESTS = [...SHORT_RESTS, 480, 540, 600, 1680, 1800, 2700]

export const restLabel = (seconds: number) =>
  seconds >= 120 && seconds % 60 === 0 ? `${seconds / 60} min` : `${seconds} sec`

export const modeOf = (workout: Pick<WorkoutContent, 'mode'>): WorkoutMode => workout.mode ?? 'standard'

/** A stored list may have gaps. */
export const itemsOf = (workout: { exercises?: readonly (WorkoutItem | null)[] }): WorkoutItem[] =>
  workout.exercises?.filter((item) => !!item) ?? []

/** What tells an item from the others of its workout. */
export const itemId = (item: WorkoutItem) => (item.type === 'block' ? item.blockId : item.exerciseId)

/** The library's exercise behind the id of an item or member. */
export const libraryIdOf = (id: string) => id.split('_')[0]!

/** Sets and rounds, from whatever was typed. */
export const countOf = (typed: number | string) =>
  Math.min(Math.max(Math.trunc(Number(typed)) || 1, 1), WORKOUT_LIMITS.count)

/** Supersets have whole rounds. */
export function sanitizeRoundsNumber(workout: Pick<WorkoutContent, 'exercises'>): WorkoutItem[] {
  for (const item of itemsOf(workout)) {
    if (item.type === 'superset' && !Number.isInteger(Number(item.rounds))) item.rounds = countOf(item.rounds)
  }
  return workout.exercises
}

/** The items and members that use this exercise of the library. */
export function usesOf(items: readonly WorkoutItem[], exerciseId: string): (SimpleItem | SupersetMember)[] {
  const isIt = (id: string) => libraryIdOf(id) === libraryIdOf(exerciseId)
  return itemsOf({ exercises: items }).flatMap((item): (SimpleItem | SupersetMember)[] => {
    if (item.type === 'superset') return item.supersetExercises.filter((one) => isIt(one.supersetExerciseId))
    return item.type === 'simple' && isIt(item.exerciseId) ? [item] : []
  })
}

/** The library's exercises that the items are made of, each once, in an order that moving them doesn't change. */
export function exerciseIdsOf(items: readonly WorkoutItem[]): string[] {
  const ids = items.flatMap((item) => {
    if (item.type === 'superset') return item.supersetExercises.map((one) => one.supersetExerciseId)
    return item.type === 'simple' ? [item.exerciseId] : []
  })
  return [...new Set(ids.map(libraryIdOf))].toSorted()
}

export const usesExercise = (items: readonly WorkoutItem[], exerciseId: string) =>
  usesOf(items, exerciseId).length > 0

/** The items after the library has lost an exercise. */
export function markRemoved(items: readonly WorkoutItem[], exerciseId: string): WorkoutItem[] {
  const marked = structuredClone(itemsOf({ exercises: items }))
  for (const use of usesOf(marked, exerciseId)) use.removed = true
  return marked
}
