/*
 * Puts a clash between two versions of a program into words: a label that says where it is and,
 * where possible, a short text for each side. The kind of record is recognised by the fields it
 * has, first a week, then a whole task, then a single field of a task. For a single field the two
 * versions are plain values, so the task and its day are found among the records around them.
 * Without both a task and a day there is no description.
 */
import { messageHours } from '@/areas/planning'
import { tasksOf, type ProgramDay, type ProgramTask, type ProgramWeek } from '@/records/programs'
import type { ClashWords } from '@/shell/kit'
import { t } from '@/shell/language'
import type { Clash, Versions } from '@/store'
import { titleOfTask } from './taskLooks'

/**
 * Keys are field names of a task and values are text keys, which are translated only when a clash
 * is described. A field that is not listed gets the label of its task alone.
 */
const fieldLabels: Record<string, string> = {
  msgText: 'modals.newevent.MESSAGE_TEXT',
  time: 'modals.newevent.SEND_AT',
  cardioText: 'singupform.OBJECTIVE',
}

/**
 * The first two checks are needed because "in" throws on a plain value and typeof null is
 * 'object'. Only the presence of the field is tested, not its value.
 */
const has = <T extends object>(value: unknown, field: keyof T & string): value is T =>
  typeof value === 'object' && value !== null && field in value

export const nameOfWeek = ({ weekNumber }: ProgramWeek) => `${t('library.createprogram.WEEK')} ${weekNumber}`

/** Describes a clash between two people's changes of a program's week or task, for which the board has no field. */
export function wordsOfClash({ mine, theirs, field = '', within }: Clash): ClashWords | undefined {
  const both = { mine, theirs }
  // Either side may lack the week, for instance when it is undefined, so the first side that has
  // one gives the name.
  const week = [mine, theirs].find((value) => has<ProgramWeek>(value, 'weekDays'))
  if (week) return { label: nameOfWeek(week), ...inWords(both, contentOfWeek) }

  const isTask = (value: unknown): value is ProgramTask => has<ProgramTask>(value, 'title')
  // The two sides come first, for a clash over a whole task. If they are mere field values, the
  // task is taken from the surrounding records.
  const task = [mine, theirs, ...within.map((around) => around.mine)].find(isTask)
  // The day is sought only in the surroundings, because the sides themselves are a task or a part
  // of one.
  const day = within.map((around) => around.mine).find((value) => has<ProgramDay>(value, 'dayTasks'))
  if (!task || !day) return undefined
  const label = t('programs.board.TASK_OF_DAY', { task: titleOfTask(task), day: day.dayNumber })
  // One side being a task is enough: if the other is undefined, its text is simply left out.
  if (isTask(mine) || isTask(theirs)) return { label, ...inWords(both, contentOfTask) }
  const key = fieldLabels[field]
  // Only a time gets a text for each side, because its stored value is an index rather than
  // wording: '9' leads to the label of messageHours[9]. The value must therefore begin with a
  // valid index. For other fields just the label is returned.
  return {
    label: key ? `${label}: ${t(key)}` : label,
    ...(field === 'time' && inWords(both, (time: string) => messageHours[parseInt(time)]!.label)),
  }
}

/**
 * A side that is undefined gets no key at all in the result. The casts check nothing, so the
 * caller must make sure that each side present is of the kind that "say" expects.
 */
function inWords<T>({ mine, theirs }: Versions, say: (value: T) => string): ClashWords {
  return {
    ...(mine !== undefined && { mine: say(mine as T) }),
    ...(theirs !== undefined && { theirs: say(theirs as T) }),
  }
}

/**
 * The first text that is not empty wins: the message, then cardioText, then the title. The "in"
 * check is there because not every kind of task has cardioText.
 */
const contentOfTask = (task: ProgramTask) =>
  (task.type === 'programMsg' && task.msgText) ||
  ('cardioText' in task && task.cardioText) ||
  titleOfTask(task)

/**
 * The week is wrapped as a program of one week so that tasksOf can collect its tasks. Without
 * tasks the joined text is empty, and the words for "no tasks" take its place.
 */
const contentOfWeek = (week: ProgramWeek) =>
  tasksOf({ weeks: [week] })
    .map(titleOfTask)
    .join(', ') || t('modals.programcomplete.NOTASKS')
