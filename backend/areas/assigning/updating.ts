import type { Client, ClientProgram } from '@/records'
import { bookingOf } from '@/records/agenda'
import { adapted, idOfTask, layOut, withWeeksBehind, type Planned } from '@/records/assigning'
import { plansOf } from '@/records/nutrition'
import {
  dayAfter,
  dayIn,
  dayMeant,
  daysIn,
  isNutritionDay,
  itemOf,
  movedDate,
  taskDate,
  taskKinds,
  type AnyTask,
  type CalendarEvent,
  type NutritionCalendarEvent,
} from '@/records/planning'
import { endTaskOf, type Program, type ProgramTask } from '@/records/programs'
import { replanned } from '@/records/workout'
import { same } from '@/store'
import { inRounds } from '@backend/access'
import { hoursLost } from '@backend/areas/agenda/bookings/heldAgain'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import { planOf } from '@backend/areas/planning/kinds'
import { changeEachTask } from '@backend/areas/planning/writing'
import type { Context } from '@backend/engine'
import { changeAssignment, firstDayOf, placeRound, runningAssignments, spanOf } from './programs'
import {
  archivingsAhead,
  askedBy,
  changeHeldSession,
  charactersOfTask,
  contentNow,
  takeBack,
  tasksAtOnce,
  tasksEverPlaced,
  type PlannedInOrder,
} from './tasks'

/**
 * Brings a client's calendar up to date after a program was changed, from today on. Tasks that were moved, edited or
 * deleted for this client alone, or that he has begun, stay as they are. What he has done, or what somebody has deleted
 * before he could miss it, is not planned for him again. A session is, if its day changes: it may have been cancelled
 * for him because of the old day.
 */
export function updateAssignments(context: Context, program: Program, client: Client): void {
  const { store, now } = context
  const clientId = client._id
  const zone = zoneOfClient(store, clientId)
  const today = daysIn(zone, now).$gte
  // Attendance may be noted before a session begins, which doesn't count yet.
  const isDone = (task: AnyTask) => task.completed || (task.date <= now && isAttendanceNoted(task))
  const isOver = ({ type, date }: { type: string; date: Date }) => date < today && type !== 'nextProgramStart'
  // If the program no longer archives its clients, the archiving is taken off the calendar, also when the program
  // itself is over for this client.
  if (endTaskOf(program.program)?.type !== 'archiveClient')
    takeBack(context, archivingsAhead(context, clientId, program._id))
  const { archived, archivedAt } = client.subscriptionData
  // The sessions that the client lost when he was archived. They are changed with the program too, because he gets
  // them back when he is active again.
  const left = archived && archivedAt ? hoursLost(context, clientId, archivedAt) : []
  const resting = new Set(left.map(({ _id }) => _id))

  for (const assignment of runningAssignments(client, program._id, taskDate(zone, 'workout', now))) {
    const { idClientProgram } = assignment
    const day = firstDayOf(zone, assignment)
    const cut = cutOf(zone, assignment)
    const everPlaced = withoutCopies(tasksEverPlaced(context, { clientId, idClientProgram }))
    const standing = everPlaced.filter(({ _id, removed }) => !removed || resting.has(_id))
    const done = new Set(standing.filter(({ completed }) => completed).map((task) => task.programTaskId))
    const deleted = new Set(
      everPlaced.filter((task) => isDeleted(zone, task, cut)).map((task) => task.programTaskId),
    )
    const open = new Set(standing.filter((task) => !isDone(task) && !isOver(task)))
    const asked = new Map(everPlaced.filter((task) => task.programVersion).map((task) => [keyOf(task), task]))

    const body = withWeeksBehind(program.program, assignment.weekIds ?? [], day, dayIn(zone, now))
    const plan = layOut(body, zone, day)
    const stillOpen = new Map([...open].map((task) => [task.programTaskId, task]))
    const changed = plan.flatMap((planned): Planned[] => {
      const ask = askedBy(planned)
      const his = asked.get(keyOf(ask))
      if (!his) {
        if (done.has(ask.programTaskId) || (cut && planned.day >= cut)) return []
        const left = stillOpen.get(ask.programTaskId)
        if (!left && deleted.has(ask.programTaskId)) return []
        if (!isOver({ type: planned.task.type, date: planned.date })) return [planned]
        // For this client the new day is over, so he keeps the task on the day on which he has it.
        return left ? [{ ...planned, date: left.date }] : []
      }
      if (open.has(his) && his.programVersion !== ask.programVersion) return [planned]
      open.delete(his)
      return []
    })

    changeAssignment(
      context,
      clientId,
      assignment,
      spanOf(zone, { name: program.name, program: body }, day, cut),
    )
    const by = standing[0]?.professionalId ?? program.team
    context.willStore(Math.max(0, changed.length - tasksAtOnce) * charactersOfTask)
    replacement.run(context, changesOf([...open], changed), clientId, idClientProgram, by)
  }
}

