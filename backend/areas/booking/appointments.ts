import { refuse } from '@/records'
import { isExpiredOffer, type Appointment } from '@/records/agenda'
import {
  bookableSpan,
  buffersOf,
  freeSlots,
  whyNotOffered,
  type OfferForClient,
  type Span,
} from '@/records/booking'
import { zoneOf } from '@/records/planning'
import { theClient } from '@backend/access'
import { appointmentOffersOf } from '@backend/areas/agenda/appointments/offers'
import { followSessions } from '@backend/areas/agenda/bookings/tasks'
import { takenTimes } from '@backend/areas/agenda/calendar/taken'
import { addSessions } from '@backend/areas/agenda/writing/sessions'
import { is, method, query } from '@backend/engine'
import { preferencesAround, sessionInSight, type Asking } from './access'
import { takePlace } from './places'

const isOpenTo = ({ store, client, now }: Asking, offer: Appointment) =>
  offer.active && !isExpiredOffer(offer, now) && !whyNotOffered(store, client, offer)

function openOffer(context: Asking, id: string): Appointment | undefined {
  const offer = context.store.Appointments.get(id)
  return offer && isOpenTo(context, offer) ? offer : undefined
}

function forClient(offer: Appointment): OfferForClient {
  const { url: _url, joinURL: _link, team: _team, removed: _removed, createdAt: _at, ...shown } = offer
  return shown
}

const zoneOfHours = ({ store }: Asking, { team, timeZone }: Appointment) =>
  timeZone ?? zoneOf(store.Professionals.get(team))

const settingOf = (context: Asking, offer: Appointment) => ({
  zone: zoneOfHours(context, offer),
  preferences: preferencesAround(context),
  now: context.now,
})

const takenAround = (context: Asking, offer: Appointment, span: Span) =>
  takenTimes(context, offer, zoneOfHours(context, offer), span)

function isFree(context: Asking, offer: Appointment, date: Date): boolean {
  const moment = { start: date, end: date }
  const taken = takenAround(context, offer, moment)
  return freeSlots(offer, { ...settingOf(context, offer), taken }, moment).length > 0
}

/**
 * The offer that the client books. Only the id of the sent record is used: all else is taken from the stored offer.
 */
const slot = is.object({ _id: is.id })

export const appointments = {
  offersToBook: query({
    who: theClient,
    args: [],
    run: (context) =>
      context.store.Appointments.find(appointmentOffersOf(context.team), { sort: { title: 1 } })
        .filter((offer) => isOpenTo(context, offer))
        .map(forClient),
  }),

  /** One offer, with the times that are taken, from which the page works out the free slots. */
  offerToBook: query({
    who: theClient,
    args: [is.id],
    run(context, id) {
      const offer = openOffer(context, id)
      if (!offer) return undefined
      const setting = settingOf(context, offer)
      const taken = takenAround(context, offer, bookableSpan(offer, setting))
      return { offer: forClient(offer), zone: setting.zone, taken }
    },
  }),

  seeSlotIsFreeAgain: query({
    who: theClient,
    args: [is.object({ _date: is.date, _appointment: slot, _offsetClient: is.ignored<number>() })],
    run(context, { _date, _appointment }) {
      const offer = openOffer(context, _appointment._id)
      return !!offer && isFree(context, offer, _date)
    },
  }),
}

/** Methods that staff can call too. These versions run when a client calls them. */
export const appointmentBooking = {
  /** Checks that the slot is free, creates the session, books it and takes the payment: all of it or nothing. */
  createMeeting: method({
    who: theClient,
    args: [
      is.object({
        _tagsSelected: is.ignored<Appointment['tags']>(),
        _liveSessionPayload: slot,
        _dateForCalEvent: is.ignored<Date>(),
        _dateTime: is.date,
        /** The professional whose offer the client has seen. The offer may have passed to a colleague meanwhile. */
        _profId: is.optional(is.id),
        _tagsLogic: is.ignored(),
        _selectedVoucher: is.optional(is.id),
      }),
    ],
    run(context, { _liveSessionPayload, _dateTime: date, _profId, _selectedVoucher }) {
      const offer = openOffer(context, _liveSessionPayload._id)
      if (!offer || (_profId ?? offer.owner) !== offer.owner || !isFree(context, offer, date))
        return refuse('slot-taken')
      const { title, details, owner, team, sessionType, url, joinURL, location, image } = offer
      const { categorySession, useVoucher, tags, tagsLogic } = offer
      const fields = {
        ...{ title, details, owner, team, sessionType, url, joinURL, location, image },
        ...{ categorySession, useVoucher, tags, tagsLogic },
        source: offer.sessionSource,
        duration: offer.duration.number,
        buffers: buffersOf(offer),
        ...{ public: true, limit: 1, fromAppointment: true },
      }
      const session = addSessions(context, fields, [date], [])
      takePlace(context, session, _selectedVoucher)
      return session._id
    },
  }),

  /** Makes sure that the client has a task for his session. The voucher was charged before. */
  programLiveSession: method({
    who: theClient,
    args: [
      is.object({
        _dateForCalEvent: is.ignored<Date>(),
        _liveSessionId: is.idOf(sessionInSight),
        _profId: is.ignored(),
        _selectedVoucher: is.ignored(),
      }),
    ],
    run: (context, { _liveSessionId: _id }) => followSessions(context, [{ _id }]),
  }),
}
