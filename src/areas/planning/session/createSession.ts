/*
 * Books a session for one client and, in a separate function, reports it to analytics. A series
 * goes to the server in a single call with all its dates. A single session takes two calls, since
 * the second needs the id that the first returns. Creating doesn't report by itself; that is left
 * to the caller.
 */
import { randomId } from '@/store'
import { trackedVenue, trackSessionAssignment } from '@/areas/agenda'
import type { Methods } from '@/records'
import { newSeriesMark } from '@/records/agenda'
import { now } from '@/shell/clock'
import { caller, qvCall, qvCallAndLog } from '@/shell/live'
import { analyticsTrack, getRouteNameForAmplitude } from '@/shell/tracking'
import { getTimeZone } from '@/shell/words/dates'
import { TRACKING_EVENTS } from '../newEvent/tracking'

type Payload = Parameters<Methods['createMeetingMasive']>[0]['_liveSessionPayload']

/**
 * Sends three events. Sessions have no entry in the map of assignments, so trackNewTask can't be
 * used and the assignment is reported through the agenda instead.
 */
export function trackNewSession({ sessionType, title }: Payload): void {
  analyticsTrack(TRACKING_EVENTS.createContent.CREATE_SESSION, {
    createdFrom: getRouteNameForAmplitude(),
    session_type: trackedVenue(sessionType),
  })
  trackSessionAssignment({ sessionType })
  analyticsTrack(TRACKING_EVENTS.clients.task.PRO_CLIENTS_PLANIFICATION_CREATE_NEW_TASK_CREATE, {
    task_type: sessionType,
    task_detail: title,
  })
}

/** Adds a session with this client alone to the caller's agenda, or a series of them if it `repeats`. */
export async function createSession(
  clientId: string,
  entered: Payload,
  dates: Date[],
  repeats: boolean,
): Promise<void> {
  // The fixed fields come after the entered ones and so win over them: whatever was entered, the
  // session isn't public and has this client as its only participant.
  const session = {
    ...entered,
    participants: [clientId],
    participantsLog: [{ clientId, bookedBy: 'professional', bookedDate: now(), canceled: false }],
    public: false,
    limit: 0,
  }
  const common = { _tagsSelected: 'public' as const, _timezone: getTimeZone() }
  if (repeats) {
    // The mark is made once, so all dates of the series carry the same one.
    const _liveSessionPayload = { ...session, repeatSession: newSeriesMark('liveSession', randomId()) }
    return qvCall('createMeetingMasive', {
      ...common,
      _liveSessionPayload,
      _dateForCalEventArray: dates,
      _dateTimeArray: dates,
    })
  }
  // Without repetition only the first date counts, and there has to be one.
  const _dateForCalEvent = dates[0]!
  const _liveSessionId = await qvCall('createMeeting', {
    ...common,
    _liveSessionPayload: session,
    _dateForCalEvent,
    _dateTime: _dateForCalEvent,
  })
  // Not awaited: the function finishes as soon as the session exists, without waiting for this
  // step.
  qvCallAndLog('programLiveSession', {
    _dateForCalEvent,
    _liveSessionId,
    _profId: caller().professional?._id,
  })
}
