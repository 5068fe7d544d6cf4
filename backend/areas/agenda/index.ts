import { together } from '@backend/engine'
import { attending } from './bookings/attending'
import { participantLists } from './bookings/lists'
import { renewBirthdays } from './calendar/birthdays'
import { calendars } from './calendar/calendars'
import { moving } from './calendar/moving'
import { sessionTypes } from './types/sessionTypes'
import { writing } from './writing'
import { removing } from './removing'
import { viewing } from './viewing'

// prettier-ignore
export const agenda = together(
  calendars,
  moving,
  { renewBirthdays },
  sessionTypes,
  writing,
  viewing,
  removing,
  attending,
  participantLists,
)
