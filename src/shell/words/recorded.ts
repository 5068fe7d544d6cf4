import { hiddenFrom } from '@/records/planning'
import { ownProfessional } from '@/shell/account/account'
import { now } from '@/shell/clock'
import { t } from '@/shell/language'

interface Planned {
  date: Date
  createdAt: Date
  updatedAt: Date
}

/** What becomes of what a client types into a task or nutrition day that has left his plan while he had it open. */
export function leftPlanText({ date, createdAt, updatedAt }: Planned): string {
  const hidden = hiddenFrom(ownProfessional(), now())
  // What was changed since it was planned may have been moved away from him, and is taken at any time.
  const waits = hidden && date >= hidden && updatedAt <= createdAt
  return t(waits ? 'recorded.LATER' : 'recorded.GONE')
}
