/*
 * Plays random sequences of booking events on a test studio and checks a set of rules against what
 * its records hold. The steps are grouped by who acts and change the shop through its own calls;
 * `look` reduces the records to a snapshot, and the rules compare that snapshot with an earlier
 * one. Two rules also look up the name of the step in `ofClients` or `ofTheStudio`, so the table
 * in which a step stands decides what is demanded of it. The steps share the module's `draw`,
 * which the test must set before they run.
 */
import { test } from 'vitest'
import { freePlaces, type LiveSession } from '@/records/agenda'
import { hasRunOut, sessionsLeft, vouchersOf } from '@/records/vouchers'
import { tasksOfSession } from '@backend/areas/agenda/bookings/tasks'
import { hourMs } from '@backend/engine'
import { drawsFrom, expectAlways, type Draw } from './anySteps'
import { addClass, book, cancel, days, give, markPresent, preferForBooking, shop } from './world'

/** Three clients compete for places, and their studio changes its mind. Whatever comes of it, each rule holds after each step. */

const names = ['eva', 'tom', 'ida']
let draw: Draw

const idOf = (name: string) => shop.clientOf(name)._id
const now = () => shop.backend.service.clock.now()

/** A session that is still to come. */
function aClass(holds: (session: LiveSession) => boolean = () => true): LiveSession {
  const { LiveSessions } = shop.backend.service.records
  return draw(LiveSessions.find({ removed: false, date: { $gt: now() } }).filter(holds))
}

/**
 * The inner function runs only when the step is taken. That delay is needed: while the table of
 * steps is being built, `draw` has no value yet, and `now()` would be fixed for the whole run.
 */
const opens = (limit: string) => () =>
  addClass(`${limit} from ${now().toISOString()}`, draw([1, 2, 9]), { limit })

const moves = (hours: number) => () => {
  const { _id, date } = aClass()
  const dateTime = new Date(date.getTime() + hours * hourMs)
  return shop.ann.call('editMeetingDate', { _liveSessionId: _id, dateTime })
}

/**
 * Being listed here puts a step under the rule about going beyond the places. Booking has two
 * names for the same function, and so two of the 21 entries in `steps`.
 */
const ofClients: Record<string, () => Promise<unknown>> = {
  'a client books': () => book(draw(names), aClass()._id),
  'another client books': () => book(draw(names), aClass()._id),
  'a client cancels': () => {
    // The name is drawn once and kept, because the filter and the cancellation must concern the
    // same client.
    const name = draw(names)
    return cancel(name, aClass(({ participants }) => participants.includes(idOf(name)))._id)
  },
  'a client waits': async () => {
    const page = await shop.backend.open(draw(names))
    // At or below zero, not just zero: a class with two participants may have been cut to one
    // place.
    await page.call('joinWaitingList', aClass((session) => freePlaces(session) <= 0)._id)
  },
}

/**
 * A step listed here must leave the worth of each client’s vouchers unchanged.
 */
const ofTheStudio: Record<string, () => Promise<unknown>> = {
  'a class for one is opened': opens('1'),
  'a class for two is opened': opens('2'),
  'a class is moved by an hour': moves(1),
  'a class is moved by a week': moves(7 * 24),
  'a class gets one place': () =>
    shop.ann.call('editMeeting', { _liveSessionId: aClass()._id, _sessionLimit: '1' }),
  'a class is called off': () => shop.ann.call('deleteMeeting', aClass()._id),
  'the team books': () => shop.ann.call('addLiveSessionClient', aClass()._id, idOf(draw(names))),
  'the team cancels': () => {
    const { _id, participants } = aClass((session) => session.participants.length > 0)
    return shop.ann.call('cancelLiveSessionClientVoucher', _id, draw(participants))
  },
  'a client is marked': () => {
    const { _id, participants } = aClass((session) => session.participants.length > 0)
    return markPresent(_id, draw(participants))
  },
  'a client is archived': () => shop.ann.call('archiveClient', { clientId: idOf(draw(names)) }),
  'a client comes back': () => shop.ann.call('removeArchiveClient', { clientId: idOf(draw(names)) }),
  'who cancels late pays': () => preferForBooking({ limitTimeToCancel: true, minutesLimitCancel: 24 * 60 }),
  'who cancels late doesn’t pay': () => preferForBooking({}),
}

/**
 * Gifts and passing days may change what vouchers are worth, so these steps stand in neither of
 * the tables that the rules ask about.
 */
