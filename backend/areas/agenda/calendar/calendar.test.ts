/*
 * Tests the calendar through the calls and subscriptions of two staff pages: the coach, who leads
 * a team, and Lukas, who belongs to it. A third, the rival, has a team of his own and stands for
 * strangers. Every test gets a new backend filled by `fill`, so none depends on what another has
 * changed. Results are checked either in a page's `records`, which show what that person is told,
 * or in `stored()`, which shows what is really kept.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import {
  busy,
  dayOfItem,
  wholeDay,
  type AgendaKind,
  type LiveSession,
  type Meeting,
  type MoveChoice,
} from '@/records/agenda'
import { keepAllBirthdays } from '@backend/areas/planning/birthdays'
import { dayMs, hourMs, type Context } from '@backend/engine'
import { addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { refused } from '@backend/testing/refused'
import { beginAt } from '@backend/testing/today'

const timeZone = 'Europe/Madrid'
/** Mondays at 18:00; the clocks change between the two. */
const mondays = [new Date('2031-03-24T17:00Z'), new Date('2031-03-31T16:00Z')] as const
const period = [new Date('2031-03-01T00:00Z'), new Date('2031-03-31T23:59:59Z')] as const
// The March dates above lie after this moment, so the sessions on them are still to come.
beginAt(new Date('2030-12-30T12:00Z'))

function fill(context: Context): void {
  const { store, now } = context
  addStaff(context, 'coach', {
    preferences: { colab: { calendarCols: true }, settings: { timeZone } },
  })
  addStaff(context, 'lukas', { leader: 'coach' })
  addStaff(context, 'rival')
  // Born on 29 February, so her birthday needs a day in years that have no such date.
  store.Clients.insert({
    _id: 'eva',
    createdAt: now,
    personalData: { name: 'Eva', surname: 'Romero', email: '', birthdate: new Date('1992-02-29') },
    subscriptionData: { professionalId: 'coach', collaboratorId: ['lukas'] },
  })
  // The id doubles as the title, which lets the tests recognise an item by what a page can read of
  // it.
  const item = (_id: string, owner: string, date = mondays[0], team = 'coach') => ({
    ...{ _id, title: _id, details: 'Secret', owner, team, date },
    ...{ duration: 60, allDay: false, removed: false, createdAt: now },
  })
  // All sessions made here carry the same series name, the rival's too. That is how the tests can
  // tell whether a move stops at the team's border.
  const yoga = (...which: Parameters<typeof item>): LiveSession => ({
    ...item(...which),
    ...{ sessionType: 'online', joinURL: 'https://x.test', public: true, repeatSession: 'yoga' },
    ...{ participants: [], participantsLog: [], clientsQueue: [] },
  })
  const booking = { clientId: 'eva', canceled: false, bookedBy: 'client', bookedDate: now } as const
  // Written straight to the store, so Eva has a booking but no task in her calendar yet. The tests
  // that look for one rely on the tested call to create it.
  store.LiveSessions.insert({
    ...yoga('first', 'lukas'),
    ...{ participants: ['eva'], participantsLog: [{ ...booking, assistance: true }], clientsQueue: ['olga'] },
  })
  store.LiveSessions.insert(yoga('second', 'lukas', mondays[1]))
  store.LiveSessions.insert(yoga('foreign', 'rival', mondays[1], 'rival'))
  store.CalEventsProf.insert({ ...item('staff', 'coach'), participants: ['lukas'] })
  // Three hours after midnight UTC, so outside `period`, but at UTC−5 it is still 22:00 on 31
  // March.
  store.CalEventsProf.insert({
    ...item('late', 'lukas', new Date('2031-04-01T03:00Z')),
    participants: ['coach'],
  })
  // The two differ in what colleagues may know: this one shows as busy, the next one under its
  // title.
  store.PrivateEvents.insert({ ...item('doctor', 'lukas'), location: 'Clinic', publicName: busy })
  store.PrivateEvents.insert({ ...item('fair', 'lukas'), publicName: 'fair' })
  keepAllBirthdays(context)
}

let backend: Awaited<ReturnType<typeof startTestBackend>>
let coach: TestPage
let lukas: TestPage
/**
 * Reads the store itself, past what publications would hide from a page.
 */
const stored = () => backend.service.contextOf(undefined).store

beforeEach(async () => {
  backend = await startTestBackend(fill)
  ;[coach, lukas] = [await backend.open('coach'), await backend.open('lukas')]
})
afterEach(() => backend.stop())

