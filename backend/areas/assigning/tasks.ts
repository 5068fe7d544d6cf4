import { isInTeam, type Client, type ClientProgram } from '@/records'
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
import { planIdOf, type ProgramSession, type TaskDraft } from '@/records/programs'
import { same, valueAt, type Selector } from '@/store'
import { book, cancelBookings } from '@backend/areas/agenda/bookings/booking'
import { followSessions, tasksOfSession } from '@backend/areas/agenda/bookings/tasks'
import { changeSession } from '@backend/areas/agenda/news/changing'
import { removeSessions } from '@backend/areas/agenda/removing'
import { addEmptySession } from '@backend/areas/agenda/writing/sessions'
import { dropForm, giveForm, givePlan } from '@backend/areas/nutrition/clientPlans/giving'
import { aboutPlan, addNutritionDays, removeNutritionDays } from '@backend/areas/planning/nutritionDays'
import { addTasks, changeTasks, removeTasks } from '@backend/areas/planning/writing'
import type { Context, ReadContext } from '@backend/engine'

export interface Placing {
  client: Client
  assignment: ClientProgram
  by: string
}

/** Days of eating included, and what was deleted since. */
export const tasksEverPlaced = ({ store }: ReadContext, where: Selector): AnyTask[] => [
  ...store.CalEvents.find(where),
  ...store.CalEventsNutrition.find(where),
]

/** What stands on a client's calendar. */
export const standingTasks = (context: ReadContext, where: Selector) =>
  tasksEverPlaced(context, { ...where, removed: false })

/** The archiving is ahead until it has happened, also when its task lies some days back. */
export const archivingsAhead = (context: ReadContext, clientId: string, programOrigin: string) =>
  standingTasks(context, { clientId, programOrigin, type: 'archiveClient', completed: false })

/** What ties a task to its program. The version is short, as it lies in every task. */
export const askedBy = ({ task, day }: Planned) => ({
  programTaskId: idOfTask(task),
  programDay: day,
  programVersion: Number('updatedAt' in task ? task.updatedAt : task.days).toString(36),
})

/** An activity of the library has its picture there, and a video its link, which may have been corrected since. */
export function contentNow({ store }: ReadContext, task: Parameters<typeof contentOf>[0]): PlannedContent {
  const image = task.type === 'cardio' && store.Cardio.get(task.cardioLibraryId)?.image
  const video = task.type === 'videoSession' && store.VideoSessions.get(task.video.videoSessionId)
  return {
    ...(image && { image }),
    ...contentOf(task),
    ...(video && { url: video.url, description: video.description }),
  }
}

/** Puts the tasks of a program on one client's calendar. The answer leaves out sessions and days of eating. */
export function placePlanned(
  context: Context,
  planned: Planned[],
  { client, assignment, by }: Placing,
): CalendarEvent[] {
  const { idProgram: programOrigin, idClientProgram } = assignment
  const tasks: NewTask[] = []

  planned.forEach((one, place) => {
    const { task, date } = one
    const origin = {
      programOrigin,
      idClientProgram,
      ...askedBy(one),
      // The tasks of one day stand in the order in which they were made.
      createdAt: new Date(context.now.getTime() + place),
    }
    const placed = { clientId: client._id, professionalId: by, title: task.title, date, ...origin }
    if (task.type === 'liveSession') {
      holdSession(context, client, task.session, date, origin)
    } else if (task.type === 'nutrition') {
      const about = aboutTask(context, client._id, task)
      if (about) addNutritionDays(context, [{ ...placed, ...about }])
    } else {
      tasks.push({ ...placed, ...contentNow(context, task) })
    }
  })
  return addTasks(context, tasks)
}

/** One that was adapted on the board travels in the task. The library's counts also when it is no longer listed there. */
function aboutTask(context: Context, clientId: string, task: TaskDraft<'nutrition'>) {
  const { nutritionPlan: own } = task
  const plan = context.store.NutritionPlans.get(planIdOf(task))
  if (own && !(plan && same(contentOfPlan(own), contentOfPlan(plan))))
    return aboutPlan(context, clientId, giveForm(context, clientId, own, plan))
  return plan && dayOfPlan(context, clientId, plan)
}

/** A day names the client's own copy of the plan, so he gets one unless he has it. */
export function dayOfPlan(context: Context, clientId: string, plan: PlanContent & { _id: string }) {
  givePlan(context, clientId, plan)
  return aboutPlan(context, clientId, plan._id)
}

/** Programs go on naming a trainer who has left the team: his heir stands in for him, or the leader. */
function presentMember(context: Context, team: string, id: string): string {
  if (isInTeam(context.store.Professionals, team, id)) return id
  const heir = context.backendOnly.FormerMembers.get(id)?.heir
  return heir ? presentMember(context, team, heir) : team
}

function contentOfSession(context: Context, team: string, session: ProgramSession) {
  const { title, details, joinURL, sessionType, duration, source, categorySession } = session
  const owner = presentMember(context, team, session.owner)
  return { title, details, joinURL, url: joinURL, sessionType, duration, source, categorySession, owner }
}

/** A session for this client alone. */
function holdSession(
  context: Context,
  { _id: clientId, subscriptionData: { professionalId: team, archived } }: Client,
  session: ProgramSession,
  date: Date,
  origin: Partial<CalendarEvent>,
): void {
  const fields = { ...contentOfSession(context, team, session), team, public: false, limit: 0 }
  const held = addEmptySession(context, fields, date)
  if (archived) {
    changeSession(context, held._id, { participants: [clientId] })
    followSessions(context, [held])
  } else book(context, [held], [clientId], { quiet: true })
  changeTasks(context, tasksOfSession(context, held._id), { ...origin, heldFor: { session, date } })
  // Nobody holds an hour from the archive. He has it when he is back.
  if (archived) cancelBookings(context, [held], [clientId], { quiet: true })
}

/** What was changed for its client alone stays so. The answer is for its task; nothing is done where others have joined it. */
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
    // Whoever edits a session leaves out what is empty.
    same(valueAt(before, field) || undefined, valueAt(held, field) || undefined),
  )
  changeSession(context, held._id, { ...Object.fromEntries(changed), date })
  followSessions(context, [held])
  // Where it stands as before, somebody else may have put it there.
  const isMoved = date.getTime() !== held.date.getTime()
  return { heldFor: { session, date: isMoved ? date : (task.heldFor?.date ?? date) } }
}

/** A session goes with its task, unless others have joined it. */
export function takeAway(context: Context, tasks: AnyTask[]): void {
  const plain: CalendarEvent[] = []
  for (const task of tasks) {
    if (isNutritionDay(task)) {
      removeNutritionDays(context, [task])
      dropForm(context, task)
    } else if (task.type !== 'liveSession') plain.push(task)
    else if (task.payload.participants.length > 1)
      cancelBookings(context, [task.payload], [task.clientId], { quiet: true })
    else removeSessions(context, [context.store.LiveSessions.get(task.payload._id)!])
  }
  removeTasks(context, plain)
}

/**
 * For a program that no longer asks for them so. Should it do again, they are new. An hour that its client has lost by going
 * into the archive isn't held for him again.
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
