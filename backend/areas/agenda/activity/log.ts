import { fullName, refuse, type Client } from '@/records'
import type { ActivityType, LiveSession } from '@/records/agenda'
import type { Context } from '@backend/engine'

interface Circumstances {
  /** The client whose booking or place on the waiting list the entry is about. */
  client?: Client
  /** The session before an edit. */
  before?: LiveSession
  /** The later sessions of its series were deleted too. */
  recurrent?: boolean
}

/** Notes what the caller has done to a session, which is given as it stands afterwards. A series is noted once. */
export function logActivity(
  context: Context,
  type: ActivityType,
  session: LiveSession,
  { client, before, recurrent }: Circumstances = {},
): void {
  const { store, now, professional } = context
  const { _id, title, date, participants, sessionType, repeatSession, categorySession, owner, team } = session
  // Nobody is signed in while a job runs: then it is done in the name of the session's owner.
  const actor = professional ?? context.client ?? store.Professionals.get(owner) ?? refuse('not-allowed')
  const collaboratorId = [owner, professional?._id].find((id) => id && id !== team)
  store.ActivityHistory.insert({
    _id: context.newId(),
    type,
    createdAt: now,
    doneBy: actor === context.client ? 'client' : 'professional',
    ownerId: actor._id,
    ownerName: fullName(actor),
    professionalId: team,
    ...(collaboratorId && { collaboratorId }),
    ...(client && { clientId: client._id, clientName: fullName(client) }),
    ...(recurrent && { recurrent }),
    liveSession: {
      ...{ _id, title, date, participants, sessionType },
      ...(repeatSession && { repeatSession }),
      ...(categorySession && { categorySession }),
    },
    ...(before && {
      beforeEdited: { title: before.title, date: before.date, participants: before.participants },
    }),
  })
}
