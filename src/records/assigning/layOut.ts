import { dayAfter, taskDate, type PlannedContent } from '../planning'
import { daysOf, endTaskOf, newProgramBody, type ProgramBody, type ProgramTask } from '../programs'

/** A task of a program, with the date that it gets for a client. */
export interface Planned {
  task: ProgramTask
  /** "YYYY-MM-DD", by the program. */
  day: string
  date: Date
}

/** The task that archives the client has no id, and is the only one of its kind. */
export const idOfTask = (task: ProgramTask) => ('id' in task ? task.id : task.type)

/** All tasks of a program that begins on a day. They keep their hour when the zone's clocks change. */
export function layOut(body: ProgramBody, zone: string, firstDay: string): Planned[] {
  return daysOf(body).flatMap(({ dayTasks }, days) => {
    const day = dayAfter(firstDay, days)
    // Working out a date is slow, and most tasks of a day have the same one.
    const dates = new Map<string, Date>()
    return dayTasks.map((task) => {
      const hour = hourOf(task)
      const date = dates.get(hour) ?? taskDate(zone, 'liveSession', day, hour)
      dates.set(hour, date)
      return { task, day, date }
    })
  })
}

/**
 * The program for somebody who began it on `firstDay`, when it had the weeks `weekIds`. A week that was deleted after
 * it had begun there is left empty, so that none of the weeks after it is skipped. Only a new week takes its place.
 */
export function withWeeksBehind(
  { weeks }: ProgramBody,
  weekIds: string[],
  firstDay: string,
  today: string,
): ProgramBody {
  const ids = new Set(weeks.map(({ id }) => id))
  const left = [...weeks]
  const begun = weekIds.flatMap((id, place) => {
    const isDeleted = !ids.has(id) && dayAfter(firstDay, 7 * place) < today
    const hadOtherPlace = left.length > 0 && weekIds.includes(left[0]!.id)
    return isDeleted && hadOtherPlace ? { ...newProgramBody().weeks[0]!, id } : left.splice(0, 1)
  })
  return { weeks: [...begun, ...left] }
}

/** The day on which a program archives a client who has begun it on `firstDay`, if it does. */
export function archivingDay(body: ProgramBody, firstDay: string): string | undefined {
  const end = endTaskOf(body)
  return end?.type === 'archiveClient'
    ? dayAfter(firstDay, daysOf(body).length - 1 + Number(end.days))
    : undefined
}

/** "HH:mm". What has no hour of its own stands at noon. */
function hourOf(task: ProgramTask): string {
  if (task.type === 'programMsg') return `${task.time.padStart(2, '0')}:00`
  return (task.type === 'liveSession' && task.session.date) || '12:00'
}

/** Sessions and days of eating are records of their own. */
export function contentOf(task: Exclude<ProgramTask, { type: 'liveSession' | 'nutrition' }>): PlannedContent {
  const { title } = task
  switch (task.type) {
    case 'workout':
      return { type: task.type, title, workout: task.workout }
    case 'cardio': {
      const { type, cardioText, cardioLibraryId, image } = task
      return { type, title, cardioText, ...(cardioLibraryId && { cardioLibraryId }), ...(image && { image }) }
    }
    case 'videoSession': {
      const { videoSessionId, url, description, duration, notes } = task.video
      return {
        type: task.type,
        title,
        videoSessionId,
        url,
        description,
        ...(duration && { duration }),
        ...(notes && { notes }),
      }
    }
    case 'programMsg':
      return { type: task.type, title, msgText: task.msgText }
    case 'programForm':
      return { type: task.type, title, formId: task.formId }
    case 'nextProgramStart':
      return { type: task.type, title, cardioText: task.cardioText ?? '' }
    case 'archiveClient':
      return { type: task.type, title, days: task.days }
    default:
      return { type: task.type, title }
  }
}
