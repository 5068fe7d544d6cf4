import { mayAccessSessions, refuse } from '@/records'
import { AGENDA_LIMITS, type Booking, type LiveSession } from '@/records/agenda'
import { staffWho } from '@backend/access'
import { charactersOf, job, type Context } from '@backend/engine'
import { trackAssignment } from '@backend/outside/tracking'
import { logActivity } from '../activity/log'
import { book, bookingsOf, cancelBookings, pay } from '../bookings/booking'
import { charactersOfTasks, follow, roundsOf } from '../bookings/tasks'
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

/** Makes one session for each date, and books these clients. Returns the first. */
export function addSessions(
  context: Context,
  fields: SessionFields,
  dates: Date[],
  clientIds: string[],
): LiveSession {
  checkSize(dates, clientIds)
  const [now = [], ...later] = roundsOf(dates, () => clientIds.length)
  const [first] = addRound(context, fields, now, clientIds) as [LiveSession]
  const { participants } = first
  const maker = context.professional?._id
  for (const round of later)
    context.schedule(addLater, context.newId(), context.now, given(fields), round, clientIds, maker)
  const characters = charactersOf(first) + charactersOfTasks(context, first, participants)
  context.willStore(later.flat().length * characters)
  trackAssignment(context, 'liveSession', participants.length)
  logActivity(context, 'create', first)
  return first
}

function addRound(
  context: Context,
  fields: SessionFields,
  dates: Date[],
  clientIds: string[],
): LiveSession[] {
  const bookings = bookingsOf(context, clientIds)
  const sessions = dates.map((date) => addSession(context, fields, date, bookings))
  follow(
    context,
    sessions.map(({ _id }) => _id),
  )
  for (const session of sessions) pay(context, session, session.participants)
  return sessions
}

/**
 * Adds the other sessions of a long series in the name of its maker. They are not copied from the first, which somebody
 * may have changed meanwhile.
 */
export const addLater = job({
  rightAfterCall: true,
  beforeAnswer: true,
  run(context, fields: SessionFields, dates: Date[], clientIds: string[], by?: string) {
    addRound({ ...context, professional: context.store.Professionals.get(by) }, fields, dates, clientIds)
  },
})

/** Makes a session without an entry in the history. If it has bookings, the tasks of these clients have to follow. */
export function addSession(
  context: Context,
  fields: SessionFields,
  date: Date,
  participantsLog: Booking[] = [],
): LiveSession {
  return insertSession(context, {
    ...given(fields),
    participants: participantsLog.map(({ clientId }) => clientId),
    participantsLog,
    clientsQueue: [],
    inverseSearch: false,
    _id: context.newId(),
    date,
    allDay: false,
    removed: false,
    createdAt: context.now,
  })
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
  staffWho(mayAccessSessions)(context)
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
