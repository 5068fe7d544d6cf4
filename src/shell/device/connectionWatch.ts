import { onScopeDispose, ref, watch } from 'vue'
import { openDialog } from '@/shell/kit'
import { connection } from '@/shell/live'
import { idle } from '@/shell/waiting/idle'
import { patiently } from '@/shell/waiting/patiently'
import NoConnection from './noConnection.vue'

const graceMs = 2000

const offlinePages = ref(0)

/** The page works without a connection: nothing covers it when the signal goes, and what it may open is loaded before. */
export function useOfflinePage(...parts: (() => Promise<unknown>)[]): void {
  offlinePages.value++
  onScopeDispose(() => offlinePages.value--)
  void idle().then(() => parts.forEach((part) => void patiently(part)))
}

/**
 * Tells people when their device has been offline for a moment. A backend that cannot be reached is no matter of theirs:
 * the connection comes back by itself.
 */
export function watchConnection(): void {
  let waiting: ReturnType<typeof setTimeout> | undefined
  function look(): void {
    clearTimeout(waiting)
    if (!connection.connected.value && offlinePages.value === 0)
      waiting = setTimeout(() => void tellWhileOffline(), graceMs)
  }
  watch([connection.connected, offlinePages], look)
  // The network may go while the backend rests already.
  window.addEventListener('offline', look)
}

let isTold = false

async function tellWhileOffline(): Promise<void> {
  if (isTold) return
  isTold = true
  while (!connection.connected.value && !navigator.onLine) await openDialog(NoConnection)
  isTold = false
}
