import { hasDoneStep } from '@/records/dashboard'
import { caller, isProfessional, qvCall } from '@/shell/live'

/** Whether whoever is signed in is guided through first steps. */
export const isDemoStepsActive = () => isProfessional()

/** Marks one of a new professional's first steps as done, such as "addClient". */
export function completeVerticalStep(stepName: string): void {
  if (!isDemoStepsActive() || hasDoneStep(caller().professional, stepName)) return
  // Nobody waits for this: a step that could not be marked is marked when it is next done.
  qvCall('updateVerticalSteps', stepName).catch(() => {})
}
