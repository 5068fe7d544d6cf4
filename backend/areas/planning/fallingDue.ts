import type { Client } from '@/records'
import { withinLastDay } from '@/records/clients/planEnd'
import { clockIn, momentIn } from '@/records/figures/dates'
import {
  dayAfter,
  dayIn,
  dayMeant,
  daysIn,
  daysOn,
  isDayOver,
  type CalendarEvent,
  type TaskOf,
  type TaskType,
} from '@/records/planning'
import { visitedFrom } from '@backend/areas/accounts/whereabouts'
import { postMessage } from '@backend/areas/chat/posting'
import { archiveOn, programsLasting } from './archiving'
import { hourMs, job, openJob, type Context } from '@backend/engine'
import { zoneOfClient } from './compliance'
import { deliverForm, takeFormBack } from './formCopies'

const dawnOf = (zone: string, date: Date) => daysIn(zone, dayMeant(zone, date)).$gte

/** The client's time zone, once he has opened the application. */
const placeOf = (context: Context, clientId: string) =>
  visitedFrom(context, context.store.Clients.get(clientId)?.userId)

interface Duty<Task> {
  /** When the task is carried out; `undefined` if its time is over for good. */
  at(context: Context, task: Task, zone: string): Date | undefined
  run(context: Context, task: Task, client: Client): void
  /** Whether the task is completed by this. A questionnaire is not: the client still has to answer it. */
  completes: boolean
  /** Undoes it, when the task is deleted. */
  withdraw?(context: Context, task: Task): void
}

/** The kinds of task that the backend carries out itself when their time comes. */
const duties: { [Type in TaskType]?: Duty<TaskOf<Type>> } = {
  programMsg: {
    at(context, { clientId, date, programOrigin }, zone) {
      // A program is written for clients anywhere: its 9:00 is 9:00 where the client is.
      const place = (programOrigin && placeOf(context, clientId)) || zone
      const clock = clockIn(zone, date)
      const due = momentIn(place, clock)
      if (dayIn(place, due) >= dayIn(place, context.now)) return due
      // A series that begins last month must not pour its old messages into the chat. But where the client is, the
      // professional's today may be over, and that message comes on the client's next day.
      return dayIn(zone, date) < dayIn(zone, context.now) ? undefined : momentIn(place, clock.add(1, 'day'))
    },
    run(context, { professionalId, content: voiceNote, msgText }, client) {
      const content = voiceNote ?? msgText?.trim()
      const { professionalId: leader, collaboratorId = [] } = client.subscriptionData
      const from = collaboratorId.includes(professionalId) ? professionalId : leader
      if (content) postMessage(context, { from, to: client._id, content })
    },
    completes: true,
  },
  programForm: {
    at: ({ now }, { date }, zone) => (isDayOver(date, now) ? undefined : dawnOf(zone, date)),
    run: deliverForm,
    completes: false,
    withdraw: takeFormBack,
  },
  archiveClient: {
    // The end of that day, when vouchers end too: its evening is still the client's.
    at: (_context, { date, days }, zone) =>
      withinLastDay(daysIn(zone, dayAfter(dayMeant(zone, date), Number(days) || 0)).$lt),
    run(context, { idClientProgram }, client) {
      const { archived, archivedAt } = client.subscriptionData
      // A client who is to be archived on a later day has been promised the days until then.
      const hasDays = archivedAt && archivedAt > context.now
      // Another program that ends by tomorrow doesn't keep the client.
      const others = programsLasting(context, client, 2).filter(
        (program) => program.idClientProgram !== idClientProgram,
      )
      if (!archived && !hasDays && others.length === 0) archiveOn(context, client, context.now, 'automation')
    },
    completes: true,
  },
}

const dutyOf = (task: CalendarEvent) => duties[task.type] as Duty<CalendarEvent> | undefined

const dueAt = (context: Context, task: CalendarEvent) =>
  dutyOf(task)?.at(context, task, zoneOfClient(context.store, task.clientId))

export const taskFallsDue = job({
  run(context, taskId: string) {
    const { store, now } = context
    const task = store.CalEvents.get(taskId)
    const client = store.Clients.get(task?.clientId)
    if (!task || !client) return
    // Tasks for an archived client wait until the client is brought back.
    if (client.subscriptionData.archived && task.type !== 'archiveClient') return
    // The client may have come from another time zone only since the task was planned.
    const at = dueAt(context, task)
    if (at && at > now) return awaitTask(context, task, at)
    const { run, completes } = dutyOf(task)!
    run(context, task, client)
    if (completes) store.CalEvents.update(taskId, { completed: true, updatedAt: now })
  },
})

/**
 * Many programs are placed before the client opens the application for the first time. Further east, their messages are
 * due earlier than it seemed. So the job looks a day before and, as long as nobody knows where the client is, every
 * hour from then on.
 */
function awaitTask(context: Context, { _id, clientId, type, programOrigin }: CalendarEvent, at: Date): void {
  const { now, schedule } = context
  const looks: Date[] = []
  if (type === 'programMsg' && programOrigin) {
    looks.push(daysOn(at, -1))
    if (!placeOf(context, clientId)) looks.push(new Date(now.getTime() + hourMs))
  }
  schedule(taskFallsDue, _id, looks.find((look) => look > now && look < at) ?? at, _id)
}

/** Brings a task's job in line with the task as it is now. */
export function keepDue(context: Context, task: CalendarEvent): void {
  const duty = dutyOf(task)
  if (!duty) return
  if (task.removed) duty.withdraw?.(context, task)
  const isOpen = !task.completed && !task.removed
  const at = isOpen && dueAt(context, task)
  if (at) awaitTask(context, task, at)
  else context.cancel(taskFallsDue, task._id)
}

/** The client's next program starts. `assigning` gives the job its body, since programs lie above the calendar. */
export const nextProgramStarts = openJob<[taskId: string]>()

export function awaitNextProgram(context: Context, { _id, clientId, date }: CalendarEvent): void {
  context.schedule(nextProgramStarts, _id, dawnOf(zoneOfClient(context.store, clientId), date), _id)
}

/**
 * Tasks that rested while their client was archived are due again, unless their time is over. A next program whose
 * day has passed starts at once.
 */
export function wakeTasks(context: Context, clientId: string): void {
  const { CalEvents } = context.store
  const open = { clientId, completed: false, removed: false }
  for (const task of CalEvents.find({ ...open, type: { $in: Object.keys(duties) } })) keepDue(context, task)
  for (const task of CalEvents.find({ ...open, type: 'nextProgramStart' })) awaitNextProgram(context, task)
}
