/*
 * Turns a client's tasks, reminders, programs and subscription into the flat list of elements that
 * the calendar draws. `assembleCalendarElements` passes each source to its own helper; a helper
 * answers undefined where there is nothing to show, and a last filter drops those gaps. Tasks
 * arrive already filtered, so the type filter is consulted here for programs alone. Days are
 * worked out in the time zone that `getTimeZone` gives at the time of the call.
 */
import type { Reminder } from '@/records/agenda'
import { Bell } from '@lucide/vue'
import type { Client, ClientProgram } from '@/records'
import { endsWithPeriod } from '@/records/clients/planEnd'
import {
  dayIn,
  dayMeant,
  isNutritionDay,
  type AnyTask,
  type NutritionCalendarEvent,
  type TaskTypeFilter,
} from '@/records/planning'
import type { IconName } from '@/shell/kit'
import type { CalendarItem, CalendarRange } from '@/shell/kit/calendar'
import { t } from '@/shell/language'
import { getTimeZone } from '@/shell/words/dates'
import { generateEventBackground, generateEventElement, type CalendarElement } from '../elements'
import { programLook } from '../programs/look'

/** Everything on a client's calendar that is not a task. */
interface Mark extends CalendarItem {
  /**
   * The last three also serve as the ids of their marks, as a client gets at most one of each.
   */
  type: 'programCalEvent' | 'reminder' | 'initiateSuscriptionPlan' | 'renovateSuscriptionPlan' | 'archived'
  icon?: IconName
}

export type PlanElement = CalendarElement | Mark

export interface Planned {
  client: Client
  /** The tasks that pass the filter. */
  tasks: AnyTask[]
  reminders: Reminder[]
  filter?: TaskTypeFilter
  /**
   * Only its end is used here, to close the archived days.
   */
  range: CalendarRange
}

/**
 * Shared with the day's list, so that a reminder looks the same in both places.
 */
export const reminderLook = { icon: Bell, colour: '#F5B642' }

/**
 * The local day as text: 02:00 UTC on 5 March is "2025-03-04" in Mexico City.
 */
const dayOf = (date: Date) => dayIn(getTimeZone(), date)

export function assembleCalendarElements({
  client,
  tasks,
  reminders,
  filter,
  range,
}: Planned): PlanElement[] {
  // Programs are hidden only by an explicit false; without a filter, or without this key in it,
  // they are shown.
  const programs = (filter?.programscheck ?? true) ? (client.programs ?? []) : []
  return [
    ...tasks
      .filter((task) => !isNutritionDay(task))
      .flatMap((task) => [generateEventElement(task), generateEventBackground(task)]),
    ...programs.filter(({ removed }) => !removed).map(programBlock),
    ...reminders.map(reminderElement),
    ...buildPlanMarks(client),
    ...buildNutritionElements(tasks.filter(isNutritionDay), client),
    archivedDays(client, range),
  ].filter((element) => element !== undefined)
}

/**
 * Uses `dayMeant` instead of `dayOf`, because a program may have been assigned in another time
 * zone and must keep its days.
 */
function programBlock({ idClientProgram, name, weeksCounter, startDate, endDate }: ClientProgram): Mark {
  const weeks = t('library.nutrition.programs.NUMERWEEKS', { count: weeksCounter })
  return {
    id: idClientProgram,
    type: 'programCalEvent',
    title: `${name} (${weeks}) *${t('clients.clientside.planification.JUSTVISIBLE')}`,
    start: dayMeant(getTimeZone(), startDate),
    end: dayMeant(getTimeZone(), endDate),
    ...programLook,
  }
}

function reminderElement({ _id, title, date, allDay, duration }: Reminder): Mark {
  // An all-day reminder has a day as text and no end. A timed one has exact moments, with
  // `duration` in minutes: 90 adds 5,400,000 ms.
  const when = allDay
    ? { start: dayOf(date) }
    : { start: date, end: new Date(date.getTime() + duration * 60_000) }
  return { id: _id, type: 'reminder', title, fixed: true, ...reminderLook, ...when }
}

function buildPlanMarks({ subscriptionData: plan }: Client) {
  const { planActiveDate, current_period_end } = plan
  // Without a date there is no mark, which is how a plan that won't renew loses its second one.
  const mark = (type: Mark['type'], title: string, date?: Date): Mark | undefined =>
    date && { id: type, type, title, start: dayOf(date), colour: '#E0EDFF', icon: 'card', fixed: true }
  // The start date is required for both marks: a period end alone shows nothing.
  if (!planActiveDate) return []
  return [
    mark('initiateSuscriptionPlan', t('clients.clientside.planification.INITSUS'), planActiveDate),
    mark(
      'renovateSuscriptionPlan',
      t('clients.clientside.planification.RENSUS'),
      endsWithPeriod(plan) ? undefined : current_period_end,
    ),
  ]
}

/**
 * Shows each nutrition plan that the client has followed on a day by its name, and all that are still open as a
 * single entry.
 */
function buildNutritionElements(days: NutritionCalendarEvent[], client: Client) {
  const plans = client.nutrition?.plan ?? []
  // Days that already have their entry for open plans. It is filled while the list is walked, so
  // the first open day in the list supplies the entry.
  const marked = new Set<string>()

  function titleOf({
    type,
    nutritionPlanId,
    completed,
    date,
    title,
  }: NutritionCalendarEvent): string | undefined {
    if (type === 'unplannedNutrition') return `${t('generalwords.NUTRY')} ${t('generalwords.FREE')}`
    const plan = plans.find(({ _id }) => _id === nutritionPlanId)
    // Comes before the check for a missing plan, so a day that was followed keeps its own title
    // after the plan is gone.
    if (completed) return plan?.name ?? title
    // Must stay above the marking below, or an open day of a missing plan would use up the entry
    // of a plan that still exists.
    if (!plan) return undefined
    if (marked.has(dayOf(date))) return undefined
    marked.add(dayOf(date))
    return t('generalwords.NUTRY')
  }

  return days.map((day) => {
    // A day without `createdAt` is skipped before `titleOf` runs, so it doesn't mark its date
    // either.
    const title = day.createdAt && titleOf(day)
    return title ? generateEventElement({ ...day, title }) : undefined
  })
}

/** Colours the days from which on the client is archived: tasks that are planned there won't reach him. */
function archivedDays(
  { subscriptionData: { archivedAt } }: Client,
  { end }: CalendarRange,
): Mark | undefined {
  // An archiving date at or after the end of the range has nothing to colour. An earlier one is
  // passed on as it is, even if it lies before the range.
  if (!archivedAt || archivedAt >= end) return undefined
  const days = { start: dayOf(archivedAt), end: dayOf(end) }
  return { id: 'archived', type: 'archived', title: '', colour: '#F05050', background: true, ...days }
}
