import { daysOf, plannedOn, type PlannedTask, type ProgramBody } from '@/records/programs'
import { plannedKinds } from '../kinds'

export interface ShownDay {
  /** The number of the day within the program or, if the days have dates, within the month. */
  number: number
  /** Midnight in the device's time zone. */
  date?: Date
  /** True if nothing is planned. False also if there are only tasks that this list doesn't show. */
  isFree: boolean
  tasks: PlannedTask[]
}

/** JavaScript reads a date without a time as midnight in UTC, so a local time is added. */
const localMoment = (start: Date | string) =>
  new Date(/^\d{4}-\d\d-\d\d$/.test(String(start)) ? `${start}T00:00` : start)

/** The days of a program, grouped by weeks or, if `start` is given, by months. */
export function sectionsOf(body: ProgramBody, start?: Date | string): ShownDay[][] {
  const first = start ? localMoment(start) : undefined
  const sections: ShownDay[][] = []
  daysOf(body).forEach((day, place) => {
    const date = first && new Date(first.getFullYear(), first.getMonth(), first.getDate() + place)
    if (place === 0 || (date ? date.getDate() === 1 : place % 7 === 0)) sections.push([])
    sections.at(-1)!.push({
      number: date?.getDate() ?? place + 1,
      date,
      isFree: day.dayTasks.length === 0,
      tasks: plannedOn(day).filter(({ type }) => !date || plannedKinds[type].withDates),
    })
  })
  return sections
}
