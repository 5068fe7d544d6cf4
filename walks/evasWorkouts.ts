import { openEva, type Window } from './application'

interface EvasWorkouts {
  clientId: string
  /** Ids of workouts that begin with a single exercise, not with a superset. */
  open: string[]
  /** The id of a workout that begins with a superset. */
  superset: string
}

/** The ids of Eva's next workouts. The coach's window stays subscribed to them. */
export async function evasWorkouts(coach: Window): Promise<EvasWorkouts> {
  const clientId = await openEva(coach)
  await coach.waitForFunction('window.subscribe')
  await coach.evaluate(
    `void (window.planned = subscribe('planningCalEvents', '${clientId}', new Date(), new Date(Date.now() + 35 * 864e5)))`,
  )
  await coach.waitForFunction('planned.state.ready')
  const planned = await coach.evaluate<{ _id: string; title: string }[]>(
    `CalEvents.find({ type: 'workout', completed: false })`,
  )
  const isPaired = ({ title }: { title: string }) => title === 'Día de pierna'
  const open = planned.filter((task) => !isPaired(task)).map(({ _id }) => _id)
  return { clientId, open, superset: planned.find(isPaired)!._id }
}
