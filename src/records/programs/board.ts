/*
 * Edits a program body by returning a new one. A body is first reduced to week ids and planned
 * tasks, a change works on that bare form, and the result is laid out again with fresh numbers and
 * the end task in its place. Changes therefore don't see the end task and can't move, copy or
 * delete it by accident. Week indexes count from 0, day numbers from 1 over the whole program.
 */
import type { SessionTypeChoice } from '../agenda'
import { fromJson, randomId, toJson } from '@/store'
import { endTaskOf, plannedOn, type ProgramBody } from './program'
import type { EndTask, PlannedTask, ProgramSession, TaskDraft } from './tasks'

/** A week without what follows from its place: its numbers, and the task that ends the program. */
interface Week {
  id: string
  days: PlannedTask[][]
}

export interface TaskPlace {
  dayNumber: number
  index: number
}

const weeksOf = ({ weeks }: ProgramBody): Week[] =>
  weeks.map(({ id, weekDays }) => ({ id, days: weekDays.map(plannedOn) }))

/** Every change of a program ends here, so that the numbers and the end of the program always fit its weeks. */
function laidOut(weeks: Week[], end: EndTask | undefined): ProgramBody {
  // With 4 weeks, a link with `days` 3 falls on 29 - 3 = 26, and an archiving on the last day, 28.
  // The `days` of an archiving count after the program, so they don't shift its card.
  const endsOn = 7 * weeks.length + 1 - (end?.type === 'nextProgramStart' ? end.days : 1)
  return {
    weeks: weeks.map(({ id, days }, week) => ({
      id,
      weekNumber: week + 1,
      weekDays: days.map((tasks, day) => {
        const dayNumber = 7 * week + day + 1
        // The end goes after the planned tasks, so a task added to that day still comes before it.
        return { dayNumber, dayTasks: end && dayNumber === endsOn ? [...tasks, end] : tasks }
      }),
    })),
  }
}

/**
 * The end is read from the old body, not from the changed weeks, so it survives when the week that
 * held it is deleted.
 */
const withWeeks = (body: ProgramBody, change: (weeks: Week[]) => Week[]) =>
  laidOut(change(weeksOf(body)), endTaskOf(body))

function withDays(body: ProgramBody, change: (tasks: PlannedTask[], dayNumber: number) => PlannedTask[]) {
  return withWeeks(body, (weeks) =>
    weeks.map(({ id, days }, week) => ({
      id,
      days: days.map((tasks, day) => change(tasks, 7 * week + day + 1)),
    })),
  )
}

/**
 * The callback makes a separate array for each day; `fill([])` would put one shared array in all
 * seven.
 */
const emptyWeek = (): Week => ({ id: randomId(), days: Array.from({ length: 7 }, () => []) })

/**
 * A spread alone would share nested content, such as a workout, with the original. The new `id`
 * comes last, to override the copied one; `updatedAt` is kept.
 */
const copyOf = (task: PlannedTask): PlannedTask => ({
  ...(fromJson(toJson(task)) as PlannedTask),
  id: randomId(),
})

export const newProgramBody = () => laidOut([emptyWeek()], undefined)

export const withEndTask = (body: ProgramBody, end: EndTask | undefined) => laidOut(weeksOf(body), end)

export const addWeek = (body: ProgramBody) => withWeeks(body, (weeks) => [...weeks, emptyWeek()])

/** The copy becomes the last week. */
export const copyWeek = (body: ProgramBody, index: number) =>
  withWeeks(body, (weeks) => [
    ...weeks,
    { id: randomId(), days: weeks[index]!.days.map((tasks) => tasks.map(copyOf)) },
  ])

/** The only week of a program can't be deleted. */
export const deleteWeek = (body: ProgramBody, index: number) =>
  withWeeks(body, (weeks) => (weeks.length > 1 ? weeks.toSpliced(index, 1) : weeks))

/**
 * `to` is a place among the weeks that remain once the moved one is out. `weeks[from]` still finds
 * it, since `toSpliced` leaves the original array alone.
 */
export const moveWeek = (body: ProgramBody, from: number, to: number) =>
  withWeeks(body, (weeks) => weeks.toSpliced(from, 1).toSpliced(to, 0, weeks[from]!))

export const addTask = (
  body: ProgramBody,
  dayNumber: number,
  draft: TaskDraft,
  now: Date,
  id: string = randomId(),
) =>
  withDays(body, (tasks, day) => (day === dayNumber ? [...tasks, { ...draft, id, updatedAt: now }] : tasks))

/**
 * The draft replaces the whole task, so fields it lacks are gone; only the id and the place in the
 * day stay. An unknown id changes nothing.
 */
export const replaceTask = (body: ProgramBody, id: string, draft: TaskDraft, now: Date) =>
  withDays(body, (tasks) => tasks.map((task) => (task.id === id ? { ...draft, id, updatedAt: now } : task)))

/**
 * Leaves `updatedAt` as it is, so that the tasks on the calendars of clients who follow the program are not replaced.
 */
const changeSessions = (
  body: ProgramBody,
  isMeant: (session: ProgramSession) => boolean,
  fields: Partial<ProgramSession>,
) =>
  withDays(body, (tasks) =>
    tasks.map((task) =>
      task.type === 'liveSession' && isMeant(task.session)
        ? { ...task, session: { ...task.session, ...fields } }
        : task,
    ),
  )

export const replaceSessionType = (body: ProgramBody, oldId: string, categorySession: SessionTypeChoice) =>
  changeSessions(body, (session) => session.categorySession?._id === oldId, { categorySession })

/**
 * The check of `source` leaves a live call alone even if it has the same address.
 */
export const replaceRecording = (body: ProgramBody, old: string, joinURL: string) =>
  changeSessions(body, (session) => session.source === 'session' && session.joinURL === old, { joinURL })

/** The copy comes last in the same day. */
export const copyTask = (body: ProgramBody, id: string) =>
  withDays(body, (tasks) => [...tasks, ...tasks.filter((task) => task.id === id).map(copyOf)])

export const deleteTask = (body: ProgramBody, id: string) =>
  withDays(body, (tasks) => tasks.filter((task) => task.id !== id))

export function moveTask(body: ProgramBody, id: string, to: TaskPlace): ProgramBody {
  // Taken out before the deletion, or there would be nothing left to insert. An unknown id gives
  // an empty list, and the body keeps its tasks.
  const moving = weeksOf(body).flatMap(({ days }) => days.flat().filter((task) => task.id === id))
  // `to.index` counts after the removal: moving `b` to index 1 of `b,c` gives `c,b`. An index past
  // the end appends. `to.dayNumber` has to be a day of the program, because the task has already
  // left its old one.
  return withDays(deleteTask(body, id), (tasks, day) =>
    day === to.dayNumber ? tasks.toSpliced(to.index, 0, ...moving) : tasks,
  )
}
