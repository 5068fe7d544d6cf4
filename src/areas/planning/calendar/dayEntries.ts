/*
 * Builds the rows of a day's list. Tasks and reminders are both converted to `DayEntry`, so they
 * can be sorted and shown alike, and each row keeps the record it came from. Unlike on the
 * calendar, open nutrition plans are not merged into one entry.
 */
import type { Reminder } from '@/records/agenda'
import { isNutritionDay, type AnyTask } from '@/records/planning'
import type { IconName } from '@/shell/kit'
import { t } from '@/shell/language'
import { formatHour } from '@/shell/words/dates'
import { generateEventElement } from '../elements'
import { kindOf } from '../kinds'
import { reminderLook } from './assemble'

/**
 * Either `task` or `reminder` is set, depending on the source. `date` is what the rows are sorted
 * by, while `time` is only text.
 */
export interface DayEntry {
  id: string
  title: string
  date: Date
  time: string
  completed?: boolean
  colour: string
  icon: IconName
  typeText: string
  participants?: string[]
  task?: AnyTask
  reminder?: Reminder
}

/** Without `minutes` the entry takes the whole day. */
function timeOf(date: Date, minutes?: number): string {
  // Compares with undefined because 0 minutes is a valid length: it shows the start alone, while
  // 90 minutes from 10:00 run to 11:30.
  if (minutes === undefined) return t('dashboard.nexttasks.ALLDAY')
  return minutes ? `${formatHour(date)} - ${formatHour(date.getTime() + minutes * 60_000)}` : formatHour(date)
}

function taskEntry(task: AnyTask): DayEntry {
  const { _id: id, type, title, date, completed } = task
  // Only live sessions supply a duration and participants, so any other task reads as lasting all
  // day.
  const session = task.type === 'liveSession' ? task.payload : undefined
  // Where both objects have a key, the one from `generateEventElement` wins.
  const { colour, icon, heading } = { ...kindOf(type), ...generateEventElement(task) }
  return {
    id,
    title,
    date,
    time: timeOf(date, session?.duration),
    completed,
    colour: completed ? 'var(--bs-success)' : colour,
    icon,
    typeText: heading(),
    participants: session?.participants,
    task,
  }
}

function reminderEntry(reminder: Reminder): DayEntry {
  const { _id: id, title, date, allDay, duration } = reminder
  // The duration of an all-day reminder is ignored.
  const time = timeOf(date, allDay ? undefined : duration)
  return { id, title, date, time, typeText: t('createEventFlow.REMINDER'), ...reminderLook, reminder }
}

/** Everything on a day, sorted by time. At the same time, tasks come before reminders, and nutrition last. */
export function dayEntries({ tasks, reminders }: { tasks: AnyTask[]; reminders: Reminder[] }): DayEntry[] {
  // Sorting is stable, so the order in which the three groups are listed here decides between
  // entries of the same time.
  return [
    ...tasks.filter((task) => !isNutritionDay(task)).map(taskEntry),
    ...reminders.map(reminderEntry),
    ...tasks.filter(isNutritionDay).map(taskEntry),
  ].sort((a, b) => a.date.getTime() - b.date.getTime())
}
