/*
 * Times how fast a year of one exercise is gathered from a client's long history. The store is
 * filled with 2000 completed workouts, one a day, and a coach's page then asks for the twelve
 * months of 2024 at once. One measurement covers all twelve answers, and the row shows the median
 * of nine such measurements.
 */
import { addExercise } from '@/records/training'
import { withSet } from '@/records/workout'
import type { Context } from '@backend/engine'
import { addStaff, startTestBackend } from '@backend/testing'
import { median, shown, timed, type Row } from './measure'
import { day, task } from './size/tasks'

const number = 2000
const year = 2024

const names = ['back-squat', ...Array.from({ length: 7 }, (_, i) => `other-${i}`)]
/**
 * Each name is added to an empty list of its own, and the results are joined into one workout of
 * eight exercises.
 */
const planned = names.flatMap((_id) => addExercise([], { _id, name: _id }))
/**
 * Position 0 is the back squat that is asked for later. The other seven make each workout larger.
 */
const exercises = withSet(planned, { position: 0, set: 0 }, { reps: '10', weight: '60' })

/** One workout a day, up to the end of the year. */
function fill(context: Context): void {
  addStaff(context, 'coach')
  context.store.Clients.insert({
    _id: 'eva',
    createdAt: context.now,
    personalData: { name: 'Eva', surname: '', email: '' },
    subscriptionData: { professionalId: 'coach' },
  })
  for (let ago = 0; ago < number; ago++) {
    // Counts back from noon on 31 December 2024: `ago` 365 is 1 January, and from 366 on the
    // workouts belong to earlier years.
    const done = task('eva', 'coach', new Date(Date.UTC(year, 11, 31, 12) - ago * day))
    context.store.CalEvents.insert({
      ...done,
      completed: true,
      workout: { ...done.workout, exercises },
    } as never)
  }
}

export async function exerciseHistoryRows(): Promise<Row[]> {
  const backend = await startTestBackend(fill)
  try {
    const coach = await backend.open('coach')
    const ask = (month: number) =>
      coach.call('getExerciseMontHistory', 'back-squat', 'eva', new Date(Date.UTC(year, month, 1, 12)), 50)
    async function askYear() {
      const months = await Promise.all(Array.from({ length: 12 }, (_, month) => ask(month)))
      // 2024 is a leap year with one workout a day, so a month cut short or a day given twice
      // changes the sum.
      if (months.flat().length !== 366) throw new Error('The year is not whole.')
    }
    const times: number[] = []
    for (let run = 0; run < 9; run++) times.push(await timed(askYear))
    return [
      {
        name: `A year of one exercise among ${number} tasks, in twelve calls (goal: 50 ms)`,
        result: shown(median(times)),
      },
    ]
  } finally {
    await backend.stop()
  }
}
