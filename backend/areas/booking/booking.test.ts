/*
 * Runs the booking of sessions and appointments against a test backend that is started and filled
 * anew for each test. The sessions come ready made from `fill`, while appointments are published
 * by the coach within a test and then taken by clients. The tests act through the pages of users,
 * move the backend's clock where time matters, and afterwards read the records and mails directly.
 * All times are hours counted from one midnight in UTC, which is also the coach's zone, so an hour
 * in the code is the hour in slots and mails.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { DEFAULT_BOOKING_PREFERENCES } from '@/records'
import type { LiveSession } from '@/records/agenda'
import { vouchersOf } from '@/records/vouchers'
import { dayMs, hourMs, type Context } from '@backend/engine'
import { addClientOf, addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { refused } from '@backend/testing/refused'

let backend: Awaited<ReturnType<typeof startTestBackend>>
let coach: TestPage, ana: TestPage, ben: TestPage

const crowd = Array.from({ length: 50 }, (_, place) => `client${place}`)
/** Hours after the midnight, UTC, with which the day after tomorrow begins. */
const dayStart = (Math.floor(Date.now() / dayMs) + 2) * dayMs
/**
 * Fractions and hours outside the day work too: `at(17.8)` is 17:48, `at(33)` is 09:00 on the
 * following day and `at(-240)` is ten days before the midnight.
 */
const at = (hour: number) => new Date(dayStart + hour * hourMs)

/**
 * Gives each test the same team: a coach, a trainer under him, two session types, 53 clients and
 * three sessions. Names double as ids, so `ana` is a client's id and `anaFive` that of her
 * voucher.
 */
function fill(context: Context): void {
  const { store, now } = context
  // A client has until 120 minutes before the start to cancel without losing the session of his
  // voucher. Attendees may see each other, which the test of the short names relies on.
  const deadlines = { limitTimeToCancel: true, minutesLimitCancel: 120, seeSessionAttendees: true }
  addStaff(context, 'coach', {
    bookingPreferences: { ...DEFAULT_BOOKING_PREFERENCES, ...deadlines },
    preferences: { settings: { timeZone: 'UTC' } },
  })
  addStaff(context, 'trainer', { leader: 'coach' })
  const ours = { owner: 'coach', team: 'coach', createdAt: now, removed: false }
  for (const _id of ['check', 'other'])
    store.SessionTypes.insert({ _id, name: { default: _id }, color: 'type-custom_1', ...ours })

  for (const name of ['ana', 'ben', 'cora', ...crowd]) {
    const voucher = {
      id: `${name}Five`,
      name: 'Five',
      sessions: 5,
      visibleToClients: true as const,
      createdAt: now,
      updatedAt: now,
    }
    // Cora has used 5 of 5, so she owns a voucher that can't pay any more. The others begin with 0
    // used, which lets the tests read a cost straight from `consumedSessions`.
    const sessionVouchers = [{ ...voucher, consumedSessions: name === 'cora' ? 5 : 0 }]
    addClientOf(context, 'coach', name, { sessionVouchers }, { tags: name === 'ana' ? ['gold'] : [] })
  }

  // The defaults make a session that is public, needs a voucher and starts at 18:00; `more` is
  // spread last and therefore wins.
  const session = (_id: string, more: Partial<LiveSession>) =>
    store.LiveSessions.insert({
      ...{ _id, ...ours, title: 'Yoga', date: at(18), duration: 60, allDay: false, sessionType: 'online' },
      ...{ participants: [], participantsLog: [], clientsQueue: [], public: true, useVoucher: true, ...more },
    })
  // A single place, so that one booking fills the session. The three sessions differ in what keeps
  // a client out: the limit, the tags or the missing public offer.
  session('yoga', { limit: '1', joinURL: 'https://x.test/yoga' })
  session('gold', { tags: ['gold'], date: at(11) })
  session('closed', { public: false })
}

beforeEach(async () => {
  backend = await startTestBackend(fill)
  ;[coach, ana, ben] = await Promise.all([backend.open('coach'), backend.open('ana'), backend.open('ben')])
})
afterEach(() => backend.stop())

const stored = () => backend.service.records
/**
 * Clients here have just one voucher, so the first one tells what the client has paid.
 */
const used = (id: string) => vouchersOf(stored().Clients.get(id))[0]!.consumedSessions
/**
 * The page and the client id are separate, so that a test can let one client try to book for
 * another.
 */
const book = (page: TestPage, clientId: string, liveSessionId = 'yoga', selectedVoucher?: string) =>
  page.call('addNewParticipantLiveSession', { liveSessionId, clientId, selectedVoucher })

