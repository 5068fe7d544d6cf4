import { hasDoneStep } from '@/records/dashboard'
import { caller, isProfessional, qvCall } from '@/shell/live'

/** Whether the signed-in person is guided through the first steps. */
export const isDemoStepsActive = () => isProfessional()

/** Marks one of a new professional's first steps as done, such as "addClient". */
export function completeVerticalStep(stepName: string): void {
  if (!isDemoStepsActive() || hasDoneStep(caller().professional, stepName)) return
  // Errors are ignored: the step is marked the next time the professional does it.
  qvCall('updateVerticalSteps', stepName).catch(() => {})
}
