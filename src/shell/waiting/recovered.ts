import { watch } from 'vue'
import { connection } from '@/shell/live'
import { online } from './online'

const patienceMs = 2000

let recovering = Promise.resolve()
watch(
  connection.connected,
  (isBack) => {
    if (isBack) return
    const tired = new Promise<void>((resolve) => setTimeout(resolve, patienceMs))
    recovering = Promise.race([online(), tired])
  },
  { flush: 'sync' },
)

/**
 * Resolves when the connection is back, and at the latest two seconds after it was lost. When a device wakes, its
 * connection has died and is usually back at once. A user who has been offline for longer should be told so without
 * waiting.
 */
export const recovered = () => recovering
