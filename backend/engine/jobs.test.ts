import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { anybody } from '@backend/access'
import { runCommand } from '@backend/commands'
import type { Settings } from '@backend/settings'
import { startTestBackend, until } from '@backend/testing'
import { dayMs, hourMs, job, minuteMs, query, stock, type Context } from '.'
import { Clock } from './clock'
import { Database } from './disk/database'

const note = ({ store, now }: Context, event: string) =>
  store.appEvents.insert({ userId: 'jobs', event, updatedAt: now })

const remind = job({ run: (context, text: string) => note(context, text) })
const broken = job({
  run(context) {
    note(context, 'half done')
    throw new Error('broken')
  },
})
const restless = job({
  run(context) {
    context.schedule(restless, 'a', context.now)
  },
})
let brought: string[]
const announce = job({
  skipIfLateByMs: hourMs,
  run: (context) => note(context, 'soon'),
})
const entries = {
  remind,
  announce,
  broken,
  restless,
  daily: job({ every: 'day', run: (context) => note(context, 'day') }),
  today: query({ who: anybody, args: [], run: ({ now }) => now }),
  brought: stock('appEvents', () =>
    brought.map((event, place) => ({ _id: `${place}`, userId: 'platform', event, updatedAt: new Date(0) })),
  ),
}

const midnight = new Date('2100-01-01T00:00Z').getTime()
const hour = (hours: number) => new Date(midnight + hours * hourMs)
const settings: Partial<Settings> = {}
let backend: Awaited<ReturnType<typeof startTestBackend>>
const events = (userId: string) => backend.service.records.appEvents.find({ userId })
const done = () => events('jobs').map(({ event, updatedAt }) => [event, (+updatedAt - midnight) / hourMs])

beforeEach(async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: hour(1) })
  brought = ['squat']
  settings.isPrivate = true
  backend = await startTestBackend(undefined, { entries, settings })
})

afterEach(async () => {
  await backend.stop()
  vi.useRealTimers()
  vi.restoreAllMocks()
})

test('after days of standstill jobs run once, in order, each at its own time', async () => {
  await backend.service.run(({ schedule, cancel }) => {
    schedule(remind, 'a', hour(2), 'replaced')
    schedule(remind, 'a', hour(30), 'moved')
    schedule(remind, 'b', hour(5), 'early')
    schedule(remind, 'c', hour(6), 'cancelled')
    schedule(remind, 'd', hour(99), 'not yet')
    cancel(remind, 'c')
  })
  vi.setSystemTime(hour(50))
  await backend.restart()
  await backend.restart()
  expect(done()).toEqual([
    ['early', 5],
    ['day', 24],
    ['moved', 30],
    ['day', 48],
  ])
})

test('a clock that is wrong for a while lets no time pass, and puts off no turn', async () => {
  const logged = vi.spyOn(console, 'warn').mockImplementation(() => {})
  const wrong = hour(40 * 24)
  vi.setSystemTime(wrong)
  await backend.restart()
  vi.setSystemTime(hour(3))
  await backend.restart()
  await backend.moveClock(hour(25))
  expect(done().at(-1)).toEqual(['day', 24])

  // While the backend runs, a jump of the clock counts only if it lasts.
  vi.useFakeTimers({ toFake: ['Date', 'performance'], now: hour(1) })
  const clock = new Clock(backend.service.hidden.ClockMoves)
  const aheadMs = () => clock.now().getTime() - clock.aheadMs - hour(1).getTime()
  vi.setSystemTime(wrong)
  vi.advanceTimersByTime(10_000)
  expect(aheadMs()).toBe(10_000)
  vi.setSystemTime(hour(1))
  expect(aheadMs()).toBe(0)
  vi.setSystemTime(wrong)
  expect(aheadMs()).toBe(0)
  vi.advanceTimersByTime(10 * minuteMs)
  expect(aheadMs()).toBe(wrong.getTime() + 10 * minuteMs - hour(1).getTime())
  expect(logged).toHaveBeenCalledTimes(3)
})

