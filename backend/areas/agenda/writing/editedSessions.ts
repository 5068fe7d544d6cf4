/*
 * Changes stored sessions: one alone, a session with the later ones of its series, or just a date.
 * The two forms name their fields differently, so editMeeting renames its own before both call
 * edit. That works out the new fields, the venue and the change in people, and passes them to
 * changeSessions in one call. A plain move goes to changeSessions directly.
 */
import { refuse, zoneOf } from '@/records'
import { placesOf, seriesShift, type LiveSession } from '@/records/agenda'
import { same } from '@/store'
import { chosenTags, staff, type StaffContext } from '@backend/access'
import { is, method, minuteMs, type Taken } from '@backend/engine'
import { changeableItem, laterInSeries } from '../access'
import { clientsChanged } from './people'
import { changeSessions } from './sessions'
import { field, given, ownerOfStored, sessionVenueOf } from './shapes'

const { details, sessionType, url, sessionSource, location, limit, tagsLogic, image, categorySession } = field

/** Fields that are left out stay as they are. */
const changes = {
  ...{ details, sessionType, url, sessionSource, location, limit, tagsLogic, image, categorySession },
  title: is.optional(field.title),
  duration: is.optional(field.duration),
  public: field.flag,
  profId: is.optional(ownerOfStored('liveSession')),
  participants: field.people,
  participantsLog: is.ignored<object[]>(),
  /** The participants that the form showed when it was opened. */
  participantsBefore: field.people,
  inverseSearch: field.flag,
  clientsTag: chosenTags,
}

/**
 * The tags stand apart from `changes` because each call sends them under a name of its own.
 */
type Changes = { [Name in keyof typeof changes]?: Taken<(typeof changes)[Name]> } & Pick<LiveSession, 'tags'>

/** The form shows the first of the sessions. */
function edit(
  context: StaffContext,
  sessions: LiveSession[],
  sent: Changes,
  startOf: (session: LiveSession) => Date,
) {
  const { title, details, duration, tags, tagsLogic, image, categorySession, profId: owner } = sent
  // The list must not be empty, and the session from the form must come first: the sent values are
  // compared with it, and it alone gets all of them.
  const [edited] = sessions as [LiveSession]
  // An image that is left out adds no key, so the stored one stays; one that is sent empty adds
  // the key with undefined. If placesOf reads both limits as the same number, the stored value is
  // used, so a mere difference between text and number doesn't count as a change.
  const fields = {
    ...given({
      title,
      details,
      duration,
      // The form sends the places as text, but they may be stored as a number.
      limit: placesOf(sent) === placesOf(edited) ? edited.limit : sent.limit,
      tags,
      tagsLogic,
      categorySession,
      owner,
      public: sent.public,
    }),
    ...(image !== undefined && { image: image || undefined }),
  }
  // Kept apart from the other fields because it travels whole: if one entry of it is new, the
  // other sessions get all of them and none ends up with a mix of two venues.
  const venue = sessionVenueOf(sent)
  // If the form sends the old title and a duration of 45 instead of 60, only the duration is new,
  // and the others keep their own titles.
  const isNew = ([name, value]: [string, unknown]) => !same(value, edited[name as keyof LiveSession])
  // The other sessions of the series get only what was changed in the form: they may have a substitute or a room of
  // their own, which it doesn't show.
  const forOthers = {
    ...Object.fromEntries(Object.entries(fields).filter(isNew)),
    ...(Object.entries(venue).some(isNew) && venue),
  }
  // Checks the session on the form only, before changeSessions writes anything.
  context.refuseIfChangedSince(edited)
  // Clients are judged for the owner that the session will have after the edit. Without
  // participantsBefore, the stored participants stand for what the form showed.
  const people = clientsChanged(
    context,
    owner ?? edited.owner,
    sent.participantsBefore ?? edited.participants,
    {
      listed: sent.participants,
      inverseSearch: sent.inverseSearch,
      tags: sent.clientsTag,
    },
  )
  const fieldsOf = (session: LiveSession) => (session === edited ? { ...fields, ...venue } : forOthers)
  // The date is spread last and given for each session, even if it hasn't moved. The same change
  // in people goes to all of them.
  changeSessions(context, sessions, (session) => ({ ...fieldsOf(session), date: startOf(session) }), people)
}

