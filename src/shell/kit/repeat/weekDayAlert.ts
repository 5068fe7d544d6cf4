import type { RecurrenceChoice } from '@/records/planning'
import { showMessage } from '@/shell/kit'
import { t } from '@/shell/language'

/** For a `RepeatTask` that is `unmarked`: shows an alert and returns true if no weekday has been chosen. */
export function tellsMissingWeekDay(choice: RecurrenceChoice | undefined): boolean {
  const isMissing = !!choice && !choice.weekDaysArray.some(Boolean)
  if (isMissing) showMessage(t('modals.newevent.NODAYS'))
  return isMissing
}
