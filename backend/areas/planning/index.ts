import { together } from '@backend/engine'
import { compliance } from './compliance'
import { taskFallsDue } from './fallingDue'
import { placing } from './placing'

// prettier-ignore
export const planning = together(
  compliance,
  placing,
  { taskFallsDue },
)
