/*
 * Publishes a team's activity log to its staff, newest first, for a span of days. The browser may
 * add a filter, which the argument checks confine to listed fields and simple comparisons. `run`
 * then joins it to the conditions that the caller can't choose.
 */
import { maySeeTeamCalendars } from '@/records'
import { daysIn } from '@/records/planning'
import { staff } from '@backend/access'
import { zoneOnScreen } from '@backend/areas/accounts/whereabouts'
import { is, publication } from '@backend/engine'

/**
 * One id, a list of ids, or the demand that the field exists; asking for its absence is refused.
 */
const condition = is.either([
  is.id,
  is.object({ $in: is.list(is.id, 2000) }),
  is.object({ $exists: is.exactly(true) }),
])

const conditions = {
  ownerId: condition,
  collaboratorId: condition,
  professionalId: condition,
  clientId: condition,
  type: condition,
  'liveSession.sessionType': condition,
  'liveSession.categorySession._id': condition,
}

/** The browser writes the selector, so it can name these fields and operators and no others. */
const activityFilter = is.partial({ ...conditions, $or: is.list(is.partial(conditions), 5) })

export const history = {
  /** A collaborator who may not see his colleagues' calendars hears nothing of their sessions either. */
  professionalActivityHistory: publication({
    who: staff,
    args: [
      is.object({
        _limit: is.whole(),
        _filter: is.optional(activityFilter, {}),
        _sinceDate: is.day,
        _untilDate: is.day,
      }),
    ],
    run(caller, { _limit, _filter, _sinceDate, _untilDate }) {
      const { store, team, professional } = caller
      const leader = store.Professionals.get(team)
      // The filter stays under `$and`, so a `collaboratorId` in it narrows the result further and
      // can't replace the one set here. A `_limit` of 8000 becomes 5000.
      return [
        {
          from: 'ActivityHistory',
          where: {
            professionalId: team,
            createdAt: daysIn(zoneOnScreen(caller), _sinceDate, _untilDate),
            ...(!maySeeTeamCalendars(caller, leader) && { collaboratorId: professional._id }),
            $and: [_filter],
          },
          sort: { createdAt: -1 },
          limit: Math.min(_limit, 5000),
          count: 'profActivityHistoryAllCount',
        },
      ]
    },
  }),
}
