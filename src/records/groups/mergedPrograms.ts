/*
 * Lays programs onto one run of days counted from the first one's start, then cuts it into weeks
 * of seven. A day that programs share holds the tasks of each, in the order given.
 */
import { clockIn } from '../figures/dates'
import { daysOf, type ProgramBody, type ProgramDay } from '../programs/program'

export interface DatedProgram {
  program: ProgramBody
  /** "YYYY-MM-DD" */
  startDate: string
}

/** Merges several programs into one calendar. They must be given in the order of their starts. */
export function mergeGroupPrograms(linked: [DatedProgram, ...DatedProgram[]]): DatedProgram {
  const firstDay = linked[0].startDate
  const days: ProgramDay[] = []
  for (const { program, startDate } of linked) {
    // Days in UTC have 24 hours, so a clock change can't cost one. A start before `firstDay` would
    // give a negative index.
    const offset = clockIn('UTC', startDate).diff(clockIn('UTC', firstDay), 'day')
    for (const [place, { dayTasks }] of daysOf(program).entries()) {
      // With 7 days present and an offset of 9, the first pass adds days 8 to 10 and fills only
      // the last.
      while (days.length <= offset + place) days.push({ dayNumber: days.length + 1, dayTasks: [] })
      days[offset + place]!.dayTasks.push(...dayTasks)
    }
  }
  const weeks = Array.from({ length: Math.ceil(days.length / 7) }, (_, week) => ({
    id: `week${week + 1}`,
    weekNumber: week + 1,
    weekDays: days.slice(week * 7, week * 7 + 7),
  }))
  return { program: { weeks }, startDate: firstDay }
}
