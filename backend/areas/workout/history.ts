import { refuse, teamAround, type Client } from '@/records'
import { dayIn, executionDay, type TaskOf } from '@/records/planning'
import { cardioHistory, exerciseHistory, type DoneOn } from '@/records/workout'
import { ownClient, signedIn } from '@backend/access'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import { shownToClient } from '@backend/areas/planning/visible'
import { dayMs, is, query, type ReadContext } from '@backend/engine'

type Done = TaskOf<'workout' | 'cardio'>

/** The client (left out if the caller is one), any moment of the month, and how many days at most. */
const monthOfClient = [is.optional(ownClient), is.date, is.whole(1, 100)] as const

const doneAt = (task: Done) =>
  (task.type === 'workout' ? task.workout.resultGeneral : task.resultCardio?.target)?.dateCompleted ??
  task.date

/**
 * What the client has done in a month, oldest day first. A task counts on the day on which it was done, whatever day
 * it was planned for.
 */
function doneInMonth<Type extends Done['type']>(
  context: ReadContext,
  where: { type: Type; [field: string]: unknown },
  named: Client | undefined,
  moment: Date,
): DoneOn<TaskOf<Type>>[] {
  const client = named ?? context.client ?? refuse('invalid-argument')
  const zone = zoneOfClient(context.store, client._id)
  const month = dayIn(zone, moment).slice(0, 7)
  const own = context.client ? shownToClient(context, client) : { clientId: client._id, removed: false }
  const days = new Map<string, TaskOf<Type>[]>()
  for (const task of context.store.CalEvents.find({ ...own, ...where, completed: true }) as Done[]) {
    // Finding the day in a time zone is slow, so tasks that are clearly outside the month are skipped first.
    if (Math.abs(Number(doneAt(task)) - Number(moment)) > 33 * dayMs) continue
    const day = executionDay(zone, doneAt(task))
    if (day.startsWith(month)) days.set(day, [...(days.get(day) ?? []), task as TaskOf<Type>])
  }
  return [...days].toSorted(([one], [other]) => one.localeCompare(other))
}

export const history = {
  getExerciseMontHistory: query({
    who: signedIn,
    args: [is.text(200), ...monthOfClient],
    run: (context, exerciseId, client, month, limit) =>
      exerciseHistory(doneInMonth(context, { type: 'workout' }, client, month), exerciseId).slice(-limit),
  }),

  /** Tasks without an activity of the library belong together if they have the same title. */
  getCardioMontHistory: query({
    who: signedIn,
    args: [is.optional(is.id), ...monthOfClient, is.text(200)],
    run(context, cardioId, client, month, limit, title) {
      const $or = [{ cardioLibraryId: null, title }, ...(cardioId ? [{ cardioLibraryId: cardioId }] : [])]
      return cardioHistory(doneInMonth(context, { type: 'cardio', $or }, client, month).slice(-limit))
    },
  }),

  getCardioInfo: query({
    who: signedIn,
    args: [is.id],
    run(context, _id) {
      const where = { _id, $or: [{ public: true }, { team: teamAround(context) ?? '' }] }
      const cardio = context.store.Cardio.findOne(where)
      return cardio && { owner: cardio.owner, name: cardio.name }
    },
  }),
}
