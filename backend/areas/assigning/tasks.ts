import type { Client, ClientProgram } from '@/records'
import { contentOf, idOfTask, type Planned } from '@/records/assigning'
import {
  isNutritionDay,
  type AnyTask,
  type CalendarEvent,
  type NewTask,
  type PlannedContent,
  type TaskOf,
} from '@/records/planning'
import { contentOfPlan, type PlanContent } from '@/records/nutrition'
import { planIdOf, type ProgramSession, type ProgramTask } from '@/records/programs'
import { same, valueAt, type Selector } from '@/store'
import { inRounds, presentMember } from '@backend/access'
import { book, cancelBookings } from '@backend/areas/agenda/bookings/booking'
import { followSessions, roundsOf, tasksOfSession } from '@backend/areas/agenda/bookings/tasks'
import { changeSession } from '@backend/areas/agenda/news/changing'
import { removeSessions } from '@backend/areas/agenda/removing'
import { addSession } from '@backend/areas/agenda/writing/sessions'
import {
  dropProgramVersions,
  givePlan,
  givePlansOfProgram,
} from '@backend/areas/nutrition/clientPlans/giving'
import { aboutPlan, addNutritionDays, removeNutritionDays } from '@backend/areas/planning/nutritionDays'
import { addTasks, changeEachTask, removeTasks } from '@backend/areas/planning/writing'
import type { Context, ReadContext } from '@backend/engine'

/** A client gets and loses more tasks than this in rounds: as many sessions take some ten milliseconds. */
export const tasksAtOnce = 100

/** The characters that a stored task takes in addition to the content that it copies. */
export const charactersOfTask = 2000

/** A task with its place among all that are put on a client's calendar at once. */
export interface PlannedInOrder extends Planned {
  place: number
}

export interface Placing {
  client: Client
  assignment: ClientProgram
  by: string
}

/** All tasks that a client has ever had: days of nutrition plans included, and deleted tasks too. */
export const tasksEverPlaced = ({ store }: ReadContext, where: Selector): AnyTask[] => [
  ...store.CalEvents.find(where),
  ...store.CalEventsNutrition.find(where),
]

/** The tasks that are on a client's calendar now: those that were not deleted. */
export const standingTasks = (context: ReadContext, where: Selector) =>
  tasksEverPlaced(context, { ...where, removed: false })

/**
 * The program's tasks that will still archive the client. One may lie some days back: it counts until it has been
 * carried out.
 */
export const archivingsAhead = (context: ReadContext, clientId: string, programOrigin: string) =>
  standingTasks(context, { clientId, programOrigin, type: 'archiveClient', completed: false })

/**
 * The fields by which a task is recognised as one of its program. The version is kept short because every task stores
 * it.
 */
export const askedBy = ({ task, day }: Planned) => ({
  programTaskId: idOfTask(task),
  programDay: day,
  programVersion: Number('updatedAt' in task ? task.updatedAt : task.days).toString(36),
})

/**
 * The content that a program's task has today. A cardio activity's picture and a video's link and description come
 * from the library, where they may have been corrected since.
 */
export function contentNow({ store }: ReadContext, task: Parameters<typeof contentOf>[0]): PlannedContent {
  const image = task.type === 'cardio' && store.Cardio.get(task.cardioLibraryId)?.image
  const video = task.type === 'videoSession' && store.VideoSessions.get(task.video.videoSessionId)
  return {
    ...(image && { image }),
    ...contentOf(task),
    ...(video && { url: video.url, description: video.description }),
  }
}

/**
 * Puts the tasks of a program on one client's calendar. Returns the new tasks, without live sessions and days of
 * nutrition plans.
 */
export function placePlanned(
  context: Context,
  planned: PlannedInOrder[],
  { client, assignment, by }: Placing,
): CalendarEvent[] {
  const { idProgram: programOrigin, idClientProgram } = assignment
  const tasks: NewTask[] = []
  const sessions: SessionToHold[] = []
  const plans = aboutPlans(context, client._id, planned)

  for (const one of planned) {
    const { task, date, place } = one
    const origin = {
      programOrigin,
      idClientProgram,
      ...askedBy(one),
      // Tasks of one day are shown in the order of `createdAt`, so each gets a time of its own.
      createdAt: new Date(context.now.getTime() + place),
    }
    const placed = { clientId: client._id, professionalId: by, title: task.title, date, ...origin }
    if (task.type === 'liveSession') {
      sessions.push({ session: task.session, date, origin })
    } else if (task.type === 'nutrition') {
      const about = plans.get(task)
      if (about) addNutritionDays(context, [{ ...placed, ...about }])
    } else {
      tasks.push({ ...placed, ...contentNow(context, task) })
    }
  }
  for (const round of roundsOf(sessions, () => 1)) holdSessions(context, client, round)
  return addTasks(context, tasks)
}

/**
 * What the days of nutrition plans copy from the client's plans, which he gets here. If a plan was changed for this
 * program, the task holds that version of it. Otherwise the client gets the library's plan, also if it is no longer
 * listed there.
 */