/** Whether the team has noted that the client came to this session, or that he didn't. */
const isAttendanceNoted = (task: AnyTask) =>
  task.type === 'liveSession' && bookingOf(task.payload, task.clientId)?.assistance !== undefined

/**
 * Whether somebody has decided that the client isn't to have this task: it was deleted before he could miss it. These
 * don't count, and the program may plan them again on another day:
 * - what the program itself has taken back, which has no `programVersion`, or was removed because the assignment ends
 *   before its day (`cut`)
 * - sessions, since they are cancelled because the client or the coach can't come on that day
 */
function isDeleted(zone: string, task: AnyTask, cut: string | undefined): boolean {
  if (!task.removed || !task.programVersion || (cut && task.programDay! >= cut)) return false
  return task.type !== 'liveSession' && task.date >= daysIn(zone, task.updatedAt).$gte
}

/** What one task of the program was for a client, and is to be. */
interface Change {
  had: string[]
  planned: PlannedInOrder[]
}

function changesOf(open: AnyTask[], planned: Planned[]): Change[] {
  const changes = new Map<string | undefined, Change>()
  const changeOf = (id: string | undefined) => {
    const change = changes.get(id) ?? { had: [], planned: [] }
    changes.set(id, change)
    return change
  }
  for (const { _id, programTaskId } of open) changeOf(programTaskId).had.push(_id)
  planned.forEach((one, place) => changeOf(idOfTask(one.task)).planned.push({ ...one, place }))
  return [...changes.values()]
}

export const replacement = inRounds(
  tasksAtOnce,
  (context, changes: Change[], clientId: string, idClientProgram: string, by: string) => {
    const { Clients, CalEvents, CalEventsNutrition } = context.store
    const client = Clients.get(clientId)
    const assignment = client?.programs?.find((one) => one.idClientProgram === idClientProgram)
    // The program may have been taken from the client since the first round, and he may have done some of its tasks.
    if (!client || !assignment || assignment.removed) return
    const zone = zoneOfClient(context.store, clientId)
    const open: AnyTask[] = []
    const changed: PlannedInOrder[] = []
    for (const { had, planned } of changes) {
      const tasks = had.flatMap((id) => CalEvents.get(id) ?? CalEventsNutrition.get(id) ?? [])
      if (tasks.some(({ completed }) => completed)) continue
      open.push(...tasks)
      for (const one of planned) {
        const his = tasks.find(({ programVersion, programDay }) => programVersion && programDay === one.day)
        changed.push(his ? { ...one, date: dateKept(context, zone, his, one) } : one)
      }
    }
    const replaced = replaceInPlace(context, open, changed)
    takeBack(
      context,
      open.filter((task) => !replaced.has(task.programTaskId)),
    )
    const others = changed.filter(({ task }) => !replaced.has(idOfTask(task)))
    placeRound(context, others, { client, assignment, by })
  },
)

