/*
 * Builds data for tests: a team under the professional "coach", which is added to the given
 * context, and the content of a program, which is only returned.
 */
import {
  addTask,
  addWeek,
  newProgramBody,
  withEndTask,
  type EndTask,
  type ProgramContent,
  type TaskDraft,
} from '@/records/programs'
import type { Context } from '@backend/engine'
import { addClientOf, addStaff } from '.'

export const zone = 'Europe/Madrid'

export const itemOfCoach = (now: Date) => ({
  team: 'coach',
  owner: 'coach',
  ownerName: 'coach',
  public: false,
  removed: false,
  createdAt: now,
  updatedAt: now,
})

export function addTeam(
  context: Context,
  clients: Record<string, { tags?: string[]; archived?: true; collaboratorId?: string[] }>,
): void {
  addStaff(context, 'coach', { preferences: { settings: { timeZone: zone, isManual: true } } })
  for (const [_id, { tags, ...standing }] of Object.entries(clients)) {
    // Without `tags`, the rest is passed as one object: { tags: ['a'], archived: true } gives {
    // archived: true }.
    addClientOf(context, 'coach', _id, standing, { tags })
  }
}

export function programOf(weeks: number, tasks: [day: number, TaskDraft][], end?: EndTask): ProgramContent {
  let body = newProgramBody()
  while (body.weeks.length < weeks) body = addWeek(body)
  for (const [day, task] of tasks) body = addTask(body, day, task, new Date())
  // `weeksCounter` repeats the argument, so it matches the body only if `weeks` is no lower than
  // what newProgramBody starts with.
  return { name: 'Base', description: '', weeksCounter: weeks, program: withEndTask(body, end) }
}
