import type { TaskWorkout } from '../planning/tasks'
import { answersTo } from '../recorded'
import { simpleItemOf, withoutComments, withoutResults } from '../training/workoutItems'
import {
  itemId,
  itemsOf,
  libraryIdOf,
  type BlockItem,
  type SimpleItem,
  type SupersetMember,
  type WorkoutContent,
  type WorkoutItem,
} from '../training/workouts'
import { enteredByBoth, hasEntry, isDone, isWhole, reopened } from './sets'

/**
 * A task's workout after its plan was edited. What the client has done and written stays, also for exercises that
 * were removed.
 */
export function replanned(
  stored: TaskWorkout,
  { name, description, mode, exercises }: WorkoutContent,
): TaskWorkout {
  const plan = withoutResults(itemsOf({ exercises }))
  const items = withRecord(plan, itemsOf(stored))
  return { ...stored, name, description, ...(mode && { mode }), exercises: withoutEmptied(items) }
}

/**
 * The stored plan with the sets and statuses that were entered. Plan and comments are taken from the stored task: the
 * coach may have edited the plan meanwhile, and comments are stored as soon as they are written.
 */
export const withEntries = (stored: Pick<TaskWorkout, 'exercises'>, entered: readonly WorkoutItem[]) =>
  withRecord(itemsOf(stored), withoutComments(entered))

/**
 * `enteredByBoth` of the stored plan. The answer also has the base and theirs, with the items to which its places
 * belong.
 */
export function withBothEntries(
  stored: Pick<TaskWorkout, 'exercises'>,
  base: readonly WorkoutItem[],
  ours: readonly WorkoutItem[],
  theirs: readonly WorkoutItem[],
) {
  const withOurs = (exercises: WorkoutItem[]) => reopened(withEntries({ exercises }, ours))
  // With what the coach has taken out meanwhile, so that all three have the same items. Of an exercise that came twice, the
  // one that is found first may be empty: the second time, both have their place.
  const exercises = withOurs(withOurs(reopened(itemsOf(stored))))
  const laid = (items: readonly WorkoutItem[]) => withEntries({ exercises }, items)
  const versions = { base: laid(base), theirs: laid(theirs) }
  return { ...enteredByBoth(versions.base, laid(ours), versions.theirs), ...versions }
}

/** Drops items that are no longer planned and hold no record of the client's. */
export const withoutEmptied = (items: readonly WorkoutItem[]) =>
  items.filter((item) => !isUnplanned(item) || hasRecord(item))

export const isUnplanned = (item: WorkoutItem): item is Keepable => 'unplanned' in item

/** Removed from the plan before it was completed: nothing of it is left to do, and it doesn't count as completed. */
export const isBrokenOff = (item: WorkoutItem) => isUnplanned(item) && !isDone(item)

/** Items that can stay without being planned. The exercises of a superset then stay one by one. */
type Keepable = SimpleItem | BlockItem

const hasRecord = (item: Keepable) =>
  isDone(item) || !!item.comment || (item.type === 'simple' && !!item.result?.sets.some(hasEntry))

function withRecord(plan: readonly WorkoutItem[], recorded: readonly WorkoutItem[]): WorkoutItem[] {
  const record = entriesOf(recorded)
  const { answers } = answersTo(entriesOf(plan), record, ({ marks }) => marks)
  const before = new Map([...answers].map(([{ of }, answer]) => [of, answer]))
  const withAnswer = <Kept extends Entry['of']>(one: Kept) => ({ ...one, ...recordOf(before.get(one)?.of) })

  const places = new Map<Entry, number>()
  const items = plan.map((item, place): WorkoutItem => {
    const members = item.type === 'superset' ? item.supersetExercises : []
    for (const one of [item, ...members]) if (before.has(one)) places.set(before.get(one)!, place)
    const status = before.get(item)?.status
    if (item.type !== 'superset') return { ...withAnswer(item), status: status ?? item.status }
    const wasDone = members.every((member) => before.get(member)?.status === 'completed')
    return {
      ...item,
      status: status ?? (wasDone ? 'completed' : item.status),
      supersetExercises: members.map(withAnswer),
    }
  })
  return withUnplanned(items, record, places)
}

/** Puts what is no longer planned after the item that it was recorded after. */
function withUnplanned(plan: WorkoutItem[], record: Entry[], places: Map<Entry, number>): WorkoutItem[] {
  const behind = plan.map((item) => [item])
  const first: WorkoutItem[] = []
  let last = first
  for (const entry of record) {
    const place = places.get(entry)
    const kept = place === undefined && unplannedItem(entry)
    if (place !== undefined) last = behind[place]!
    else if (kept) last.push(kept)
  }
  const used = new Set(plan.map(itemId))
  return [first, ...behind].flat().map((item) => {
    if (plan.includes(item) || item.type !== 'simple') return item
    let id = item.exerciseId
    for (let count = 1; used.has(id); count++) id = `${libraryIdOf(id)}_${count}`
    used.add(id)
    return { ...item, exerciseId: id }
  })
}

function unplannedItem({ of, sets }: Entry): WorkoutItem | undefined {
  if (!('type' in of)) {
    const item = { ...simpleItemOf(of), ...recordOf(of), sets }
    return hasRecord(item)
      ? { ...item, status: isWhole(item) ? 'completed' : 'pending', unplanned: true }
      : undefined
  }
  const isKept = (of.type === 'simple' || of.type === 'block') && (isUnplanned(of) || hasRecord(of))
  return isKept ? { ...of, unplanned: true } : undefined
}

/** An item, or a member of a superset. */
interface Entry {
  of: WorkoutItem | SupersetMember
  status: string
  sets: number | string
  /** What it is known by after an edit, the surest first. */
  marks: [exactly: string, inItsPlace: string, anywhere: string]
}

function entriesOf(items: readonly WorkoutItem[]): Entry[] {
  return items.flatMap((item): Entry[] => {
    const { status } = item
    if (item.type === 'simple') {
      // If an exercise comes twice, it is renumbered when one of the two is moved or removed, so its own id says
      // nothing.
      const exercise = libraryIdOf(item.exerciseId)
      const plan = [exercise, item.sets, item.target, item.rest, item.notes].join('|')
      return [{ of: item, status, sets: item.sets, marks: [plan, exercise, exercise] }]
    }
    const id = itemId(item)
    const sets = item.type === 'superset' ? item.rounds : 0
    const members = (item.type === 'superset' ? item.supersetExercises : []).map((member): Entry => {
      const exercise = libraryIdOf(member.supersetExerciseId)
      return {
        of: member,
        status,
        sets,
        marks: [`${id}/${member.supersetExerciseId}`, `${id}/${exercise}`, exercise],
      }
    })
    return [{ of: item, status, sets, marks: [id, id, id] }, ...members]
  })
}

const recordOf = (performed: object = {}) =>
  Object.fromEntries(Object.entries(performed).filter(([field]) => field === 'result' || field === 'comment'))
