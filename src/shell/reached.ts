import { connection } from './live'
import { until } from './waiting/until'

const patienceMs = 5000

/**
 * Waits until the page has reached the backend for the first time, at most for some seconds. Quick users submit a
 * form before that.
 */
export async function reached(): Promise<void> {
  if (connection.settled.value) return
  const tired = new Promise<void>((resolve) => setTimeout(resolve, patienceMs))
  await Promise.race([until(() => connection.settled.value), tired])
}