test.each<[string, start: Date, putRight: () => unknown, dueAfterwards: string[]]>([
  ['weeks ahead and is put right', hour(40 * 24), () => vi.setSystemTime(hour(2)), []],
  [
    'weeks ahead and is trusted',
    hour(40 * 24),
    () => runCommand(backend.service, ['clock', 'right']),
    ['due'],
  ],
  ['years back and is put right', hour(-9999), () => vi.setSystemTime(hour(31)), ['due']],
])(
  'where others come, nothing falls due by a clock that starts %s',
  async (_how, start, putRight, dueAfterwards) => {
    const logged = vi.spyOn(console, 'warn').mockImplementation(() => {})
    const plan = (key: string, at: Date) =>
      backend.service.run(({ schedule }) => schedule(remind, key, at, key))
    const names = () => done().flatMap(([event]) => (event === 'day' ? [] : event))
    await plan('due', hour(30))
    settings.isPrivate = false
    vi.setSystemTime(start)
    await backend.restart()
    await plan('asked for', start)
    await until(() => names().length > 0)
    expect(done()).toEqual([['asked for', (+start - midnight) / hourMs]])

    await putRight()
    // What people write gets the right date from this moment on.
    expect(Math.abs(backend.service.clock.now().getTime() - Date.now())).toBeLessThan(minuteMs)
    await backend.service.moveClock(0)
    expect(names().toSorted()).toEqual(['asked for', ...dueAfterwards])
    expect(logged.mock.calls.flat()[0]).toContain('have fallen due wait for an hour')
  },
)

test('a full disk is told once, when it begins and when it ends', async () => {
  const [begun, ended] = (['error', 'warn'] as const).map((level) =>
    vi.spyOn(console, level).mockImplementation(() => {}),
  )
  await backend.service.run(({ schedule }) => schedule(remind, 'a', hour(1.005), 'due'))
  const save = vi.spyOn(Database.prototype, 'save').mockImplementation(() => {
    throw Object.assign(new Error('full'), { code: 'SQLITE_FULL' })
  })
  vi.setSystemTime(hour(1.01))
  await until(() => save.mock.calls.length > 2)
  save.mockRestore()
  await until(() => ended!.mock.calls.length > 0)
  expect(begun).toHaveBeenCalledTimes(1)
  expect(done()).toHaveLength(1)
})

test('after a standstill nobody hears of what is over', async () => {
  const plan = (at: number) => backend.service.run(({ schedule }) => schedule(announce, `${at}`, hour(at)))
  await plan(2)
  await plan(5)
  vi.setSystemTime(hour(5.5))
  await backend.restart()
  expect(done()).toEqual([['soon', 5]])
  // When the clock is moved, nothing counts as late: it is as if the backend had run all the time.
  await plan(6)
  await backend.moveClock({ days: 1 })
  expect(done()).toContainEqual(['soon', 6])
})

test('a job that fails leaves nothing, holds up nobody, and is given up in the end', async () => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {})
  await backend.service.run(({ schedule }) => {
    schedule(broken, 'a', hour(2))
    schedule(restless, 'a', hour(2))
    schedule(remind, 'a', hour(3), 'after')
  })
  await backend.moveClock(hour(4))
  expect(done()).toEqual([['after', 3]])
  expect(logged).toHaveBeenCalledTimes(2)
  for (let day = 0; day < 8; day++) await backend.moveClock({ days: 1 })
  expect(logged).toHaveBeenCalledTimes(12)
  expect(backend.service.hidden.Jobs.count({ state: 'failed' })).toBe(2)
})

test('open pages follow the clock, which stays moved', async () => {
  const page = await backend.open()
  const { state } = await page.subscribe('today')
  await backend.moveClock({ hours: 2 })
  expect([state.answer, page.connection.clockAheadMs.value]).toEqual([hour(3), 2 * hourMs])
  await runCommand(backend.service, ['clock', '2', 'days'])
  await backend.restart()
  expect((await backend.open()).connection.clockAheadMs.value).toBe(2 * dayMs + 2 * hourMs)
  await expect(backend.moveClock(hour(0))).rejects.toThrow('only moves forwards')
})

test('the command leaves the clock of a public backend alone', async () => {
  backend.service.settings.isPrivate = false
  await expect(runCommand(backend.service, ['clock', '1d'])).rejects.toThrow('nobody else')
})

test("the platform's records reach an old data folder", async () => {
  brought = ['back squat', 'lunge']
  await backend.restart()
  expect(events('platform').map(({ event }) => event)).toEqual(brought)
})
