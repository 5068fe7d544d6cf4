// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'
import { nextTick } from 'vue'
import { openDialog } from '@/shell/kit'
import { connection } from '@/shell/live'
import { watchConnection } from './connectionWatch'

// Only `openDialog` is replaced; the rest of the kit stays real. Vitest moves this call above the
// imports, so the watcher gets the mock too.
vi.mock(import('@/shell/kit'), async (original) => ({ ...(await original()), openDialog: vi.fn() }))

test('people hear of a device without a network, never of a backend that rests', async () => {
  vi.useFakeTimers()
  const onLine = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(true)
  connection.connected.value = true
  watchConnection()
  connection.connected.value = false
  // Vue runs the watcher's callback asynchronously. The grace timer must exist before the fake
  // clock advances.
  await nextTick()
  await vi.advanceTimersByTimeAsync(60_000)
  expect(openDialog).not.toHaveBeenCalled()

  // The mock restores the connection, which ends the loop that would otherwise open the dialog
  // again and again.
  vi.mocked(openDialog).mockImplementation(async () => void (connection.connected.value = true))
  onLine.mockReturnValue(false)
  window.dispatchEvent(new Event('offline'))
  await vi.advanceTimersByTimeAsync(60_000)
  expect(openDialog).toHaveBeenCalledOnce()
})
