/*
 * Lets staff list, create, edit, switch on or off and delete their team's appointment offers. What
 * the form sends first passes the shape checks, which refuse unsound hours and windows; `fieldsOf`
 * then turns it into the stored fields, for new and edited offers alike. Deleting only sets
 * `removed`, so reads and the count against the team's limit go through `appointmentOffersOf`,
 * which leaves such offers out.
 */
import { homeZone, mayAccessSessions, refuse } from '@/records'
import { isSoundDay, mayChangeItem, OFFER_LIMITS as most, orderedOffers } from '@/records/agenda'
import { staff, staffWho } from '@backend/access'
import { markStep } from '@backend/areas/dashboard/firstSteps/marking'
import { is, method, publication, type Taken } from '@backend/engine'
import { chosenSessionType } from '../types/shapes'
import { field, given, ownerFor } from '../writing/shapes'

export const appointmentOffersOf = (team: string) => ({ team, removed: false })

/**
 * The right to change the offer is tested first, so only somebody who has it learns by `not-found`
 * that the offer was deleted.
 */
const changeableOffer = is.record(
  'Appointments',
  (caller, offer) => mayChangeItem(caller, 'appointment', offer) && (!offer.removed || refuse('not-found')),
)

const length = is.object({
  number: is.whole(1, most.minutes),
  prev: is.optional(is.oneOf(['minutes', 'hours'])),
  type: is.oneOf(['preset', 'mine']),
})

/**
 * Two digits each, from 00:00 to 23:59: "9:30" and "24:00" are refused.
 */
const time = is.transformed(is.text(5), (typed) =>
  /^([01]\d|2[0-3]):[0-5]\d$/.test(typed) ? typed : refuse('invalid-argument'),
)

const day = is.object({
  position: is.whole(0, 6),
  name: is.text(30),
  selected: is.boolean,
  slots: is.list(is.object({ start: time, end: time }), most.slotsADay),
})

/**
 * All seven days must come in order, with positions 0 to 6, even those that aren't selected. At
 * least one selected day needs a slot; slots on an unselected day don't count.
 */
const week = is.transformed(is.list(day, 7), (days) => {
  const isWhole = days.length === 7 && days.every(({ position }, place) => position === place)
  const hasHours = days.some(({ selected, slots }) => selected && slots.length > 0)
  return isWhole && hasHours && days.every(isSoundDay) ? days : refuse('invalid-hours')
})

/**
 * Both dates may be equal, but the end can't precede the start. `dates` is required for `nextDays`
 * too.
 */
const bookingWindow = is.transformed(
  is.object({
    type: is.oneOf(['nextDays', 'datesInterval']),
    days: is.optional(is.whole(1, most.days)),
    dates: is.object({ startDate: is.date, endDate: is.date }),
  }),
  (window) => (window.dates.startDate <= window.dates.endDate ? given(window) : refuse('invalid-argument')),
)

const { title, details, url, sessionSource, location, image, tags, tagsLogic } = field

const offerFields = {
  ...{ title, details, url, sessionSource, location, image, tags, tagsLogic },
  owner: ownerFor('liveSession'),
  categorySession: chosenSessionType,
  sessionType: is.oneOf(['online', 'face2face']),
  useVoucher: field.flag,
  date: bookingWindow,
  duration: length,
  durationBefore: is.optional(length),
  durationAfter: is.optional(length),
  slots: week,
}

const newOffer = is.object(offerFields)

/** All fields that the form sets, so that an edit also removes those that it has left out. */
function fieldsOf(sent: Taken<typeof newOffer>) {
  // Keys that are set to undefined override those spread from `sent`. An offer switched from
  // online to face2face thus loses `url`, `joinURL` and `sessionSource`, and one switched the
  // other way loses `location`.
  const online = sent.sessionType === 'online' ? sent : undefined
  return {
    ...sent,
    details: sent.details ?? '',
    image: sent.image || undefined,
    url: online?.url,
    joinURL: online?.url,
    sessionSource: online?.sessionSource,
    location: online ? undefined : sent.location,
    useVoucher: !!sent.useVoucher,
    tags: sent.tags ?? 'public',
    tagsLogic: sent.tagsLogic,
    durationBefore: sent.durationBefore,
    durationAfter: sent.durationAfter,
  }
}

/** Offers of appointments. A booked appointment is a session of its own, which no change of the offer touches. */
export const appointmentOffers = {
  allAppointments: publication({
    who: staff,
    args: [is.ignored<boolean>(), is.optional(is.whole(1), 6)],
    // Sorting happens here over all the team's offers, and the second entry then names the chosen
    // ones by id. With nine offers and the default limit, six ids are sent.
    run({ store, team, now }, _refresh, limit) {
      // No stored field gives this order, and offers that have ended must not push a current one off the page.
      const first = orderedOffers(store.Appointments.find(appointmentOffersOf(team)), now).slice(0, limit)
      return [
        { from: 'Appointments', where: appointmentOffersOf(team), limit: 0, count: 'appointmentsAllCount' },
        { from: 'Appointments', where: { _id: { $in: first.map(({ _id }) => _id) } }, limit: most.ofATeam },
      ]
    },
  }),

  oneAppointment: publication({
    who: staff,
    args: [is.id],
    // The team is part of the selector, so the id of another team's offer finds nothing.
    run: ({ team }, _id) => [{ from: 'Appointments', where: { ...appointmentOffersOf(team), _id } }],
  }),

  /** A copy arrives with the id of its source, which is dropped. */
  createAppointment: method({
    who: staffWho(mayAccessSessions),
    args: [is.object({ appointment: newOffer })],
    run(context, { appointment }) {
      const { store, team, now, newId } = context
      // This comes before `markStep`, so a refused offer doesn't mark the step as done. Deleted
      // offers free their place.
      if (store.Appointments.count(appointmentOffersOf(team)) >= most.ofATeam) refuse('too-many-offers')
      markStep(context, 'addAppointment')
      return store.Appointments.insert({
        ...given({ ...fieldsOf(appointment), timeZone: homeZone(store.Professionals.get(team)) }),
        ...{ _id: newId(), team, active: true, removed: false, createdAt: now },
        type: 'appointment',
      })
    },
  }),

  updateAppointment: method({
    who: staff,
    args: [is.object({ appointment: is.object({ ...offerFields, _id: is.idOf(changeableOffer) }) })],
    run(context, { appointment: { _id, ...sent } }) {
      const { Appointments, Professionals } = context.store
      // The argument check has already found this record, hence the `!`.
      const offer = Appointments.get(_id)!
      context.refuseIfChangedSince(offer)
      // An offer keeps the zone it was stored with, so its hours don't shift when the studio's
      // home zone has changed since. Only an offer without a zone takes the current one.
      const timeZone = offer.timeZone ?? homeZone(Professionals.get(offer.team))
      Appointments.update(_id, { ...fieldsOf(sent), timeZone })
    },
  }),

  activeAppointment: method({
    who: staff,
    args: [is.object({ _id: is.idOf(changeableOffer), _active: is.boolean })],
    // An inactive offer stays in the staff's list, since `appointmentOffersOf` doesn't look at
    // `active`.
    run({ store }, { _id, _active }) {
      store.Appointments.update(_id, { active: _active })
    },
  }),

  deleteAppointment: method({
    who: staff,
    args: [is.object({ _id: is.idOf(changeableOffer) })],
    // The record remains, but `changeableOffer` refuses it from now on, so a second delete ends in
    // `not-found`.
    run({ store }, { _id }) {
      store.Appointments.update(_id, { removed: true })
    },
  }),
}
