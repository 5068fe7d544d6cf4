/*
 * Runs the agenda's calls against a test backend that is started anew for each test, and compares
 * the stored records and mails with what was asked. `fill` lays down two teams, pages opened as
 * `coach` and `trainer` make the calls, and small readers such as `booked`, `tasks` and `mails`
 * turn the outcome into short sorted values. The sessions come first, from creation to the editing
 * of a series, then meetings, reminders and private events, and last the lookup of people. Several
 * expectations rest on exactly who is in `fill`, so a new client or tag there can change them.
 */
import { afterEach, beforeEach, describe, expect, test } from 'vitest'
import type { ArgumentOf } from '@/records'
import { clockIn } from '@/records/figures/dates'
import { getArrayDatesRepetition } from '@/records/planning'
import { dayMs, type Context } from '@backend/engine'
import { addClientOf, addStaff, startTestBackend, until, type TestPage } from '@backend/testing'
import { refused } from '@backend/testing/refused'

let backend: Awaited<ReturnType<typeof startTestBackend>>
let coach: TestPage, trainer: TestPage

const zone = 'Europe/Madrid'
/** A Tuesday at 18:00, twelve days before the clocks go forward. */
const start = new Date('2041-03-19T17:00Z')
/**
 * Four dates a week apart, at 18:00 in Madrid: 19 and 26 March, 2 and 9 April. The third flag
 * means Tuesday, as the days count from Sunday. The last two lie behind the change of the clocks.
 */
const tuesdays = getArrayDatesRepetition(1, 4, [false, false, true], start, zone)

/**
 * `coach` leads `trainer` and `other`, while `rival` stands outside the team. Of the coach's
 * clients only `ana` is shared with the trainer, `dan` has not come in yet and `gone` is archived.
 * `foreign` has a tag of the same name but belongs to `rival`.
 */
function fill(context: Context): void {
  const { store, now } = context
  addStaff(context, 'coach', {
    preferences: { settings: { timeZone: zone }, colab: { accessSessions: false } },
  })
  addStaff(context, 'trainer', { leader: 'coach' })
  addStaff(context, 'other', { leader: 'coach' })
  addStaff(context, 'rival')
  store.Tags.insert({
    _id: 'goldId',
    name: 'gold',
    automations: [],
    type: 'client',
    team: 'coach',
    owner: 'coach',
    createdAt: now,
  })
  // Clients carry the tag by its name, while the calls below ask for it by its id, `goldId`.
  const gold = { tags: ['gold'] }
  addClientOf(context, 'coach', 'ana', { collaboratorId: ['trainer'] }, gold)
  addClientOf(context, 'coach', 'ben', {}, gold)
  addClientOf(context, 'coach', 'cora')
  addClientOf(context, 'coach', 'dan', { pendingInvitation: true })
  addClientOf(context, 'coach', 'gone', { archived: true }, gold)
  addClientOf(context, 'rival', 'foreign', {}, gold)
}

beforeEach(async () => {
  backend = await startTestBackend(fill)
  coach = await backend.open('coach')
  trainer = await backend.open('trainer')
})
afterEach(() => backend.stop())

/**
 * A function, because `backend` is replaced before each test and must be read at the moment of
 * use.
 */
const stored = () => backend.service.records
const sessions = () => stored().LiveSessions.find({}, { sort: { date: 1 } })
const booked = () => sessions().map(({ participants }) => participants.toSorted().join())
/**
 * Within one date the tasks are sorted by client, so that they can be compared with alphabetical
 * lists.
 */
const tasks = () => stored().CalEvents.find({ removed: false }, { sort: { date: 1, clientId: 1 } })
/**
 * Moves the clock on first, so that mails due within that minute are counted. The list holds
 * earlier mails of the same test too, which is why some tests look only at its end.
 */
async function mails() {
  await backend.moveClock({ minutes: 1 })
  return backend.service.hidden.Mails.find().map(({ to, subject }) => `${to}: ${subject}`)
}
const local = ({ date }: { date: Date }) => clockIn(zone, date).format('DD/MM HH:mm')

const yoga = {
  title: 'Yoga',
  duration: 60,
  sessionType: 'online',
  // Without "https://", as people often copy a link.
  url: 'x.test/y',
  sessionSource: 'live',
} as const

/**
 * Leaves out the form of the argument whose payload already has an `_id`, as these calls make new
 * sessions.
 */
type Creation = Partial<Exclude<ArgumentOf<'createMeeting'>, { _liveSessionPayload: { _id: string } }>>
/**
 * `more` is spread last, so a `_liveSessionPayload` in it replaces the whole payload, the
 * participants included.
 */
