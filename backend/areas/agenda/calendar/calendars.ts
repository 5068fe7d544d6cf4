import { agendaKinds, calendarFigures, onCalendars, type AgendaKind } from '@/records/agenda'
import { staff } from '@backend/access'
import { is, publication, query } from '@backend/engine'
import { calendarsFor, meetingsFor, privateEventsFor } from '../access'

/** The period is sent in days of UTC, and no time zone is further from UTC than this. */
const margin = 14 * 3_600_000

/** The fields that a calendar shows and filters by. The others are sent when somebody opens an item. */
const shared = ['title', 'owner', 'team', 'date', 'duration', 'allDay', 'removed', 'createdAt']
const drawn = {
  liveSession: [
    'sessionType',
    'source',
    'categorySession._id',
    'participants',
    'limit',
    'public',
    'tags',
    'useVoucher',
  ],
  calEventProf: ['sessionType', 'participants', 'visibilityPublic'],
  reminder: ['participants', 'professionals', 'type', 'payload'],
}

const byMonth = (kind: AgendaKind) =>
  publication({
    who: staff,
    args: [is.date, is.date, is.list(is.id)],
    run(context, first, last, asked) {
      const { collection, series } = agendaKinds[kind]
      const where = {
        team: context.team,
        date: { $gte: new Date(first.getTime() - margin), $lte: new Date(last.getTime() + margin) },
        removed: false,
        ...onCalendars(kind, calendarsFor(context, asked)),
      }
      if (kind === 'privateEvent') return privateEventsFor(context, where)
      const fields = [...shared, series, ...drawn[kind]]
      if (kind === 'calEventProf') return meetingsFor(context, where, fields)
      // A birthday is only for those who look after the client.
      const $and = [{ $or: [{ type: { $ne: 'birthday' } }, { professionals: context.professional._id }] }]
      const seen = kind === 'reminder' ? { ...where, $and } : where
      return [{ from: collection, where: seen, fields }]
    },
  })

/**
 * Each takes the first and the last moment of the shown period, and the ids of the
 * team members whose calendars are shown.
 */
export const calendars = {
  allLiveSessionsByMonth: byMonth('liveSession'),
  allCalEventsProfByMonth: byMonth('calEventProf'),
  allRemindersProfByMonth: byMonth('reminder'),
  allPrivateEventsProfByMonth: byMonth('privateEvent'),

  /** Counted here, since the bookings' logs would weigh more than all that the calendar draws. */
  agendaFigures: query({
    who: staff,
    args: [is.date, is.date, is.list(is.id)],
    run(context, $gte, $lt, asked) {
      const { store, team } = context
      const where = (kind: AgendaKind) => ({
        ...{ team, date: { $gte, $lt }, removed: false },
        ...onCalendars(kind, calendarsFor(context, asked)),
      })
      return calendarFigures(
        store.LiveSessions.find(where('liveSession')),
        store.CalEventsProf.count(where('calEventProf')),
        context.now,
      )
    },
  }),
}
