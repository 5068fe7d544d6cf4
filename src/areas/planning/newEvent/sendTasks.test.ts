/*
 * Checks that a sender remembers what it has stored between two presses. One task goes out on
 * three dates while the server call and the wording of refusals are mocked, so only the sender's
 * own bookkeeping is tested.
 */
import { expect, test, vi } from 'vitest'
import { Refusal } from '@/records'
import { qvCall } from '@/shell/live'
import { taskSender } from './sendTasks'

// Vitest lifts these mocks above the imports, so sendTasks already gets them when it loads.
vi.mock('@/shell/live', () => ({ qvCall: vi.fn(), caller: () => ({}), isProfessional: () => false }))
vi.mock('@/shell/kit', () => ({ reasonText: ({ reason }: Refusal) => reason }))

test('a series that was stored in part says so, and the next try sends only the rest', async () => {
  const dates = [1, 8, 15].map((day) => new Date(2030, 3, day, 12))
  const sender = taskSender('eva')
  const send = () => sender([{ type: 'bodyStats', title: 'Check' }], dates)
  const call = vi.mocked(qvCall)
  // The first date succeeds and the second fails. The third falls back to the bare mock, which
  // returns undefined and so counts as stored: 1 failure of 3.
  call.mockResolvedValueOnce(undefined).mockRejectedValueOnce(new Refusal('offline'))

  await expect(send()).rejects.toMatchObject({ details: { failed: 1, all: 3, why: 'offline' } })
  // Forgets the three earlier calls, so that the last check sees the retry alone.
  call.mockClear()
  await send()
  expect(call.mock.calls).toEqual([['addEventToClient', expect.objectContaining({ date: dates[1] })]])
})
