/*
 * Sends an assignment for many clients to the server and then reports the outcome.
 * `sendMassAssignment` resolves with the clients who were left out, and `tellAssigned` takes that
 * list to choose its message.
 */
import type { Person, Picked } from '@/areas/clients'
import { capitalizeString, escaped, fullName } from '@/records'
import { kindWord } from '@/records/assigning'
import { offsetIn } from '@/records/figures/timeZones'
import { taskDate, type RecurrenceChoice } from '@/records/planning'
import { now } from '@/shell/clock'
import { showDone, showDoneAndWait, showMessage } from '@/shell/kit'
import { getAppliedLanguage, t } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { getTimeZone } from '@/shell/words/dates'
import type { Subject } from './subject'

/**
 * Expects a real day. The callers here check for an empty one first.
 */
export const noonOf = (day: string) => taskDate(getTimeZone(), 'workout', day)

/** Resolves with those of the listed clients who can't get it any more. */
export async function sendMassAssignment(
  { type, item, title }: Subject,
  { mode, listed, tags, andOr }: Picked,
  day: string,
  repetition?: RecurrenceChoice,
): Promise<Person[]> {
  // A copy, so the library's item keeps its own name, which may be one per language, while the
  // server gets the title as plain text.
  const event = { ...item, name: title }
  // Without a repetition, `repeatValue` is false and the end date is merely the current time.
  // `allClientsCheck` is absent for a choice by tags, since it tells apart only the other modes.
  const leftOut = await qvCall('assignMassiveEvents', {
    typeEvent: kindWord(type, getAppliedLanguage()),
    selectedClients: listed,
    filterTags: { tags, andOr },
    event,
    dateObject: day ? noonOf(day) : null,
    repeatValue: !!repetition,
    repeatDates: {
      toDateRepeat: repetition?.untilDate ? noonOf(repetition.untilDate) : now(),
      weekDaysArray: repetition && [...repetition.weekDaysArray],
    },
    ...(mode !== 'tags' && { allClientsCheck: mode === 'allBut' }),
    offset: offsetIn(getTimeZone(), now().getTime()),
  })
  // The server answers with ids, and only those of listed clients can be turned into people here.
  return listed.filter(({ _id }) => leftOut.includes(_id))
}

/** A program may take a while to reach the calendars, so its message explains more. */
export function tellAssigned({ type, word }: Subject, leftOut: Person[]): void {
  const title =
    type === 'program'
      ? t('library.nutrition.programs.ASSIGN_SWAL_TITLE')
      : t('modals.multipleAsign.NEWPROGRAMTITLE', { event: capitalizeString(word) })
  // Clients who were left out matter more than the longer message for programs, so this case comes
  // first.
  if (leftOut.length > 0) {
    const names = escaped(leftOut.map(fullName).join(', '))
    showMessage(t('assigning.LEFT_OUT', { names }), { title, icon: 'info' })
  } else if (type === 'program')
    void showDoneAndWait(title, t('library.nutrition.programs.UPDATE_SWAL_CONTENT'), 7000)
  else showDone(title)
}
