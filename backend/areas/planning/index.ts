import { together } from '@backend/engine'
import { achievements } from './achievements'
import { renewBirthdays } from './birthdays'
import { calendar } from './calendar'
import { compliance } from './compliance'
import { editing } from './editing'
import { taskFallsDue } from './fallingDue'
import { nutritionDays } from './nutritionDays'
import { placing } from './placing'
import { viewing } from './viewing'

// prettier-ignore
export const planning = together(
  achievements,
  calendar,
  compliance,
  editing,
  nutritionDays,
  placing,
  viewing,
  { renewBirthdays, taskFallsDue },
)
