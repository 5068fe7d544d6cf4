import type { Picked } from '@/areas/clients'
import { capitalizeString } from '@/records'
import { kindWord } from '@/records/assigning'
import { offsetIn } from '@/records/figures/timeZones'
import { taskDate, type RecurrenceChoice } from '@/records/planning'
import { now } from '@/shell/clock'
import { showDone, showDoneAndWait } from '@/shell/kit'
import { getAppliedLanguage, t } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { getTimeZone } from '@/shell/words/dates'
import type { Subject } from './subject'

export const noonOf = (day: string) => taskDate(getTimeZone(), 'workout', day)

export function sendMassAssignment(
  { type, item, title }: Subject,
  { mode, listed, tags, andOr }: Picked,
  day: string,
  repetition?: RecurrenceChoice,
): Promise<void> {
  const event = { ...item, name: title }
  return qvCall('assignMassiveEvents', {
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
}

/** A program may take a while to reach the calendars, so its message explains more. */
export function tellAssigned({ type, word }: Subject): void {
  if (type !== 'program')
    return showDone(t('modals.multipleAsign.NEWPROGRAMTITLE', { event: capitalizeString(word) }))
  const title = t('library.nutrition.programs.ASSIGN_SWAL_TITLE')
  void showDoneAndWait(title, t('library.nutrition.programs.UPDATE_SWAL_CONTENT'), 7000)
}
