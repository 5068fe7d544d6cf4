/*
 * Checks a program that an editor sends and turns it into the content to store. `checkTasks` first
 * counts the tasks in the raw value. Then the nested shapes read weeks, days and tasks, where the
 * `type` of a task selects its shape. Last, `programShape` brings the week count, the end task and
 * the list of used items in line with the body. Many of the shapes depend on the caller and the
 * store, so the same content can pass for one team and be refused for another.
 */
import { refuse, teamOf, webAddressOf } from '@/records'
import { AGENDA_LIMITS, choiceOfType } from '@/records/agenda'
import { PLATFORM, type LibraryItem, type LibraryKind } from '@/records/library'
import { TASK_LIMITS } from '@/records/planning'
import {
  archiveDaysOf,
  areTooMany,
  countTasks,
  endTaskOf,
  isEndTask,
  planIdOf,
  PROGRAM_LIMITS as most,
  usedIn,
  withEndTask,
  type PlannedType,
  type Program,
  type ProgramBody,
  type ProgramContent,
  type ProgramDay,
  type ProgramTask,
  type ProgramWeek,
} from '@/records/programs'
import { isRecord } from '@/store'
import { inLanguages } from '@backend/access'
import { nutritionPlanFields, wholePlan } from '@backend/areas/nutrition/plans/shape'
import { cardioPicture } from '@backend/areas/training/cardio'
import { workoutCopyShape, written } from '@backend/areas/training/workouts/shape'
import { is, type ReadContext, type Shape } from '@backend/engine'

/**
 * The id of an item that a program uses. It may have been deleted from the library since, or belong to a colleague.
 */
const used = (kind: LibraryKind) =>
  is.idOf(is.record(kind, (caller, item) => [teamOf(caller), PLATFORM].includes((item as LibraryItem).team)))

/** The id of a member of the team. If the person is not in the team any more, he is replaced by the one who saves. */
const member = is.transformed(is.id, (id, context) => {
  // A collaborator has his team in `teamProfessional`. Whoever lacks that field leads a team, and
  // his own id is its id. An unknown id gives no team, so it is replaced as well, unless the
  // caller is no professional himself: then the save is refused.
  const professional = context.store.Professionals.get(id)
  const team = professional?.subscriptionData.teamProfessional ?? professional?._id
  return team && team === teamOf(context) ? id : (context.professional?._id ?? refuse('not-allowed'))
})

const title = is.text(TASK_LIMITS.title)
const text = is.optional(is.text(TASK_LIMITS.text), '')
/**
 * Hours from 0 to 23 without a leading zero: 9 passes, 09 does not. The time of a session below
 * needs the zero, as in 09:30, or is empty.
 */
const hour = written(/^(1?\d|2[0-3])$/, 2)
const stamps = { removed: is.boolean, createdAt: is.date, updatedAt: is.date }
/**
 * An empty link stays empty. Any other is stored as `webAddressOf` returns it, and refused if that
 * returns nothing.
 */
const link = is.transformed(is.optional(is.text(AGENDA_LIMITS.link), ''), (typed) =>
  typed === '' ? '' : (webAddressOf(typed) ?? refuse('invalid-argument')),
)

const video = is.object({
  type: is.exactly('videoSession'),
  videoSessionId: used('VideoSessions'),
  professionalId: member,
  title,
  description: is.text(10_000),
  url: is.text(),
  completed: is.boolean,
  ...stamps,
  ...is.partial({
    thumbnailUrl: written(/^(https?:\/\/|\/img\/|$)/i, 2000),
    duration: is.either([is.number(0), is.text(20)]),
    notes: is.text(TASK_LIMITS.text),
  }).entries,
})

/**
 * Unlike the items under `used`, a session type must be the team's own: one of the platform does
 * not pass.
 */
const sessionType = is.record('SessionTypes', (caller, { team }) => team === teamOf(caller))

/**
 * Of `categorySession` only the id is taken from the sender. The rest is built from the stored
 * session type, so a sender can't make up its details.
 */
const session = is.object({
  owner: member,
  title: is.filled(AGENDA_LIMITS.title),
  details: is.optional(is.text(AGENDA_LIMITS.details), ''),
  date: written(/^(([01]\d|2[0-3]):[0-5]\d)?$/, 5),
  duration: is.whole(1, AGENDA_LIMITS.minutes),
  sessionType: is.oneOf(['online', 'face2face']),
  joinURL: link,
  ...stamps,
  ...is.partial({
    source: is.oneOf(['live', 'session']),
    categorySession: is.transformed(is.object({ _id: sessionType }), ({ _id: type }) => choiceOfType(type)),
  }).entries,
})

/**
 * `wholePlan` gets the plan's fields without the id, which is put back afterwards.
 */
const ownPlan = is.transformed(
  is.object({ _id: used('NutritionPlans'), ...nutritionPlanFields }),
  ({ _id, ...plan }) => ({
    ...wholePlan(plan),
    _id,
  }),
)

/**
 * Holds what all planned tasks have in common. The `const` type parameter keeps the literal type,
 * by which TypeScript tells the tasks apart.
 */
function kind<const Type extends string, Fields extends Record<string, Shape>>(type: Type, fields: Fields) {
  return is.object({ type: is.exactly(type), id: is.id, title, updatedAt: is.date, ...fields })
}

/**
 * `satisfies` makes the compiler demand a shape for each `PlannedType`, so a new type of task
 * can't be forgotten here.
 */