describe('a place in a session', () => {
  // The calls are sent together, without waiting for one another. Of the 50, one must get the only
  // place and 49 must be told that the session is full.
  test('goes to one of fifty who press at once, for one session of one voucher', async () => {
    const pages = await Promise.all(crowd.map((name) => backend.open(name)))
    const tries = await Promise.allSettled(pages.map((page, place) => book(page, crowd[place]!)))
    const reasons = tries.flatMap((one) => (one.status === 'rejected' ? one.reason.reason : []))
    expect(reasons).toEqual(Array(49).fill('session-full'))
    // Compares the clients who have paid with those who have a place: nobody may pay without
    // getting in, or get in without paying.
    expect(crowd.filter(used)).toEqual(stored().LiveSessions.get('yoga')!.participants)
    expect(crowd.map(used).filter(Boolean)).toEqual([1])
  })

  test('is refused without the tags, a voucher of his own, or time', async () => {
    const cora = await backend.open('cora')
    await refused(book(ben, 'ben', 'gold'), 'session-for-others')
    await refused(book(ben, 'ben', 'closed'), 'session-by-invitation')
    await refused(book(ben, 'ana'), 'not-allowed')
    // Naming a voucher and naming none fail differently. Somebody else's voucher or a spent one is
    // refused as not usable, while Cora, who names none, is told that she needs one.
    await refused(book(ben, 'ben', 'yoga', 'anaFive'), 'voucher-not-usable')
    await refused(book(cora, 'cora', 'yoga', 'coraFive'), 'voucher-not-usable')
    await refused(book(cora, 'cora'), 'voucher-needed')
    // The clock stands exactly at the start, which already counts as begun.
    await backend.moveClock(at(18))
    await refused(book(ben, 'ben'), 'session-begun')
    // The refusal for want of a voucher comes after the booking has been made within the call, so
    // the empty log also shows that a refused call is undone as a whole.
    expect(stored().LiveSessions.get('yoga')!.participantsLog).toEqual([])
  })

  // The limit is 120 minutes: 3 hours ahead is 180 minutes and costs nothing, 1 hour ahead is 60
  // and costs the session. The flag that the browser sends says the opposite each time and must
  // make no difference.
  test.each([
    [3, false, 0],
    [1, true, 1],
  ])('cancelled %i hours ahead, "in time" being sent as %s, costs %i', async (hours, within, cost) => {
    await coach.call('addLiveSessionClient', 'yoga', 'ana')
    await backend.moveClock(at(18 - hours))
    await ana.call('removeParticipantLiveSession', 'yoga', 'ana', false, within)
    expect([used('ana'), stored().CalEvents.count({ removed: false })]).toEqual([cost, 0])
  })

  // Follows one place from ana to ben, by way of the waiting list. The order matters: ben can wait
  // only once ana has filled the session, and can book only once she has left.
  test('is waited for, and everybody is told what concerns him', async () => {
    await refused(ben.call('joinWaitingList', 'yoga'), 'place-is-free')
    await book(ana, 'ana')
    // This method gives up appointments only; for a group session it refuses, although ana does
    // have a place in it.
    await refused(ana.call('removeLiveSession', 'yoga', 'ana', true), 'not-allowed')
    await ben.call('joinWaitingList', 'yoga')
    await ben.call('leaveWaitingList', 'yoga')
    await ben.call('joinWaitingList', 'yoga')
    // Ben is on the list, so he gets another reason than a client who finds the session full and
    // isn't waiting.
    await refused(book(ben, 'ben'), 'session-full-again')
    await ana.call('removeParticipantLiveSession', 'yoga', 'ana')
    await backend.moveClock({ minutes: 1 })
    await book(ben, 'ben')
    // Goes past the start at 18:00, so that the reminder is among the mails read below.
    await backend.moveClock(at(19))
    const logged = stored().ActivityHistory.find({ clientId: 'ben' })
    // Attempts that were refused leave no entry. Sorting makes the comparison independent of the
    // order in which the entries are found.
    expect(logged.map(({ type }) => type).sort()).toEqual(['book', 'queue_down', 'queue_up', 'queue_up'])
    expect(backend.service.hidden.Mails.find({}).map(({ to, subject }) => `${to} ${subject}`)).toEqual([
      'coach@x.test ana Jones has booked “Yoga”',
      'coach@x.test ana Jones has cancelled “Yoga”',
      'ben@x.test A place is free: Yoga',
      'coach@x.test ben Jones has booked “Yoga”',
      'ben@x.test “Yoga” starts at 18:00',
    ])
  })

  // A reminder run that was due at 17:00, for example, and is made up for at 17:48 looks at starts
  // from 17:48 to 18:30 and finds the session. Made up for at 18:06, it looks from 18:06 on and
  // finds none.
  test.each([
    ['what is still to come', 17.8, ['“Yoga” starts at 18:00']],
    ['nothing that has begun', 18.1, []],
  ])('is recalled after a standstill: %s', async (_, hour, told) => {
    // Writes the participant straight into the record instead of booking, so that no mail about a
    // booking gets among those expected.
    await backend.service.run(({ store }) => store.LiveSessions.update('yoga', { participants: ['ana'] }))
    // Only `Date` is faked. Timers stay real, so whatever waits for them during the restart still
    // goes on.
    vi.useFakeTimers({ toFake: ['Date'], now: at(hour) })
    await backend.restart()
    vi.useRealTimers()
    expect(backend.service.hidden.Mails.find({}).map(({ subject }) => subject)).toEqual(told)
  })

  test('shows its link only to who has it, and others only by their short names', async () => {
    // Ben lacks the tag of this session and can't see it, so ana's place in it doesn't yet reveal
    // her to him. Her place in the yoga session does, while cora, who has booked nothing, stays
    // unseen.
    await book(ana, 'ana', 'gold')
    expect(await ben.call('allClientsInList', ['ana', 'cora'])).toEqual([])
    await book(ana, 'ana')
    expect(await ben.call('allClientsInList', ['ana', 'cora'])).toEqual([{ _id: 'ana', name: 'ana J.' }])
    expect((await ben.call('sessionOfClient', 'yoga')).session!.joinURL).toBeUndefined()
    expect((await ana.call('sessionOfClient', 'yoga')).session!.joinURL).toBe('https://x.test/yoga')
  })
})

