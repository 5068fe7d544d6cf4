/*
 * Runs the bookings and cancellations of one session and remembers the latest one for a short
 * while, so that it can be undone. The questions and backend calls lie in asking.ts; here a result
 * is recorded only if they return true, so a declined question leaves the earlier entry alone. The
 * session comes as a function and is read afresh for each action.
 */
import { refAutoReset } from '@vueuse/core'
import type { ListedClient, LiveSession } from '@/records/agenda'
import { useAction } from '@/shell/kit'
import { qvCall } from '@/shell/live'
import type { Candidate } from './adding'
import { bookClient, cancelBooking } from './asking'

const undoLastsMs = 4000

/** Books and cancels in one session. `last` is what was done last, for as long as it can be undone. */
export function useBookings(session: () => LiveSession) {
  // Falls back to undefined 4 seconds after the last assignment, and each new assignment starts
  // the time again.
  const last = refAutoReset<{ client: ListedClient; booked: boolean } | undefined>(undefined, undoLastsMs)

  const book = useAction(async (client: ListedClient) => {
    // The function itself is passed, not its result: bookClient reads the session again after the
    // question to see whether places have gone meanwhile.
    if (await bookClient(session, client)) last.value = { client, booked: true }
  })

  const cancel = useAction(async (client: ListedClient) => {
    // public is a reserved word in modules and can't name a variable, hence the new name.
    const { useVoucher, public: isBookable } = session()
    // The extra warning is given only if the session neither uses vouchers nor is open to clients.
    const remarks = useVoucher || isBookable ? [] : ['modals.viewevent.NOTBOOKABLE']
    if (await cancelBooking(session(), client, remarks)) last.value = { client, booked: false }
  })

  // Not wrapped in useAction like the other two, so the caller gets the boolean and also has to
  // handle a refusal by the backend.
  async function bookFound({ person }: Candidate): Promise<boolean> {
    if (!(await bookClient(session, person))) return false
    // A candidate carries only a Person, but last needs a ListedClient, so the record is fetched
    // once the booking is made. The time for undoing starts when that answer arrives.
    last.value = { client: await qvCall('getClientById', { clientId: person._id }), booked: true }
    return true
  }

  return { last, book, cancel, bookFound }
}