const create = (participants: string[], more: Creation = {}, page = coach) =>
  page.call('createMeeting', { _liveSessionPayload: { ...yoga, participants }, _dateTime: start, ...more })

const createSeries = (participants: string[], _dateTimeArray = tuesdays) =>
  coach.call('createMeetingMasive', {
    _liveSessionPayload: { ...yoga, participants, repeatSession: 'mark' },
    _dateTimeArray,
  })

describe('a new session', () => {
  // The archived `gone` never appears, though he has the tag and is not among those listed. In the
  // last case the owner is the trainer, whose only client is `ana`.
  test.each<[string, string[], Creation, string]>([
    ['those listed, once each', ['ben', 'ana', 'ben'], {}, 'ana,ben'],
    ['all active clients but those listed', ['ana', 'dan'], { _inverseSearch: true }, 'ben,cora'],
    ['all with a tag, also beyond the listed', ['ana'], { _clientsTag: ['goldId'] }, 'ana,ben'],
    ["all of the owner's own clients", [], { _inverseSearch: true, _profId: 'trainer' }, 'ana'],
  ])('books %s', async (_, listed, more, expected) => {
    const _liveSessionId = await create(listed, more)
    // The tasks are compared after this call, so it must not give anybody a second one.
    await coach.call('programLiveSession', { _liveSessionId })
    expect(booked()).toEqual([expected])
    expect(
      tasks()
        .map(({ clientId }) => clientId)
        .join(),
    ).toBe(expected)
    // The choice has been turned into a fixed list of people by now, so `inverseSearch` is stored
    // as false even where it was asked for.
    expect(sessions()[0]).toMatchObject({ inverseSearch: false, source: 'live', joinURL: 'https://x.test/y' })
  })

  test('is refused with foreign people, a bad link, no dates, or without the right', async () => {
    await refused(create(['foreign']), 'not-allowed')
    await refused(create([], { _profId: 'rival' }), 'not-allowed')
    await refused(create([], {}, trainer), 'not-allowed')
    await refused(
      create([], { _liveSessionPayload: { ...yoga, url: 'javascript:alert(1)' } }),
      'invalid-web-address',
    )
    await refused(createSeries([], []), 'invalid-argument')
    // No refused call may leave a session behind.
    expect(sessions()).toEqual([])
  })

  test('as a series is one entry in the history, and one mail to each who has come in', async () => {
    await createSeries(['ana', 'dan'])
    // Four sessions with two clients each make eight tasks. `dan` has tasks too, but gets no mail
    // while his invitation is pending.
    expect(tasks()).toHaveLength(8)
    expect(stored().ActivityHistory.find()).toMatchObject([{ type: 'create' }])
    expect(await mails()).toEqual(['ana@x.test: You have a place in “Yoga”'])
  })

  test('of a long series goes in rounds, and is there whole although the first is edited and the backend ends in the middle', async () => {
    const crowd = Array.from({ length: 20 }, (_, i) => `client${i}`)
    await backend.service.run((context) => crowd.forEach((name) => addClientOf(context, 'coach', name)))
    const days = Array.from({ length: 400 }, (_, day) => new Date(+start + day * dayMs))
    // Not awaited, so that the test can go on while the series is being made. The count is taken
    // at the moment the answer arrives.
    const answered = createSeries(crowd, days).then(() => tasks().length)
    await trainer.call('updateUserLanguage', 'en')
    await until(() => tasks().length > 0)
    const window = await backend.open('coach')
    await window.call('editMeeting', { _liveSessionId: sessions()[0]!._id, _title: 'Pilates' })
    // Four hundred sessions with twenty clients make 8000 tasks. Fewer at this point prove that
    // the trainer's call and the edit were answered before the series was complete.
    expect(tasks().length).toBeLessThan(8000)
    await backend.restart()
    expect(tasks()).toHaveLength(8000)
    // The call was answered only once the last round was stored, despite the restart.
    expect(await answered).toBe(8000)
    expect(booked()).toEqual(days.map(() => crowd.toSorted().join()))
    // Only the edited first session has the new title. Later rounds are made from the fields first
    // sent, not from that session.
    expect(sessions().filter(({ title }) => title === 'Yoga')).toHaveLength(399)
  })
})

