/*
 * Checks the conversions between stored items, the wizard's form and the record that is sent,
 * mostly in a fixed time zone so that results don't depend on the machine. One group builds
 * records from a filled form, another takes stored items through `formOf` and in part back through
 * `recordOf`. The rest covers the end of a series and how the end hour follows a typed start.
 */
import { expect, test } from 'vitest'
import type { KindAndItem, LiveSession } from '@/records/agenda'
import { repetitionProblems } from '@/records/planning'
import { emptyForm, formOf, recordOf, seriesOf, startAt, type WizardForm } from './form'

/**
 * Five hours behind UTC in January, so 20:00 on 4 January is 01:00 UTC on the 5th. A day taken
 * from UTC by mistake would show up here.
 */
const zone = 'America/New_York'
const person = (_id: string) => ({ _id, personalData: { name: _id, surname: '' } })
/**
 * Fills fields that no single kind uses together, such as both links and a location, so that a
 * case shows which of them `recordOf` picks. The spaces around the title test the trimming, and
 * `fields` comes last to override the rest.
 */
const filled = (fields: Partial<WizardForm>): WizardForm => ({
  ...emptyForm('liveSession', 'coach'),
  ...{ title: ' Yoga ', day: '2041-01-04', startHour: '20:00', endHour: '21:30' },
  ...{
    link: 'https://typed.test',
    videoLink: 'https://video.test',
    location: 'Park',
    limit: 8,
    tags: ['gold'],
  },
  ...fields,
})

// `has` is the part of the record that must match, `lacks` the names that must not occur in it.
// The timed item lasts 90 minutes, from 20:00 to 21:30. The whole-day reminder is set to noon,
// which is 17:00 UTC in this zone.
test.each<[string, Partial<WizardForm>, has: object, lacks: string[]]>([
  [
    'a timed item',
    {},
    { title: 'Yoga', date: new Date('2041-01-05T01:00Z'), duration: 90, allDay: false },
    [],
  ],
  [
    'a recorded session for clients with tags',
    { sessionType: 'online', sessionSource: 'session', bookable: 'trueTag', useVoucher: true },
    {
      url: 'https://video.test',
      joinURL: 'https://video.test',
      public: true,
      limit: '8',
      tags: ['gold'],
      tagsLogic: 'or',
    },
    ['location'],
  ],
  [
    'a session in person that nobody can book',
    { sessionType: 'face2face', bookable: 'false' },
    { location: 'Park', public: false, tags: 'public', limit: '' },
    ['url', 'useVoucher', 'tagsLogic'],
  ],
  [
    'a meeting, to which its owner is not invited',
    { type: 'calEventProf', sessionType: 'online', team: [person('coach'), person('ana')] },
    { url: 'https://typed.test', participants: ['ana'] },
    ['location'],
  ],
  [
    'a reminder for a whole day',
    { type: 'reminder', allDay: true },
    { date: new Date('2041-01-04T17:00Z'), duration: 0, allDay: true, professionals: ['coach'] },
    ['location'],
  ],
  ['a private event', { type: 'privateEvent', preview: 'title' }, { publicName: 'Yoga' }, ['participants']],
])('the record of %s', (_, fields, has, lacks) => {
  const record = recordOf(filled(fields), zone)
  expect(record).toMatchObject(has)
  // `in` also finds a key whose value is undefined, so a field has to be left out entirely to
  // pass.
  expect(lacks.filter((field) => field in record)).toEqual([])
})

test('a stored session comes back with its link, but without its series and bookings', () => {
  const kept = {
    title: 'Yoga',
    owner: 'coach',
    date: new Date('2041-01-05T01:00Z'),
    duration: 45,
    joinURL: 'https://a.test',
  }
  // These names serve twice: they go into the stored item, and none of them may be a key of the
  // record afterwards.
  const linkedFields = {
    _id: 'one',
    repeatSession: 'mark',
    clientsQueue: ['ben'],
    participantsLog: [],
    fromAppointment: true,
  }
  const item = { ...kept, ...linkedFields, sessionType: 'online', source: 'live' } as unknown as LiveSession
  const record = recordOf(formOf({ kind: 'liveSession', item }, zone), zone)
  expect(record).toMatchObject({ ...kept, sessionSource: 'live' })
  expect(Object.keys(linkedFields).filter((field) => field in record)).toEqual([])
})

// The form keeps only `allDay`, so the duration of -1 has to be put back by `recordOf`, which uses
// 0 for a whole-day reminder. The date doesn't matter here.
test('a meeting of a whole day stays one', () => {
  const stored = {
    kind: 'calEventProf',
    item: { title: 'Fair', date: new Date(), duration: -1 },
  } as KindAndItem
  expect(recordOf(formOf(stored, zone), zone).duration).toBe(-1)
})

test('a reminder for a whole day stays on its day when it is edited 12 hours away', () => {
  // 11:00 UTC is noon in a zone one hour ahead of UTC. In Auckland, 13 hours ahead in January, the
  // clock already shows midnight on the 5th, so reading the day off the local clock would move the
  // reminder.
  const item = { title: 'Invoices', date: new Date('2041-01-04T11:00Z'), duration: 0, allDay: true }
  expect(formOf({ kind: 'reminder', item } as KindAndItem, 'Pacific/Auckland').day).toBe('2041-01-04')
})

// The start is 4 January in New York but already the 5th in UTC. The 4th must be refused and the
// 5th accepted, which only works if days are compared in the zone of the series. All weekdays are
// chosen, so that none of them causes a problem.
test('a series must end after the day on which it starts', () => {
  const until = (untilDate: string) =>
    repetitionProblems(
      {
        weekDaysArray: Array(7).fill(true),
        eachWeeksSelect: 1,
        selectorRecurrency: 'concreteDay',
        forWeeksSelect: 1,
        untilDate,
      },
      seriesOf(filled({}), zone),
    )
  expect([until('2041-01-04'), until('2041-01-05')]).toEqual([['until'], []])
})

// All cases start from 20:00 to 21:30. With 02:30 the end becomes 04:00 for a moment, and 20:30
// then gives 22:00, since the shift is counted from the first hours. A start at 23:00 would end at
// 00:30 on the next day, so the end goes back to 21:30.
test.each([
  ['a later start keeps the length, whatever is typed on the way', ['', '02:30', '20:30'], '22:00'],
  ['an end never passes midnight', ['01:00', '23:00'], '21:30'],
  ['an emptied start leaves the end', [''], '21:30'],
])('%s', (_, typed, endHour) => {
  const form = filled({})
  // A copy is needed because `startAt` changes the form. With the same object, the old start would
  // be lost before the shift is worked out.
  const before = { ...form }
  for (const hour of typed) startAt(form, before, hour)
  expect(form).toMatchObject({ startHour: typed.at(-1), endHour })
})