const besides: Record<string, () => Promise<unknown>> = {
  'a client gets sessions': () => give(draw(names), { name: 'Three', sessions: 3 }),
  'a client gets sessions for some days': () =>
    give(draw(names), { name: 'Five', sessions: 5, expirationDays: 5 }),
  'a day passes': () => days(1),
  'some days pass': () => days(4),
}

/**
 * Names must differ across the three tables, since a later entry replaces an earlier one of the
 * same name.
 */
const steps = { ...ofClients, ...ofTheStudio, ...besides }

function look() {
  const { records } = shop.backend.service
  const sessions = records.LiveSessions.all()
  const standing = sessions.filter(({ removed }) => !removed)
  const clients = names.map((name) => {
    const { _id, subscriptionData } = shop.clientOf(name)
    const vouchers = vouchersOf(shop.clientOf(name))
    // Repeated ids are kept on purpose: the rule against paying twice compares this list’s length
    // with that of its set.
    const paid = vouchers.flatMap(({ redeemDates = [] }) => redeemDates.map((one) => one.liveSessionId!))
    const places = standing.filter(({ participants }) => participants.includes(_id)).map((one) => one._id)
    const left = vouchers
      .filter((voucher) => !hasRunOut(voucher, 'America/Mexico_City', now()))
      .reduce((sum, voucher) => sum + sessionsLeft(voucher), 0)
    // With three sessions, one of them redeemed for a place she has, `left` is 2 and her worth 2 +
    // 1 = 3. If the studio calls that class off, the place no longer counts, and the worth stays 3
    // only if `left` is 3 again.
    return { _id, archived: subscriptionData.archived, paid, places, left }
  })
  return { now: now(), sessions, standing, clients }
}

type Seen = ReturnType<typeof look>

/**
 * How many sessions a client's vouchers are worth: those still left on them, and those paid for places that the
 * client has.
 */
const worthOf = ({ left, paid, places }: Seen['clients'][0]) =>
  left + paid.filter((id) => places.includes(id)).length

const rules: Record<string, (seen: Seen, before: Seen, step: string) => boolean> = {
  'only the team goes beyond the places': ({ standing }, before, step) =>
    !(step in ofClients) ||
    standing.every((session) => {
      // A class that is already too full may stay so, but a client’s step may not add to it: with
      // one place, going from 3 participants to 2 passes, going from 3 to 4 fails.
      const { participants } = before.sessions.find(({ _id }) => _id === session._id)!
      return freePlaces(session) >= 0 || session.participants.length <= participants.length
    }),

  'who waits keeps his turn': ({ sessions }, before) =>
    before.sessions.every(({ _id, clientsQueue: were }) => {
      const { clientsQueue } = sessions.find((session) => session._id === _id)!
      // Whoever left the queue is dropped before comparing. From eva, tom, ida without tom, the
      // new queue must begin with eva, ida; newcomers can only stand behind them.
      const still = were.filter((id) => clientsQueue.includes(id))
      return still.every((id, place) => clientsQueue[place] === id)
    }),

  'each place is on its client’s calendar, at its hour': ({ sessions }) =>
    sessions.every((session) => {
      const tasks = tasksOfSession({ store: shop.backend.service.records } as never, session._id)
      // A removed session may still list participants, yet no task may remain for it.
      const booked = session.removed ? [] : session.participants
      return (
        tasks.length === booked.length &&
        tasks.every(
          ({ clientId, date }) => booked.includes(clientId) && date.getTime() === session.date.getTime(),
        )
      )
    }),

  'no place is paid twice': ({ clients }) => clients.every(({ paid }) => new Set(paid).size === paid.length),

  'nobody loses or wins sessions by what the studio does': ({ clients }, before, step) =>
    !(step in ofTheStudio) ||
    clients.every((client, place) => worthOf(client) === worthOf(before.clients[place]!)),

  'whoever is in the archive holds and awaits nothing': ({ standing, clients, now }) =>
    clients.every(
      ({ _id, archived }) =>
        !archived ||
        !standing.some(
          ({ date, participants, clientsQueue }) =>
            date > now && (participants.includes(_id) || clientsQueue.includes(_id)),
        ),
    ),
}

/** The last two once led to a fault. Try some hundred others after a change to how places are given, paid and taken back. */
const seeds = [1, 2, 52, 53]

test.each(seeds)('whatever clients and their studio do, the rules hold (seed %i)', async (seed) => {
  draw = drawsFrom(seed)
  await expectAlways(draw, 40, steps, look, rules)
})
