import { connection, subscribe } from './live'
import { until } from './until'

/** What every page behind the log-in may rely on: the own record, and for a client his professional's. */
const ownRecords = ['professionalProfile', 'appEvents'] as const

/** Opens the subscriptions of the signed-in person, once, and settles when his own record is there. */
export async function accountReady(): Promise<void> {
  const [profile] = (opened ??= ownRecords.map((name) => subscribe(name)))
  await until(() => profile!.state.ready || profile!.state.error !== undefined)
}

let opened: ReturnType<typeof subscribe>[] | undefined
void connection
