import { accounts } from './accounts'
import type { Area } from './area'

/** Everything that the backend answers. */
export const areas: Area[] = [accounts]
