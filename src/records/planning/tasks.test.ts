/*
 * Checks at which moment a task stands in its zone, when it is too late to move one, and which
 * tasks count for compliance. `at` turns wall-clock text into moments of the zone under test, so
 * that the same rows and expectations serve all three zones.
 */
import { describe, expect, test } from 'vitest'
import { clockIn, momentIn } from '../figures/dates'
import { complianceOf } from './compliance'
import { isDayOver, movedDate, taskDate, whyTooLate } from './taskDates'
import type { CalendarEvent, TaskType } from './tasks'

describe.each(['Europe/Madrid', 'America/Mexico_City', 'Pacific/Auckland'])('in %s', (zone) => {
  const at = (time: string) => momentIn(zone, clockIn(zone, time))

  // Only kinds with a time of their own keep the hour given; the others fall back to noon. A move
  // has to read the hour from the wall's clock again, as adding 18 times 24 hours would shift it.
  test.each([
    ['workout', '08:30', '12:00'],
    ['programMsg', '08:30', '08:30'],
    ['liveSession', '23:30', '23:30'],
    ['programForm', undefined, '12:00'],
  ] as const)('a %s at %s stands at %s, also when moved over a change of the clocks', (type, hour, kept) => {
    const date = taskDate(zone, type, '2022-03-21', hour)
    expect(date).toEqual(at(`2022-03-21T${kept}`))
    expect(movedDate(zone, { type, date }, '2022-04-08')).toEqual(at(`2022-04-08T${kept}`))
  })

  test('the day of a questionnaire is over at the midnight of the person who planned it', () => {
    const date = taskDate(zone, 'programForm', '2022-03-21')
    expect(isDayOver(date, at('2022-03-21T23:59'))).toBe(false)
    expect(isDayOver(date, at('2022-03-22T00:00'))).toBe(true)
  })

  // A message planned for 8:00 is not late at 8:00 sharp, since `date < now` is strict, while a
  // day is over from midnight itself. Workouts and live sessions get no reason even when their
  // time has passed.
  test.each([
    ['programForm', '21T23:59', undefined],
    ['programForm', '22T00:00', 'form-in-the-past'],
    ['workout', '22T00:00', undefined],
    ['programMsg', '21T08:00', undefined],
    ['programMsg', '21T08:01', 'message-in-the-past'],
    ['liveSession', '21T08:01', undefined],
  ] as const)(
    'a %s that is moved to the 21st, at 8:00 if it has an hour, on the %s: %s',
    (type, time, why) => {
      const date = taskDate(zone, type, '2022-03-21', '08:00')
      expect(whyTooLate(type, date, at(`2022-03-${time}`))).toBe(why)
    },
  )

  const task = (day: string, completed: boolean, type: TaskType = 'workout', removed = false) =>
    ({ type, completed, removed, date: at(`2022-${day}T12:00`) }) as CalendarEvent
  const session = (day: string, assistance?: boolean) =>
    ({
      ...task(day, false, 'liveSession'),
      clientId: 'eva',
      payload: { participantsLog: [{ clientId: 'eva', assistance }] },
    }) as CalendarEvent

  // The rows fix both edges: on 8 April the week reaches back to 1 April and the month to 9 March.
  // A session without a mark counts as not done, so one attended of three gives 33. Where nothing
  // counts, the figure is left out.
  test.each([
    ['nothing asked', [task('04-07', false, 'programMsg'), task('04-07', true, 'registerActivity')], {}],
    ['open today, done ahead', [task('04-08', false), task('04-09', true)], {}],
    ['done today', [task('04-08', true), task('04-07', false)], { week: 50, month: 50 }],
    ['deleted', [task('04-06', true), task('04-07', false, 'cardio', true)], { week: 100, month: 100 }],
    [
      'sessions by their marks',
      [session('04-08', true), session('04-07', false), session('03-20')],
      { week: 50, month: 33 },
    ],
    ['the edge of the week', [task('04-01', true), task('03-31', false)], { week: 100, month: 50 }],
    ['the edge of the month', [task('03-09', false), task('03-08', true)], { month: 0 }],
  ])('compliance on 8 April: %s', (_, tasks, figures) => {
    expect(complianceOf(zone, at('2022-04-08T23:00'), tasks)).toEqual(figures)
  })
})
