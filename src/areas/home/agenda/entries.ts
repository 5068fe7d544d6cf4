/*
 * Turns a planned task into what its card on the home shows first: a text, an icon, a colour and
 * sometimes a note. The kind of task decides where the text comes from, either the task itself or
 * a fixed translated label. Most kinds share one mark for done or open, while meals and live
 * sessions choose their own icon. Nothing is stored here, but a live session looks up its type in
 * the local replicas, so its colour depends on what has been loaded.
 */
import { Circle, MapPin } from 'lucide-vue-next'
import { colourOfType } from '@/records/agenda'
import { taskKinds, type AnyTask, type TaskOf } from '@/records/planning'
import type { IconName } from '@/shell/kit'
import { t } from '@/shell/language'
import { replicas } from '@/shell/live'
import { formatHour } from '@/shell/words/dates'
import { getDurationString } from '@/shell/words/elapsed'

/** The first line of a task on the home. */
export interface EntryLine {
  text: string
  note?: string
  icon: IconName
  colour: string
}

const doneColour = 'var(--bs-success)'

/** Nothing for the kinds that have no card there. */
export function lineOf(task: AnyTask): EntryLine | undefined {
  const { colour } = taskKinds[task.type]
  // An open task has an empty circle in the colour of its kind; once completed, both icon and
  // colour change.
  const mark = task.completed ? ({ icon: 'success', colour: doneColour } as const) : { icon: Circle, colour }
  switch (task.type) {
    case 'workout':
      return { ...mark, text: task.workout.name }
    case 'cardio':
    case 'videoSession':
      return { ...mark, text: task.title }
    case 'bodyPhoto':
      return { ...mark, text: t('clients.clientside.evolution.IMG') }
    case 'bodyStats':
      return { ...mark, text: t('library.nutrition.programs.METRICS') }
    case 'registerActivity':
      return { ...mark, text: task.title, note: t('clients.clientside.FREEACTIVITY') }
    case 'nutritionPlan':
      // Leaves out `mark`, so a meal plan looks the same whether completed or not.
      return { icon: 'food', colour, text: task.title }
    case 'liveSession':
      return sessionLine(task)
    default:
      return undefined
  }
}

function sessionLine({ payload, completed }: TaskOf<'liveSession'>): EntryLine {
  const { sessionType, categorySession, date, title, duration } = payload
  // The icon tells where the session takes place and stays the same when it is completed; only the
  // colour changes then. A duration that is missing or not a whole number, such as 12.5, gives no
  // note.
  return {
    icon: sessionType === 'face2face' ? MapPin : 'video',
    colour: completed
      ? doneColour
      : colourOfType(categorySession && replicas.SessionTypes.get(categorySession._id)),
    text: `${formatHour(date)} - ${title}`,
    note: Number.isInteger(duration) ? `( ${getDurationString(duration)} )` : undefined,
  }
}