const planned = {
  workout: kind('workout', { workout: workoutCopyShape }),
  cardio: kind('cardio', {
    cardioText: text,
    ...is.partial({
      cardioLibraryId: used('Cardio'),
      name: is.either([title, inLanguages(title)]),
      image: cardioPicture,
    }).entries,
  }),
  videoSession: kind('videoSession', { video }),
  liveSession: kind('liveSession', { session }),
  bodyStats: kind('bodyStats', {}),
  bodyPhoto: kind('bodyPhoto', {}),
  programMsg: kind('programMsg', { msgText: text, time: hour }),
  programForm: kind('programForm', { formId: used('Forms'), time: hour }),
  nutrition: kind(
    'nutrition',
    is.partial({ nutritionPlanId: used('NutritionPlans'), nutritionPlan: ownPlan }).entries,
  ),
} satisfies Record<PlannedType, Shape>

/**
 * The last two are end tasks, which are no part of `planned`. The days of `archiveClient` are text
 * that is read and written out again, and a word such as "five" is refused.
 */
const anyTask = is.variant('type', [
  ...Object.values(planned),
  is.object({
    type: is.exactly('nextProgramStart'),
    id: is.exactly('nextidProgram'),
    title,
    cardioText: is.nullable(is.text(most.name)),
    days: is.whole(1, 7),
    updatedAt: is.date,
  }),
  is.object({
    type: is.exactly('archiveClient'),
    title,
    days: is.transformed(is.text(10), (days) => String(archiveDaysOf(days) ?? refuse('invalid-argument'))),
  }),
])

/**
 * Both plan fields of a nutrition task are optional, so a task without any plan would pass its
 * shape. It is caught here.
 */
const task = is.transformed(anyTask, (sent) =>
  sent.type === 'nutrition' && !planIdOf(sent) ? refuse('invalid-argument') : sent,
)

/**
 * The end task does not count towards the limit. The extra place lets it stand on a day that
 * already holds all the tasks allowed.
 */
const day = is.object({ dayNumber: is.whole(), dayTasks: is.list(task, most.tasks + 1) })

const week = is.object({ id: is.id, weekNumber: is.whole(), weekDays: is.list(day, 7) })

const body = is.transformed(is.object({ weeks: is.list(week, most.weeks) }), (sent): ProgramBody => {
  // `every` is also true for an empty list, hence the separate check for at least one week. The
  // shape of a week only sets seven days as the most, so that there are exactly seven is checked
  // here.
  const isWhole = sent.weeks.length > 0 && sent.weeks.every(({ weekDays }) => weekDays.length === 7)
  return isWhole ? sent : refuse('invalid-argument')
})

/**
 * `before` is the number of tasks that the stored program has. With five above the limit stored,
 * four above pass and six are refused.
 */
export function refuseTooManyTasks(count: number, before = 0): void {
  if (areTooMany(count, before)) refuse('too-many-tasks', { most: most.tasks })
}

/**
 * The value that `checkTasks` sees has no known form yet. Whatever is not a list counts as empty
 * here, and the shapes refuse it later.
 */
const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : [])

/** Counts the tasks before they are read. A stored program that has more may be saved again, with no more than before. */
function checkTasks(sent: unknown, { store }: ReadContext): void {
  const { _id, program } = (sent ?? {}) as Partial<Program>
  const days = listOf(program?.weeks).flatMap((week) => listOf((week as ProgramWeek | null)?.weekDays))
  const tasks = days.flatMap((day) => listOf((day as ProgramDay | null)?.dayTasks))
  const count = tasks.filter((task) => isRecord(task) && !isEndTask(task as unknown as ProgramTask)).length
  // The store is only asked if the limit is exceeded, so ordinary saves skip the lookup.
  if (!areTooMany(count)) return
  const stored = typeof _id === 'string' ? store.Programs.get(_id) : undefined
  // Without a stored program the second argument is undefined, which makes `before` 0.
  refuseTooManyTasks(count, stored && countTasks(stored.program))
}

/**
 * A program as the editor sends it. The number of weeks is worked out again, and the task that starts the next
 * program is adapted to `nextProgram`. If no next program is sent, the stored one is removed.
 */
export const programShape = is.transformed(
  is.checkedFirst(
    is.object({
      _id: is.ignored(),
      team: is.ignored(),
      name: is.filled(most.name),
      description: is.optional(is.text(most.description), ''),
      weeksCounter: is.ignored<number>(),
      program: body,
      nextProgram: is.optional(
        is.object({
          nextProgramId: used('Programs'),
          startDate: is.exactly('daysBeforeProg'),
          daysBefore: is.whole(1, 7),
        }),
      ),
    }),
    checkTasks,
  ),
  ({ name, description, program, nextProgram }, { store }): ProgramContent => {
    const sent = endTaskOf(program)
    const uses = usedIn(program)
    const content = { name, description, weeksCounter: program.weeks.length, nextProgram, uses }
    // An end task that archives the client needs no next program and stays. One that starts a next
    // program goes together with its link.
    if (!nextProgram)
      return { ...content, program: withEndTask(program, sent?.type === 'archiveClient' ? sent : undefined) }
    // A link without its task is refused, since the task's id, title and date can only come from
    // the sender.
    if (sent?.type !== 'nextProgramStart') return refuse('invalid-argument')
    // The record exists, because `used` has looked it up while reading the id. Name and days come
    // from the store and the link: a task sent with 1 day and a link of 3 is stored with 3.
    const cardioText = store.Programs.get(nextProgram.nextProgramId)!.name
    return {
      ...content,
      program: withEndTask(program, { ...sent, cardioText, days: nextProgram.daysBefore }),
    }
  },
)
