import { connection } from '@/shell/live'
import { until } from './until'

/** For what lies safely on the device: without a connection it waits, where any other call fails at once. */
export const online = () => until(() => connection.connected.value)
