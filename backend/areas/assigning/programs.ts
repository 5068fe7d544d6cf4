import { refuse, type Client, type ClientProgram } from '@/records'
import { layOut, type Planned } from '@/records/assigning'
import { dayAfter, dayIn, dayMeant, taskDate, zoneOf, type TaskOf } from '@/records/planning'
import { weekIdsOf, type Program } from '@/records/programs'
import { inRounds } from '@backend/access'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import { awaitNextProgram, nextProgramStarts } from '@backend/areas/planning/fallingDue'
import { changeTask } from '@backend/areas/planning/writing'
import { atStart, job, type Context, type ReadContext } from '@backend/engine'
import {
  archivingsAhead,
  charactersOfTask,
  placePlanned,
  takeAway,
  tasksAtOnce,
  type PlannedInOrder,
  type Placing,
} from './tasks'

const assignmentsOf = (client: Client, programId: string) =>
  (client.programs ?? []).filter(({ idProgram, removed }) => idProgram === programId && !removed)

/** The client's assignments of this program that include the day of `noon` or begin after it. */
export const runningAssignments = (client: Client, programId: string, noon: Date) =>
  assignmentsOf(client, programId).filter(({ endDate }) => endDate > noon)

export function spanOf(
  zone: string,
  { name, program }: Pick<Program, 'name' | 'program'>,
  day: string,
  cut?: string,
) {
  const weeksCounter = program.weeks.length
  const after = dayAfter(day, 7 * weeksCounter)
  return {
    name,
    weeksCounter,
    weekIds: weekIdsOf(program),
    startDate: taskDate(zone, 'workout', day),
    endDate: taskDate(zone, 'workout', cut && cut < after ? cut : after),
  }
}

/**
 * The day on which an assignment begins. `dayMeant` finds it also if the professional has moved to another time zone
 * since.
 */
export const firstDayOf = (zone: string, { startDate }: ClientProgram) => dayMeant(zone, startDate)

/**
 * Ends these assignments of a client. One that began before the day of `noon` lasts until then; later ones are removed.
 */
export function endAssignments(
  context: Context,
  client: Client,
  assignments: ClientProgram[],
  noon: Date,
): void {
  const zone = zoneOfClient(context.store, client._id)
  for (const assignment of assignments) {
    const hasBegun = firstDayOf(zone, assignment) < dayIn(zone, noon)
    changeAssignment(context, client._id, assignment, hasBegun ? { endDate: noon } : { removed: true })
  }
}

/**
 * For data of older versions, which don't say which weeks of the program lie on the client's calendar. They are the
 * program's own, unless it has been changed without its clients since.
 */
export const weeksOfOlderFolders = atStart(({ store, now }) => {
  for (const { _id, programs = [] } of store.Clients.all()) {
    const idsFor = ({ idProgram, weeksCounter, endDate, removed, weekIds }: ClientProgram) => {
      if (weekIds || removed || endDate <= now) return weekIds
      const program = store.Programs.get(idProgram)?.program
      return program?.weeks.length === weeksCounter ? weekIdsOf(program) : undefined
    }
    const known = programs.map((one) => ({ ...one, weekIds: idsFor(one) }))
    if (known.some(({ weekIds }, place) => weekIds !== programs[place]!.weekIds))
      store.Clients.update(_id, { programs: known })
  }
})

/** The client's assignment of this program that begins on that day. */
export const assignmentFrom = (zone: string, client: Client, programId: string, day: string) =>
  assignmentsOf(client, programId).find((assignment) => firstDayOf(zone, assignment) === day)

/**
 * Refuses if all these clients already have the program from this day. Only for assigning by hand, where the
 * professional would otherwise be told that it is done.
 */
export function refuseRepeated(
  context: ReadContext,
  program: Program,
  clientIds: string[],
  day: string,
): void {
  const zone = zoneOf(context.store.Professionals.get(program.team))
  const clients = clientIds.flatMap((id) => context.store.Clients.get(id) ?? [])
  if (clients.every((client) => assignmentFrom(zone, client, program._id, day)))
    refuse('program-begins-already')
}

/**
 * Puts a program on the calendars of clients. Everything that assigns a program calls this. A client never gets the
 * same program twice from the same day, so calling it again is harmless, and programs that lead to each other don't
 * repeat for ever. A program that was deleted from the library is still placed, because a client has paid for it or
 * follows a program that leads to it. Clients who have left the team are skipped. `by` is the member of the team in
 * whose name it happens; by default the leader.
 */
