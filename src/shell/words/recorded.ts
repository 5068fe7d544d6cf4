import { hiddenFrom } from '@/records/planning'
import { ownProfessional } from '@/shell/account/account'
import { now } from '@/shell/clock'
import { t } from '@/shell/language'

/** What becomes of what a client types into a task or nutrition day that has left his plan while he had it open. */
export function leftPlanText({ date }: { date: Date }): string {
  const hidden = hiddenFrom(ownProfessional(), now())
  return t(hidden && date >= hidden ? 'recorded.LATER' : 'recorded.GONE')
}
