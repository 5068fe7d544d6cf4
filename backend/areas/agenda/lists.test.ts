/*
 * Tests session types, the sessions list with its figures, and the activity history, against a
 * backend that is started anew for each test. `fill` stores a leader, his colleague and two
 * clients, a rival with a team of his own, and the fixed `sessions`. The tests then call methods
 * as one of these people and compare what is listed or stored. Much depends on the clock: at noon
 * on the first day `morning` is over, and `yoga`, `stream` and `late` are still to come.
 */
import { afterEach, beforeEach, describe, expect, test } from 'vitest'
import { noSessionChoices, sessionListOptions, type LiveSession, type SessionChoices } from '@/records/agenda'
import type { Context } from '@backend/engine'
import { addClientOf, addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { refused } from '@backend/testing/refused'
import { beginAt } from '@backend/testing/today'

/**
 * The zone has to match the -06:00 with which the dates are written, or the local days expected
 * below would shift.
 */
const preferences = { settings: { timeZone: 'America/Mexico_City', language: 'es', isManual: true } }
const type = (_id: string) => ({ _id, name: { default: _id, es: _id }, color: 'type-custom_1' })
/**
 * A booking that stands, unless `more`, which is spread last, says otherwise.
 */
const booking = (clientId: string, more = {}) => ({
  clientId,
  canceled: false,
  bookedBy: 'client' as const,
  bookedDate: new Date(),
  ...more,
})

const year = 2041
/** Each test begins at noon, local time. */
const noon = new Date(`${year}-05-01T12:00-06:00`)
beginAt(noon)

/**
 * Each differs from the others in what the list can filter by. `at` is local time without the
 * year, and the other fields replace the defaults in `fill`. `gone` is removed and `foreign`
 * belongs to the rival, so neither may turn up in a list or a figure.
 */
const sessions: Record<string, Partial<LiveSession> & { at: string }> = {
  morning: {
    at: '05-01T09:00',
    categorySession: type('hiit'),
    participants: ['eva', 'luis'],
    participantsLog: [booking('eva', { assistance: true }), booking('luis')],
  },
  yoga: {
    at: '05-02T18:00',
    categorySession: type('yoga'),
    public: true,
    tags: ['gold-id'],
    useVoucher: true,
    participants: ['eva'],
    participantsLog: [booking('eva'), booking('luis', { canceled: true })],
  },
  stream: {
    at: '05-03T10:00',
    sessionType: 'online',
    source: 'live',
    public: true,
    tags: 'public',
    repeatSession: 'weekly',
    clientsQueue: ['luis'],
  },
  late: { at: '05-03T23:30', owner: 'trainer', categorySession: type('yoga') },
  gone: { at: '05-02T10:00', removed: true, categorySession: type('hiit') },
  foreign: { at: '05-02T10:00', owner: 'rival', team: 'rival' },
}

function fill(context: Context): void {
  const { store, now } = context
  addStaff(context, 'coach', { preferences })
  addStaff(context, 'trainer', { leader: 'coach' })
  addStaff(context, 'rival', { preferences })
  // Set on the leader, this takes the team's calendars from the trainer, which the test of his own
  // list relies on.
  store.Professionals.update('coach', { 'preferences.colab': { calendarCols: false, accessSessions: true } })
  store.Tags.insert({
    _id: 'gold-id',
    name: 'gold',
    type: 'client',
    automations: [],
    owner: 'coach',
    team: 'coach',
    createdAt: now,
  })
  // Both clients are also assigned to the trainer, so a booking hidden from him in the history is
  // not hidden for want of the client.
  for (const _id of ['eva', 'luis']) {
    addClientOf(context, 'coach', _id, { collaboratorId: ['trainer'] })
  }
  for (const _id of ['yoga', 'hiit'])
    store.SessionTypes.insert({ ...type(_id), owner: 'coach', team: 'coach', createdAt: now })
  // The id doubles as the title, so lists and log entries can be compared by the same short words.
  for (const [_id, { at, ...fields }] of Object.entries(sessions)) {
    store.LiveSessions.insert({
      ...{
        _id,
        title: _id,
        owner: 'coach',
        team: 'coach',
        date: new Date(`${year}-${at}-06:00`),
        duration: 60,
      },
      ...{ allDay: false, removed: false, createdAt: now, sessionType: 'face2face', public: false },
      ...{ participants: [], participantsLog: [], clientsQueue: [], ...fields },
    })
  }
}

let backend: Awaited<ReturnType<typeof startTestBackend>>
let coach: TestPage
/**
 * A function, because `backend` is replaced before each test and a stored reference would point to
 * the old records.
 */
const stored = () => backend.service.records

beforeEach(async () => {
  backend = await startTestBackend(fill)
  coach = await backend.open('coach')
})
afterEach(() => backend.stop())

/**
 * Reports the trainer's device as being in Tokyo, 540 minutes ahead of UTC. This alone changes
 * nothing while the leader has a chosen zone.
 */
async function inTokyo() {
  const trainer = await backend.open('trainer')
  await trainer.call('registerActivityInApp', 'trainer', '', '', 'Asia/Tokyo', 540, {}, '')
  return trainer
}

/**
 * Removes the leader's chosen settings and leaves him only a home zone, so that a colleague's
 * device can count.
 */
const forgetChosenZone = () =>
  backend.service.run(({ store }) =>
    store.Professionals.update('coach', { 'preferences.settings': {}, homeTimeZone: 'America/Mexico_City' }),
  )

describe('session types', () => {
  // Names the rival's team on purpose: the first test expects the type to land in the caller's
  // team all the same.
  const add = (name: string, page = coach) =>
    page.call('addSessionType', { name: { default: name }, color: 'type-custom_4', team: 'rival' })

  test('a new one is the caller’s, under his language, with a name that is short and free', async () => {
    expect(await add('x'.repeat(24))).toMatchObject({
      name: { es: 'x'.repeat(24) },
      team: 'coach',
      removed: false,
    })
    // Accepted although `fill` has stored `yoga`, so a capital letter makes another name. The next
    // call is refused for the exact spelling.
    await add('Yoga')
    await refused(add('yoga'), 'session-type-exists')
    await refused(add('x'.repeat(25)), 'invalid-argument')
    await refused(add('Box', await backend.open('trainer')))
  })

  test('one in use is replaced in the team’s coming sessions and their tasks, and only then deleted', async () => {
    // Booking the client gives him a task with a copy of the session type, which the replacement
    // has to reach too.
    await coach.call('addLiveSessionClient', 'late', 'luis')
    await refused(coach.call('deleteSessionType', 'yoga'), 'session-type-in-use')
    await coach.call('updateFutureSessionTypes', {
      _oldSessionType: type('yoga'),
      _newSessionType: type('hiit'),
    })

    expect(stored().LiveSessions.count({ 'categorySession._id': 'yoga' })).toBe(0)
    expect(stored().CalEvents.count({ clientId: 'luis', 'payload.categorySession._id': 'hiit' })).toBe(1)
    // With its two coming sessions moved to `hiit`, `yoga` has nothing left to replace and is
    // disabled.
    expect(await coach.call('disableReplaceTypeSessions')).toEqual([
      { sessionTypeId: 'yoga', disabled: true },
      { sessionTypeId: 'hiit', disabled: false },
    ])
    await coach.call('deleteSessionType', 'yoga')
    // Only `hiit` is left by now, and a team keeps at least one type.
    await refused(coach.call('deleteSessionType', 'hiit'), 'last-session-type')
    // The name of a deleted type is free again.
    await add('yoga')
  })

  test('one that a voucher needs stays, though no session has it', async () => {
    // The new type is in no session, so only the voucher can stand in the way of deleting it.
    const boxing = await add('Boxing')
    const voucher = { name: 'Pack', sessions: '3', categorySession: [boxing] }
    await coach.call('addSessionVoucherToClientV1', 'luis', voucher, false, 'coach')
    await refused(coach.call('deleteSessionType', boxing._id), 'session-type-in-use')
  })

  test('a voucher for a replaced type still pays for the same sessions, and so will its renewals', async () => {
    const renew = { renewEveryNumber: 1, renewPeriod: 'months', renewOn: '1' } as const
    const voucher = { name: 'Pack', sessions: '3', categorySession: [type('yoga')], renew }
    await coach.call('addSessionVoucherToClientV1', 'luis', voucher, false, 'coach')
    const replacement = { _oldSessionType: type('yoga'), _newSessionType: type('hiit') }
    // Run twice to show that a repeated replacement doesn't add `hiit` to the voucher a second
    // time.
    for (const _ of ['once', 'again']) await coach.call('updateFutureSessionTypes', replacement)
    await coach.call('deleteSessionType', 'yoga')
    // The session named `yoga` has the type `hiit` by now, so it takes one from the voucher only
    // if that covers the new type as well.
    await coach.call('addLiveSessionClient', 'yoga', 'luis')

    const both = { categorySession: [{ _id: 'yoga' }, { _id: 'hiit' }] }
    // `voucherSeries` holds what renewals are made from, so it must list both types like the
    // voucher itself.
    expect(stored().Clients.get('luis')!.subscriptionData).toMatchObject({
      sessionVouchers: [{ ...both, consumedSessions: 1 }],
      voucherSeries: [{ voucher: both }],
    })
  })

  test('past sessions keep their type, and do not keep it from being deleted', async () => {
    await coach.call('updateFutureSessionTypes', {
      _oldSessionType: type('hiit'),
      _newSessionType: type('yoga'),
    })
    await coach.call('deleteSessionType', 'hiit')
    // `morning` began before the clock's noon, so the replacement passed it by.
    expect(stored().LiveSessions.get('morning')!.categorySession!._id).toBe('hiit')
  })
})

describe('the sessions list', () => {
  const period = { startDate: `${year}-05-01`, endDate: `${year}-05-03` }

  // Gives the listed ids in order as one string, or something falsy when nothing is listed.
  async function listed(request: object, page = coach) {
    const { state } = await page.subscribe('allLiveSessionsByDate', { ...period, ...request })
    return state.pages?.liveSessions?.join(' ')
  }

  test('has the whole last local day, and starts at a moment if it is given one', async () => {
    // `late` begins at 23:30 on the last day, so it is there only if the end date counts in full.
    expect(await listed({})).toBe('morning yoga stream late')
    // A start at noon drops `morning`, and the limit of two then cuts off `late`.
    expect(await listed({ startDate: noon, limit: 2 })).toBe('yoga stream')
  })

  // The options are built for the coach's calendar alone, so `late`, which is the trainer's, is
  // missing from each result. Choosing both sides of a pair, such as yes and no, narrows nothing.
  test.each<[Partial<SessionChoices>, string]>([
    [{ venues: ['online'], sources: ['live'] }, 'stream'],
    [{ venues: ['online', 'face2face'], series: ['yes', 'no'] }, 'morning yoga stream'],
    [{ bookable: ['no'] }, 'morning'],
    [{ bookable: ['yes', 'no'], voucher: ['yes'] }, 'yoga'],
    [{ bookable: ['yes', 'tags'], tags: [{ _id: 'gold-id', name: 'gold' }] }, 'yoga'],
    [{ types: [type('hiit')] }, 'morning'],
    [{ series: ['no'] }, 'morning yoga'],
  ])('is narrowed by %j', async (choices, found) => {
    expect(
      await listed({ options: sessionListOptions(['coach'], { ...noSessionChoices(), ...choices }) }),
    ).toBe(found)
  })

  test('shows a collaborator without the team’s calendars his own, whatever he asks', async () => {
    expect(await listed({ options: { colabs: ['coach'] } }, await backend.open('trainer'))).toBe('late')
  })

  test('counts a colleague’s days by his own device, unless a zone is chosen', async () => {
    const trainer = await inTokyo()
    // 23:30 on 3 May in Mexico City is 14:30 on 4 May in Tokyo, so `late` falls on this day only
    // by the trainer's device.
    const nextDay = { startDate: `${year}-05-04`, endDate: `${year}-05-04` }
    expect(await listed(nextDay, trainer)).toBeFalsy()
    forgetChosenZone()
    // Asked again until the answer fits, as the changed zone need not show at once.
    await expect.poll(() => listed(nextDay, trainer)).toBe('late')
  })

  test('has figures of all its sessions, and attendance of those that have begun', async () => {
    // Attendance comes from `morning` alone: one of two came, so 50 percent. The three bookings
    // are its two and the one that stands in `yoga`, where the other is canceled.
    expect(await coach.call('allLiveSessionsByDateMethod', period)).toEqual({
      ...{ total: 4, participantsPercent: 50, assistanceNumber: 1, participantsNumber: 2 },
      ...{ face2face: 3, online: 1, booked: 3, canceled: 1, bonus: 1, queue: 1 },
    })
  })
})

describe('the activity history', () => {
  // Asks for a single day, and sorts the entries so that the order in which they arrive doesn't
  // matter.
  async function logOf(name: string, _filter?: object, day = `${year}-05-01`) {
    const page = await backend.open(name)
    await page.subscribe('professionalActivityHistory', {
      _limit: 50,
      _filter,
      _sinceDate: day,
      _untilDate: day,
    })
    return page.records.ActivityHistory.find({})
      .map((entry) => `${entry.ownerName} ${entry.type} ${entry.liveSession.title} ${entry.clientName}`)
      .sort()
  }
  // The coach makes both bookings; the names tell whose session was booked. Sorted, `late` comes
  // before `stream`, so the trainer's entry is expected first.
  const [ofCoach, ofTrainer] = ['coach Smith book stream eva Jones', 'coach Smith book late luis Jones']

  // Eleven hours after noon it is 23:00 on 1 May for the coach and 14:00 on 2 May in Tokyo.
  beforeEach(async () => {
    // In UTC it is the next day by now.
    await backend.moveClock({ hours: 11 })
    await coach.call('addLiveSessionClient', 'stream', 'eva')
    await coach.call('addLiveSessionClient', 'late', 'luis')
  })

  test('says who booked whom, on the local day', async () => {
    expect(await logOf('coach')).toEqual([ofTrainer, ofCoach])
    // Empty, though by UTC the bookings were made on this day.
    expect(await logOf('coach', {}, `${year}-05-02`)).toEqual([])
  })

  test('has a colleague’s today while it is still yesterday for the leader', async () => {
    await inTokyo()
    forgetChosenZone()
    expect(await logOf('trainer', {}, `${year}-05-02`)).toEqual([ofTrainer])
  })

  test('a filter only narrows what is the caller’s to see', async () => {
    expect(
      await logOf('coach', { $or: [{ clientId: { $in: ['eva'] } }], 'liveSession.sessionType': 'online' }),
    ).toEqual([ofCoach])
    expect(await logOf('trainer', {})).toEqual([ofTrainer])
    // Naming another owner in the filter neither opens the coach's entry to the trainer nor hides
    // his own.
    expect(await logOf('trainer', { collaboratorId: { $exists: true }, ownerId: 'coach' })).toEqual([
      ofTrainer,
    ])
    expect(await logOf('rival', { professionalId: 'coach' })).toEqual([])
    // A filter with `$all` is expected to give an empty list, not the whole log.
    expect(await logOf('coach', { ownerId: { $all: ['coach'] } })).toEqual([])
  })

  test('forgets a client who is deleted', async () => {
    await coach.call('removeClient', { clientId: 'eva' })
    expect(await logOf('coach')).toEqual([ofTrainer])
  })
})
