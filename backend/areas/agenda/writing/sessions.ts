import { mayAccessSessions, refuse } from '@/records'
import { AGENDA_LIMITS, type LiveSession } from '@/records/agenda'
import { staffWho } from '@backend/access'
import type { Context } from '@backend/engine'
import { logActivity } from '../activity/log'
import { book, cancelBookings } from '../bookings/booking'
import { changeSession, insertSession } from '../news/changing'
import { noDifference, type Difference } from './people'
import { given } from './shapes'

/**
 * Sessions are made by `addSessions` and changed by `changeSessions`, so that bookings, tasks and the history follow.
 */

export type SessionFields = Omit<
  LiveSession,
  '_id' | 'date' | 'allDay' | 'removed' | 'createdAt' | 'participants' | 'participantsLog' | 'clientsQueue'
>

/** Makes one session for each date, and books these clients. */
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
  return sessions
}

/** Makes a session without any bookings, and without an entry in the history. */
export function addEmptySession(context: Context, fields: SessionFields, date: Date): LiveSession {
  const nobody = { inverseSearch: false, participants: [], participantsLog: [], clientsQueue: [] }
  const session = {
    ...given(fields),
    ...nobody,
    _id: context.newId(),
    date,
    allDay: false,
    removed: false,
    createdAt: context.now,
  }
  insertSession(context, session)
  return session
}

/**
 * Copies a session with its people and its place, but not into its series. The copy of an
 * appointment is as private as the appointment.
 */
export function copySession(context: Context, session: LiveSession, date: Date): void {
  staffWho(mayAccessSessions)(context)
  const { repeatSession: _series, movedAt: _moved, ...fields } = session
  addSessions(context, fields, [date], session.participants)
}

/**
 * Changes sessions. The history gets one entry, about the first, which names the series only if several were changed.
 * A field that is `undefined` is removed.
 */
export function changeSessions(
  context: Context,
  sessions: LiveSession[],
  fieldsFor: (session: LiveSession) => Partial<SessionFields & { date: Date }>,
  { added, removed }: Difference = noDifference,
): void {
  checkSize(sessions, added)
  for (const session of sessions) changeSession(context, session._id, fieldsFor(session))
  // `cancelBookings` brings the tasks in line as well, so `book` is only needed for new clients.
  if (added.length > 0) book(context, sessions, added, { quiet: true })
  cancelBookings(context, sessions, removed, { quiet: true })
  const [first] = asStored(context, sessions) as [LiveSession]
  const noted = sessions.length > 1 ? first : { ...first, repeatSession: undefined }
  logActivity(context, 'edit', noted, { before: sessions[0]! })
}

const asStored = ({ store }: Context, sessions: LiveSession[]) =>
  sessions.map(({ _id }) => store.LiveSessions.get(_id)!)

/** Limits the work of one call, because all others wait for it. */
function checkSize(sessions: unknown[], clientIds: string[]): void {
  const most = AGENDA_LIMITS.bookingsAtOnce
  if (sessions.length * clientIds.length > most) refuse('too-many-bookings', { most })
}
