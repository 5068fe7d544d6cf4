// @vitest-environment happy-dom
import { mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import type { TaskOf } from '@/records/planning'
import { addExercise } from '@/records/training'
import { setAt } from '@/records/workout'
import { connection } from '@/shell/live'
import { provideRun } from './useRun'

connection.userId.value = 'eva'
const exercises = addExercise([], { _id: 'squat', name: 'Squat' })
const task = { _id: 'legs', workout: { name: 'Legs', exercises } } as unknown as TaskOf<'workout'>

test('a workout that was left while its result was on its way keeps the sets that have arrived', () => {
  let run!: ReturnType<typeof provideRun>
  const screen = mount({
    setup() {
      run = provideRun(() => task)
      return () => null
    },
  })
  const [first, second] = [0, 1].map((set) => ({ position: 0, set }))
  run.begin()
  run.type(first!, { reps: '8' })
  const sent = run.handOver()
  run.type(second!, { reps: '9' })
  run.handOver()
  // From now on, the screen doesn't get the task's new result.
  screen.unmount()
  run.markArrived(sent)
  expect([first!, second!].map((at) => setAt(run.items, at).reps)).toEqual(['8', '9'])
})
