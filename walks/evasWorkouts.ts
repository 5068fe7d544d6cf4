import { openEva, type Window } from './application'

/** The ids of Eva's next workouts, which the coach's window follows from now on; and hers. */
export async function evasWorkouts(coach: Window): Promise<{ clientId: string; open: string[] }> {
  const clientId = await openEva(coach)
  await coach.waitForFunction('window.subscribe')
  await coach.evaluate(
    `void (window.planned = subscribe('planningCalEvents', '${clientId}', new Date(), new Date(Date.now() + 28 * 864e5)))`,
  )
  await coach.waitForFunction('planned.state.ready')
  const ids = `CalEvents.find({ type: 'workout', completed: false }).map(({ _id }) => _id)`
  return { clientId, open: await coach.evaluate<string[]>(ids) }
}
