import { together } from '@backend/engine'
import { appointmentOffers } from './appointments/offers'
import { attending } from './bookings/attending'
import { holdHoursAgain, holding } from './bookings/heldAgain'
import { followRound } from './bookings/tasks'
import { participantLists } from './bookings/lists'
import { missingVouchers } from './bookings/vouchers'
import { calendars } from './calendar/calendars'
import { members } from './calendar/members'
import { moving } from './calendar/moving'
import { history } from './activity/history'
import { tellOfSessions } from './news/changing'
import { sessionList } from './sessions/list'
import { followRecording } from './sessions/recordings'
import { replacingTypes } from './types/replacing'
import { sessionTypes } from './types/sessionTypes'
import { writing } from './writing'
import { addLater } from './writing/sessions'
import { removing } from './removing'
import { duplicatingTasks } from './tasks/duplicating'
import { removingTasks } from './tasks/removing'
import { viewing } from './viewing'

// prettier-ignore
export const agenda = together(
  calendars,
  members,
  moving,
  sessionTypes,
  replacingTypes,
  sessionList,
  history,
  writing,
  appointmentOffers,
  viewing,
  removing,
  duplicatingTasks,
  removingTasks,
  attending,
  participantLists,
  missingVouchers,
  { addLater, followRecording, followRound, holdHoursAgain, holdLater: holding.later, tellOfSessions },
)
