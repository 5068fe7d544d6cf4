import { onScopeDispose, ref, watch } from 'vue'
import { openDialog } from '@/shell/kit'
import { connection } from '@/shell/live'
import { idle } from '@/shell/waiting/idle'
import { patiently } from '@/shell/waiting/patiently'
import NoConnection from './noConnection.vue'

const graceMs = 2000

const offlinePages = ref(0)

/**
 * For a page that works without a connection: no message covers it while the device is offline. The code in `parts`,
 * for what the page may open, is loaded ahead of time.
 */
export function useOfflinePage(...parts: (() => Promise<unknown>)[]): void {
  offlinePages.value++
  onScopeDispose(() => offlinePages.value--)
  void idle().then(() => parts.forEach((part) => void patiently(part)))
}

/**
 * Shows a message when the device has been offline for a moment. If only the backend can't be reached, there is no
 * message: the user can do nothing about it, and the connection comes back by itself.
 */
export function watchConnection(): void {
  let waiting: ReturnType<typeof setTimeout> | undefined
  function look(): void {
    clearTimeout(waiting)
    if (!connection.connected.value && offlinePages.value === 0)
      waiting = setTimeout(() => void tellWhileOffline(), graceMs)
  }
  watch([connection.connected, offlinePages], look)
  // The device may go offline when the connection to the backend is already lost.
  window.addEventListener('offline', look)
}

let isTold = false

async function tellWhileOffline(): Promise<void> {
  if (isTold) return
  isTold = true
  while (!connection.connected.value && !navigator.onLine) await openDialog(NoConnection)
  isTold = false
}
