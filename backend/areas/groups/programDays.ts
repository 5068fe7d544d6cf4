import { idOfTask, layOut, withWeeksBehind, type Planned } from '@/records/assigning'
import {
  hasLink,
  linksOf,
  membersOf,
  type CommunityGroup,
  type NewPublication,
  type ProgramLink,
} from '@/records/groups'
import { dayAfter, dayIn, daysIn, taskDate, zoneOf } from '@/records/planning'
import { weekIdsOf } from '@/records/programs'
import { same } from '@/store'
import { originOf, taskOfProgram } from '@backend/areas/planning/takingUp'
import { restateTask } from '@backend/areas/planning/writing'
import { job, minuteMs, type Context } from '@backend/engine'
import { postPublication } from './feed/posting'

/**
 * A program that is linked to a group is published in its feed day by day. Each link has one job, which waits for the
 * program's next day.
 */

const keyOf = ({ _id }: CommunityGroup, { programId, startDate }: ProgramLink) =>
  `${_id} ${programId} ${startDate}`

const zoneOfGroup = ({ store }: Context, { team }: CommunityGroup) => zoneOf(store.Professionals.get(team))

/** Schedules the first day to publish: today or later. Days before today are not published. */
export function followLink(context: Context, group: CommunityGroup, link: ProgramLink): void {
  const today = dayIn(zoneOfGroup(context, group), context.now)
  awaitDay(context, group, link, link.startDate > today ? link.startDate : today)
}

export function leaveLink(context: Context, group: CommunityGroup, link: ProgramLink): void {
  context.cancel(publishProgramDay, keyOf(group, link))
}

/** The job runs a minute after midnight, so that the members' own tasks of that day are placed before. */
function awaitDay(
  context: Context,
  group: CommunityGroup,
  link: ProgramLink,
  day: string,
  weekIds: string[] = [],
): void {
  const dawn = daysIn(zoneOfGroup(context, group), day).$gte.getTime() + minuteMs
  const at = new Date(Math.max(dawn, context.now.getTime() + 1))
  context.schedule(publishProgramDay, keyOf(group, link), at, group._id, link, day, weekIds)
}

export const publishProgramDay = job({ rightAfterCall: true, run: publishDay })

/** `weekIds` are the weeks that the program had when the day before was published. */
function publishDay(
  context: Context,
  groupId: string,
  link: ProgramLink,
  day: string,
  weekIds: string[] = [],
): void {
  const { store } = context
  const [group, program] = [store.CommunityGroups.get(groupId), store.Programs.get(link.programId)]
  if (!group || !program) return
  const zone = zoneOfGroup(context, group)
  // If the professional has moved to a time zone further west, the day has not begun there yet.
  if (day > dayIn(zone, context.now)) return awaitDay(context, group, link, day, weekIds)
  const { $gte: start, $lt: end } = daysIn(zone, day)
  // What was deleted since then was deleted yesterday, so the members' calendars followed with yesterday as their today.
  const body = withWeeksBehind(program.program, weekIds, link.startDate, dayAfter(day, -1))
  const due = layOut(body, zone, link.startDate).filter(({ date }) => date >= start && date < end)
  const tomorrow = dayIn(zone, end)

  // Nobody is woken by the day's publications: they are there from midnight on, and told at nine.
  const toldAt = taskDate(zone, 'liveSession', day, '09:00')
  for (const planned of due) publish(context, group, link, planned, toldAt)
  const next = due.some(({ task }) => task.type === 'nextProgramStart') && program.nextProgram?.nextProgramId
  if (next) moveOn(context, group, link, { ...link, programId: next, startDate: day })
  // The job also runs on days after the last task, since the program may still be edited.
  else if (tomorrow < dayAfter(link.startDate, 7 * body.weeks.length))
    awaitDay(context, group, link, tomorrow, weekIdsOf(body))
}

function publish(
  context: Context,
  group: CommunityGroup,
  link: ProgramLink,
  planned: Planned,
  toldAt: Date,
): void {
  const { task, day, date } = planned
  if (task.type !== 'workout' && task.type !== 'cardio') return
  const { store, now } = context
  const content: NewPublication =
    task.type === 'workout'
      ? { type: 'workout', workout: task.workout, date }
      : { type: 'cardio', cardio: { title: task.title, cardioText: task.cardioText }, date }
  // If the program was removed from the group and linked again, this day may be published already.
  const earlier = store.CalEventsCommunity.find({ groupId: group._id, date, createdAt: { $lt: now } })
  if (earlier.some((post) => same({ ...post, ...content }, post))) return

  const post = postPublication(context, group, store.Professionals.get(group.team)!, content, toldAt)
  // A member who has the same task on his calendar does that one, and gets no second copy.
  const theSame = { programOrigin: link.programId, programTaskId: idOfTask(task) }
  for (const { _id: clientId } of store.Clients.find(membersOf(store, group))) {
    const own = taskOfProgram(context, clientId, { date, day }, theSame)
    if (own) restateTask(context, own, originOf(post, group))
  }
}

/**
 * Links the next program to the group instead of the one that is over. The members' own calendars go on by
 * themselves.
 */
function moveOn(context: Context, group: CommunityGroup, over: ProgramLink, next: ProgramLink): void {
  if (hasLink(group, next.programId, next.startDate)) return
  const others = linksOf(group).filter((link) => keyOf(group, link) !== keyOf(group, over))
  context.store.CommunityGroups.update(group._id, { program: [...others, next] })
  followLink(context, group, next)
}
