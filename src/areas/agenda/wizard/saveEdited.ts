/*
 * Saves changes to a stored agenda item. The form becomes a record, and the record's kind decides
 * which backend call gets it, together with the ids of the people who were in the form at the
 * start. A live session has two ways: one call for a single date and another for its series. The
 * success message is handed back as a function, so the caller decides when it appears, and a
 * failed call rejects before there is one.
 */
import { idsOf } from '@/areas/clients'
import type { KindAndItem, LiveSession } from '@/records/agenda'
import { showDone } from '@/shell/kit'
import { t } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { formatHour, getTimeZone } from '@/shell/words/dates'
import { recordOf, type People, type WizardForm, type WizardRecord } from './form'

interface Edit {
  /**
   * The item as it was before editing. Its id, owner, date, picture and series mark are read from
   * here, since the form may hold new values or doesn't carry them.
   */
  stored: KindAndItem
  /**
   * The people in the form when it opened. The backend only applies who was added or removed since then, and leaves
   * everybody else alone.
   */
  before: People
  /**
   * Read for live sessions only. The other kinds are saved as a single item whatever it says.
   */
  wholeSeries: boolean
}

/** Saves an edited item, and answers with the function that says so. */
export async function saveEditedAgendaEvent(form: WizardForm, edit: Edit): Promise<() => void> {
  const record = recordOf(form, getTimeZone())
  const { _id } = edit.stored.item
  const clientsTag = form.clients?.tags ?? []
  const [clients, team] = [idsOf(edit.before.clients?.people ?? []), idsOf(edit.before.team)]
  switch (record.type) {
    case 'liveSession':
      await saveEditedLiveSession(record, edit, clientsTag, clients)
      break
    case 'calEventProf':
      await qvCall('editCalEventProf', {
        calEventProfId: _id,
        calEventProf: record,
        participantsBefore: team,
      })
      break
    case 'reminder':
      // The record lists the owner among its professionals, so the stored owner is added to the
      // earlier list as well. Otherwise an owner who stays would look newly added.
      await qvCall('editReminder', {
        reminderId: _id,
        reminder: record,
        clientsTag,
        participantsBefore: clients,
        professionalsBefore: [...team, edit.stored.item.owner],
      })
      break
    case 'privateEvent':
      await qvCall('editPrivateEvent', { privateEventId: _id, privateEvent: record })
  }
  return () => showDone(t('rovorizovide.PERFECT'), t('modals.newevent.UPDATE'))
}

function saveEditedLiveSession(
  session: Extract<WizardRecord, { type: 'liveSession' }>,
  { stored, wholeSeries }: Edit,
  clientsTag: string[],
  participantsBefore: string[],
) {
  const { title, details, date, duration, sessionType, limit, participants, inverseSearch, categorySession } =
    session
  const item = stored.item as LiveSession
  // An empty string removes the stored picture.
  const image = session.image ?? (item.image ? '' : undefined)
  // Needs an item that belongs to a series, since its `repeatSession` mark is sent without a
  // check.
  if (wholeSeries) {
    const { url, sessionSource, location, tagsLogic } = session
    // The dates of a series differ, so it gets an hour of the day and a shift instead of one date.
    // Despite its name, `diffHours` counts minutes: a move from 20:00 to 20:30 on the same day
    // gives 30, and an earlier start gives a negative number.
    return qvCall('updateRepeatSessions', {
      liveSessionId: item._id,
      repeatSession: item.repeatSession!,
      tagsSelected: session.tags,
      payloadSession: {
        title,
        details,
        time: formatHour(date),
        duration,
        timeZone: getTimeZone(),
        diffHours: Math.round((date.getTime() - item.date.getTime()) / 60_000),
        sessionType,
        public: session.public,
        limit,
        profId: session.owner,
        participants,
        participantsLog: [],
        participantsBefore,
        inverseSearch,
        clientsTag,
        image,
        categorySession,
        url,
        sessionSource,
        location,
        tagsLogic,
      },
    })
  }
  // A single session gets its full new date. For a session in person, the link and source are
  // undefined here, because `sessionFields` adds them for online ones only.
  return qvCall('editMeeting', {
    _tagsSelected: session.tags,
    _dateForCalEvent: date,
    _liveSessionId: item._id,
    _title: title,
    _details: details,
    _dateTime: date,
    _duration: duration,
    _timezone: getTimeZone(),
    _participants: participants,
    _participantsLog: [],
    _participantsBefore: participantsBefore,
    _url: session.url,
    _sessionType: sessionType,
    _sessionSource: session.sessionSource,
    _sessionIsPublic: session.public,
    _sessionLimit: limit,
    _location: session.location,
    profId: session.owner,
    _tagsLogic: session.tagsLogic,
    _inverseSearch: inverseSearch,
    _clientsTag: clientsTag,
    image,
    categorySession,
  })
}
