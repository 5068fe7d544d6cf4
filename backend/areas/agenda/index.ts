import { together } from '@backend/engine'
import { calendars } from './calendar/calendars'
import { sessionTypes } from './types/sessionTypes'
import { writing } from './writing'

// prettier-ignore
export const agenda = together(
  calendars,
  sessionTypes,
  writing,
)
