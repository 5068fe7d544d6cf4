/*
 * Creates sessions, either one or a series. Both calls go through create, which turns the form
 * into stored fields, chooses the clients and passes them on with the dates; a series adds a mark
 * that its sessions share. A third call creates nothing and only has the clients' tasks follow a
 * stored session.
 */
import { mayAccessSessions, refuse } from '@/records'
import { AGENDA_LIMITS, newSeriesMark } from '@/records/agenda'
import { chosenTags, chosenClients, staff, staffWho, type StaffContext } from '@backend/access'
import { markStep } from '@backend/areas/dashboard/firstSteps/marking'
import { is, method, type Taken } from '@backend/engine'
import { changeableItem } from '../access'
import { followSessions } from '../bookings/tasks'
import { addSessions } from './sessions'
import { field, ownerFor, sessionVenueOf } from './shapes'

const { title, details, duration, url, sessionSource, location, categorySession, image, limit } = field

/**
 * The part that both calls share, which lets create take either. Ignored fields may be sent, but
 * nothing here reads them.
 */
const sessionCall = {
  _tagsSelected: field.tags,
  _liveSessionPayload: is.object({
    ...{ title, details, duration, url, sessionSource, location, categorySession, image, limit },
    sessionType: is.oneOf(['online', 'face2face']),
    public: field.flag,
    useVoucher: field.flag,
    participants: field.people,
    participantsLog: is.ignored<object[]>(),
    repeatSession: field.seriesMark,
  }),
  _timezone: is.ignored(),
  _profId: is.optional(ownerFor('liveSession')),
  _tagsLogic: field.tagsLogic,
  _inverseSearch: field.flag,
  _clientsTag: chosenTags,
}

const oneSession = is.object({ ...sessionCall, _dateForCalEvent: is.ignored<Date>(), _dateTime: is.date })

const series = is.object({
  ...sessionCall,
  _dateForCalEventArray: is.ignored<Date[]>(),
  _dateTimeArray: is.list(is.date, AGENDA_LIMITS.dates),
  _recurrency: is.ignored<boolean[]>(),
  multiple: is.ignored<object>(),
})

function create(
  context: StaffContext,
  sent: Taken<typeof oneSession | typeof series>,
  dates: Date[],
  repeatSession?: string,
) {
  // Without a _profId the caller is the owner. This is settled first because the choice of clients
  // depends on the owner.
  const { _liveSessionPayload: session, _profId: owner = context.professional._id } = sent
  const { title, details = '', duration, sessionType, categorySession, limit, participants = [] } = session
  const clients = chosenClients(context, owner, {
    listed: participants,
    inverseSearch: sent._inverseSearch,
    tags: sent._clientsTag,
  })
  // Vouchers apply to public sessions only: these store true or false, others undefined. An empty
  // image is stored as undefined too, and missing tags become 'public'.
  const fields = {
    ...{ title, details, duration, categorySession, limit, owner, repeatSession },
    ...sessionVenueOf(session),
    sessionType,
    team: context.team,
    image: session.image || undefined,
    public: !!session.public,
    useVoucher: session.public ? !!session.useVoucher : undefined,
    tags: sent._tagsSelected ?? 'public',
    tagsLogic: sent._tagsLogic,
  }
  // Reached once per call, however many dates a series has.
  markStep(context, 'addSession')
  return addSessions(context, fields, dates, clients)
}

export const newSessions = {
  createMeeting: method({
    who: staffWho(mayAccessSessions),
    args: [oneSession],
    run: (context, sent) => create(context, sent, [sent._dateTime])._id,
  }),

  createMeetingMasive: method({
    who: staffWho(mayAccessSessions),
    args: [series],
    run(context, sent) {
      // Dates are compared as numbers, because a Set treats two Date objects of the same moment as
      // different. Wednesday, Monday and Wednesday again at the same hour become Monday,
      // Wednesday.
      const times = [...new Set(sent._dateTimeArray.map(Number))].sort((a, b) => a - b)
      if (times.length === 0) refuse('invalid-argument')
      // A mark that was sent is kept. With `||`, an empty one is replaced by a new mark as well.
      const mark = sent._liveSessionPayload.repeatSession || newSeriesMark('liveSession', context.newId())
      create(
        context,
        sent,
        times.map((time) => new Date(time)),
        mark,
      )
    },
  }),

  /** Makes sure that each booked client has his task. It can be repeated. */
  programLiveSession: method({
    who: staff,
    args: [
      is.object({
        _dateForCalEvent: is.ignored<Date>(),
        _liveSessionId: is.idOf(changeableItem('liveSession')),
        _profId: is.ignored(),
      }),
    ],
    // followSessions gets only the id, so the record isn't passed on.
    run: (context, { _liveSessionId: _id }) => followSessions(context, [{ _id }]),
  }),
}