export function placeProgram(
  context: Context,
  programId: string,
  clientIds: string[],
  day: string,
  by?: string,
): void {
  const { store, newId } = context
  const program = store.Programs.get(programId)
  if (!program) return
  const { team } = program
  const zone = zoneOf(store.Professionals.get(team))
  const span = spanOf(zone, program, day)
  const planned = layOut(program.program, zone, day)

  for (const client of store.Clients.find({
    _id: { $in: clientIds },
    'subscriptionData.professionalId': team,
  })) {
    if (assignmentFrom(zone, client, programId, day)) continue
    const assignment = { idClientProgram: newId(), idProgram: programId, ...span, removed: false }
    store.Clients.update(client._id, { programs: [...(client.programs ?? []), assignment] })
    placeTasks(context, planned, { client, assignment, by: by ?? team })
  }
}

export const placement = inRounds(
  tasksAtOnce,
  (context, planned: PlannedInOrder[], clientId: string, idClientProgram: string, by: string) => {
    const client = context.store.Clients.get(clientId)
    const assignment = client?.programs?.find((one) => one.idClientProgram === idClientProgram)
    // The program may have been taken from the client since the first round.
    if (client && assignment && !assignment.removed) placeRound(context, planned, { client, assignment, by })
  },
)

/** A program's tasks on the calendars of clients, in rounds if they are many. */
function placeTasks(
  context: Context,
  planned: Planned[],
  { client, assignment, by }: { client: Client; assignment: ClientProgram; by: string },
): void {
  context.willStore(Math.max(0, planned.length - tasksAtOnce) * charactersOfTask)
  const inOrder = planned.map((one, place) => ({ ...one, place }))
  placement.run(context, inOrder, client._id, assignment.idClientProgram, by)
}

export function placeRound(context: Context, planned: PlannedInOrder[], placing: Placing): void {
  const link = placePlanned(context, planned, placing).find(({ type }) => type === 'nextProgramStart')
  if (!link) return
  // The next program is stored in the task, so that the client gets the one that his calendar announces, also if the
  // program is changed to lead elsewhere.
  const next = context.store.Programs.get(placing.assignment.idProgram)?.nextProgram
  context.store.CalEvents.update(link._id, { nextProgramId: next?.nextProgramId })
  awaitNextProgram(context, link)
}

/**
 * Starts the program that follows another. For an archived client it waits until he is active again: otherwise two
 * programs that lead to each other would fill his calendar for ever.
 */
export const startNextProgram = job({
  implementsJob: nextProgramStarts,
  rightAfterCall: true,
  run(context, taskId) {
    const { store, now } = context
    const task = store.CalEvents.get(taskId) as TaskOf<'nextProgramStart'> | undefined
    const client = store.Clients.get(task?.clientId)
    if (!task || task.removed || !client || client.subscriptionData.archived) return
    const next = task.nextProgramId ?? store.Programs.get(task.programOrigin)?.nextProgram?.nextProgramId
    const zone = zoneOfClient(store, client._id)
    const [planned, today] = [dayMeant(zone, task.date), dayIn(zone, now)]
    const day = planned > today ? planned : today
    const noon = taskDate(zone, 'workout', day)
    const leading = task.idClientProgram
    const hasNext = (id: string) =>
      runningAssignments(client, id, noon).some(({ idClientProgram }) => idClientProgram !== leading)
    // If the client has got the next program in another way meanwhile, that one goes on. A second one would fill the
    // same days twice.
    if (next && !hasNext(next)) placeProgram(context, next, [client._id], day, task.professionalId)
    changeTask(context, task, { completed: true })
  },
})

/**
 * For a program that was cancelled while its clients keep its tasks: takes away the tasks that would archive them at
 * its end. With `onlyRunning`, those stay whose program is over already.
 */
export function stopArchiving(
  context: Context,
  clients: Client[],
  { programId, startDate }: { programId: string; startDate: string },
  { onlyRunning = false } = {},
): void {
  for (const client of clients) {
    const zone = zoneOfClient(context.store, client._id)
    const today = taskDate(zone, 'workout', context.now)
    const his = onlyRunning ? runningAssignments(client, programId, today) : assignmentsOf(client, programId)
    const cancelled = his
      .filter((assignment) => firstDayOf(zone, assignment) === startDate)
      .map(({ idClientProgram }) => idClientProgram)
    if (cancelled.length === 0) continue
    const tasks = archivingsAhead(context, client._id, programId)
    takeAway(
      context,
      tasks.filter(({ idClientProgram }) => cancelled.includes(idClientProgram!)),
    )
  }
}

export function changeAssignment(
  { store }: Context,
  clientId: string,
  { idClientProgram }: ClientProgram,
  fields: Partial<ClientProgram>,
): void {
  const programs = store.Clients.get(clientId)!.programs!.map((one) =>
    one.idClientProgram === idClientProgram ? { ...one, ...fields } : one,
  )
  store.Clients.update(clientId, { programs })
}
