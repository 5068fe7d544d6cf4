import { appointmentBooking } from '@backend/areas/booking/appointments'
import { together, withClients } from '@backend/engine'
import { appointmentOffers } from './appointments/offers'
import { attending } from './bookings/attending'
import { participantLists } from './bookings/lists'
import { renewBirthdays } from './calendar/birthdays'
import { calendars } from './calendar/calendars'
import { members } from './calendar/members'
import { moving } from './calendar/moving'
import { history } from './activity/history'
import { sessionList } from './sessions/list'
import { replacingTypes } from './types/replacing'
import { sessionTypes } from './types/sessionTypes'
import { writing } from './writing'
import { removing } from './removing'
import { viewing } from './viewing'

// prettier-ignore
export const agenda = together(
  calendars,
  members,
  moving,
  { renewBirthdays },
  sessionTypes,
  replacingTypes,
  sessionList,
  history,
  withClients(writing, appointmentBooking),
  appointmentOffers,
  viewing,
  removing,
  attending,
  participantLists,
)
