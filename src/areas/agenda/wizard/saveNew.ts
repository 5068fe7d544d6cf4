/*
 * Saves new agenda items, alone or as a series, and prepares the success message. The form yields
 * a record and a list of dates. Series of meetings, reminders and private events are sent date by
 * date, while a series of live sessions goes out in one call with all its dates. What must survive
 * a failed try lives in the closure of `newEventSaver`, so the same saver has to be used for the
 * retry.
 */
import { escaped } from '@/records'
import { agendaKinds, newSeriesMark } from '@/records/agenda'
import { datesOfSeries, type RecurrenceChoice } from '@/records/planning'
import { now } from '@/shell/clock'
import { showDone } from '@/shell/kit'
import { t } from '@/shell/language'
import { qvCall, qvCallAndLog } from '@/shell/live'
import { analyticsTrack, getRouteNameForAmplitude } from '@/shell/tracking'
import { dateSlashed, getTimeZone, studioZone } from '@/shell/words/dates'
import { randomId } from '@/store'
import { eachDateSaver } from '../eachDate'
import { trackedVenue } from '../viewer/tracking'
import { recordOf, seriesOf, type WizardForm, type WizardRecord } from './form'
import { wordsOfKind } from './summaries'
import { TRACKING_EVENTS } from './tracking'

type Session = Extract<WizardRecord, { type: 'liveSession' }>
/**
 * Live sessions are split off because they have their own backend calls and payload. The other
 * kinds share `saveOne`.
 */
type Other = Exclude<WizardRecord, Session>

/**
 * Without a repetition, the list holds just the start of the item, so callers can rely on one
 * shape. A series is worked out with the user's zone, and for timed items with the studio's zone
 * too.
 */
export const datesOf = (form: WizardForm) =>
  form.repetition
    ? datesOfSeries(form.repetition, seriesOf(form, getTimeZone(), studioZone()))
    : [recordOf(form, getTimeZone()).date]

/**
 * Returns a function that saves a new item or its series. That one returns another, which shows the success message.
 * If some dates of a series have failed, the next try sends only those.
 */
export function newEventSaver() {
  // Made once per saver and not per try, so that dates saved by a retry carry the same mark as
  // those saved before.
  const mark = randomId()
  const saveEachDate = eachDateSaver()

  function saveEach(record: Other, tags: string[], rule: RecurrenceChoice, dates: Date[]) {
    // The name of the field that holds the mark depends on the kind, so it is looked up. `date` is
    // spread last in the call below, because the record itself carries the form's start.
    const series = { [agendaKinds[record.type].series]: mark, recurrence: weekDaysOf(rule) }
    return saveEachDate(dates, (date) => saveOne({ ...record, ...series, date }, tags))
  }

  return async function saveNewAgendaEvent(form: WizardForm): Promise<() => void> {
    const record = recordOf(form, getTimeZone())
    const { repetition: rule, clients } = form
    const tags = clients?.tags ?? []
    const dates = datesOf(form)
    // Sent before the backend has answered, so it counts tries. Reminders and private events have
    // no `sessionType` and are reported as 'online'.
    analyticsTrack(TRACKING_EVENTS.createContent.CREATE_SESSION, {
      createdFrom: getRouteNameForAmplitude(),
      session_type: trackedVenue('sessionType' in record ? record.sessionType : undefined),
    })
    if (record.type !== 'liveSession')
      await (rule ? saveEach(record, tags, rule, dates) : saveOne(record, tags))
    else if (rule)
      await saveLiveSessionSeries(
        { ...record, repeatSession: newSeriesMark(record.type, mark) },
        tags,
        rule,
        dates,
      )
    else await saveLiveSession(record, tags)

    // For a series, the message names the first date of the list.
    const date = dateSlashed(dates[0])
    const text = t(wordsOfKind[record.type].created, { title: escaped(record.title), date })
    return () => showDone(t('createEventFlow.CREATEDEVENT'), text)
  }
}

const weekDaysOf = (rule: RecurrenceChoice) => rule.weekDaysArray.map(Boolean)

/**
 * Private events go first because their record has no participants, which the lines below read. A
 * record without participants also gets an empty log.
 */
function saveOne(record: Other, clientsTag: string[]) {
  if (record.type === 'privateEvent') return qvCall('createPrivateEvent', record)
  const sent = { ...record, ...(record.participants.length === 0 && { participantsLog: [] }) }
  if (sent.type === 'calEventProf') return qvCall('createCalEventProf', sent, sent.owner)
  return qvCall('createReminder', { reminder: sent, inverseSearch: sent.inverseSearch, clientsTag })
}

/**
 * The part that a single session and a series have in common. The callers add the dates in the
 * form their own call takes.
 */
const sessionCall = (session: Session, _clientsTag: string[]) => ({
  _tagsSelected: session.tags,
  _liveSessionPayload: { ...session, participantsLog: logOf(session) },
  _timezone: getTimeZone(),
  _profId: session.owner,
  _tagsLogic: session.tagsLogic,
  _inverseSearch: session.inverseSearch,
  _clientsTag,
})

/**
 * Makes one entry per participant. If clients can book the session, the entry also says that a
 * professional booked it and when. Otherwise `booked` is false, and spreading false adds nothing:
 * 'ana' gives just her id and `canceled: false`.
 */
function logOf(session: Session) {
  const booked = session.public && { bookedBy: 'professional', bookedDate: now() }
  return session.participants.map((clientId) => ({ clientId, canceled: false, ...booked }))
}

async function saveLiveSession(session: Session, tags: string[]) {
  const { date, owner } = session
  // Has to finish first, since the next call needs the id it answers with. If it fails, nothing is
  // programmed and the error reaches the caller.
  const id = await qvCall('createMeeting', {
    ...sessionCall(session, tags),
    _dateForCalEvent: date,
    _dateTime: date,
  })
  // The session and its clients' tasks are stored by now, even if this call fails.
  qvCallAndLog('programLiveSession', { _dateForCalEvent: date, _liveSessionId: id, _profId: owner })
}

function saveLiveSessionSeries(
  session: Session & { repeatSession: string },
  tags: string[],
  rule: RecurrenceChoice,
  dates: Date[],
) {
  // A series ends either on a date or after a number of weeks. The field of the way not chosen is
  // sent as null, so the two never compete.
  const byDate = rule.selectorRecurrency === 'concreteDay'
  // `multiple.date` is the first date in the list that hasn't passed yet, and undefined if all
  // have. With dates on the 1st, 8th and 15th and today the 5th, it is the 8th.
  return qvCall('createMeetingMasive', {
    ...sessionCall(session, tags),
    _dateForCalEventArray: dates,
    _dateTimeArray: dates,
    _recurrency: weekDaysOf(rule),
    multiple: {
      date: dates.find((date) => date >= now()),
      payload: {
        eachWeeksSelect: String(rule.eachWeeksSelect),
        forWeeksSelect: byDate ? null : String(rule.forWeeksSelect),
        weekDaysArray: weekDaysOf(rule),
        untilDate: byDate ? rule.untilDate : null,
      },
    },
  })
}
