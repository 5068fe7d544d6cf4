import { fullName, mayUseClient } from '@/records'
import { AGENDA_LIMITS } from '@/records/agenda'
import { sessionsLeft, vouchersForBooking, vouchersOf } from '@/records/vouchers'
import { staff, tickedClients } from '@backend/access'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import { paymentFor } from '@backend/areas/vouchers/bookings'
import { is, query } from '@backend/engine'
import { laterInSeries } from '../access'
import { seenSession } from '../viewing'

/** The team may book whoever has no voucher, and has to see who that is. */
export const missingVouchers = {
  /** Of the clients who are booked, the ids. */
  clientsWithoutVoucher: query({
    who: staff,
    args: [seenSession],
    run: (context, { _id, useVoucher, participants }) =>
      useVoucher ? participants.filter((clientId) => !paymentFor(context, clientId, _id)) : [],
  }),

  /**
   * The names of those whose vouchers pay for fewer sessions than are about to be booked: so many new ones or, of those that
   * are `edited`, the ones that are new to him.
   */
  clientsShortOfVoucher: query({
    who: staff,
    args: [
      is.object({
        clientsIds: tickedClients,
        sessions: is.optional(is.whole(1, AGENDA_LIMITS.dates), 1),
        edited: is.optional(seenSession),
        wholeSeries: is.optional(is.boolean),
        categorySession: is.optional(is.object({ _id: is.id })),
      }),
    ],
    run(context, { clientsIds, sessions, edited, wholeSeries, categorySession }) {
      const { store, now } = context
      const meant = edited && [edited, ...(wholeSeries ? laterInSeries(context, edited) : [])]
      const needed = (clientId: string) => {
        if (!meant) return sessions
        const isBooked = edited!.participants.includes(clientId)
        return isBooked ? 0 : meant.filter(({ participants }) => !participants.includes(clientId)).length
      }
      const left = (clientId: string) =>
        vouchersForBooking(
          vouchersOf(store.Clients.get(clientId)),
          categorySession?._id,
          zoneOfClient(store, clientId),
          now,
        ).reduce((sum, voucher) => sum + sessionsLeft(voucher), 0)
      return store.Clients.find({ _id: { $in: clientsIds } }, { sort: { 'personalData.name': 1 } })
        .filter((client) => mayUseClient(context, client) && left(client._id) < needed(client._id))
        .map(fullName)
    },
  }),
}