const move = (page: TestPage, kind: AgendaKind, id: string, choice: MoveChoice, change: object) =>
  page.call('moveAgendaItem', { kind, id, choice, ...change })

test('a private event is whole for its owner alone, also as it changes', async () => {
  for (const page of [coach, lukas]) await page.subscribe('allPrivateEventsProfByMonth', ...period, ['lukas'])
  // Leaves out what is missing, so an empty list means that the event is known but nothing about
  // it is told.
  const words = (page: TestPage) =>
    page.records.PrivateEvents.find({}, { sort: { _id: 1 } }).map(({ title, details, location }) =>
      [title, details, location].filter(Boolean),
    )
  expect(words(lukas)).toEqual([
    ['doctor', 'Secret', 'Clinic'],
    ['fair', 'Secret'],
  ])
  expect(words(coach)).toEqual([[], ['fair']])

  await lukas.call('editPrivateEvent', {
    privateEventId: 'fair',
    privateEvent: { title: 'Date', publicName: busy },
  })
  await coach.subscribe('allCalEventsProfByMonth', ...period, [])
  // The coach hasn't subscribed to private events again, so the title must have vanished from the
  // subscription he already had.
  expect(words(coach)).toEqual([[], []])
})

test('of a private meeting, colleagues who aren’t invited only learn when it is, also those who have it open', async () => {
  backend.service.run((context) => addStaff(context, 'ann', { leader: 'coach' }))
  const ann = await backend.open('ann')
  const pages = { coach, lukas, ann }
  const edit = (calEventProf: object) =>
    coach.call('editCalEventProf', { calEventProfId: 'staff', calEventProf })
  /** Everybody still sees that the time is taken. */
  async function whoReads(calendar: string) {
    const readers: string[] = []
    for (const [name, page] of Object.entries(pages)) {
      await page.subscribe('allCalEventsProfByMonth', ...period, [calendar])
      // The record has to reach every page, also those that may not read it; a missing one fails
      // here.
      const { duration, title, details, location }: Partial<Meeting> =
        page.records.CalEventsProf.get('staff')!
      expect(duration).toBe(60)
      if (title ?? details ?? location) readers.push(name)
    }
    return readers
  }
  // Keeps the meeting open on each page. Were its details still sent this way, they would turn up
  // in the same `records` that `whoReads` inspects.
  for (const page of Object.values(pages)) await page.subscribe('viewedAgendaItem', 'calEventProf', 'staff')
  expect(await whoReads('lukas')).toEqual(['coach', 'lukas', 'ann'])

  await edit({ visibilityPublic: false, location: 'Office' })
  // The coach owns the meeting and Lukas is invited; Ann is neither.
  expect(await whoReads('lukas')).toEqual(['coach', 'lukas'])
  const onDay = { date: '2031-03-24', ownerEvents: 'lukas' }
  const titles = async (page: TestPage) =>
    (await page.call('getEventsConcreteDay', onDay)).map(({ title }) => title)
  expect(await titles(lukas)).toContain('staff')
  expect(await titles(ann)).not.toContain('staff')

  await edit({ owner: 'ann', participants: [] })
  // Now the coach is neither owner nor invited, but still reads it as the leader, while Lukas has
  // lost sight of it.
  expect(await whoReads('ann')).toEqual(['coach', 'ann'])

  const heir = { _collaboratorIdToDelete: 'ann', _collaboratorIdToAssign: 'lukas' }
  await coach.call('professional.deleteCollaboratorV2', heir)
  // Lukas was named as the heir, yet Ann's private meeting goes to the coach.
  expect(stored().CalEventsProf.get('staff')).toMatchObject({ owner: 'coach', participants: [] })
})

test('a calendar holds invitations and the last evening in the west, and is only for who may see it', async () => {
  await lukas.subscribe('allCalEventsProfByMonth', ...period, ['lukas'])
  // Lukas is invited to one meeting and owns the other, the late one.
  expect(lukas.records.CalEventsProf.count()).toBe(2)
  const counted = await lukas.call('agendaFigures', ...period, ['lukas'])
  expect(counted).toMatchObject({ total: 3, booked: 1 })

  await coach.subscribe('allLiveSessionsByMonth', ...period, ['coach', 'rival'])
  // Asking for a stranger's calendar isn't refused, it just brings nothing. The coach has no
  // sessions of his own, as both in his team belong to Lukas.
  expect(coach.records.LiveSessions.count()).toBe(0)
  expect(await coach.call('agendaFigures', ...period, ['rival'])).toMatchObject({ total: 0 })

  await coach.call('createPrivateEvent', { title: 'Mine', date: mondays[0], duration: 30 })
  await lukas.subscribe('allPrivateEventsProfByMonth', ...period, ['coach'])
  expect(lukas.records.PrivateEvents.count()).toBe(1)
  // After these settings Lukas may no longer see the coach's calendar. The private event has to
  // leave the subscription that he already has open.
  await coach.call(
    'saveColabConfig',
    false,
    'all_content',
    false,
    false,
    false,
    false,
    false,
    false,
    false,
    false,
  )
  await lukas.subscribe('allLiveSessionsByMonth', ...period, [])
  expect(lukas.records.PrivateEvents.count()).toBe(0)
})

