/*
 * Checks how kept answers are limited by number, length and age, and what a page is told about
 * those that are gone. The tests move a faked clock by hand and wrap calls in store transactions
 * where the real ones would run.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Store, type CallMessage } from '@/store'
import { Answers, mostAnswers, mostSecretAnswers } from './answers'
import { dayMs, hourMs } from './clock'
import { createBackendRecords } from './backendRecords'

// Only the date is faked. Answers picks up Date.now when it is constructed, so this has to happen
// before.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'] }))
afterEach(() => vi.useRealTimers())

// The length counts the JSON with its two quotes: each long answer has 2,500,002 letters, so three
// fit into 10,000,000 and a fourth does not.
test.each([
  ['number', () => 'x', mostAnswers.number],
  ['length', () => 'x'.repeat(mostAnswers.letters / 4), 3],
])(
  'the newest answers of an account are kept up to a %s, and nobody is told wrongly of the others',
  (...row) => {
    const [, result, most] = row
    const store = new Store()
    const answers = new Answers(createBackendRecords(store))
    const madeAt = new Map<string, number>()
    const isForgotten = (id: string) =>
      answers.hasForgotten({ id, age: Date.now() - madeAt.get(id)! } as CallMessage, 'ana')
    // A call is made one second before its answer is stored, which also gives each answer a time
    // of its own to be sorted by.
    const keep = (id: string, userId = 'ana') => {
      madeAt.set(id, Date.now())
      vi.advanceTimersByTime(1000)
      store.atomic(() => answers.keep(id, userId, result(), false))
    }
    const tidy = () => store.atomic(() => answers.tidy())

    keep('other', 'ben')
    // Two more than the limit, so exactly "0" and "1" have to go. Ben's older answer stays, as
    // each account is counted alone.
    for (let i = 0; i < most + 2; i++) keep(`${i}`)
    tidy()
    expect(['other', '0', '1', '2'].map((id) => !!answers.get(id))).toEqual([true, false, false, true])
    // Whether call "0" was carried out can't be told any more. A call that is made now can't have been.
    madeAt.set('new', Date.now())
    // Call "2" is not asked about: it was made at the moment when answer "1" was stored, so it
    // counts as forgotten although its answer is still there.
    expect(['0', '1', 'new'].map(isForgotten)).toEqual([true, true, false])

    // Answers are deleted after a day and an hour, and the sweep runs at most once an hour. This
    // passes both, and "new" is now too old to be told about as well.
    vi.advanceTimersByTime(dayMs + 2 * hourMs)
    tidy()
    expect(['2', 'new'].map((id) => [!!answers.get(id), isForgotten(id)])).toEqual([
      [false, true],
      [false, true],
    ])
  },
)

test('a flood of calls leaves few answers before they are tidied, and a call that fails removes none', () => {
  const store = new Store()
  const hidden = createBackendRecords(store)
  const answers = new Answers(hidden)
  const keep = (id: string) => answers.keep(id, 'ana', 'x', false)
  const keepInVain = () =>
    store.atomic(() => {
      keep('in vain')
      throw new Error('undone')
    })

  for (let i = 0; i < mostAnswers.number; i++) store.atomic(() => keep(`${i}`))
  // This is answer 2001, so it triggers the removal of the surplus before it throws. The
  // transaction has to bring back what was removed.
  expect(keepInVain).toThrow('undone')
  expect(hidden.KeptAnswers.size).toBe(mostAnswers.number)
  // The count of added answers is not part of the transaction and starts again at 0 after the
  // failure. So up to 2000 more may gather on top of the 2000 before the next removal.
  for (let i = 0; i < 4 * mostAnswers.number; i++) {
    store.atomic(() => keep(`later ${i}`))
    if (hidden.KeptAnswers.size > 2 * mostAnswers.number + 1) break
  }
  expect(hidden.KeptAnswers.size).toBeLessThanOrEqual(2 * mostAnswers.number + 1)
})

test('the newest answers with a secret are kept, in memory only', () => {
  const hidden = createBackendRecords(new Store())
  const answers = new Answers(hidden)
  // One more than the limit, so only the very first is dropped.
  for (let i = 0; i <= mostSecretAnswers; i++) answers.keep(`${i}`, 'ana', 'x', true)
  expect(['0', '1', `${mostSecretAnswers}`].map((id) => !!answers.get(id))).toEqual([false, true, true])
  expect(hidden.KeptAnswers.size).toBe(0)
})
