// @vitest-environment happy-dom
import { beforeAll, expect, test } from 'vitest'
import type { Client } from '@/records'
import type { ClientPlan } from '@/records/nutrition'
import { filterOf, taskDate, type AnyTask } from '@/records/planning'
import { rangeOf } from '@/shell/kit/calendar'
import { applyLanguage } from '@/shell/language'
import { updateTimeZoneGlobally } from '@/shell/words/dates'
import { assembleCalendarElements, type Planned } from './assemble'

// Language and time zone are shared by the whole module graph, so they are set before any test:
// the expected titles are English and the expected days are those of Mexico City.
beforeAll(async () => {
  await applyLanguage('en')
  updateTimeZoneGlobally('America/Mexico_City')
})

/** Eight in the evening: the next day in UTC. */
const on = (day: number) => new Date(Date.UTC(2025, 2, day + 1, 2))

/**
 * Fills in what a test leaves out. `subscriptionData` needs at least an empty object, because the
 * plan marks and the archived days destructure it. Empty parts are dropped from a row, so an
 * archived block, whose title is empty, starts with its date.
 */
function drawn(client: object, more: Partial<Planned> = {}) {
  const planned = { tasks: [], reminders: [], range: rangeOf('month', '2025-03-01'), ...more }
  return assembleCalendarElements({ ...planned, client: { subscriptionData: {}, ...client } as Client }).map(
    ({ title, start, end }) => [title, start, end].filter(Boolean).join(' | '),
  )
}

test('a day has one mark for its open plans, and the name of each that was followed', () => {
  const day = (nutritionPlanId: string, date: Date, more = {}) =>
    ({ type: 'nutritionPlan', nutritionPlanId, date, createdAt: date, completed: false, ...more }) as AnyTask
  // Only 'light' is among the client's plans, so the open day of 'gone' draws nothing. On the 4th
  // the first open day gives "Nutrition", the second adds nothing and the completed one gives
  // "Light". The 5th is a new day and gets its own "Nutrition".
  const tasks = [
    day('gone', on(3)),
    day('light', on(4)),
    day('light', on(4)),
    day('light', on(4), { completed: true }),
    day('light', on(5)),
    day('', on(6), { type: 'unplannedNutrition' }),
  ]
  expect(drawn({ nutrition: { plan: [{ _id: 'light', name: 'Light' } as ClientPlan] } }, { tasks })).toEqual([
    'Nutrition | 2025-03-04',
    'Light | 2025-03-04',
    'Nutrition | 2025-03-05',
    'Nutrition (no plan) | 2025-03-06',
  ])
})

test('programs lie over their weeks wherever they were assigned, unless they are removed or filtered out', () => {
  // The dates are made for Auckland but read in Mexico City, so the test fails if a block shifts
  // to a neighbouring day.
  const [startDate, endDate] = ['2025-03-01', '2025-03-29'].map((day) =>
    taskDate('Pacific/Auckland', 'workout', day),
  )
  const program = { idClientProgram: 'a', name: 'Base', weeksCounter: 4, startDate, endDate }
  // The copy differs only in `removed`, so the single row expected below shows that it was left
  // out.
  const client = { programs: [program, { ...program, removed: true }] }
  expect(drawn(client)).toEqual(['Base (4 weeks) *only the team sees this | 2025-03-01 | 2025-03-29'])
  expect(drawn(client, { filter: filterOf(['workcheck']) })).toEqual([])
})

// A period end without a start date gives no mark at all. The range of March ends on 7 April,
// where the archived block stops; `on(50)` rolls over to 19 April, after that end, and gives
// nothing.
test.each([
  [
    { planActiveDate: on(2), current_period_end: on(30) },
    ['Plan starts | 2025-03-02', 'Plan renews | 2025-03-30'],
  ],
  [{ planActiveDate: on(2) }, ['Plan starts | 2025-03-02']],
  [
    { planActiveDate: on(2), current_period_end: on(30), cancel_at_period_end: true },
    ['Plan starts | 2025-03-02'],
  ],
  [{ current_period_end: on(30) }, []],
  [{ archivedAt: on(10) }, ['2025-03-10 | 2025-04-07']],
  [{ archivedAt: on(50) }, []],
])('whatever the filter, %j is marked', (subscriptionData, marks) => {
  expect(drawn({ subscriptionData }, { filter: filterOf(['workcheck']) })).toEqual(marks)
})
