import { mayAccessSessions, refuse } from '@/records'
import { AGENDA_LIMITS, type LiveSession } from '@/records/agenda'
import { staffWho } from '@backend/access'
import type { Context } from '@backend/engine'
import { logActivity } from '../activity/log'
import { book, cancelBookings } from '../bookings/booking'
import { mailFreePlace } from '../bookings/mails'
import { mailClients } from './mails'
import { except, noDifference, type Difference } from './people'
import { given } from './shapes'

/** Sessions are made and changed by these two, so that bookings, tasks, the history and mails always follow. */

export type SessionFields = Omit<
  LiveSession,
  '_id' | 'date' | 'allDay' | 'removed' | 'createdAt' | 'participants' | 'participantsLog' | 'clientsQueue'
>

/** One for each date, with these clients booked. */
export function addSessions(
  context: Context,
  fields: SessionFields,
  dates: Date[],
  clientIds: string[],
): LiveSession[] {
  checkSize(dates, clientIds)
  const empty = dates.map((date) => addEmptySession(context, fields, date))
  book(context, empty, clientIds, { quiet: true })
  const sessions = asStored(context, empty)
  logActivity(context, 'create', sessions[0]!)
  mailClients(context, 'booked', sessions, (session) => session.participants)
  return sessions
}

/** Nobody is told of it, and nobody is booked yet. */
export function addEmptySession(
  { store, now, newId }: Context,
  fields: SessionFields,
  date: Date,
): LiveSession {
  const nobody = { inverseSearch: false, participants: [], participantsLog: [], clientsQueue: [] }
  const session = {
    ...given(fields),
    ...nobody,
    _id: newId(),
    date,
    allDay: false,
    removed: false,
    createdAt: now,
  }
  store.LiveSessions.insert(session)
  return session
}

/** It keeps people and place, and belongs to no series or offer. */
export function copySession(context: Context, session: LiveSession, date: Date): void {
  staffWho(mayAccessSessions)(context)
  const { repeatSession: _series, fromAppointment: _offer, buffers: _buffers, ...fields } = session
  addSessions(context, fields, [date], session.participants)
}

/** The history tells of the first, with its series only where more of that has changed. A field that is `undefined` is removed. */
export function changeSessions(
  context: Context,
  sessions: LiveSession[],
  fieldsFor: (session: LiveSession) => Partial<SessionFields & { date: Date }>,
  { added, removed }: Difference = noDifference,
): void {
  checkSize(sessions, added)
  for (const session of sessions) context.store.LiveSessions.update(session._id, fieldsFor(session))
  // Both bring the tasks in line. Booking comes first, or a swap would tell those who wait of a free place.
  book(context, sessions, added, { quiet: true })
  // Places may have been added.
  asStored(context, sessions).forEach((session, place) => mailFreePlace(context, sessions[place]!, session))
  cancelBookings(context, sessions, removed, { quiet: true })

  const changed = asStored(context, sessions)
  const before = (place: number) => sessions[place]!
  const joined = (session: LiveSession, place: number) =>
    except(session.participants, before(place).participants)
  const noted = changed.length > 1 ? changed[0]! : { ...changed[0]!, repeatSession: undefined }
  logActivity(context, 'edit', noted, { before: sessions[0]! })
  mailClients(context, 'booked', changed, joined)
  mailClients(context, 'takenOff', sessions, (session, place) =>
    except(session.participants, changed[place]!.participants),
  )
  const isMoved = (session: LiveSession, place: number) =>
    session.date.getTime() !== before(place).date.getTime()
  mailClients(context, 'moved', changed, (session, place) =>
    isMoved(session, place) ? except(session.participants, joined(session, place)) : [],
  )
  mailClients(context, 'movedInQueue', changed, (session, place) =>
    isMoved(session, place) ? session.clientsQueue : [],
  )
}

const asStored = ({ store }: Context, sessions: LiveSession[]) =>
  sessions.map(({ _id }) => store.LiveSessions.get(_id)!)

/** One call must not hold everybody else up. */
function checkSize(sessions: unknown[], clientIds: string[]): void {
  const most = AGENDA_LIMITS.bookingsAtOnce
  if (sessions.length * clientIds.length > most) refuse('too-many-bookings', { most })
}
