/*
 * Checks that a whole-day task keeps its day for readers in other zones, while a live session
 * keeps its moment.
 */
import { expect, test } from 'vitest'
import { dayBegunAt, dayIn, daysIn, plannedIn, taskDate } from '.'

const zones = ['Pacific/Honolulu', 'America/Los_Angeles', 'Europe/Madrid', 'Pacific/Auckland']
const days = ['2026-06-30', '2026-12-28']

/** Beyond these, a day is sure only where it was planned. */
const farthest = ['Pacific/Pago_Pago', 'Pacific/Kiritimati'].map((zone) => [zone, zone] as const)

test.each([...zones.flatMap((planner) => zones.map((reader) => [planner, reader] as const)), ...farthest])(
  'a day planned in %s is the same day in %s, and an hour is the same moment',
  (planner, reader) => {
    const planned = days.flatMap((day) =>
      (['workout', 'liveSession'] as const).map((type) => ({
        type,
        date: taskDate(planner, type, day, '20:00'),
      })),
    )
    // `plannedIn` hands over a span that is a day wider at both ends, so the search must use that
    // one and not the day asked for.
    const on = (day: string) =>
      plannedIn(reader, daysIn(reader, day), ({ $gte, $lt }) =>
        planned.filter(({ date }) => date >= $gte! && date < $lt!),
      )
    for (const day of days) {
      const [workout] = on(day)
      expect([workout!.type, dayIn(reader, workout!.date)]).toEqual(['workout', day])
      expect(dayBegunAt(reader, daysIn(planner, day).$gte)).toBe(day)
    }
    // A session is looked up on the reader's own day: 20:00 on 30 June in Honolulu is 1 July in
    // Auckland.
    for (const session of planned.filter(({ type }) => type === 'liveSession'))
      expect(on(dayIn(reader, session.date))).toContain(session)
  },
)
