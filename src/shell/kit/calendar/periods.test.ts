// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { updateTimeZoneGlobally } from '@/shell/words/dates'
import { rangeOf, titleOf } from './periods'

// February 2021 begins on a Monday and has 28 days, so its grid needs no other month. Sunday 5
// January still belongs to the week of 30 December.
test.each([
  ['month', '2024-02-10', '2024-01-29', '2024-03-03', 'February 2024'],
  ['month', '2021-02-28', '2021-02-01', '2021-02-28', 'February 2021'],
  ['listMonth', '2024-02-10', '2024-02-01', '2024-02-29', 'February 2024'],
  ['agendaWeek', '2025-01-05', '2024-12-30', '2025-01-05', '30 Dec 2024 – 5 Jan 2025'],
  ['agendaWeek', '2025-01-06', '2025-01-06', '2025-01-12', '6 – 12 Jan 2025'],
  ['agenda', '2025-01-06', '2025-01-06', '2025-01-06', '6 January 2025'],
] as const)('%s around %s shows %s to %s', (view, day, firstDay, lastDay, title) => {
  expect(rangeOf(view, day)).toMatchObject({ firstDay, lastDay })
  expect(titleOf(view, day).replace(/\s/g, ' ')).toBe(title)
})

test('a range goes by the clocks of the application, also when they change', () => {
  updateTimeZoneGlobally('Europe/Madrid')
  // The clocks go forward on this day, so it lasts 23 hours: its first midnight is at UTC+1, the
  // next one at UTC+2.
  expect(rangeOf('agenda', '2025-03-30')).toMatchObject({
    start: new Date('2025-03-29T23:00Z'),
    end: new Date('2025-03-30T22:00Z'),
  })
})
