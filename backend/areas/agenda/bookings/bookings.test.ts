/*
 * Runs the booking methods against a test backend and checks what they leave in the records, the
 * vouchers, the history and the mails. `fill` sets up a team with its clients, single sessions and
 * a weekly series; the tests then call methods as `coach` or `trainer` and read the stored records
 * directly. The backend and both pages are shared variables that are replaced before each test, so
 * the helpers look them up when they are called. Mails go out as the clock moves, which `mails`
 * sees to before it reads them.
 */
import { afterEach, beforeEach, describe, expect, test } from 'vitest'
import { DEFAULT_BOOKING_PREFERENCES } from '@/records'
import type { ClientList, LiveSession } from '@/records/agenda'
import { dayIn, zoneOf } from '@/records/planning'
import { vouchersOf } from '@/records/vouchers'
import { dayMs, hourMs, type Context } from '@backend/engine'
import { addClientOf, addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { refused } from '@backend/testing/refused'
import { tellNobody } from '../news/changing'
import { book } from './booking'

let backend: Awaited<ReturnType<typeof startTestBackend>>
let coach: TestPage, trainer: TestPage

function fill(context: Context): void {
  const { store, now } = context
  // With a limit of 120 minutes, “soon”, which starts in 60, is already past the deadline for
  // cancelling, while “yoga”, a day away, is not. The test of what a cancellation costs rests on
  // this.
  const bookingPreferences = {
    ...DEFAULT_BOOKING_PREFERENCES,
    limitTimeToSchedule: true,
    minutesLimitCancel: 120,
  }
  addStaff(context, 'coach', { bookingPreferences })
  addStaff(context, 'trainer', { leader: 'coach' })
  store.Tags.insert({
    _id: 'goldId',
    name: 'gold',
    automations: [],
    type: 'client',
    team: 'coach',
    owner: 'coach',
    createdAt: now,
  })

  const sessionVouchers = [
    {
      id: 'ten',
      name: 'Ten',
      sessions: 10,
      consumedSessions: 0,
      visibleToClients: true as const,
      createdAt: now,
      updatedAt: now,
    },
  ]
  // Clients carry the tag's name, but a session refers to it by id: “yoga” asks for `goldId`, and
  // that record is named `gold`.
  const gold = { tags: ['gold'] }
  // Ana alone has a voucher, and she alone is shared with the trainer. Tests of payment and of a
  // collaborator's rights therefore use her, with ben as the opposite case.
  addClientOf(context, 'coach', 'ana', { collaboratorId: ['trainer'], sessionVouchers }, gold)
  addClientOf(context, 'coach', 'ben', {}, { tags: ['gold', 'early'] })
  addClientOf(context, 'coach', 'cora')
  // He has the gold tag as well, so a count or search that forgot to leave out archived clients
  // would give one too many.
  addClientOf(context, 'coach', 'gone', { archived: true }, gold)

  const item = {
    title: 'Yoga',
    owner: 'coach',
    team: 'coach',
    duration: 60,
    allDay: false,
    removed: false,
    createdAt: now,
  }
  // What is passed as `more` is spread last and so replaces the defaults. Vouchers are in use
  // unless a session says otherwise, so booking ana costs her one.
  const session = (_id: string, inMs: number, more: Partial<LiveSession> = {}) =>
    store.LiveSessions.insert({
      ...{ _id, ...item, date: new Date(now.getTime() + inMs), sessionType: 'face2face', public: true },
      ...{ participants: [], participantsLog: [], clientsQueue: [], useVoucher: true, ...more },
    })
  session('yoga', dayMs, { limit: '2', tags: ['goldId'], clientsQueue: ['ben', 'cora'] })
  session('soon', hourMs)
  const series = ['past', 'next', 'later']
  // For weeks 0, 1 and 2 this gives -3, 4 and 11 days from now: one session that is over and two
  // to come, joined as a series by the same mark.
  series.forEach((id, week) => session(id, (week * 7 - 3) * dayMs, { repeatSession: 'mark' }))
  // Booking through `book`, and not by writing participants, also makes the tasks and redeems the
  // voucher: ana starts each test with three of her ten sessions spent and seven left.
  book(
    context,
    series.map((_id) => ({ _id })),
    ['ana', 'ben'],
    { quiet: true },
  )
  // The tests compare whole lists of mails, so news of these first bookings must not turn up in
  // them.
  tellNobody(context)

  ;['one', 'two', 'three'].forEach((_id, day) => {
    // The three meetings fall on today, tomorrow and the day after under one mark, so deleting
    // “two” with its mark has an earlier one to spare and a later one to take along.
    const date = new Date(now.getTime() + day * dayMs)
    store.CalEventsProf.insert({ _id, ...item, date, participants: [], repeatEvent: 'mark' })
  })
  store.Reminders.insert({ _id: 'note', ...item, date: now, participants: [], professionals: ['coach'] })
  // The title “Yoga” comes from `item` and is as private here as the details. A colleague may read
  // no more than the public name.
  store.PrivateEvents.insert({
    _id: 'doctor',
    ...item,
    owner: 'trainer',
    date: now,
    details: 'Knee',
    publicName: 'bussy',
  })
}

beforeEach(async () => {
  backend = await startTestBackend(fill)
  ;[coach, trainer] = await Promise.all([backend.open('coach'), backend.open('trainer')])
})
afterEach(() => backend.stop())

const stored = () => backend.service.records
const session = (id = 'yoga') => stored().LiveSessions.get(id)!
/**
 * Sorted by client, so that index 0 is ana's task wherever she is booked. Deleted tasks are left
 * out.
 */
const tasks = (id = 'yoga') =>
  stored().CalEvents.find({ 'payload._id': id, removed: false }, { sort: { clientId: 1 } })
const withTask = (id?: string) => tasks(id).map(({ clientId }) => clientId)
/** The series has cost her three. */
const spentByAna = () => vouchersOf(stored().Clients.get('ana'))[0]!.consumedSessions - 3
/**
 * Returns all mails so far and not just the new ones, so a later call in the same test repeats the
 * earlier mails. Tests either skip those or expect the sum.
 */
async function mails(about = /./) {
  await backend.moveClock({ minutes: 1 })
  return backend.service.hidden.Mails.find({ subject: about }).map(({ to, subject }) => `${to} ${subject}`)
}
const freePlace = /is free/
const add = (clientId: string, id = 'yoga') => coach.call('addLiveSessionClient', id, clientId)
const cancel = (clientId: string, id = 'yoga', page = coach) =>
  page.call('cancelLiveSessionClientVoucher', id, clientId)
/**
 * Puts the same mark on all entries of the log, though it names one client. If the method took
 * more than his entry from it, the others would be marked too.
 */
const mark = (page: TestPage, clientId: string, assistance: boolean, log = session().participantsLog) =>
  page.call('assistanceSessionBooked', {
    _sessionId: 'yoga',
    participants: log.map((entry) => ({ ...entry, assistance })),
    clientId,
  })

describe('a booking', () => {
  // The waiting client may book a place once one is free.
  beforeEach(() => backend.service.run(({ store }) => store.Clients.update('cora', { tags: ['gold'] })))

  test('changes list, log, queue, calendar, voucher and history together, and once', async () => {
    // The second call for ana finds her among the participants, so it adds no entry, no payment
    // and no history. Ben leaves the waiting list as he is booked, and cora stays on it.
    for (const id of ['ana', 'ben', 'ana']) await add(id)
    expect(session()).toMatchObject({ participants: ['ana', 'ben'], clientsQueue: ['cora'] })
    expect([withTask(), spentByAna()]).toEqual([['ana', 'ben'], 1])
    // Her task knows who comes, and nothing else of the others.
    expect(tasks()[0]).toMatchObject({
      date: session().date,
      payload: {
        participants: ['ana', 'ben'],
        participantsLog: [{ clientId: 'ana', bookedBy: 'professional' }],
      },
    })
    expect(tasks()[0]).not.toHaveProperty('payload.clientsQueue')

    await cancel('ana')
    // Nobody is leaving any more, so `cancelBookings` skips the session. Without that, the history
    // would show a second cancellation.
    await cancel('ana')
    expect([session().participants, withTask(), spentByAna()]).toEqual([['ben'], ['ben'], 0])
    expect(
      stored()
        .ActivityHistory.find()
        .map(({ type }) => type)
        .sort(),
    ).toEqual(['book', 'book', 'cancel'])
    expect(await mails(freePlace)).toEqual(['cora@x.test A place is free: Yoga'])
  })

  test('is offered to those who wait, once a full session gets more places or loses a client for good', async () => {
    for (const id of ['ana', 'ben']) await add(id)
    // Both places are taken. Going from 2 to 3 opens one and writes to cora; 4 adds to a session
    // that is no longer full, and 2 closes it again, so one mail is expected for the four edits.
    for (const _sessionLimit of ['2', '3', '4', '2']) {
      await coach.call('editMeeting', { _liveSessionId: 'yoga', _sessionLimit })
      await backend.moveClock({ minutes: 1 })
    }
    expect(await mails(freePlace)).toEqual(['cora@x.test A place is free: Yoga'])
    // The session is still to come, so ben's place is given up and not kept under a nameless id.
    // That makes it free a second time, and the mails add up to two.
    await coach.call('removeClient', { clientId: 'ben' })
    expect(await mails(freePlace)).toHaveLength(2)
  })

  test('that somebody waits for moves and is called off with a word to him', async () => {
    const _dateTime = new Date(session().date.getTime() + hourMs)
    await coach.call('editMeeting', { _liveSessionId: 'yoga', _dateTime })
    expect(await mails()).toEqual(['ben', 'cora'].map((name) => `${name}@x.test A new time for “Yoga”`))
    await coach.call('deleteMeetingMasive', ['yoga'])
    // The first two mails are those about the new time, which `mails` returns again.
    expect((await mails()).slice(2)).toEqual(['ben', 'cora'].map((name) => `${name}@x.test Cancelled: Yoga`))
  })

  test('may go beyond the places, where a cancellation frees none; a new one starts without a mark', async () => {
    // With one place and two bookings, a cancellation brings the session from 2 to 1, which is
    // still full, so cora must hear nothing.
    await backend.service.run(() => stored().LiveSessions.update('yoga', { limit: 1 }))
    await add('ana')
    await add('ben')
    await mark(coach, 'ana', true)
    await cancel('ana')
    expect(await mails(freePlace)).toEqual([])
    // `book` drops her old entry from the log before adding the new one. If it kept the old entry,
    // she would be listed twice, once cancelled and with the mark.
    await add('ana')
    const hers = session().participantsLog.filter(({ clientId }) => clientId === 'ana')
    expect(hers.map(({ canceled, assistance }) => [canceled, assistance])).toEqual([[false, undefined]])
  })

  test.each([
    ['client', 'soon', 1],
    ['client', 'yoga', 0],
    ['professional', 'soon', 0],
  ] as const)('by the %s in "%s" costs %i when it is cancelled', async (bookedBy, id, cost) => {
    await add('ana', id)
    // The coach makes the booking, which is logged as the professional's. Rewriting `bookedBy`
    // lets the same steps cover a booking that the client made himself.
    const participantsLog = session(id).participantsLog.map((entry) => ({ ...entry, bookedBy }))
    await backend.service.run(() => stored().LiveSessions.update(id, { participantsLog }))
    await cancel('ana', id)
    expect(spentByAna()).toBe(cost)
  })

  test("is the owner's to make; whoever looks after the client may also cancel it", async () => {
    // Looking after ana is not enough to book her: the session has to be the caller's to change.
    // Cancelling below needs just one of the two.
    await refused(trainer.call('addLiveSessionClient', 'next', 'ana'), 'not-allowed')
    await refused(add('gone'), 'client-not-active')
    // One millisecond off is enough, since the method compares the exact times.
    const movedSince = new Date(session('next').date.getTime() - 1)
    await refused(coach.call('addLiveSessionClient', 'next', 'ana', movedSince), 'changed-meanwhile')
    await refused(cancel('ben', 'next', trainer), 'booking-of-colleague')
    await cancel('ana', 'next', trainer)
    expect(session('next').participants).toEqual(['ben'])
  })

  test('ends when its task is deleted, and leaves no trace when its client is', async () => {
    await coach.call('removeEventToClient', tasks('next')[0]!)
    // The series cost her three and one came back, so she has spent 2, and 2 - 3 is -1.
    expect([session('next').participants, spentByAna()]).toEqual([['ben'], -1])
    await coach.call('removeClient', { clientId: 'ben' })
    // Ben took part in “past” too, where his id has to be replaced and not just taken out. Deleted
    // tasks are left out because they still name their client.
    const all = [stored().LiveSessions.find(), stored().CalEvents.find({ removed: false })]
    expect(JSON.stringify(all)).not.toContain('"ben"')
  })
})

test.each([
  ['a coming one', 'soon', {}, true],
  ['one that clients can book', 'soon', { public: true }, false],
  ['a past one', 'past', { participants: ['ana'] }, false],
  ['one with somebody else', 'next', {}, false],
])('%s that was put on a client’s calendar goes with its only client', async (_, id, more, goes) => {
  if (id === 'soon') await add('ana', id)
  // `more` comes after `public: false`, so the second case can make the session public again. The
  // third leaves ana as the only participant, so that just the date keeps the session.
  await backend.service.run(({ store }) => store.LiveSessions.update(id, { public: false, ...more }))
  // Looked up anew when needed, because she is cancelled and booked again in between.
  const hers = () => tasks(id).find(({ clientId }) => clientId === 'ana')!
  // In the list of participants, the team may replace the client.
  await cancel('ana', id)
  expect(session(id).removed).toBe(false)
  await add('ana', id)
  await coach.call('removeEventToClient', hers())
  expect(session(id).removed).toBe(goes)
})

test('whoever has no voucher is named, before he is booked and afterwards', async () => {
  const short = (sessions: number) =>
    coach.call('clientsShortOfVoucher', {
      clientsIds: ['ana', 'ben'],
      dates: Array.from({ length: sessions }, () => session().date),
    })
  // Ana has seven sessions left: seven dates are covered, and the eighth is not. Ben has no
  // voucher, so he is named both times.
  expect(await Promise.all([short(7), short(8)])).toEqual([['ben Jones'], ['ana Jones', 'ben Jones']])
  const shortForYoga = (wholeSeries?: boolean) =>
    coach.call('clientsShortOfVoucher', { clientsIds: ['ana', 'ben'], edited: 'yoga', wholeSeries })
  expect(await Promise.all([shortForYoga(), shortForYoga(true)])).toEqual([['ben Jones'], ['ben Jones']])
  for (const id of ['ana', 'ben']) await add(id)
  expect(await coach.call('clientsWithoutVoucher', 'yoga')).toEqual(['ben'])
  expect(await shortForYoga()).toEqual([])
  // “yoga” was a day away and is now over, so deleting ben puts a nameless id in his place, which
  // is still the second.
  await backend.moveClock({ days: 2 })
  await coach.call('removeClient', { clientId: 'ben' })
  // Past sessions keep his place, without telling whose it was.
  expect(await coach.call('clientsWithoutVoucher', 'yoga')).toEqual([session().participants[1]])
})

test('a mark sent with an old log changes that one client', async () => {
  await add('ana')
  await add('ben')
  const old = session().participantsLog
  await add('cora')
  await cancel('ben')
  // The old log lacks cora and shows ben as booked. Storing it whole would lose her entry and undo
  // his cancellation.
  await Promise.all([mark(trainer, 'ana', true, old), mark(coach, 'cora', false)])
  await refused(mark(coach, 'ben', true, old), 'not-booked')
  expect(session().participantsLog.map(({ canceled, assistance }) => [canceled, assistance])).toEqual([
    [false, true],
    [true, undefined],
    [false, false],
  ])
  expect(tasks()[0]).toMatchObject({ payload: { participantsLog: [{ assistance: true }] } })
})

test("moved or copied from one client's calendar, a session takes all its clients along", async () => {
  const date = new Date(session('next').date.getTime() + dayMs)
  await refused(trainer.call('editMeetingDate', { _liveSessionId: 'next', dateTime: date }), 'not-allowed')
  await coach.call('editMeetingDate', { _liveSessionId: 'next', dateTime: date })
  expect(tasks('next').map((task) => task.date)).toEqual([date, date])
  // The voucher keeps the day of the session in the trainer's zone, not its hour, and has to
  // follow when the session is moved.
  const { redeemDates } = vouchersOf(stored().Clients.get('ana'))[0]!
  expect(redeemDates!.find(({ liveSessionId }) => liveSessionId === 'next')!.sessionDate).toEqual(
    new Date(dayIn(zoneOf(stored().Professionals.get('coach')), date)),
  )

  const later = new Date(date.getTime() + dayMs)
  await coach.call('duplicateCalEventByDate', tasks('next')[0]!._id, later)
  const copy = stored().LiveSessions.findOne({ date: later })!
  // The copy has both clients but not the mark of the series, so deleting the series from some
  // date on would not take it along.
  expect([copy.repeatSession, withTask(copy._id)]).toEqual([undefined, ['ana', 'ben']])
})

test('the lists, their counts and the search', async () => {
  await add('ana')
  await add('ben')
  await cancel('ben')
  async function listed(list: ClientList, search = '') {
    // A page of its own for each list keeps the records of one subscription out of the next.
    const page = await backend.open('coach')
    await page.subscribe('clientsAssignedSessions', 20, search, list, 'yoga')
    return page.records.Clients.find({}, { sort: { _id: 1 } }).map(({ _id }) => _id)
  }
  const lists = await Promise.all([
    listed('booked'),
    listed('queue'),
    listed('canceled'),
    listed('all'),
    listed('all', 'be'),
  ])
  // “all” means booked or cancelled. Cora, who just waits, is not in it, and the counts below
  // agree: 2 in all, with 1 in the queue beside them.
  expect(lists).toEqual([['ana'], ['cora'], ['ben'], ['ana', 'ben'], ['ben']])
  expect(await coach.call('clientsDashboardView', 1, '', 'all', 'yoga')).toMatchObject([{ _id: 'ana' }])
  expect(await coach.call('countParticipantsSession', 'yoga')).toEqual({
    all: 2,
    booked: 1,
    queue: 1,
    canceled: 1,
  })

  const mayBook = (tags: string[], tagsLogic: 'and' | 'or') =>
    coach.call('countAllParticipants', { tags, tagsLogic })
  const both = ['goldId', 'early']
  // Ana and ben have one of the tags, ben alone has both, and no tags at all match nobody.
  expect(await Promise.all([mayBook(both, 'or'), mayBook(both, 'and'), mayBook([], 'and')])).toEqual([
    2, 1, 0,
  ])
  expect((await coach.call('getClientsInfo', 'jones', {}, ['ana'])).map(({ _id }) => _id)).toEqual([
    'ben',
    'cora',
  ])
})

test('people join a meeting or a reminder once, and in their own list', async () => {
  for (let twice = 0; twice < 2; twice++) {
    await coach.call('addMeetingToCol', 'one', 'trainer')
    await coach.call('addReminder', 'note', 'ana', 'client')
    await coach.call('addReminder', 'note', 'trainer', 'professional')
  }
  // Ben exists, but as a client. The type decides where the id is looked up, so he can't get into
  // the list of professionals.
  await refused(coach.call('addReminder', 'note', 'ben', 'professional'), 'invalid-argument')
  expect(stored().CalEventsProf.get('one')!.participants).toEqual(['trainer'])
  expect(stored().Reminders.get('note')).toMatchObject({
    participants: ['ana'],
    professionals: ['coach', 'trainer'],
  })
})

describe('deleting', () => {
  const left = () => ['past', 'next', 'later'].filter((id) => !session(id).removed)
  const toBoth = ['ana@x.test Cancelled: Yoga', 'ben@x.test Cancelled: Yoga']

  test('one session clears the calendars, and its clients are told once, also where the second call gets lost', async () => {
    await coach.call('deleteMeeting', 'next')
    // The mails are already there after the first call, so the second one, which may get lost,
    // must add none.
    expect([left(), withTask('next'), spentByAna(), await mails()]).toEqual([
      ['past', 'later'],
      [],
      -1,
      toBoth,
    ])
    await coach.call('deleteMeetingEmails', 'next')
    expect(await mails()).toEqual(toBoth)
  })

  test('what was marked tells each client in one mail', async () => {
    // A new title alone is not worth a mail. It makes the two coming sessions differ, so that the
    // one mail has to name both.
    await coach.call('editMeeting', { _liveSessionId: 'later', _title: 'Pilates' })
    expect(await mails()).toEqual([])
    await coach.call('deleteMeetingMasive', ['past', 'next', 'later'])
    expect((await mails()).sort()).toEqual([
      'ana@x.test Cancelled: Yoga, Pilates',
      'ben@x.test Cancelled: Yoga, Pilates',
    ])
    expect([left(), withTask('next')]).toEqual([[], []])
  })

  // The count is of bookings: “next” and “later” with two clients each make 4, “later” alone makes
  // 2. Ana gets back one session for each that is deleted, so she ends at -2 or -1.
  test.each([
    ['next', 4, ['past']],
    ['later', 2, ['past', 'next']],
  ])(
    '%s with the later ones spares the earlier ones, and is one mail for each client',
    async (opened, count, stay) => {
      // “yoga” does not belong to the series with this mark.
      await refused(coach.call('deleteMeeting', 'yoga', 'mark'), 'invalid-argument')
      expect(await coach.call('bookingsLost', [opened], true)).toEqual({
        count,
        clients: 2,
        untold: [],
        returned: 0,
      })
      await coach.call('deleteMeeting', opened, 'mark')
      await coach.call('deleteMeetingEmails', opened)
      expect([left(), withTask('past'), spentByAna(), (await mails()).sort()]).toEqual([
        stay,
        ['ana', 'ben'],
        stay.length - 3,
        toBoth,
      ])
    },
  )

  test('names beforehand who has to be told by hand, and what absent clients of past sessions get back', async () => {
    await backend.service.run(({ store }) =>
      store.Clients.update('ben', { 'subscriptionData.pendingInvitation': true }),
    )
    // Just the two bookings of “next” count as lost, since “past” is over. From that one ana gets
    // a session back as long as she isn't marked as having come.
    const lost = { count: 2, clients: 2, untold: ['ben Jones'], returned: 1 }
    expect(await coach.call('bookingsLost', ['past', 'next'])).toEqual(lost)
    const participants = [{ clientId: 'ana', assistance: true }]
    await coach.call('assistanceSessionBooked', { _sessionId: 'past', clientId: 'ana', participants })
    expect(await coach.call('bookingsLost', ['past', 'next'])).toEqual({ ...lost, returned: 0 })
    await coach.call('deleteMeetingMasive', ['past', 'next'])
    expect(await mails()).toEqual(toBoth.slice(0, 1))
  })

  test("is for the owner and the leader, who neither deletes nor reads somebody's private event", async () => {
    await refused(trainer.call('deleteMeetingMasive', ['next']), 'not-allowed')
    await refused(coach.call('deletePrivateEvent', 'doctor'), 'not-allowed')
    await coach.subscribe('viewedAgendaItem', 'privateEvent', 'doctor')
    expect(coach.records.PrivateEvents.get('doctor')).toMatchObject({ publicName: 'bussy' })
    expect(JSON.stringify(coach.records.PrivateEvents.find())).not.toMatch(/Yoga|Knee/)
    // Takes “two” and the later “three” of the same mark.
    await coach.call('deleteCalEventProf', 'two', 'mark')
    expect(
      stored()
        .CalEventsProf.find({ removed: false })
        .map(({ _id }) => _id),
    ).toEqual(['one'])
  })

  test('needs the right to sessions, also for a collaborator’s own, while places can be cancelled without it', async () => {
    await backend.service.run(({ store }) => {
      store.Professionals.update('coach', { 'preferences.colab': { accessSessions: false } })
      // The sessions now belong to the trainer, so it is the missing right that stops him from
      // deleting them. Ana's place he can still cancel, because he looks after her.
      for (const id of ['next', 'later']) store.LiveSessions.update(id, { owner: 'trainer' })
    })
    await refused(trainer.call('deleteMeeting', 'next'), 'not-allowed')
    await refused(trainer.call('deleteMeetingMasive', ['next', 'later']), 'not-allowed')
    await trainer.call('cancelLiveSessionClientVoucher', 'next', 'ana')
    expect([left(), session('next').participants]).toEqual([['past', 'next', 'later'], ['ben']])
  })
})
