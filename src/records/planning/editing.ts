import type { Readers } from '../collections'
import { teamOf, type Caller } from '../people/rights'
import { answersTo } from '../recorded'
import {
  itemId,
  itemsOf,
  libraryIdOf,
  type SupersetMember,
  type WorkoutContent,
  type WorkoutItem,
} from '../training/workouts'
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

/** A task's workout after its plan was edited: what the client has done and said stays with the exercises that stay. */
export function replanned(
  stored: TaskWorkout,
  { name, description, mode, ...edited }: WorkoutContent,
): TaskWorkout {
  const { answers } = answersTo(entriesOf(edited), entriesOf(stored), ({ marks }) => marks)
  const before = new Map([...answers].map(([{ of }, answer]) => [of, answer]))
  const withRecord = <Kept extends Entry['of']>(one: Kept) => ({ ...one, ...recordOf(before.get(one)?.of) })
  const exercises = itemsOf(edited).map((item): WorkoutItem => {
    const status = before.get(item)?.status
    if (item.type !== 'superset') return { ...withRecord(item), status: status ?? 'pending' }
    const members = item.supersetExercises
    const wasDone = members.every((member) => before.get(member)?.status === 'completed')
    return {
      ...withRecord(item),
      status: status ?? (wasDone ? 'completed' : 'pending'),
      supersetExercises: members.map(withRecord),
    }
  })
  return { ...stored, name, description, ...(mode && { mode }), exercises }
}

/** The edit drops an exercise on which the client has left sets or a comment. */
export function losesResults(stored: TaskWorkout, edited: WorkoutContent): boolean {
  const performed = (workout: WorkoutContent) =>
    entriesOf(workout).filter(({ of }) => Object.keys(recordOf(of)).length > 0).length
  return performed(replanned(stored, edited)) < performed(stored)
}

/** An item, or a member of a superset. */
interface Entry {
  of: WorkoutItem | SupersetMember
  status: string
  /** What it is known by after an edit, the surest first. */
  marks: [exactly: string, inItsPlace: string, anywhere: string]
}

function entriesOf(workout: Pick<WorkoutContent, 'exercises'>): Entry[] {
  return itemsOf(workout).flatMap((item): Entry[] => {
    const { status } = item
    if (item.type === 'simple') {
      // An exercise that comes twice is numbered anew when one of the two moves or goes, so its own id says nothing.
      const exercise = libraryIdOf(item.exerciseId)
      const plan = [exercise, item.sets, item.target, item.rest, item.notes].join('|')
      return [{ of: item, status, marks: [plan, exercise, exercise] }]
    }
    const id = itemId(item)
    const members = (item.type === 'superset' ? item.supersetExercises : []).map((member): Entry => {
      const exercise = libraryIdOf(member.supersetExerciseId)
      return {
        of: member,
        status,
        marks: [`${id}/${member.supersetExerciseId}`, `${id}/${exercise}`, exercise],
      }
    })
    return [{ of: item, status, marks: [id, id, id] }, ...members]
  })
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
