import { fullName, mayUseClient } from '@/records'
import { AGENDA_LIMITS } from '@/records/agenda'
import { sessionsLeft, vouchersForBooking, vouchersOf } from '@/records/vouchers'
import { staff, tickedClients } from '@backend/access'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import { paymentFor, renewalsFor } from '@backend/areas/vouchers/bookings'
import { is, query } from '@backend/engine'
import { laterInSeries } from '../access'
import { seenSession } from '../viewing'

/** The team may also book clients without a voucher, and has to see who they are. */
export const missingVouchers = {
  /** The ids of the booked clients for whom no voucher has paid, and no renewal will. */
  clientsWithoutVoucher: query({
    who: staff,
    args: [seenSession],
    run: (context, session) =>
      session.useVoucher
        ? session.participants.filter(
            (clientId) =>
              !paymentFor(context, clientId, session._id) &&
              renewalsFor(context, clientId, session).length === 0,
          )
        : [],
  }),

  /**
   * The names of the clients whose vouchers don't pay for all that is about to be booked: new sessions on these `dates`
   * or, if sessions are `edited`, those that the client is not booked on yet.
   */
  clientsShortOfVoucher: query({
    who: staff,
    args: [
      is.object({
        clientsIds: tickedClients,
        dates: is.optional(is.list(is.date, AGENDA_LIMITS.dates), []),
        edited: is.optional(seenSession),
        wholeSeries: is.optional(is.boolean),
        categorySession: is.optional(is.object({ _id: is.id })),
      }),
    ],
    run(context, { clientsIds, dates, edited, wholeSeries, categorySession }) {
      const { store, now } = context
      const meant = edited && [edited, ...(wholeSeries ? laterInSeries(context, 'liveSession', edited) : [])]
      const datesFor = (clientId: string) => {
        if (!meant) return dates
        if (edited!.participants.includes(clientId)) return []
        return meant.filter(({ participants }) => !participants.includes(clientId)).map(({ date }) => date)
      }
      const needed = (clientId: string) =>
        datesFor(clientId).filter(
          (date) => renewalsFor(context, clientId, { date, categorySession }).length === 0,
        ).length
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
