import { watch } from 'vue'
import { openDialog } from '@/shell/kit'
import { connection } from '@/shell/live'
import NoConnection from './noConnection.vue'

const graceMs = 2000

/**
 * Tells people when their device has been offline for a moment. A backend that cannot be reached is no matter of theirs:
 * the connection comes back by itself.
 */
export function watchConnection(): void {
  let waiting: ReturnType<typeof setTimeout> | undefined
  watch(connection.connected, (connected) => {
    clearTimeout(waiting)
    if (!connected) waiting = setTimeout(() => void tellWhileOffline(), graceMs)
  })
}

async function tellWhileOffline(): Promise<void> {
  while (!connection.connected.value && !navigator.onLine) await openDialog(NoConnection)
}