test('a series moves by the wall’s clock, with its clients and their marks, and no stranger’s with its mark', async () => {
  // From Monday 18:00 to Wednesday 19:30 in Madrid. The second session also lands on a Wednesday
  // at 19:30, which is 18:30Z before the clocks change and 17:30Z after. The rival's stays where
  // it was.
  await move(coach, 'liveSession', 'first', 'updateRecurrent', { date: new Date('2031-03-26T18:30Z') })
  const { LiveSessions, CalEvents } = stored()
  expect(['first', 'second', 'foreign'].map((id) => LiveSessions.get(id)!.date)).toEqual([
    new Date('2031-03-26T18:30Z'),
    new Date('2031-04-02T17:30Z'),
    mondays[1],
  ])
  expect(LiveSessions.get('first')!.participantsLog[0]!.assistance).toBe(true)
  expect(CalEvents.findOne({ clientId: 'eva' })!.date).toEqual(new Date('2031-03-26T18:30Z'))
})

test('a series that moves leaves alone what is over or would be, and an hour of its own', async () => {
  // Midnight UTC of the current day, from which `at` counts days and hours.
  const today = Math.floor(Date.now() / dayMs) * dayMs
  const at = (day: number, hour: number) => new Date(today + day * dayMs + hour * hourMs)
  const series = { over: at(-2, 9), soon: at(2, 9), next: at(9, 9), later: at(12, 9), own: at(19, 7) }
  backend.service.run(({ store }) => {
    const session = store.LiveSessions.get('second')!
    for (const [_id, date] of Object.entries(series))
      store.LiveSessions.insert({ ...session, _id, date, repeatSession: 'hiit' })
  })
  const dates = () => Object.keys(series).map((id) => stored().LiveSessions.get(id)!.date)
  const noted = (id: string) =>
    stored().ActivityHistory.findOne({ 'liveSession._id': id })!.liveSession.repeatSession

  await move(coach, 'liveSession', 'next', 'updateRecurrent', { date: at(6, 16) })
  // The move goes three days back and from 9 to 16 o'clock. `soon` would land on day −1, which is
  // over, so it stays, as does `over`. `later` goes from day 12 to 9 and takes the new hour; `own`
  // goes from 19 to 16 but keeps its 7 o'clock, as it never shared the old hour.
  expect(dates()).toEqual([series.over, series.soon, at(6, 16), at(9, 16), at(16, 7)])
  await move(coach, 'liveSession', 'later', 'moveEvent', { date: at(12, 9) })
  // Only the move of the whole series is noted with the series' name, not that of a single
  // session.
  expect([noted('next'), noted('later')]).toEqual(['hiit', undefined])
})

test('whole days of a series move by a day each, also where noon is another day at home', async () => {
  const noons = ['2031-07-07T10:00Z', '2031-07-14T10:00Z'].map((noon) => new Date(noon))
  backend.service.run(({ store }) => {
    const course = {
      ...store.CalEventsProf.get('staff')!,
      duration: wholeDay,
      allDay: true,
      repeatEvent: 'course',
    }
    noons.forEach((date, week) => store.CalEventsProf.insert({ ...course, _id: `week ${week}`, date }))
  })
  // Noon on 8 July in Hawaii is already midnight of 9 July in Madrid, yet the course has to land
  // on the 8th, and its second week on the 15th.
  const noonInHawaii = new Date('2031-07-08T22:00Z')
  await move(coach, 'calEventProf', 'week 0', 'updateRecurrent', { date: noonInHawaii })
  const days = ['week 0', 'week 1'].map((id) => dayOfItem(timeZone, stored().CalEventsProf.get(id)!))
  expect(days).toEqual(['2031-07-08', '2031-07-15'])
})

