import { MapPin } from '@lucide/vue'
import { colourOfType } from '@/records/agenda'
import { dayIn, standsOnCalendar, type AnyTask, type AnyTaskType } from '@/records/planning'
import { colabAccessSessions } from '@/shell/account/roles'
import type { IconName } from '@/shell/kit'
import type { CalendarItem } from '@/shell/kit/calendar'
import { replicas } from '@/shell/live'
import { getTimeZone } from '@/shell/words/dates'
import { kindOf } from './kinds'

/** A task as a calendar draws it. */
export interface CalendarElement extends CalendarItem {
  /** The id of the task's record. */
  eventoID: string
  type: AnyTaskType
  icon: IconName
  /** The name of the kind, as a label for the icon. */
  kind?: string
  /** A completed task is shown with `doneIcon`, in green. */
  done: boolean
  doneIcon: IconName
  /** The client has left a comment with his workout's result. */
  report: boolean
}

const minuteMs = 60_000

export function generateEventElement(task: AnyTask): CalendarElement | undefined {
  const { _id, type, title, date, completed, createdAt } = task
  if (!standsOnCalendar(task)) return undefined
  const { colour, icon, keepsIcon, name } = kindOf(type)
  const element: CalendarElement = {
    id: _id,
    eventoID: _id,
    type,
    title,
    start: dayIn(getTimeZone(), date),
    allDay: true,
    colour,
    icon,
    kind: name?.(),
    order: createdAt.getTime(),
    done: completed && type !== 'archiveClient',
    doneIcon: keepsIcon ? icon : 'success',
    report: task.type === 'workout' && !!task.workout.resultGeneral?.comments,
  }
  if (task.type !== 'liveSession') return element
  const { duration, sessionType, categorySession } = task.payload
  return {
    ...element,
    colour: colourOfType(categorySession && replicas.SessionTypes.get(categorySession._id)),
    start: date,
    end: new Date(date.getTime() + duration * minuteMs),
    allDay: false,
    fixed: !colabAccessSessions(),
    ...(sessionType === 'face2face' && { icon: MapPin, doneIcon: MapPin }),
  }
}

/** A coloured background for the day on which a linked program will begin. */
export function generateEventBackground(task: AnyTask): CalendarElement | undefined {
  const element = task.type === 'nextProgramStart' ? generateEventElement(task) : undefined
  return element && { ...element, id: `${task._id}-day`, title: '', colour: '#00f', background: true }
}
