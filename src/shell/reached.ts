import { connection } from './live'
import { until } from './waiting/until'

const patienceMs = 5000

/** Quick people have filled in the form before the new page has reached the backend for the first time. */
export async function reached(): Promise<void> {
  if (connection.settled.value) return
  const tired = new Promise<void>((resolve) => setTimeout(resolve, patienceMs))
  await Promise.race([until(() => connection.settled.value), tired])
}
