import { together } from '@backend/engine'
import { calendars } from './calendar/calendars'

// prettier-ignore
export const agenda = together(
  calendars,
)
