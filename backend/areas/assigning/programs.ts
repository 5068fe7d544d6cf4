import { refuse, type Client, type ClientProgram } from '@/records'
import { layOut, type Planned } from '@/records/assigning'
import { dayAfter, dayIn, dayMeant, taskDate, zoneOf, type TaskOf } from '@/records/planning'
import type { Program } from '@/records/programs'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import { awaitNextProgram, nextProgramStarts } from '@backend/areas/planning/fallingDue'
import { changeTask } from '@backend/areas/planning/writing'
import { job, type Context, type ReadContext } from '@backend/engine'
import { archivingsAhead, placePlanned, takeAway, type Placing } from './tasks'

const assignmentsOf = (client: Client, programId: string) =>
  (client.programs ?? []).filter(({ idProgram, removed }) => idProgram === programId && !removed)

/** Those that include the day of this noon, or begin after it. */
export const runningAssignments = (client: Client, programId: string, noon: Date) =>
  assignmentsOf(client, programId).filter(({ endDate }) => endDate > noon)

export function spanOf(zone: string, { name, program }: Program, day: string, cut?: string) {
  const weeksCounter = program.weeks.length
  const after = dayAfter(day, 7 * weeksCounter)
  return {
    name,
    weeksCounter,
    startDate: taskDate(zone, 'workout', day),
    endDate: taskDate(zone, 'workout', cut && cut < after ? cut : after),
  }
}

/** Its professional may have moved to another zone since. */
export const firstDayOf = (zone: string, { startDate }: ClientProgram) => dayMeant(zone, startDate)

/** What began before this noon's day goes on until then; the others are gone. */
export function endAssignments(context: Context, client: Client, programId: string, noon: Date): void {
  for (const assignment of runningAssignments(client, programId, noon)) {
    const hasBegun = assignment.startDate < noon
    changeAssignment(context, client._id, assignment, hasBegun ? { endDate: noon } : { removed: true })
  }
}

const beginsOn = (zone: string, client: Client, programId: string, day: string) =>
  assignmentsOf(client, programId).some((assignment) => firstDayOf(zone, assignment) === day)

/** For whoever hands it out by hand, and would be told that it is done. */
export function refuseRepeated(
  context: ReadContext,
  program: Program,
  clientIds: string[],
  day: string,
): void {
  const zone = zoneOf(context.store.Professionals.get(program.team))
  const clients = clientIds.flatMap((id) => context.store.Clients.get(id) ?? [])
  if (clients.every((client) => beginsOn(zone, client, program._id, day))) refuse('program-begins-already')
}

/**
 * The one way onto a client's calendar for a program, whoever asks. Nobody gets it twice from the same day, so asking
 * again is harmless, and programs that link to each other come to rest. One that has left the library is still placed:
 * somebody has paid for it, or follows a program that leads to it. A client who has gone meanwhile is passed over. `by` is
 * the member of the team in whose name it happens; its leader, unless given.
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
    if (beginsOn(zone, client, programId, day)) continue
    const assignment = { idClientProgram: newId(), idProgram: programId, ...span, removed: false }
    store.Clients.update(client._id, { programs: [...(client.programs ?? []), assignment] })
    placeTasks(context, planned, { client, assignment, by: by ?? team })
  }
}

export function placeTasks(context: Context, planned: Planned[], placing: Placing): void {
  const link = placePlanned(context, planned, placing).find(({ type }) => type === 'nextProgramStart')
  if (!link) return
  // What his calendar announces begins, also if the program leads elsewhere by then for those who get it later.
  const next = context.store.Programs.get(placing.assignment.idProgram)?.nextProgram
  context.store.CalEvents.update(link._id, { nextProgramId: next?.nextProgramId })
  awaitNextProgram(context, link)
}

/** For an archived client it waits until he is back; otherwise two that link to each other would fill his calendar for ever. */
export const startNextProgram = job({
  fills: nextProgramStarts,
  prompt: true,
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
    // One that he has got meanwhile goes on, and would stand on the same days twice.
    if (next && !hasNext(next)) placeProgram(context, next, [client._id], day, task.professionalId)
    changeTask(context, task, { completed: true })
  },
})

/** For clients who keep what a program has put on their calendars from that day on, although it was cancelled. */
export function stopArchiving(
  context: Context,
  clients: Client[],
  { programId, startDate }: { programId: string; startDate: string },
): void {
  for (const client of clients) {
    const zone = zoneOfClient(context.store, client._id)
    const cancelled = assignmentsOf(client, programId)
      .filter((assignment) => firstDayOf(zone, assignment) === startDate)
      .map(({ idClientProgram }) => idClientProgram)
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
