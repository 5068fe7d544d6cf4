import type { Readers } from '../collections'
import { teamOf, type Caller } from '../people/rights'
import { itemId, itemsOf, libraryIdOf, type WorkoutContent, type WorkoutItem } from '../training/workouts'
import { dayIn } from './taskDates'
import type { TaskWorkout } from './tasks'

/** A task is changed by the team of whoever placed it. */
export function canEditCalEvent(
  caller: Caller,
  task: { professionalId: string },
  members: Pick<Readers['Professionals'], 'get'>,
): boolean {
  const team = teamOf(caller)
  if (team === undefined) return false
  return (
    task.professionalId === team ||
    members.get(task.professionalId)?.subscriptionData?.teamProfessional === team
  )
}

/** A task's workout after its plan was edited: what the client has done and said stays on the items that stay. */
export function replanned(
  stored: TaskWorkout,
  { name, description, mode, ...edited }: WorkoutContent,
): TaskWorkout {
  const before = predecessors(itemsOf(stored), itemsOf(edited))
  const exercises = itemsOf(edited).map((item) => withRecordOf(before.get(item), item))
  return { ...stored, name, description, ...(mode && { mode }), exercises }
}

const kindOfItem = (item: WorkoutItem) =>
  item.type === 'simple' ? libraryIdOf(item.exerciseId) : itemId(item)

const planOfItem = (item: WorkoutItem) =>
  item.type === 'simple'
    ? [kindOfItem(item), item.sets, item.target, item.rest, item.notes].join('|')
    : itemId(item)

/**
 * The stored item that each edited one was. An exercise that comes twice is numbered anew when one of the two moves or
 * goes, so its id says nothing: it is known by its plan, and where that has changed by its order.
 */
function predecessors(stored: WorkoutItem[], edited: WorkoutItem[]): Map<WorkoutItem, WorkoutItem> {
  const found = new Map<WorkoutItem, WorkoutItem>()
  const left = [...stored]
  for (const markOf of [planOfItem, kindOfItem]) {
    for (const item of edited.filter((one) => !found.has(one))) {
      const place = left.findIndex((one) => markOf(one) === markOf(item))
      if (place >= 0) found.set(item, left.splice(place, 1)[0]!)
    }
  }
  return found
}

function withRecordOf(before: WorkoutItem | undefined, item: WorkoutItem): WorkoutItem {
  if (before?.type !== item.type) return { ...item, status: 'pending' }
  const { status } = before
  if (before.type !== 'superset' || item.type !== 'superset') return { ...item, status, ...recordOf(before) }
  const supersetExercises = item.supersetExercises.map((member) => ({
    ...member,
    ...recordOf(before.supersetExercises.find((one) => one.supersetExerciseId === member.supersetExerciseId)),
  }))
  return { ...item, status, supersetExercises }
}

const recordOf = (performed: object = {}) =>
  Object.fromEntries(Object.entries(performed).filter(([field]) => field === 'result' || field === 'comment'))

/**
 * The day on which something was done, "YYYY-MM-DD". A workout keeps it as midnight UTC and a video as its noon, which in
 * New Zealand's summer is still the day before in UTC.
 */
export function executionDay(zone: string, date: Date): string {
  return dayIn(date.toISOString().endsWith('T00:00:00.000Z') ? 'UTC' : zone, date)
}
