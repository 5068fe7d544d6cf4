import { isActiveClient, offersToClients } from '@/records'
import { dayIn, daysIn, planificationFields, zoneOf } from '@/records/planning'
import type { Selector } from '@/store'
import { leaderOfCaller, ownAccount, theClient } from '@backend/access'
import { typesOf } from '@backend/areas/agenda/types/shapes'
import { nutritionShownToClient, shownToClient } from '@backend/areas/planning/visible'
import { is, publication, type ReadContext } from '@backend/engine'

type Direction = -1 | 1

/**
 * The arguments of a period: the direction, before (-1) or from (1) an instant, and the instant; without them,
 * everything. With `days`, only the nearest days that hold something, up to that number.
 */
const period = [
  is.optional(is.oneOf([-1, 1])),
  is.optional(is.date),
  is.optional(is.whole(1, 10_000)),
] as const

function sideOf(direction: Direction | undefined, instant: Date | undefined) {
  if (!direction || !instant) return {}
  return direction === 1 ? { $gte: instant } : { $lt: instant }
}

/** The client's home has no line for these kinds, and “Past” leaves out a day that holds nothing else. */
const withoutLine: (string | undefined)[] = ['programForm', 'unplannedNutrition', 'uncalendarNutrition']

/**
 * Narrows a selector to the nearest days that hold records, so that a client with years of records gets no more than
 * he needs. Days on which “Past” has nothing to show come along uncounted.
 */
function nearest(
  context: ReadContext,
  from: 'CalEvents' | 'CalEventsNutrition' | 'Reminders',
  where: Selector,
  direction: Direction = 1,
  days = Infinity,
): Selector {
  if (days === Infinity) return where
  const zone = zoneOf(leaderOfCaller(context))
  let [counted, day] = [0, { $gte: new Date(0), $lt: new Date(0) }]
  for (const { date, type } of context.store[from].find(where, { sort: { date: direction } })) {
    if (withoutLine.includes(type) || (date >= day.$gte && date < day.$lt)) continue
    if (++counted > days) {
      const end = direction === 1 ? { $lt: day.$lt } : { $gte: day.$gte }
      return { ...where, date: { ...(where.date as object), ...end } }
    }
    day = daysIn(zone, dayIn(zone, date))
  }
  return where
}

const taskFields = [
  ...planificationFields.CalEvents,
  ...['date', 'title', 'joinURL'].map((field) => `payload.${field}`),
]

export const agenda = {
  /**
   * The exercises of workouts are only sent if a number of days is given, since the cards of those days list them.
   */
  calEventsOfClient: publication({
    who: theClient,
    args: [ownAccount, ...period],
    run(context, _user, direction, instant, days) {
      const shown = shownToClient(context, context.client, sideOf(direction, instant))
      const where = nearest(context, 'CalEvents', shown, direction, days)
      return [{ from: 'CalEvents', where, fields: days ? [...taskFields, 'workout.exercises'] : taskFields }]
    },
  }),

  nutritionEventsOfClient: publication({
    who: theClient,
    args: [ownAccount, ...period],
    run(context, _user, direction, instant, days) {
      if (!offersToClients(leaderOfCaller(context), 'nutrition')) return []
      const shown = nutritionShownToClient(context, context.client, sideOf(direction, instant))
      const where = nearest(context, 'CalEventsNutrition', shown, direction, days)
      return [{ from: 'CalEventsNutrition', where, fields: planificationFields.CalEventsNutrition }]
    },
  }),

  /** The client's reminders, without the names of others who are reminded. */
  remindersOfClient: publication({
    who: theClient,
    args: [is.date, period[2]],
    run(context, $gte, days) {
      const { team, client } = context
      if (!isActiveClient(client)) return []
      const his = {
        team,
        date: { $gte },
        removed: { $ne: true },
        type: { $ne: 'birthday' },
        $or: [
          { inverseSearch: { $ne: true }, participants: client._id },
          { inverseSearch: true, participants: { $ne: client._id } },
        ],
      }
      const where = nearest(context, 'Reminders', his, 1, days)
      return [{ from: 'Reminders', where, fields: ['title', 'details', 'date', 'allDay', 'duration'] }]
    },
  }),

  /** The completed tasks, with just enough fields to count them. */
  allCalEventsOfClient: publication({
    who: theClient,
    args: [ownAccount],
    run: (context) => [
      {
        from: 'CalEvents',
        where: { ...shownToClient(context, context.client), completed: true },
        fields: ['clientId', 'completed'],
      },
    ],
  }),

  sessionTypesOfClient: publication({
    who: theClient,
    args: [],
    run: ({ team }) => [{ from: 'SessionTypes', where: typesOf(team), fields: ['name', 'color'] }],
  }),
}