/** Leaves out copied nutrition days: in older versions, a copy kept the fields by which its original is recognised. */
function withoutCopies(tasks: AnyTask[]): AnyTask[] {
  const originals = new Map<string, AnyTask>()
  for (const task of tasks.filter((one) => isNutritionDay(one) && one.programVersion)) {
    const known = originals.get(keyOf(task))
    if (!known || task.createdAt < known.createdAt) originals.set(keyOf(task), task)
  }
  return tasks.filter((task) => (originals.get(keyOf(task)) ?? task) === task)
}

/** The day on which an assignment was ended early, or undefined if it lasts for all of its weeks. */
function cutOf(zone: string, assignment: ClientProgram): string | undefined {
  const end = dayMeant(zone, assignment.endDate)
  return end < dayAfter(firstDayOf(zone, assignment), 7 * assignment.weeksCounter) ? end : undefined
}

const keyOf = ({ programTaskId, programDay }: Pick<AnyTask, 'programTaskId' | 'programDay'>) =>
  `${programDay} ${programTaskId}`

/**
 * The date of a task after its program was changed. A task that was moved for this client alone stays where it is,
 * and so does a session whose time the program has not changed.
 */
function dateKept({ now }: Context, zone: string, task: AnyTask, { task: asked, date }: Planned): Date {
  if (taskKinds[task.type].time === 'noon' || 'asked' in task) return task.date
  if (task.type === 'liveSession' && task.heldFor && asked.type === 'liveSession') {
    const { session, date: before } = task.heldFor
    if (session.date === asked.session.date || !same(before, task.date)) return task.date
    // Its day in the program may be over for this client, who then has it on another one.
    if (date >= now) return date
  }
  return movedDate(zone, { type: task.type, date }, task.date)
}

/**
 * Updates existing tasks instead of replacing them where that is possible, since the client may be doing one right
 * now. A nutrition day keeps its plan if the program has only moved it, or if food was taken out of the plan for this
 * client. Returns the program's ids of the tasks that were updated.
 */
function replaceInPlace(context: Context, open: AnyTask[], changed: Planned[]): Set<string | undefined> {
  const next = new Map<string | undefined, Planned>(changed.map((one) => [idOfTask(one.task), one]))
  const changes = new Map<CalendarEvent, Record<string, unknown>>()
  const updated = new Set<string | undefined>()
  for (const task of open) {
    const planned = next.get(task.programTaskId)
    if (!planned) continue
    const moved = { date: planned.date, ...askedBy(planned) }
    if (isNutritionDay(task)) {
      const keepsPlan = task.programVersion === moved.programVersion || lacksFood(context, task)
      if (planned.task.type !== 'nutrition' || !keepsPlan) continue
      context.store.CalEventsNutrition.update(task._id, { ...moved, updatedAt: context.now })
      updated.add(task.programTaskId)
      continue
    }
    const fields =
      task.type === 'liveSession'
        ? changeHeldSession(context, task, planned)
        : fieldsInPlace(context, task, planned.task)
    if (!fields) continue
    changes.set(task, { ...fields, ...moved })
    updated.add(task.programTaskId)
  }
  changeEachTask(context, changes)
  return updated
}

const lacksFood = ({ store }: Context, { clientId, nutritionPlanId }: NutritionCalendarEvent) =>
  plansOf(store.Clients.get(clientId)).some((plan) => plan.lacksFood && plan._id === nutritionPlanId)

/** The new fields of a task, or undefined if it can't be updated in place and has to be replaced. */
function fieldsInPlace(context: Context, task: CalendarEvent, asked: ProgramTask) {
  const his = planOf(task)
  if (!his || asked.type !== task.type || asked.type === 'liveSession') return undefined
  const now = contentNow(context, asked)
  const plan = task.asked ? adapted(task.asked, his, now) : now
  if (itemOf(his) !== itemOf(plan)) return undefined
  const given = Object.fromEntries(Object.keys(his).map((field) => [field, undefined]))
  return {
    ...given,
    ...plan,
    ...(task.type === 'workout' &&
      plan.type === 'workout' && {
        workout: { ...replanned(task.workout, plan.workout), _id: plan.workout._id },
      }),
    ...(task.asked && { asked: now }),
  }
}
