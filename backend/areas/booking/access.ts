/*
 * Checks what a client may name in a booking call: an id has to be his own, and a session must not
 * be hidden from him.
 */
import { bookingPreferencesOf, refuse } from '@/records'
import { whyHidden } from '@/records/booking'
import type { theClient } from '@backend/access'
import { is, type Context, type ReadContext } from '@backend/engine'

export type Asking = ReadContext & ReturnType<typeof theClient>
export type Booking = Context & ReturnType<typeof theClient>

export const preferencesAround = ({ store, team }: Asking) =>
  bookingPreferencesOf(store.Professionals.get(team))

/**
 * Without a client the session counts as gone; otherwise a reason from whyHidden becomes the
 * refusal.
 */
export const sessionInSight = is.record(
  'LiveSessions',
  ({ store, client }, session) => {
    const why = client ? whyHidden(store, client, session) : 'session-gone'
    return !why || refuse(why)
  },
  'session-gone',
)

/** The id of the calling client: nobody books or cancels for somebody else. */
export const himself = is.transformed(is.id, (id, { client }) =>
  id === client?._id ? id : refuse('not-allowed'),
)
