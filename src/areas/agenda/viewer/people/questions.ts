/*
 * Chooses the wording of the questions asked before a place is booked or cancelled. Both functions
 * return text keys and leave translating, filling in names and joining sentences to their callers
 * in asking.ts. Neither reads the clock or changes anything: the deadline comes in as an argument.
 * bookClient relies on this when it works out the booking question a second time and compares it
 * with the one that was answered.
 */
import {
  bookingOf,
  freePlaces,
  losesVoucherSession,
  type ListedClient,
  type LiveSession,
} from '@/records/agenda'
import type { SessionCopy } from '@/records/planning'

/**
 * The sentences that are asked before booking and before cancelling, as text keys. `passed` is the deadline if it is
 * over.
 */

export function bookingQuestion(session: LiveSession, passed: Date | undefined): string[] {
  const plain = session.useVoucher ? 'modals.viewevent.BOOKSESSION' : 'modals.viewevent.BOOKSESSION2'
  // A missed deadline takes precedence over the voucher wording, so a late booking into a voucher
  // session gets the deadline sentence alone as its opening.
  const opening = passed ? 'modals.viewevent.BOOKSESSIONLIMIT' : plain
  const free = freePlaces(session)
  if (free > 1) return [opening]
  // Here one place or none is left. With a limit of 10, 9 booked gives 1 and the remark about the
  // last place; 10 booked gives 0 and the warning about overbooking, which informs but doesn't
  // forbid.
  return [opening, free === 1 ? 'modals.viewevent.CONTINUE' : 'modals.viewevent.LIMITPLACESOVER']
}

/**
 * The order of the checks matters, since several can apply to the same booking and the first match
 * decides.
 */
export function cancellingQuestion(
  session: SessionCopy,
  client: ListedClient,
  passed: Date | undefined,
): string {
  if (!session.useVoucher) return 'modals.viewevent.CANCELSESSIONNORMAL'
  // Has to come before the check for the client's own booking: a late cancellation of such a
  // booking matches both, and the later sentence would promise the voucher session back.
  if (losesVoucherSession(session, client._id, passed)) return 'modals.viewevent.CANCELSESSIONLIMIT'
  // A booking without an entry to be found gives undefined here and is worded like one made by the
  // team.
  if (bookingOf(session, client._id)?.bookedBy === 'client') return 'modals.viewevent.CANCELSESSIONCLIENT'
  return client.subscriptionData.pendingInvitation
    ? 'modals.viewevent.CANCELSESSIONNOACCESS'
    : 'modals.viewevent.CANCELSESSION'
}
