import { together } from '@backend/engine'
import { calendar } from './calendar'
import { compliance } from './compliance'
import { duplicating } from './duplicating'
import { editing } from './editing'
import { taskFallsDue } from './fallingDue'
import { nutritionDays } from './nutritionDays'
import { placing } from './placing'
import { removing } from './removing'
import { viewing } from './viewing'

// prettier-ignore
export const planning = together(
  calendar,
  compliance,
  duplicating,
  editing,
  nutritionDays,
  removing,
  placing,
  viewing,
  { taskFallsDue },
)