test('one of a series is moved and stretched alone', async () => {
  await move(coach, 'liveSession', 'first', 'moveEvent', { date: period[0] })
  await move(coach, 'liveSession', 'first', 'changeDurationSingle', { minutes: 90 })
  expect(stored().LiveSessions.get('first')).toMatchObject({ date: period[0], duration: 90 })
  expect(stored().LiveSessions.get('second')).toMatchObject({ date: mondays[1], duration: 60 })
})

test('a copy keeps people and place, but neither series, marks nor waiting list', async () => {
  await move(coach, 'liveSession', 'first', 'duplicateEvent', { date: period[0] })
  await move(coach, 'calEventProf', 'staff', 'duplicateEvent', { date: period[0] })
  // Nothing else in the store begins at this moment, so the date alone finds the copy.
  const copy = stored().LiveSessions.findOne({ date: period[0] })!
  expect(copy).toMatchObject({
    owner: 'lukas',
    joinURL: 'https://x.test',
    participants: ['eva'],
    clientsQueue: [],
  })
  // The original has both a series and a mark, so these must have been dropped in copying.
  expect([copy.repeatSession, copy.participantsLog[0]!.assistance]).toEqual([undefined, undefined])
  expect(stored().CalEventsProf.count({ title: 'staff', participants: 'lukas' })).toBe(2)
})

test('nobody moves what is not his to move', async () => {
  const date = period[0]
  // The only reminders in the store are the birthdays that `fill` had made.
  const birthday = stored().Reminders.findOne({})!._id
  // Being invited isn't enough to move a meeting.
  await refused(move(lukas, 'calEventProf', 'staff', 'moveEvent', { date }), 'not-allowed')
  // Leading the team doesn't help either with a private event, not even to copy it.
  await refused(move(coach, 'privateEvent', 'doctor', 'duplicateEvent', { date }), 'not-allowed')
  await refused(move(coach, 'liveSession', 'foreign', 'moveEvent', { date }), 'not-allowed')
  await refused(move(coach, 'reminder', birthday, 'moveEvent', { date }), 'not-allowed')
  // The session is his own, but Lukas lacks the right to sessions.
  await refused(move(lukas, 'liveSession', 'first', 'duplicateEvent', { date }), 'not-allowed')
  await refused(move(lukas, 'liveSession', 'first', 'moveEvent', { date }), 'not-allowed')
})

test('birthdays follow the client and the years', async () => {
  const years = () =>
    stored()
      .Reminders.find({}, { sort: { date: 1 } })
      .map(({ date }) => date.getUTCFullYear())
  const before = years()
  expect(stored().Reminders.count({ title: 'Eva Romero', professionals: 'lukas' })).toBe(3)
  // Months count from 0, so 1 is February: in no year does the birthday slip into March.
  expect(
    stored()
      .Reminders.find({})
      .map(({ date }) => date.getUTCMonth()),
  ).toEqual([1, 1, 1])

  await coach.call('deassignPt', 'lukas', 'eva')
  // The range starts in 1970 and takes in the coach's calendar too, so an empty result isn't due
  // to a narrow question.
  await lukas.subscribe('allRemindersProfByMonth', new Date(0), period[1], ['coach', 'lukas'])
  expect(lukas.records.Reminders.count()).toBe(0)
  await coach.call('archiveClient', { clientId: 'eva' })
  expect(years()).toEqual([])
  await coach.call('removeArchiveClient', { clientId: 'eva' })
  // 2 January of the last of the three years. The birthdays must have moved on by then, so the
  // first year is later than before.
  await backend.moveClock(new Date(Date.UTC(before[2]!, 0, 2)))
  expect(years()[0]).toBeGreaterThan(before[0]!)
})

test('who leaves the team hands over his agenda, but for his private events', async () => {
  await coach.call('professional.deleteCollaboratorV2', {
    _collaboratorIdToDelete: 'lukas',
    assignToProfessional: true,
  })
  const { LiveSessions, CalEventsProf, PrivateEvents, Reminders, CalEvents } = stored()
  expect(LiveSessions.count({ owner: 'coach' })).toBe(2)
  expect(CalEvents.findOne({ clientId: 'eva' })).toMatchObject({ payload: { owner: 'coach' } })
  // Two different cases end alike: the coach's own meeting loses Lukas as a guest, and in the one
  // that Lukas owned the coach turns from guest into owner. The array's length also proves that
  // neither is lost.
  expect(CalEventsProf.find({})).toMatchObject(Array(2).fill({ owner: 'coach', participants: [] }))
  // Private events are deleted rather than handed over, and no birthday names Lukas any more.
  expect([PrivateEvents.count(), Reminders.count({ professionals: 'lukas' })]).toEqual([0, 0])
})
