import { openCompletedWorkout, startWorkout } from '@/areas/workout'
import { isWebAddress, offersToClients } from '@/records'
import type { AnyTask, AnyTaskType, NutritionCalendarEvent, TaskOf, TaskType } from '@/records/planning'
import { ownProfessional } from '@/shell/account/account'
import { openUrlMobileDesktop } from '@/shell/device/phone'
import { router } from '@/shell/pages/router'

/** Where a task is shown: under one of the home's two tabs, or in the list of one day. */
export type Place = 'next' | 'past' | 'day'

interface Opening<Task> {
  /** Where a tap opens it. */
  from: Place[]
  /** Always, unless given. */
  when?(task: Task, from: Place): boolean
  open(task: Task, from: Place): unknown
}

type Openings = {
  [Type in AnyTaskType]?: Opening<Type extends TaskType ? TaskOf<Type> : NutritionCalendarEvent>
}

const everywhere: Place[] = ['next', 'past', 'day']

/** The task stands in the address, so that its page finds it again after a reload. */
const show = (name: string, { _id }: AnyTask) => router.push({ name, query: { task: _id } })

/** Once done, these lead to his progress, which his professional may keep from him. */
const isOpenOrShown = (task: AnyTask) => !task.completed || offersToClients(ownProfessional(), 'evolution')

/** A kind without a row opens nothing. */
const openings: Openings = {
  workout: {
    from: everywhere,
    open: (task, from) =>
      task.completed ? openCompletedWorkout(task._id, { editable: from !== 'day' }) : startWorkout(task),
  },
  videoSession: { from: everywhere, open: (task) => show('videoSessionView', task) },
  cardio: { from: ['past', 'day'], open: (task) => show('cardioView', task) },
  bodyPhoto: {
    from: ['past', 'day'],
    when: isOpenOrShown,
    open: (task) => (task.completed ? router.push({ name: 'viewPhotos' }) : show('newPhotos', task)),
  },
  bodyStats: {
    from: ['past', 'day'],
    when: isOpenOrShown,
    open: (task) => (task.completed ? router.push({ name: 'metrics' }) : show('newStats', task)),
  },
  liveSession: {
    from: everywhere,
    when: ({ payload }, from) => from === 'day' || payload.sessionType !== 'face2face',
    open(task, from) {
      const { joinURL = '' } = task.payload
      if (from !== 'day' && isWebAddress(joinURL)) return openUrlMobileDesktop(joinURL)
      return show('liveSessionViewClient', task)
    },
  },
  nutritionPlan: { from: ['day'], open: (task) => show('nutritionPlan', task) },
  registerActivity: {
    from: ['day'],
    open: ({ _id }) => router.push({ name: 'viewCustomEventClient', params: { calEventId: _id } }),
  },
}

const openingOf = (task: AnyTask) => openings[task.type] as Opening<AnyTask> | undefined

export function opensFrom(task: AnyTask, from: Place): boolean {
  const opening = openingOf(task)
  return !!opening?.from.includes(from) && (opening.when?.(task, from) ?? true)
}

/** Leads the signed-in client to the page or dialog of one of his tasks. */
export async function openClientTask(task: AnyTask, from: Place = 'day'): Promise<void> {
  if (opensFrom(task, from)) await openingOf(task)!.open(task, from)
}
