/*
 * Finds a team's sessions in a period for its staff, either as cards that are published in order
 * of date or as figures. Both take the same filters and build their condition in the same place,
 * so they agree on which sessions the caller may see. A separate query names the owners who are no
 * longer among the professionals.
 */
import { maySeeTeamCalendars } from '@/records'
import { sessionFigures, sessionListSelector } from '@/records/agenda'
import { daysIn } from '@/records/planning'
import type { Selector } from '@/store'
import { staff, type Staff } from '@backend/access'
import { zoneOnScreen } from '@backend/areas/accounts/whereabouts'
import { is, publication, query, type ReadContext, type Taken } from '@backend/engine'
import { calendarsFor } from '../access'

const ids = is.list(is.id, 500)
const flag = is.optional(is.boolean)
const momentOrDay = is.either([is.date, is.day])

/**
 * Kept as plain fields, so that the publication can add its own to them.
 */
const asked = {
  startDate: momentOrDay,
  endDate: momentOrDay,
  options: is.optional(
    is.object({
      ...{ colabs: ids, tags: is.optional(ids), categorySession: is.optional(ids) },
      ...{ face2face: flag, online: flag, session: flag, live: flag },
      ...{ public: flag, useVoucher: flag, recurring: flag },
    }),
  ),
}
const period = is.object(asked)

/** If the period starts with a moment, it starts then. Its last day always counts whole. */
function wanted(
  caller: ReadContext & Staff,
  { startDate, endDate, options }: Taken<typeof period>,
): Selector {
  const { store, team, professional } = caller
  const leader = store.Professionals.get(team)
  // The days are those of the zone on the caller's screen. A start at 15:00 replaces the beginning
  // of the day below, which leaves out that morning's sessions.
  const days = daysIn(zoneOnScreen(caller), startDate, endDate)
  // Those who may not see the team's calendars get their own sessions, whatever `colabs` asks for.
  // For the others, a request without options sets no condition on the owner and covers the whole
  // team.
  const owners = maySeeTeamCalendars(caller, leader)
    ? options && calendarsFor(caller, options.colabs)
    : [professional._id]
  // Looked up within the team, so ids of other teams' tags have no effect.
  const tags = store.Tags.find({ _id: { $in: options?.tags ?? [] }, team })
  return {
    team,
    date: startDate instanceof Date ? { ...days, $gte: startDate } : days,
    removed: false,
    ...(owners && { owner: { $in: owners } }),
    ...(options && { $and: sessionListSelector(options, tags) }),
  }
}

const onCard = [
  ...['title', 'date', 'duration', 'owner', 'team', 'removed', 'sessionType', 'categorySession'],
  ...['participants', 'limit', 'repeatSession', 'useVoucher', 'ownerName'],
]

export const sessionList = {
  /**
   * People who have left the team, for the filter of the list: what they are still paid
   * depends on the sessions that they have led.
   */
  formerSessionOwners: query({
    who: staff,
    args: [],
    // The map keeps one name for each owner, however many sessions he led. Without the right to
    // see the team's calendars, the list is empty.
    run(caller) {
      const { store, team } = caller
      if (!maySeeTeamCalendars(caller, store.Professionals.get(team))) return []
      const led = store.LiveSessions.find({ team, removed: false, ownerName: { $exists: true } })
      const names = new Map(led.map(({ owner, ownerName = '' }) => [owner, ownerName]))
      return Array.from(names, ([_id, name]) => ({ _id, name })).filter(
        ({ _id }) => !store.Professionals.get(_id),
      )
    },
  }),

  allLiveSessionsByDate: publication({
    who: staff,
    args: [is.object({ ...asked, control: is.ignored<number>(), limit: is.optional(is.whole(), 50) })],
    // Asking for 8000 cards gives the earliest 5000 at most.
    run: (caller, request) => [
      {
        from: 'LiveSessions',
        where: wanted(caller, request),
        fields: onCard,
        sort: { date: 1 },
        limit: Math.min(request.limit, 5000),
        count: 'sessionsAllCount',
      },
    ],
  }),

  allLiveSessionsByDateMethod: query({
    who: staff,
    args: [period],
    // Has no limit, so the figures also count sessions beyond the cards that are loaded.
    run: (caller, request) =>
      sessionFigures(caller.store.LiveSessions.find(wanted(caller, request)), caller.now),
  }),
}
