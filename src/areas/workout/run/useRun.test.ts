// @vitest-environment happy-dom
import { mount } from '@vue/test-utils'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { shallowRef } from 'vue'
import type { Account } from '@/records'
import type { TaskOf } from '@/records/planning'
import { addExercise, type WorkoutItem } from '@/records/training'
import { isDone, setAt, timeSpent, type SetPlace } from '@/records/workout'
import { connection, Users } from '@/shell/live'
import { provideRun } from './useRun'

connection.userId.value = 'eva'
const exercises = addExercise([], { _id: 'squat', name: 'Squat' })
const task = { _id: 'legs', workout: { name: 'Legs', exercises } } as unknown as TaskOf<'workout'>

/** The workout on a screen, which shows what `current` returns. */
function opened(current = () => task) {
  // Assigned inside `setup`, which `mount` runs before it returns. `provideRun` needs a component
  // around it, for `provide` and for noticing later that the screen was left.
  let run!: ReturnType<typeof provideRun>
  const screen = mount({
    setup() {
      run = provideRun(current)
      return () => null
    },
  })
  run.begin()
  return { run, screen }
}

const [first, second] = [0, 1].map((set) => ({ position: 0, set })) as [SetPlace, SetPlace]

beforeEach(() => localStorage.clear())

test('a workout that was left while its result was on its way keeps the sets that have arrived', () => {
  const { run, screen } = opened()
  run.type(first, { reps: '8' })
  const sent = run.handOver()
  run.type(second, { reps: '9' })
  run.handOver()
  // From now on, the screen doesn't get the task's new result.
  screen.unmount()
  // The stored run has a second set that `sent` lacks, so this answer to the first result must not
  // delete it.
  run.markArrived(sent)
  expect([first, second].map((at) => setAt(run.items, at).reps)).toEqual(['8', '9'])
})

test('a set that the coach has ticked without numbers stays ticked when he adds another before the answer', () => {
  const current = shallowRef(task)
  const { run } = opened(() => current.value)
  run.tick(first)
  const sent = run.handOver()
  // Typing marks the run as not sent, so it isn't deleted when the task gets its result in the
  // next step.
  run.type(second, { reps: '9' })
  current.value = { ...task, completed: true, workout: { ...task.workout, exercises: sent.items } }
  // From here on the run corrects `sent`: the first set is the same in both, and the second counts
  // as entered since.
  run.markArrived(sent)
  expect(run.isTicked(first)).toBe(true)
  expect(setAt(run.items, second).reps).toBe('9')
})

const ticks = (items: WorkoutItem[]) => items.map(isDone)

test('a simple workout is sent as all done if nothing is ticked, and a look at the form ticks nothing', () => {
  const simpleWith = (exercises: WorkoutItem[], completed = false): typeof task => ({
    ...task,
    completed,
    workout: { ...task.workout, mode: 'simple', exercises },
  })
  const planned = addExercise(exercises, { _id: 'row', name: 'Row' })
  const current = shallowRef(simpleWith(planned))
  const { run } = opened(() => current.value)
  run.moveToForm()
  // A note writes the stored items, not those assumed to be done. That is why both exercises are
  // unticked again once the form is closed.
  run.note({ comments: 'Easy' })
  expect(ticks(run.items)).toEqual([true, true])
  run.finishing = false
  expect(ticks(run.items)).toEqual([false, false])
  run.moveToForm()
  // The client has not done what the coach adds only now.
  current.value = simpleWith(addExercise(planned, { _id: 'press', name: 'Press' }))
  // The assumption was made when the form had two exercises. It is laid over the new plan of
  // three, so the added one stays undone, and only now is it stored.
  expect(ticks(run.handOver().items)).toEqual([true, true, false])

  // Unticking both exercises leaves a result in which nothing is done, which `handOver` sends as
  // it is.
  run.toggle(0)
  run.toggle(1)
  const sent = run.handOver()
  current.value = simpleWith(sent.items, true)
  run.markArrived(sent)
  run.finishing = false
  // The result says that nothing was done, and a correction of something else must not change that.
  run.begin()
  // The form would again assume that all is done, but `items` ignores this for a completed task.
  run.moveToForm()
  expect(ticks(run.items)).toEqual([false, false, false])
})

// Each row has the minutes of its entries, then that of finishing, and last the minutes expected.
// An hour or more without an entry cuts the time off: 50 - 10 = 40 stays below it, 165 - 45 = 120
// does not. Without entries, the time runs from the start at 0.
test.each([
  ['is finished 40 minutes after its only entry', [10, 50], 50],
  ['is finished at home, two hours after its last entry', [45, 165], 45],
  ['has no entries', [75], 75],
])('the time of a workout that %s is that of the training', (_how, minutes, taken) => {
  vi.useFakeTimers({ now: 0, toFake: ['Date'] })
  // Time is taken only for a client; for the team it would stay undefined.
  const account = vi.spyOn(Users, 'get').mockReturnValue({ roles: ['client'] } as Account)
  onTestFinished(() => {
    vi.useRealTimers()
    account.mockRestore()
  })
  const { run } = opened()
  const [finished, ...entries] = minutes.toReversed()
  for (const minute of entries) {
    vi.setSystemTime(minute * 60_000)
    run.type(first, { reps: '8' })
  }
  vi.setSystemTime(finished! * 60_000)
  run.moveToForm()
  expect(run.summary.time).toEqual(timeSpent(taken * 60_000))

  run.handOver()
  // The time must come from what was sent. Taken anew in the first row, it would be 10 minutes, as
  // minute 80 is 70 minutes after the last entry.
  vi.setSystemTime((finished! + 30) * 60_000)
  run.moveToForm()
  expect(run.summary.time).toEqual(timeSpent(taken * 60_000))
})