describe('an appointment', () => {
  // Offers the same hours on all seven days, so the tests don't depend on the weekday on which
  // they run.
  const week = (...slots: { start: string; end: string }[]) =>
    [0, 1, 2, 3, 4, 5, 6].map((position) => ({ position, name: '', selected: true, slots }))
  // Open for one day, from 08:00 to 12:00, in appointments of 50 minutes. Tests override single
  // fields through `publish`.
  const appointment = {
    ...{ title: 'Check-up', owner: 'coach', categorySession: { _id: 'check' }, useVoucher: true },
    sessionType: 'face2face',
    date: { type: 'datesInterval', dates: { startDate: at(0), endDate: at(24) } },
    duration: { number: 50, type: 'preset' },
    slots: week({ start: '08:00', end: '12:00' }),
  } as const
  const publish = (more = {}) => coach.call('createAppointment', { appointment: { ...appointment, ...more } })
  const take = (page: TestPage, _id: string, hour: number, _selectedVoucher?: string) =>
    page.call('createMeeting', { _liveSessionPayload: { _id }, _dateTime: at(hour), _selectedVoucher })

  test('goes to one of two, and is free again when he cancels, or the team, of which he hears', async () => {
    const offer = await publish()
    const id = await take(ana, offer, 9, 'anaFive')
    // Ana's booking alone must close 09:00 for the others, and ben's voucher must stay untouched
    // by the refusal.
    await refused(take(ben, offer, 9, 'benFive'), 'slot-taken')
    await backend.moveClock({ minutes: 1 })
    expect(backend.service.hidden.Mails.all().map(({ to }) => to)).toEqual(['coach@x.test'])
    expect([used('ana'), used('ben')]).toEqual([1, 0])
    expect(stored().CalEvents.findOne({ 'payload._id': id })).toMatchObject({ clientId: 'ana', date: at(9) })
    // To ben, somebody else's appointment looks just like a session that doesn't exist.
    expect(await ben.call('sessionOfClient', id)).toEqual({ why: 'session-gone' })

    await ana.call('removeLiveSession', id, 'ana', true)
    const his = await take(ben, offer, 9)
    expect([used('ana'), used('ben')]).toEqual([0, 1])

    // This time the coach cancels, not the client. Ben gets his session back and is the one who is
    // told; ana, who cancelled by herself earlier, gets no such mail.
    await coach.call('cancelLiveSessionClientVoucher', his, 'ben')
    await backend.moveClock({ minutes: 1 })
    const calledOff = backend.service.hidden.Mails.find({ subject: /^Cancelled/ })
    expect(calledOff.map(({ to }) => to)).toEqual(['ben@x.test'])
    await take(ana, offer, 9)
    expect([used('ana'), used('ben')]).toEqual([1, 0])
  })

  test('leaves nothing behind when it is refused', async () => {
    // An empty list of tags is not the same as none: ben can take the plain offer but not the
    // tagged one. The third offer is switched off below.
    const [offer, tagged, off] = [await publish(), await publish({ tags: [] }), await publish()]
    await coach.call('activeAppointment', { _id: off, _active: false })
    await refused(take(ben, offer, 9, 'anaFive'), 'voucher-not-usable')
    // 09:30 lies between the starts that other tests take, 11:00 is when the coach has his `gold`
    // session, and 33 is 09:00 on the day after the offer has ended.
    for (const hour of [9.5, 11, 33]) await refused(take(ben, offer, hour), 'slot-taken')
    for (const closed of [tagged, off]) await refused(take(ben, closed, 9), 'slot-taken')
    const withAnother = { _liveSessionPayload: { _id: offer }, _dateTime: at(9), _profId: 'trainer' }
    await refused(ben.call('createMeeting', withAnother), 'slot-taken')
    expect(stored().LiveSessions.count({ fromAppointment: true })).toBe(0)
  })

  test('is listed before newer offers that have ended, however short the page', async () => {
    const current = await publish()
    await coach.call('activeAppointment', { _id: current, _active: false })
    // The newer offer ran from ten to nine days before the midnight of `dayStart`, so it is over.
    // With a page of one, the older offer must still come first, though it is switched off, while
    // the count covers both.
    await publish({ date: { type: 'datesInterval', dates: { startDate: at(-240), endDate: at(-216) } } })
    const { state } = await coach.subscribe('allAppointments', false, 1)
    expect(Object.values(state.pages!)).toEqual([[current]])
    expect(state.counts).toEqual({ appointmentsAllCount: 2 })
  })

  // An offer's hours are read in a time zone, so a coach who travels must not shift them. Madrid,
  // from the first visit, stays the zone until another is chosen by hand, and that choice affects
  // new offers only.
  test('goes by the studio’s home, wherever the professional is, and keeps it when another is chosen', async () => {
    const visitFrom = (zone: string) => coach.call('registerActivityInApp', 'coach', '', '', zone, 0, {}, '')
    const zoneOf = async (offer: string) => (await ana.call('offerToBook', offer))!.zone
    backend.service.run(({ store }) => store.Professionals.update('coach', { 'preferences.settings': {} }))
    await visitFrom('Europe/Madrid')
    const [old, _id] = [await publish(), await publish()]
    // Stands for an offer whose record has no zone of its own. It too must stay in Madrid after
    // Tokyo has been chosen.
    backend.service.run(({ store }) => store.Appointments.update(old, { timeZone: undefined }))
    await visitFrom('America/Los_Angeles')
    // Changed and published while the coach is in Los Angeles; neither may take over that zone.
    await coach.call('updateAppointment', { appointment: { ...appointment, _id } })
    const before = [old, _id, await publish()]
    const customTimeZone = { isManual: true, timeZone: 'Asia/Tokyo' }
    const about = { professionalId: 'coach', name: 'Coach', surname: '', businessLocation: 'online' }
    await coach.call('updateProfessionalProfile', { ...about, customTimeZone })
    const zones = await Promise.all([...before, await publish()].map(zoneOf))
    expect(zones).toEqual(['Europe/Madrid', 'Europe/Madrid', 'Europe/Madrid', 'Asia/Tokyo'])
  })

  test('keeps its buffer from those of another offer', async () => {
    // 50 minutes and a buffer of 20 keep the coach busy from 08:00 to 09:10. The other offer
    // therefore loses 09:00, and 10:00 is free.
    await take(ana, await publish({ durationAfter: { number: 20, type: 'preset' } }), 8)
    const other = await publish()
    await refused(take(ben, other, 9), 'slot-taken')
    await take(ben, other, 10)
  })

  test('is offered in sound hours, changed by whom it may, and follows its type', async () => {
    const overlapping = week({ start: '08:00', end: '10:00' }, { start: '09:00', end: '11:00' })
    await refused(publish({ slots: overlapping }), 'invalid-hours')
    const _id = await publish({ durationAfter: { number: 20, type: 'preset' } })
    // An id sent along when creating is not used, so a new offer can't overwrite an existing one.
    expect(await publish({ _id })).not.toBe(_id)
    await refused((await backend.open('trainer')).call('deleteAppointment', { _id }), 'not-allowed')

    // An update replaces the whole offer: the buffer isn't sent again, so it must be gone at the
    // end.
    await coach.call('updateAppointment', { appointment: { ...appointment, _id } })
    // A type can't be deleted while an offer uses it. Moving the offers to another type changes
    // their type and leaves them active.
    await refused(coach.call('deleteSessionType', 'check'), 'session-type-in-use')
    const types = { _oldSessionType: { _id: 'check' }, _newSessionType: { _id: 'other' } }
    await coach.call('updateFutureSessionTypes', types)
    expect(stored().Appointments.get(_id)).toMatchObject({ active: true, categorySession: { _id: 'other' } })
    expect(stored().Appointments.get(_id)!.durationAfter).toBeUndefined()
  })
})