/**
 * In minutes. Counting 366 days a year leaves room for leap years: 10 * 366 * 24 * 60 = 5,270,400.
 */
const tenYears = 10 * 366 * 24 * 60

export const editedSessions = {
  editMeeting: method({
    who: staff,
    args: [
      is.object({
        _tagsSelected: field.tags,
        _dateForCalEvent: is.ignored<Date>(),
        _liveSessionId: changeableItem('liveSession'),
        _title: changes.title,
        _details: details,
        _dateTime: is.optional(is.date),
        _duration: changes.duration,
        _timezone: is.ignored(),
        _participants: changes.participants,
        _participantsLog: changes.participantsLog,
        _participantsBefore: changes.participantsBefore,
        _url: url,
        _sessionType: sessionType,
        _sessionSource: sessionSource,
        _sessionIsPublic: changes.public,
        _sessionLimit: limit,
        _location: location,
        profId: changes.profId,
        _tagsLogic: tagsLogic,
        _inverseSearch: changes.inverseSearch,
        _clientsTag: chosenTags,
        image,
        categorySession,
      }),
    ],
    run(context, sent) {
      const named: Changes = {
        tags: sent._tagsSelected,
        title: sent._title,
        details: sent._details,
        duration: sent._duration,
        participants: sent._participants,
        participantsBefore: sent._participantsBefore,
        url: sent._url,
        sessionType: sent._sessionType,
        sessionSource: sent._sessionSource,
        public: sent._sessionIsPublic,
        limit: sent._sessionLimit,
        location: sent._location,
        profId: sent.profId,
        tagsLogic: sent._tagsLogic,
        inverseSearch: sent._inverseSearch,
        clientsTag: sent._clientsTag,
        image: sent.image,
        categorySession: sent.categorySession,
      }
      // With a single session, what edit prepares for the others goes unused. Without a _dateTime
      // the session keeps its date.
      edit(context, [sent._liveSessionId], named, ({ date }) => sent._dateTime ?? date)
    },
  }),

  /** This session, and those after it that are still to come. */
  updateRepeatSessions: method({
    who: staff,
    args: [
      is.object({
        liveSessionId: changeableItem('liveSession'),
        repeatSession: is.id,
        tagsSelected: field.tags,
        // `diffHours` counts minutes.
        payloadSession: is.object({
          ...changes,
          // Ignored, because the sender may be travelling: the series moves in the studio's time zone.
          time: is.ignored<string>(),
          timeZone: is.ignored<string>(),
          diffHours: is.whole(-tenYears, tenYears),
        }),
      }),
    ],
    run(context, { liveSessionId: edited, repeatSession, tagsSelected: tags, payloadSession: sent }) {
      if (repeatSession !== edited.repeatSession) refuse('not-allowed')
      // The edited session moves by exactly the minutes sent: 90 turns 10:00 into 11:30, -60 turns
      // it into 09:00.
      const move = { from: edited.date, to: new Date(edited.date.getTime() + sent.diffHours * minuteMs) }
      // The others can't simply get the same minutes: across a change to or from summer time, an
      // equal move on the local clock is a different number of minutes.
      const shift = seriesShift(zoneOf(context.store.Professionals.get(context.team)), move, context.now)
      const sessions = [edited, ...laterInSeries(context, 'liveSession', edited)]
      edit(context, sessions, { ...sent, tags }, (session) =>
        session === edited ? move.to : shift(session.date),
      )
    },
  }),

  /** From a client's calendar: the session moves, with everybody who is booked on it. */
  editMeetingDate: method({
    who: staff,
    args: [is.object({ _liveSessionId: changeableItem('liveSession'), dateTime: is.date })],
    run: (context, { _liveSessionId: session, dateTime: date }) =>
      changeSessions(context, [session], () => ({ date })),
  }),
}
