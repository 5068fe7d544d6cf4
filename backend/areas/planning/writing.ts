import { taskKinds, type CalendarEvent, type NewTask } from '@/records/planning'
import { reportTask, withdrawReport } from '@backend/areas/dashboard/recentActivity/entries'
import { pushClientNews } from '@backend/areas/outside/notices'
import { dayMs, type Context } from '@backend/engine'
import { awardAchievements } from './achievements'
import { recalculateCompliance } from './compliance'
import { keepDue } from './fallingDue'

/** Every task is written by one of these functions, so that compliance and the task's job always follow. */

export const addTask = (context: Context, task: NewTask): CalendarEvent => addTasks(context, [task])[0]!

/** Adds the tasks of a program or a series together, so that each client's compliance is worked out only once. */
export function addTasks(context: Context, tasks: NewTask[]): CalendarEvent[] {
  const { store, now, newId } = context
  const added = tasks.map((task): CalendarEvent => {
    const stored = { completed: false, createdAt: now, updatedAt: now, ...task, removed: false, _id: newId() }
    store.CalEvents.insert(stored)
    return stored
  })
  followTasks(context, added)
  return added
}

/** Sets the given paths; `undefined` removes a field. */
export function changeTask(context: Context, task: CalendarEvent, fields: Record<string, unknown>): void {
  changeTasks(context, [task], fields)
}

export function changeTasks(context: Context, tasks: CalendarEvent[], fields: Record<string, unknown>): void {
  changeEachTask(context, new Map(tasks.map((task) => [task, fields])))
}

/** Like `changeTasks`, with fields of its own for each task. */
export function changeEachTask(context: Context, changes: Map<CalendarEvent, Record<string, unknown>>): void {
  const { store, now } = context
  for (const [{ _id }, fields] of changes) {
    store.CalEvents.update(_id, { ...fields, updatedAt: now })
    if (fields.removed || fields.completed === false) withdrawReport(context, _id)
  }
  followTasks(context, [...changes.keys()])
}

/**
 * For fields that are only shown: the task stays due when it was, and compliance is not worked out again. A deleted task
 * keeps its `updatedAt`, which says when it was deleted.
 */
export function restateTask(
  { store, now }: Context,
  { _id, removed }: CalendarEvent,
  fields: Record<string, unknown>,
): void {
  store.CalEvents.update(_id, removed ? fields : { ...fields, updatedAt: now })
}

export const removeTasks = (context: Context, tasks: CalendarEvent[]) =>
  changeTasks(context, tasks, { removed: true })

/** Stores a result. Correcting an earlier result doesn't count as a new activity of the client. */
export function completeTask(context: Context, task: CalendarEvent, result: Record<string, unknown>): void {
  changeTask(context, task, { ...result, completed: true, removed: false })
  const { clientId, type } = task
  // The team is told of a result that the client enters, also where the coach had entered one before.
  if (context.client && (!task.completed || task.completedByProfessional)) {
    reportTask(context, task)
    pushClientNews(context, 'calEvent', clientId, task.title)
  }
  if (task.completed) return
  if (taskKinds[type].asked) noteActivity(context, clientId)
  if (type !== 'workout') return
  const done = context.store.CalEvents.count({ clientId, type, completed: true, removed: false })
  awardAchievements(context, clientId, type, done)
}

export function noteActivity({ store, now }: Context, clientId: string): void {
  store.Clients.update(clientId, { 'subscriptionData.compliance.lastCalEventCompleted': now })
}

/**
 * For a shared method, which has to write the task itself since the browser runs it too. For a task that was moved,
 * pass the `date` that it had before.
 */
export function followTasks(
  context: Context,
  tasks: (Pick<CalendarEvent, '_id' | 'clientId'> & { date?: Date })[],
): void {
  const dayAfterTomorrow = new Date(context.now.getTime() + 2 * dayMs)
  const clients = new Set<string>()
  for (const { _id, clientId, date } of tasks) {
    const task = context.store.CalEvents.get(_id)!
    keepDue(context, task)
    // Compliance counts only tasks up to today, so later ones don't change it.
    if (task.date < dayAfterTomorrow || (date && date < dayAfterTomorrow)) clients.add(clientId)
  }
  for (const clientId of clients) recalculateCompliance(context, clientId)
}
