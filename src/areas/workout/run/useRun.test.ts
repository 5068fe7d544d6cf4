// @vitest-environment happy-dom
import { mount } from '@vue/test-utils'
import { beforeEach, expect, test } from 'vitest'
import { shallowRef } from 'vue'
import type { TaskOf } from '@/records/planning'
import { addExercise } from '@/records/training'
import { setAt, type SetPlace } from '@/records/workout'
import { connection } from '@/shell/live'
import { provideRun } from './useRun'

connection.userId.value = 'eva'
const exercises = addExercise([], { _id: 'squat', name: 'Squat' })
const task = { _id: 'legs', workout: { name: 'Legs', exercises } } as unknown as TaskOf<'workout'>

/** The workout on a screen, which shows what `current` returns. */
function opened(current = () => task) {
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
  run.markArrived(sent)
  expect([first, second].map((at) => setAt(run.items, at).reps)).toEqual(['8', '9'])
})

test('a set that the coach has ticked without numbers stays ticked when he adds another before the answer', () => {
  const current = shallowRef(task)
  const { run } = opened(() => current.value)
  run.tick(first)
  const sent = run.handOver()
  run.type(second, { reps: '9' })
  current.value = { ...task, completed: true, workout: { ...task.workout, exercises: sent.items } }
  run.markArrived(sent)
  expect(run.isTicked(first)).toBe(true)
  expect(setAt(run.items, second).reps).toBe('9')
})
