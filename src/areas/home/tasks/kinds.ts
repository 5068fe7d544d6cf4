import { Circle, MapPin } from '@lucide/vue'
import { openCompletedWorkout, startWorkout } from '@/areas/workout'
import { offersToClients, webAddressOf } from '@/records'
import { colourOfType } from '@/records/agenda'
import {
  taskKinds,
  type AnyTask,
  type AnyTaskType,
  type NutritionCalendarEvent,
  type TaskOf,
  type TaskType,
} from '@/records/planning'
import { ownProfessional } from '@/shell/account/account'
import { openUrlMobileDesktop } from '@/shell/device/phone'
import type { IconName } from '@/shell/kit'
import { t } from '@/shell/language'
import { replicas } from '@/shell/live'
import { router } from '@/shell/pages/router'
import type { PageName } from '@/shell/pages/routes'
import { formatHour } from '@/shell/words/dates'
import { getDurationString } from '@/shell/words/elapsed'

/** Where a task is shown: under one of the home's two tabs, or in the list of one day. */
export type Place = 'next' | 'past' | 'day'

/** The first line of a task on the home. */
interface Line {
  text: string
  note?: string
  icon: IconName
  colour: string
}

interface Kind<Task> {
  /**
   * The text on the card on the client's home. Without it there is no card, and the backend's `home/agenda.ts` lists the
   * kind if it is sent to clients.
   */
  line?(task: Task): Pick<Line, 'text'> & Partial<Line>
  /** Whether a tap opens this task. If left out, it always does. */
  when?(task: Task): boolean
  /** Without it, a tap does nothing. */
  open?(task: Task, from: Place): unknown
}

type Kinds = {
  [Type in AnyTaskType]: Kind<Type extends TaskType ? TaskOf<Type> : NutritionCalendarEvent>
}

/** The task's id is in the address, so that the page finds the task again after a reload. */
const show = (name: PageName, { _id }: AnyTask) => router.push({ name, query: { task: _id } })

/** Once done, these tasks lead to the client's progress, which the professional may have hidden. */
const isOpenOrShown = (task: AnyTask) => !task.completed || offersToClients(ownProfessional(), 'evolution')

/** How each type of task is shown and opened on the client's own pages. */
const kinds: Kinds = {
  workout: {
    line: ({ workout }) => ({ text: workout.name }),
    open: (task, from) =>
      task.completed ? openCompletedWorkout(task._id, { editable: from !== 'day' }) : startWorkout(task),
  },
  videoSession: {
    line: ({ title }) => ({ text: title }),
    open: (task) => show('videoSessionView', task),
  },
  cardio: {
    line: ({ title }) => ({ text: title }),
    open: (task) => show('cardioView', task),
  },
  bodyPhoto: {
    line: () => ({ text: t('clients.clientside.evolution.IMG') }),
    when: isOpenOrShown,
    open: (task) => (task.completed ? router.push({ name: 'viewPhotos' }) : show('newPhotos', task)),
  },
  bodyStats: {
    line: () => ({ text: t('library.nutrition.programs.METRICS') }),
    when: isOpenOrShown,
    open: (task) => (task.completed ? router.push({ name: 'metrics' }) : show('newStats', task)),
  },
  liveSession: {
    line: sessionLine,
    open(task, from) {
      const { joinURL, sessionType } = task.payload
      const link = sessionType !== 'face2face' && webAddressOf(joinURL)
      if (from !== 'day' && link) return openUrlMobileDesktop(link)
      return show('liveSessionViewClient', task)
    },
  },
  nutritionPlan: {
    line: ({ title }) => ({ text: title, icon: 'food', colour: taskKinds.nutritionPlan.colour }),
    open: (task) => show('nutritionPlan', task),
  },
  registerActivity: {
    line: ({ title }) => ({ text: title, note: t('clients.clientside.FREEACTIVITY') }),
    open: ({ _id }) => router.push({ name: 'viewCustomEventClient', params: { calEventId: _id } }),
  },
  programForm: {},
  programMsg: {},
  nextProgramStart: {},
  archiveClient: {},
  unplannedNutrition: {},
  uncalendarNutrition: {},
}

function sessionLine({ payload, completed }: TaskOf<'liveSession'>) {
  const { sessionType, categorySession, date, title, duration } = payload
  return {
    icon: sessionType === 'face2face' ? MapPin : ('video' as const),
    ...(!completed && {
      colour: colourOfType(categorySession && replicas.SessionTypes.get(categorySession._id)),
    }),
    text: `${formatHour(date)} - ${title}`,
    note: Number.isInteger(duration) ? `( ${getDurationString(duration)} )` : undefined,
  }
}

const kindOf = ({ type }: AnyTask) => kinds[type] as Kind<AnyTask>

export function lineOf(task: AnyTask): Line | undefined {
  const line = kindOf(task).line?.(task)
  const mark = task.completed
    ? ({ icon: 'success', colour: 'var(--bs-success)' } as const)
    : { icon: Circle, colour: taskKinds[task.type].colour }
  return line && { ...mark, ...line }
}

export function opensOnTap(task: AnyTask): boolean {
  const { open, when } = kindOf(task)
  return !!open && (when?.(task) ?? true)
}

/** Opens the page or dialog of one of the signed-in client's tasks. */
export async function openClientTask(task: AnyTask, from: Place = 'day'): Promise<void> {
  if (opensOnTap(task)) await kindOf(task).open?.(task, from)
}