describe('editing', () => {
  test('applies who was added and removed, and keeps what others did meanwhile', async () => {
    const id = await create(['ana', 'ben'])
    await coach.call('addLiveSessionClient', id, 'dan', start)
    // Lets the mails about the first bookings go out before the edit, so that the last two are
    // about the edit alone.
    await mails()
    // From `ana, ben` to `ana, cora` means that `cora` is added and `ben` removed. `dan` was
    // booked after the form had opened and is in neither list, so he stays.
    await coach.call('editMeeting', {
      _liveSessionId: id,
      _title: 'Pilates',
      _participants: ['ana', { _id: 'cora' }],
      _participantsBefore: ['ana', 'ben'],
      _participantsLog: [],
    })
    expect(booked()).toEqual(['ana,cora,dan'])
    // A cancelled booking stays in the log with a mark, although the client is gone from
    // `participants`.
    expect(sessions()[0]!.participantsLog.filter(({ canceled }) => canceled)).toMatchObject([
      { clientId: 'ben' },
    ])
    expect(tasks().map(({ clientId, title }) => `${clientId} ${title}`)).toEqual([
      'ana Pilates',
      'cora Pilates',
      'dan Pilates',
    ])
    expect((await mails()).slice(-2)).toEqual([
      'ben@x.test: Your booking for “Yoga” has been cancelled',
      'cora@x.test: You have a place in “Pilates”',
    ])
  })

  test('keeps what it leaves out, but no link for a session in person', async () => {
    const _liveSessionId = await create(['ana'])
    await coach.call('editMeeting', { _liveSessionId, _sessionType: 'face2face', _location: 'Park' })
    const [session] = sessions()
    expect(session).toMatchObject({ title: 'Yoga', date: start, participants: ['ana'], location: 'Park' })
    // The link is held under two names, and both have to go together with its source.
    expect([session!.url, session!.joinURL, session!.source]).toEqual([undefined, undefined, undefined])
    await refused(trainer.call('editMeeting', { _liveSessionId, _title: 'Mine' }), 'not-allowed')
  })

  test('a series changes from that session on, keeps its hour over the change of the clocks, and the marks', async () => {
    await createSeries(['ana', 'ben'])
    await mails()
    // Sorted by date, so the edit below starts on 26 March and must leave the 19th alone.
    const [, second, third] = sessions()
    await coach.call('addLiveSessionClient', third!._id, 'dan', third!.date)
    // Marks attendance on the third session, to see that the mark outlives the change of the
    // series.
    const log = third!.participantsLog.map((entry) => ({ ...entry, assistance: true }))
    await coach.call('assistanceSessionBooked', {
      _sessionId: third!._id,
      participants: log,
      clientId: 'ana',
    })

    // `diffHours` counts minutes: 1530 of them lead from 26 March at 18:00 to 27 March at 19:30.
    // That is 14:30 in New York, where summer time already applies, so both clocks agree on the
    // moment.
    await coach.call('updateRepeatSessions', {
      liveSessionId: second!._id,
      repeatSession: 'mark',
      payloadSession: {
        // Sent from New York, whose clocks have changed weeks before.
        ...{ time: '14:30', timeZone: 'America/New_York', diffHours: 24 * 60 + 90 },
        ...{ participants: ['ana', 'cora'], participantsBefore: ['ana', 'ben'], participantsLog: [] },
      },
    })
    // The two April sessions move by a day as well and stay at 19:30 in Madrid, although the
    // clocks have changed in between.
    const times = ['19/03 18:00', '27/03 19:30', '03/04 19:30', '10/04 19:30']
    expect(sessions().map(local)).toEqual(times)
    expect(
      tasks()
        .filter(({ clientId }) => clientId === 'ana')
        .map(local),
    ).toEqual(times)
    expect(booked()).toEqual(['ana,ben', 'ana,cora', 'ana,cora,dan', 'ana,cora'])
    expect(sessions()[2]!.participantsLog[0]).toMatchObject({ clientId: 'ana', assistance: true })
    // Three of her sessions have moved, but `ana` gets a single mail about it.
    expect((await mails()).filter((mail) => mail.includes('new time'))).toEqual([
      'ana@x.test: A new time for “Yoga”',
    ])
  })

  test('a series takes what is new in the form, while one of its days keeps its substitute, place and limit', async () => {
    await createSeries([])
    const [first, second] = sessions()
    const park = { _sessionType: 'face2face', _location: 'Park', _sessionLimit: '3' } as const
    await coach.call('editMeeting', { _liveSessionId: second!._id, profId: 'trainer', ...park })
    const { sessionType, location, url } = first!
    // The form repeats the first session's owner, place and empty limit, which are no changes.
    // Only the title is new, so the second day keeps what was set for it alone.
    await coach.call('updateRepeatSessions', {
      liveSessionId: first!._id,
      repeatSession: 'mark',
      payloadSession: {
        ...{ time: '18:00', timeZone: zone, diffHours: 0, participantsLog: [] },
        ...{ title: 'Pilates', profId: 'coach', sessionType, location, url, limit: '' },
      },
    })
    // Shows the place, or the link where there is no place, so one column serves both sorts of
    // session.
    const seen = sessions().map((one) => [one.title, one.owner, one.location ?? one.url, one.limit])
    const usual = ['Pilates', 'coach', location ?? url, undefined]
    expect(seen).toEqual([usual, ['Pilates', 'trainer', 'Park', '3'], usual, usual])
  })
})

