import { daysOf, plannedOn, type PlannedTask, type ProgramBody } from '@/records/programs'
import { plannedKinds } from '../kinds'

export interface ShownDay {
  /** Of the program, or of the month where there are dates. */
  number: number
  /** At the device's midnight. */
  date?: Date
  /** Also a day whose tasks are not shown has some. */
  isFree: boolean
  tasks: PlannedTask[]
}

/** A text without an hour would otherwise be read as a day in Greenwich. */
const localMoment = (start: Date | string) =>
  new Date(/^\d{4}-\d\d-\d\d$/.test(String(start)) ? `${start}T00:00` : start)

/** The days week by week, or with a start month by month. */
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
