import { openEva, type Window } from './application'

interface EvasWorkouts {
  clientId: string
  /** They begin with an exercise of their own. */
  open: string[]
  /** Its first sets are those of a superset. */
  superset: string
}

/** Eva's next workouts, by their ids, which the coach's window follows from now on. */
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
