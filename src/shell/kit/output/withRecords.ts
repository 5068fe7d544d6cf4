import { until } from '@vueuse/core'
import type { PublicationName } from '@/records'
import { subscribe, type Wanted } from '@/shell/live'
import { reached } from '@/shell/reached'

/** Paper and mail are written once, so the records that they need have to be there first. */
export async function withRecords<P extends PublicationName, Result>(
  wanted: Wanted<P>,
  write: () => Result,
): Promise<Awaited<Result>> {
  await reached()
  const records = subscribe(...wanted)
  try {
    await until(() => records.state.ready || records.state.error !== undefined).toBe(true, { timeout: 5000 })
    return await write()
  } finally {
    records.stop()
  }
}