describe('the other kinds', () => {
  const item = { title: 'Plan', date: start, duration: 30 }

  test('a meeting invites only the team, and an edit keeps a colleague who joined meanwhile', async () => {
    await refused(
      coach.call('createCalEventProf', { ...item, participants: ['rival'] }, 'coach'),
      'not-allowed',
    )
    await refused(trainer.call('createCalEventProf', item, 'coach'), 'not-allowed')
    const online = { sessionType: 'online', url: 'https://x.test' } as const
    await coach.call(
      'createCalEventProf',
      { ...item, ...online, participants: ['trainer', 'other'] },
      'coach',
    )
    const calEventProfId = stored().CalEventsProf.findOne()!._id
    // `trainer` was in the form and is now missing, so he is removed. `other` is not in
    // `participantsBefore`, counts as having joined meanwhile, and stays. The link is left out and
    // therefore kept.
    await coach.call('editCalEventProf', {
      calEventProfId,
      calEventProf: { duration: -1, participants: [] },
      participantsBefore: ['trainer'],
    })
    expect(stored().CalEventsProf.find()).toMatchObject([
      { title: 'Plan', duration: -1, joinURL: online.url, participants: ['other'] },
    ])
  })

  test('a reminder stores the people meant, and always its owner', async () => {
    // With `inverseSearch` the list names those to leave out: all active clients but `ben`.
    await coach.call('createReminder', { reminder: { ...item, participants: ['ben'] }, inverseSearch: true })
    const reminder = stored().Reminders.findOne({ title: 'Plan' })!
    expect(reminder).toMatchObject({
      participants: ['ana', 'cora', 'dan'],
      professionals: ['coach'],
      inverseSearch: false,
    })
    // `ana` and `cora` were known to the form and are taken out, while `dan` was not and stays.
    // The new owner is put among the professionals though the form names only `other`.
    await coach.call('editReminder', {
      reminderId: reminder._id,
      reminder: { owner: 'trainer', participants: [], professionals: ['other'] },
      participantsBefore: ['ana', 'cora'],
    })
    expect(stored().Reminders.get(reminder._id)).toMatchObject({
      participants: ['dan'],
      professionals: ['trainer', 'other'],
    })
  })

  test("a private event is its owner's alone, also in the list of his day", async () => {
    await refused(coach.call('createPrivateEvent', { ...item, owner: 'trainer' }), 'not-allowed')
    // This is 23:30 in Madrid, still the same day. The event at 23:30Z below falls on 20 March
    // there and must be missing from the list, though its UTC date is the 19th.
    const lateEvening = new Date('2041-03-19T22:30Z')
    await trainer.call('createPrivateEvent', { ...item, title: 'Dentist', publicName: 'bussy' })
    await trainer.call('createPrivateEvent', { ...item, title: 'Run', date: lateEvening, publicName: 'Run' })
    await trainer.call('createPrivateEvent', { ...item, date: new Date('2041-03-19T23:30Z') })
    const privateEventId = stored().PrivateEvents.findOne({ title: 'Run' })!._id
    await refused(coach.call('editPrivateEvent', { privateEventId, privateEvent: {} }), 'not-allowed')
    await trainer.call('editPrivateEvent', { privateEventId, privateEvent: { title: 'Swim' } })
    // The public name was the same as the title, so it follows the new title.
    expect(stored().PrivateEvents.get(privateEventId)!.publicName).toBe('Swim')

    const titles = async (page: TestPage) =>
      (await page.call('getEventsConcreteDay', { date: '2041-03-19', ownerEvents: 'trainer' })).map(
        ({ title }) => title,
      )
    expect(await titles(trainer)).toEqual(['Dentist', 'Swim'])
    // Even the leader gets no title for an event whose public name differs from it.
    expect(await titles(coach)).toEqual([undefined, 'Swim'])
  })
})

// `ben` is a client of the coach but not shared with the trainer, so he is dropped like the
// strangers. `ana` is sent as a record, of which only the id counts.
test('people come in the order asked, without those whom the caller may not know', async () => {
  const people = await trainer.call('getParticipantsSession', [
    'other',
    'ben',
    { _id: 'ana' },
    'rival',
    'foreign',
  ])
  expect(people.map(({ _id }) => _id)).toEqual(['other', 'ana'])
})
