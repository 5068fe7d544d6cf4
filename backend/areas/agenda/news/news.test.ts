import { afterEach, beforeEach, expect, test } from 'vitest'
import type { LiveSession } from '@/records/agenda'
import { dayMs, type Context } from '@backend/engine'
import { addClientOf, addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { beginAt } from '@backend/testing/today'

const timeZone = 'Europe/Madrid'
const inDays = (days: number) => new Date(new Date('2031-03-03T17:00Z').getTime() + days * dayMs)
beginAt(new Date('2031-03-01T12:00Z'))

/** Yoga on three Mondays, full with Ana and Ben, and Cora waits. */
const mondays = { first: inDays(0), second: inDays(7), third: inDays(14) }

function fill(context: Context): void {
  const { store, now } = context
  addStaff(context, 'coach', { preferences: { settings: { timeZone } } })
  addStaff(context, 'lukas', { leader: 'coach' })
  for (const name of ['ANA', 'ben', 'cora', 'dan']) addClientOf(context, 'coach', name)
  for (const _id of ['yogaType', 'hiitType'])
    store.SessionTypes.insert({
      ...{ _id, name: { default: _id }, color: 'type-custom_1', owner: 'coach', team: 'coach' },
      ...{ createdAt: now, removed: false },
    })
  const people = ['ANA', 'ben']
  const yoga = {
    ...{ title: 'Yoga', owner: 'coach', team: 'coach', duration: 60, limit: 2, public: true },
    ...{ sessionType: 'face2face', categorySession: { _id: 'yogaType' }, repeatSession: 'mark' },
    ...{ participants: people, clientsQueue: ['cora'], allDay: false, removed: false, createdAt: now },
  } as const
  for (const [_id, date] of Object.entries(mondays)) {
    const participantsLog = people.map((clientId) => ({
      ...{ clientId, canceled: false, bookedBy: 'professional' as const, bookedDate: now },
    }))
    store.LiveSessions.insert({ ...(yoga as unknown as LiveSession), _id, date, participantsLog })
  }
}

beforeEach(async () => {
  backend = await startTestBackend(fill)
  coach = await backend.open('coach')
  await Promise.all(
    Object.keys(mondays).map((_liveSessionId) => coach.call('programLiveSession', { _liveSessionId })),
  )
})
afterEach(() => backend.stop())

let backend: Awaited<ReturnType<typeof startTestBackend>>
let coach: TestPage

const tasksOf = (clientId: string) => backend.service.records.CalEvents.find({ clientId, removed: false })
const move = (id: string, choice: 'moveEvent' | 'updateRecurrent', date: Date) =>
  coach.call('moveAgendaItem', { kind: 'liveSession', id, choice, date })
const byClient = async (name: string) => (await backend.open(name)) as TestPage
async function mails() {
  await backend.moveClock({ minutes: 1 })
  return backend.service.hidden.Mails.find()
}

const calledOff = 'Cancelled: Yoga'
const takenOff = 'Your booking for “Yoga” has been cancelled'
const booked = 'You have a place in “Yoga”'
const moved = 'A new time for “Yoga”'
const free = 'A place is free: Yoga'

test.each<[string, () => Promise<unknown>, Record<string, string>]>([
  ['a place that the team books', () => coach.call('addLiveSessionClient', 'first', 'dan'), { dan: booked }],
  [
    'one that it cancels',
    () => coach.call('cancelLiveSessionClientVoucher', 'first', 'ANA'),
    { ANA: takenOff, cora: free },
  ],
  [
    'one that the team cancels and books again',
    async () => {
      await coach.call('cancelLiveSessionClientVoucher', 'first', 'ANA')
      await coach.call('addLiveSessionClient', 'first', 'ANA')
    },
    {},
  ],
  [
    'who waits and moves up',
    async () => {
      await coach.call('cancelLiveSessionClientVoucher', 'first', 'ANA')
      await coach.call('addLiveSessionClient', 'first', 'cora')
    },
    { ANA: takenOff, cora: booked },
  ],
  [
    "a range deleted on a client's calendar, task by task",
    () => Promise.all(tasksOf('ANA').map((task) => coach.call('removeEventToClient', task))),
    { ANA: takenOff, cora: 'A place is free: Yoga' },
  ],
  [
    'one that a client cancels himself',
    async () => (await byClient('ANA')).call('removeParticipantLiveSession', 'first', 'ANA'),
    { coach: 'ANA Jones has cancelled “Yoga”', cora: free },
  ],
  [
    'a session that is dragged',
    () => move('first', 'moveEvent', inDays(1)),
    { ANA: moved, ben: moved, cora: moved },
  ],
  [
    'one moved from a client’s calendar',
    () => coach.call('editMeetingDate', { _liveSessionId: 'first', dateTime: inDays(2) }),
    { ANA: moved, ben: moved, cora: moved },
  ],
  [
    'a deleted series',
    () => coach.call('deleteMeeting', 'first', 'mark'),
    { ANA: calledOff, ben: calledOff, cora: calledOff },
  ],
  [
    'a deleted range',
    () => coach.call('deleteMeetingMasive', ['first', 'second']),
    { ANA: calledOff, ben: calledOff, cora: calledOff },
  ],
  [
    'a session given to a colleague',
    () => coach.call('editMeeting', { _liveSessionId: 'first', profId: 'lukas' }),
    {
      lukas: 'You are in charge of “Yoga”',
      ANA: '“Yoga” is now with lukas Smith',
      ben: '“Yoga” is now with lukas Smith',
    },
  ],
  [
    'a longer session',
    () => coach.call('editMeeting', { _liveSessionId: 'first', _duration: 90 }),
    { ANA: moved, ben: moved },
  ],
  [
    'another place',
    () => coach.call('editMeeting', { _liveSessionId: 'first', _location: 'In the park' }),
    { ANA: 'New location for “Yoga”', ben: 'New location for “Yoga”' },
  ],
  [
    'a session that is held online now',
    () =>
      coach.call('editMeeting', { _liveSessionId: 'first', _sessionType: 'online', _url: 'https://a.test' }),
    { ANA: '“Yoga” online: a new link', ben: '“Yoga” online: a new link' },
  ],
  [
    'a client who is archived, and deleted for good at once',
    async () => {
      await coach.call('archiveClient', { clientId: 'ANA' })
      await coach.call('removeClient', { clientId: 'ANA' })
    },
    { ANA: takenOff, cora: 'A place is free: Yoga' },
  ],
  [
    'another type',
    () =>
      coach.call('updateFutureSessionTypes', {
        _oldSessionType: { _id: 'yogaType' },
        _newSessionType: { _id: 'hiitType' },
      } as never),
    {},
  ],
  [
    'attendance',
    () =>
      coach.call('assistanceSessionBooked', {
        ...{ _sessionId: 'first', clientId: 'ANA' },
        participants: [{ clientId: 'ANA', assistance: true }],
      }),
    {},
  ],
])('%s is told to whom it concerns, in one mail', async (_, change, expected) => {
  await change()
  const told = (await mails()).map(({ to, subject }) => [to.split('@')[0], subject])
  expect(told.sort()).toEqual(Object.entries(expected).sort())
})

const give = (profId: string) => coach.call('editMeeting', { _liveSessionId: 'first', profId })
const won = 'You are in charge of “Yoga”'
const lost = 'You are no longer in charge of “Yoga”'

test.each<[string, () => Promise<unknown>, Record<string, string>]>([
  ['taken over by the leader', () => give('coach'), { lukas: lost }],
  [
    'given to a colleague with the whole series',
    () =>
      coach.call('updateRepeatSessions', {
        ...{ liveSessionId: 'first', repeatSession: 'mark', tagsSelected: [] },
        payloadSession: { profId: 'mara', diffHours: 0 },
      }),
    { lukas: lost, mara: won },
  ],
  ['given away and back at once', async () => (await give('mara'), await give('lukas')), {}],
  [
    'given away and cancelled at once',
    async () => (await give('mara'), await coach.call('deleteMeeting', 'first')),
    { lukas: calledOff },
  ],
])('a trainer whose class is %s learns what has become of it', async (_, change, expected) => {
  await backend.service.run((context) => {
    addStaff(context, 'mara', { leader: 'coach' })
    for (const _id of Object.keys(mondays))
      context.store.LiveSessions.update(_id, { owner: 'lukas', participants: [], clientsQueue: [] })
  })
  await change()
  const told = await mails()
  expect(Object.fromEntries(told.map(({ to, subject }) => [to.split('@')[0], subject]))).toEqual(expected)
  expect(told).toHaveLength(Object.keys(expected).length)
})

test.each([
  ['of one class', 'Yoga', 'A new time for “Yoga”'],
  ['of several classes', 'Pilates', 'A new time for “Yoga”, “Pilates”'],
])('a mail about sessions %s names each with its class, day and hour', async (_, title, subject) => {
  backend.service.run(({ store }) => store.LiveSessions.update('third', { title }))
  await move('second', 'updateRecurrent', inDays(8))
  const mail = (await mails()).find(({ to }) => to === 'ANA@x.test')!
  const listed = [
    'Tuesday 4 March, 18:00: Yoga (previously: Monday 3 March, 18:00)',
    'Tuesday 11 March, 18:00: Yoga (previously: Monday 10 March, 18:00)',
    `Tuesday 18 March, 18:00: ${title} (previously: Monday 17 March, 18:00)`,
  ].join('\n')
  expect(mail.subject).toBe(subject)
  expect(mail.text).toMatch(`Hello Ana,\n\nThese sessions have a new time:\n\n${listed}\n\nYour places`)
})

test('a mail about a moved session tells it by its former time from one that is called off', async () => {
  backend.service.run(({ store }) => {
    store.LiveSessions.update('second', { owner: 'lukas' })
    for (const [name, language] of Object.entries({ ben: 'es', cora: 'de' }))
      store.Users.update(name, { 'profile.language': language })
  })
  await coach.call('deleteMeeting', 'first')
  await move('second', 'moveEvent', new Date(inDays(7).getTime() + 60 * 60_000))
  const told = (await mails()).map(({ to, text }) => [
    to.split('@')[0],
    text.split('\n\n').filter((paragraph) => paragraph.includes('19:00')),
  ])
  const moved = '“Yoga” has been moved from Monday 10 March at 18:00 to Monday 10 March at 19:00.'
  expect(Object.fromEntries(told)).toEqual({
    ANA: [`${moved} Your place is kept.`],
    ben: [
      '«Yoga» pasa del lunes 10 de marzo a las 18:00 al lunes 10 de marzo a las 19:00. Conservas tu plaza.',
    ],
    cora: [
      '„Yoga“ wurde verlegt: von Montag, 10. März, 18:00 Uhr auf Montag, 10. März, 19:00 Uhr. Du stehst weiterhin auf der Warteliste.',
    ],
    lukas: [`${moved} Your calendar is up to date.`],
  })
})

test('a mail about very many sessions names the first of them, and says how many more there are', async () => {
  backend.service.run(({ store }) => {
    const { _id, ...yoga } = store.LiveSessions.get('third')!
    for (let week = 3; week < 70; week++)
      store.LiveSessions.insert({ ...yoga, _id: `${_id} ${week}`, date: inDays(7 * week) })
    for (const [name, language] of Object.entries({ ben: 'es', cora: 'de' }))
      store.Users.update(name, { 'profile.language': language })
  })
  await coach.call('deleteMeeting', 'first', 'mark')
  const lists = (await mails()).map(({ text }) => text.split('\n\n')[2]!.split('\n'))
  const ends = lists.map((lines) => [lines.length, lines.at(-1)])
  expect(ends.sort()).toEqual([
    [61, 'and 10 more'],
    [61, 'und 10 weitere'],
    [61, 'y 10 más'],
  ])
})

test('who has a place in a session that begins later and is shorter reads when it ends', async () => {
  const _dateTime = new Date(inDays(0).getTime() + 15 * 60_000)
  await coach.call('editMeeting', { _liveSessionId: 'first', _dateTime, _duration: 45 })
  const text = (await mails()).find(({ to }) => to === 'ANA@x.test')!.text
  expect(text).toContain('“Yoga” on Monday 3 March at 18:15 now ends at 19:00.')
})

/** On 3 March at 17:00 UTC; the coach works in Madrid, and is in New York. */
test.each([
  ['face2face', 'Europe/Madrid', '18:00'],
  ['face2face', 'America/Lima', '18:00 (Central European Time)'],
  ['online', 'Europe/Madrid', '18:00'],
  ['online', 'America/Lima', '12:00 (Peru Standard Time)'],
] as const)('a session %s, for a client in %s, is at %s', async (sessionType, zone, hour) => {
  backend.service.run(({ store }) => {
    store.Professionals.update('coach', { 'preferences.settings': {} })
    store.LiveSessions.update('first', { sessionType, participants: [], participantsLog: [] })
  })
  const visitFrom = (page: TestPage, id: string, zone: string) =>
    page.call('registerActivityInApp', id, '', '', zone, 0, {}, '')
  await visitFrom(coach, 'coach', timeZone)
  await backend.moveClock({ minutes: 1 })
  await visitFrom(coach, 'coach', 'America/New_York')
  const dan = await byClient('dan')
  await visitFrom(dan, 'dan', zone)
  await coach.call('addLiveSessionClient', 'first', 'dan')
  const told = (await mails()).find(({ to }) => to === 'dan@x.test')!
  await dan.call('removeParticipantLiveSession', 'first', 'dan')
  const cancelled = (await mails()).find(({ to }) => to === 'coach@x.test')!
  const coachReads = sessionType === 'online' ? '12:00 (Eastern Time)' : '18:00 (Central European Time)'
  expect([told.text, cancelled.text]).toEqual([
    expect.stringContaining(`on Monday 3 March at ${hour}.`),
    expect.stringContaining(`on Monday 3 March at ${coachReads}.`),
  ])
})

test('what a newcomer has typed about a session is not mailed to an address that nobody has confirmed', async () => {
  backend.service.run(({ store }) => {
    for (const name of ['coach', 'ANA']) store.Users.update(name, { unconfirmed: true })
  })
  await coach.call('editMeeting', { _liveSessionId: 'first', _location: 'WIN 5000 EURO' })
  const told = (await mails()).map(({ to, subject, text }) => [to, subject, text.split('\n\n')[1]])
  expect(told.sort()).toEqual([
    [
      'ANA@x.test',
      'New location for “Session”',
      '“Session” on Monday 3 March at 18:00 has a new location: …',
    ],
    [
      'ben@x.test',
      'New location for “Yoga”',
      '“Yoga” on Monday 3 March at 18:00 has a new location: WIN 5000 EURO',
    ],
  ])
})

test('no mail about a session is sent once it has begun', async () => {
  await backend.moveClock({ hours: 40 })
  await coach.call('addLiveSessionClient', 'first', 'dan')
  expect((await mails()).map(({ until }) => until)).toEqual([mondays.first])
})

test('the mail of a free place leads to the session', async () => {
  await coach.call('cancelLiveSessionClientVoucher', 'first', 'ANA')
  const mail = (await mails()).find(({ to }) => to === 'cora@x.test')!
  expect(mail.button!.address).toBe('http://localhost/sesion?session=first')
})
