import { openEva, type Window } from './application'

/**
 * The ids of Eva's next workouts, which the coach's window follows from now on; and hers. Four take turns on her calendar, and
 * they begin with the same one whatever the day and hour.
 */
export async function evasWorkouts(coach: Window): Promise<{ clientId: string; open: string[] }> {
  const clientId = await openEva(coach)
  await coach.waitForFunction('window.subscribe')
  await coach.evaluate(
    `void (window.planned = subscribe('planningCalEvents', '${clientId}', new Date(), new Date(Date.now() + 28 * 864e5)))`,
  )
  await coach.waitForFunction('planned.state.ready')
  const planned = await coach.evaluate<{ _id: string; title: string }[]>(
    `CalEvents.find({ type: 'workout', completed: false })`,
  )
  const first = planned.findIndex(({ title }) => title === 'Torso: tirón')
  return { clientId, open: planned.slice(first).map(({ _id }) => _id) }
}
