/*
 * Checks the small functions behind the client's home: the order and grouping of tasks and
 * reminders, and what is shown for links, names, figures, distances and the menu. The fixtures are
 * partial objects cast to the record types, so a tested function that begins to read another field
 * needs that field added here. Most cases are tables in which each row holds the input followed by
 * the expected result.
 */
import { expect, test } from 'vitest'
import { isInClientMenu, videoLinkOf, type ClientAppOption, type Professional } from '@/records'
import type { Reminder } from '@/records/agenda'
import type { AnyTask } from '@/records/planning'
import { measuredFor } from '@/shell/words/units'
import { nicknameOf } from './account/nickname'
import { comingGroups, inReadingOrder, pastGroups, type DayTaskGroup } from './agenda/days'
import { activityLines } from './calendar/activityLines'
import { distanceShown, distanceToStore } from './tasks/distance'

/**
 * '01T12' becomes 2030-05-01T12:00+02:00. The fixed offset is that of Madrid in summer, so the
 * moment is the same on whatever machine the test runs.
 */
const task = (_id: string, at: string, type = 'workout') =>
  ({ _id, type, clientId: 'eva', date: new Date(`2030-05-${at}:00+02:00`) }) as AnyTask
/**
 * Keeps the nesting, so a comparison covers both the order of the groups and the order within
 * each.
 */
const ids = (groups: DayTaskGroup[]) => groups.map((group) => group.eventsOfDateGroup.map(({ _id }) => _id))

/**
 * The night task is at 01:00 on 2 May in Madrid but 23:00 on 1 May in UTC, so grouping by the UTC
 * day would put it with the wrong tasks. The list is out of order on purpose, and noon and meals
 * share one moment.
 */
const tasks = [
  task('noon', '01T12'),
  task('night', '02T01'),
  task('morning', '01T09'),
  task('meals', '01T12', 'nutritionPlan'),
]

test('coming tasks go by the local day, past ones by their moment', () => {
  // Earliest first, and at the same moment the order of the input stays: noon before meals.
  expect(ids(comingGroups('Europe/Madrid', tasks))).toEqual([['morning', 'noon', 'meals'], ['night']])
  // The added task has the latest date of all, yet it is expected in no group, because of its
  // type.
  const past = pastGroups([...tasks, task('loose', '03T12', 'uncalendarNutrition')])
  // Latest first, with one group for each moment: morning stands apart from noon although both are
  // on 1 May.
  expect(ids(past)).toEqual([['night'], ['noon', 'meals'], ['morning']])
})

test('a reminder for the whole day is read first', () => {
  // Hours are set and read back in the machine's own time zone, so the zone doesn't matter. Month
  // 4 is May, and only the reminder at 12 is for the whole day.
  const reminders = [18, 12, 9].map((hour) => ({ date: new Date(2030, 4, 1, hour), allDay: hour === 12 }))
  expect(inReadingOrder(reminders as Reminder[]).map(({ date }) => date.getHours())).toEqual([12, 9, 18])
})

// An address may lack its scheme and still count as a link. The row with "javascript:" names
// vimeo.com further on, but must give no link at all.
test.each([
  ['https://youtu.be/abcdefghijk', 'youtube'],
  ['vimeo.com/123456', 'vimeo'],
  ['https://www.twitch.tv/studio', 'twitch'],
  ['https://videos.example/1', 'other'],
  ['www.videos.example/2', 'other'],
  ['javascript:alert(1)//vimeo.com/1', undefined],
  ['', undefined],
])('the link "%s" is of the kind %s', (typed, kind) => {
  expect(videoLinkOf(typed)?.kind).toBe(kind)
})

// A nickname of spaces counts as none, and "de Luna" is shortened to a capital D. The last row
// expects a shortened first name and two spaces before the initial, so the exact spacing is part
// of the check.
test.each([
  ['Eva', 'de Luna', ' ', 'Eva D.'],
  ['Eva', '', '', 'Eva'],
  ['Eva', 'Luna', 'Evita', 'Evita'],
  ['María de los Dolores Fernanda', 'Luna', '', 'María de los Dolores  L.'],
])('%s %s, who types "%s", is called "%s"', (name, surname, nickName, called) => {
  expect(nicknameOf({ name, surname, nickName })).toBe(called)
})

// Zero is left out both as a number and as a string, and so are 40 seconds without hours or
// minutes. The row with 5.5 Km relies on metric units being in force when a test sets none.
test.each([
  [{ timeHour: '1', timeMinute: 30, timeSecond: '' }, ['1 h  30 min  ']],
  [{ timeSecond: 40, effort: 0, calories: '0' }, []],
  [{ effort: '7', distance: 5.5, steps: 8500 }, ['7/10', '5.5 Km', '8500']],
  [undefined, []],
])('a free activity with %o shows %o', (activity, values) => {
  expect(activityLines(activity).map(({ value }) => value)).toEqual(values)
})

// 3.1 miles are about 4.99 km and 5 km are about 3.11 miles, so the first row holds only if
// conversion rounds. The second would fail if metric distances were rounded to one decimal.
test.each([
  ['miles', true, 3.1, 5],
  ['kilometres, as exactly as they were typed', false, 5.25, 5.25],
])('a client types and reads %s', (_, imperial, typed, stored) => {
  // Both conversions are called inside the callback because they look up the client's units at the
  // moment of the call.
  const [toStore, shown] = measuredFor(imperial, () => [distanceToStore(typed), distanceShown(stored)])
  expect([toStore, shown]).toEqual([stored, typed])
})

// Without a type the menu has nutrition but no bookings, and with 'sessions' it is the other way
// round. Evolution is in both until the professional hides it.
test.each([
  [undefined, [], ['nutrition', 'evolution']],
  ['sessions', [], ['bookings', 'evolution']],
  ['sessions', ['bookings', 'evolution'], []],
])('a menu of the type %s that hides %o offers %o', (appFooterType, removeFeaturesConfiguration, offered) => {
  const leader = { appFooterType, preferences: { appFooter: { removeFeaturesConfiguration } } }
  const options: ClientAppOption[] = ['nutrition', 'bookings', 'evolution']
  expect(options.filter((option) => isInClientMenu(leader as Professional, option))).toEqual(offered)
})
