import type { RecurrenceChoice } from '@/records/planning'
import { showMessage } from '@/shell/kit'
import { t } from '@/shell/language'

/** For a picker whose weekdays are `unmarked`. True when none is chosen, which an alert then says. */
export function tellsMissingWeekDay(choice: RecurrenceChoice | undefined): boolean {
  const isMissing = !!choice && !choice.weekDaysArray.some(Boolean)
  if (isMissing) showMessage(t('modals.newevent.NODAYS'))
  return isMissing
}