function aboutPlans(context: Context, clientId: string, planned: Planned[]) {
  const wanted = planned.flatMap(({ task }) => {
    if (task.type !== 'nutrition') return []
    const { nutritionPlan: sent } = task
    const planId = planIdOf(task)!
    const plan = context.store.NutritionPlans.get(planId)
    const own = sent && plan && same(contentOfPlan(sent), contentOfPlan(plan)) ? undefined : sent
    return plan || own ? { task, planId, plan, own } : []
  })
  const ids = wanted.length > 0 ? givePlansOfProgram(context, clientId, wanted) : []
  return new Map<ProgramTask, ReturnType<typeof aboutPlan>>(
    wanted.map(({ task }, place) => [task, aboutPlan(context, clientId, ids[place]!)]),
  )
}

/** A day refers to the client's own copy of the plan, so he gets a copy first if he has none. */
export function dayOfPlan(context: Context, clientId: string, plan: PlanContent & { _id: string }) {
  givePlan(context, clientId, plan)
  return aboutPlan(context, clientId, plan._id)
}

function contentOfSession(context: Context, team: string, session: ProgramSession) {
  const { title, details, joinURL, sessionType, duration, source, categorySession } = session
  // The program may name a trainer who has left the team.
  const owner = presentMember(context, team, session.owner) ?? team
  return { title, details, joinURL, url: joinURL, sessionType, duration, source, categorySession, owner }
}

interface SessionToHold {
  session: ProgramSession
  date: Date
  origin: Partial<CalendarEvent>
}

/** Creates sessions of the program for this client alone, and books them for him. */
function holdSessions(
  context: Context,
  { _id: clientId, subscriptionData: { professionalId: team, archived } }: Client,
  planned: SessionToHold[],
): void {
  const held = planned.map(({ session, date }) =>
    addSession(context, { ...contentOfSession(context, team, session), team, public: false, limit: 0 }, date),
  )
  if (archived) {
    for (const { _id } of held) changeSession(context, _id, { participants: [clientId] })
    followSessions(context, held)
  } else book(context, held, [clientId], { quiet: true })
  const changes = planned.flatMap(({ session, date, origin }, place) =>
    tasksOfSession(context, held[place]!._id).map(
      (task) => [task, { ...origin, heldFor: { session, date } }] as const,
    ),
  )
  changeEachTask(context, new Map(changes))
  // An archived client keeps no bookings. These are cancelled at once, and he gets them back when he is active again.
  if (archived) cancelBookings(context, held, [clientId], { quiet: true })
}

/**
 * Applies a change of the program to a client's session. What the coach has changed for this client stays as it is.
 * Returns the fields to store in the session's task, or undefined if other clients have joined the session: then
 * nothing is changed.
 */
export function changeHeldSession(
  context: Context,
  task: TaskOf<'liveSession'>,
  { task: asked, date }: Planned,
): Pick<TaskOf<'liveSession'>, 'heldFor'> | undefined {
  const held = context.store.LiveSessions.get(task.payload._id)!
  if (asked.type !== 'liveSession' || held.participants.length > 1) return undefined
  const { session } = asked
  const before = task.heldFor ? contentOfSession(context, held.team, task.heldFor.session) : held
  const changed = Object.entries(contentOfSession(context, held.team, session)).filter(([field]) =>
    // Empty fields are left out when a session is edited, so "" and undefined count as equal.
    same(valueAt(before, field) || undefined, valueAt(held, field) || undefined),
  )
  changeSession(context, held._id, { ...Object.fromEntries(changed), date })
  followSessions(context, [held])
  // If the date stays as it was, somebody may have moved the session there by hand, so the date noted before is kept.
  const isMoved = date.getTime() !== held.date.getTime()
  return { heldFor: { session, date: isMoved ? date : (task.heldFor?.date ?? date) } }
}

/**
 * Removes tasks from the calendar. A task's session is deleted with it; if other clients have joined the session,
 * only this client's booking is cancelled.
 */
export function takeAway(context: Context, tasks: AnyTask[]): void {
  removal.run(
    context,
    tasks.map(({ _id }) => _id),
  )
}

export const removal = inRounds(tasksAtOnce, (context, ids: string[]) => {
  const { CalEvents, CalEventsNutrition } = context.store
  const days = ids.flatMap((id) => CalEventsNutrition.get(id) ?? [])
  const plain: CalendarEvent[] = []
  removeNutritionDays(context, days)
  dropProgramVersions(context, days)
  for (const task of ids.flatMap((id) => CalEvents.get(id) ?? [])) {
    if (task.type !== 'liveSession') plain.push(task)
    else if (task.payload.participants.length > 1)
      cancelBookings(context, [task.payload], [task.clientId], { quiet: true })
    else removeSessions(context, [context.store.LiveSessions.get(task.payload._id)!])
  }
  removeTasks(context, plain)
})

/**
 * Removes tasks that their program no longer contains. They lose their `programVersion`, so if the program contains
 * them again later, the client gets new ones. A session that the client lost when he was archived is not booked for
 * him again.
 */
export function takeBack(context: Context, tasks: AnyTask[]): void {
  for (const task of tasks) {
    const kept = context.store[isNutritionDay(task) ? 'CalEventsNutrition' : 'CalEvents']
    kept.update(task._id, { programVersion: undefined, ...(task.removed && { idClientProgram: undefined }) })
  }
  takeAway(
    context,
    tasks.filter(({ removed }) => !removed),
  )
}
