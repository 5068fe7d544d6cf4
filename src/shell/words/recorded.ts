import { hiddenFrom } from '@/records/planning'
import { ownProfessional } from '@/shell/account/account'
import { now } from '@/shell/clock'
import { t } from '@/shell/language'

interface Planned {
  date: Date
  createdAt: Date
  updatedAt: Date
}

/**
 * The message for clients who are filling in a task or nutrition day that has just disappeared from their plan. It
 * says whether they can still save what they type now, or only when the day is shown again.
 */
export function leftPlanText({ date, createdAt, updatedAt }: Planned): string {
  const hidden = hiddenFrom(ownProfessional(), now())
  // A task that was changed after it was planned may have been moved to a hidden day, and can still be saved now.
  const waits = hidden && date >= hidden && updatedAt <= createdAt
  return t(waits ? 'recorded.LATER' : 'recorded.GONE')
}
