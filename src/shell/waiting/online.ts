import { connection } from '@/shell/live'
import { until } from './until'

/**
 * Resolves when there is a connection. For data that are safely stored on the device: they can wait, while other
 * calls fail at once without a connection.
 */
export const online = () => until(() => connection.connected.value)
