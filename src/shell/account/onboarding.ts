import { caller, isProfessional, qvCall } from '@/shell/live'

/** Marks one of a new professional's first steps as done, such as "addClient". */
export function completeVerticalStep(stepName: string): void {
  const steps = caller().professional?.demoSteps?.verticalSteps ?? []
  if (!isProfessional() || steps.some(({ name, completed }) => name === stepName && completed)) return
  // Nobody waits for this: a step that could not be marked is marked when it is next done.
  qvCall('updateVerticalSteps', stepName).catch(() => {})
}
