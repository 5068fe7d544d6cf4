/*
 * Measures how long it takes to hand a large program to 500 clients, and how responsive the
 * backend stays meanwhile. One page of the coach starts the job, while a second page keeps asking
 * for a client and notes each wait. The loop ends when the program is no longer busy, and the
 * number of tasks in the store then proves that the job was finished.
 */
import { setTimeout as pause } from 'node:timers/promises'
import { isBusy, type TaskDraft } from '@/records/programs'
import type { Context } from '@backend/engine'
import { startTestBackend } from '@backend/testing'
import { addTeam, itemOfCoach, programOf } from '@backend/testing/programs'
import { shown, timed, type Row } from './measure'

const clients = Array.from({ length: 500 }, (_, place) => `client${place}`)

const exercises = Array.from({ length: 6 }, (_, place) => ({
  type: 'simple',
  id: `item${place}`,
  _id: `exercise${place}`,
  name: `Exercise ${place}`,
  instructions: 'Slowly down, and up again without stopping.',
  sets: 4,
  reps: '10',
  rest: 90,
}))

/**
 * Five tasks a week: three workouts, a run and a message. Twelve weeks make the 60 tasks that the
 * check and the row count on.
 */
const week = [
  ...[1, 3, 5].map((day) => [
    day,
    { type: 'workout', title: 'Strength', workout: { name: 'Strength', exercises } },
  ]),
  [6, { type: 'cardio', title: 'Run', cardioText: '30 minutes' }],
  [7, { type: 'programMsg', title: 'Message', msgText: 'How was your week?', time: '9' }],
] as [number, TaskDraft][]

function fill(context: Context): void {
  addTeam(context, Object.fromEntries(clients.map((id) => [id, {}])))
  // Days are counted through the whole program from 1: day 3 of the second week is 7 * 1 + 3 = 10,
  // and the last day is 84.
  const tasks = Array.from({ length: 12 }, (_, weeks) =>
    week.map(([day, task]): [number, TaskDraft] => [7 * weeks + day, task]),
  )
  context.store.Programs.insert({ _id: 'base', ...itemOfCoach(context.now), ...programOf(12, tasks.flat()) })
}

/** The time from the call until the last client has the program, while another page keeps calling the backend. */
export async function handingOutRows(): Promise<Row[]> {
  const backend = await startTestBackend(fill)
  try {
    const { Programs, CalEvents } = backend.service.records
    const [coach, other] = [await backend.open('coach'), await backend.open('coach')]
    const waits: number[] = []
    const all = await timed(async () => {
      // Not awaited here, so that the other page's first call already competes with it.
      const call = coach.call('assignMassiveEvents', {
        typeEvent: 'programme',
        event: { _id: 'base' },
        selectedClients: [],
        allClientsCheck: true,
        filterTags: { tags: [], andOr: 'or' },
        dateObject: new Date(),
      })
      do {
        waits.push(await timed(() => other.call('getClientById', { clientId: 'client0' })))
        // The first pass also waits for the call's own answer, so `isBusy` is not asked before the
        // call has returned, and a refused call ends the measurement. Later passes only take the
        // pause, which lets the backend go on.
        await Promise.all([call, pause(1)])
      } while (isBusy(Programs.get('base')!))
    })
    // 60 tasks for 500 clients are 30,000. A job that ended early would otherwise look fast.
    if (CalEvents.count({}) !== 60 * clients.length) throw new Error('Not everybody has got the program.')
    return [
      { name: 'A program of 12 weeks and 60 tasks reaches 500 clients (goal 3 s)', result: shown(all) },
      {
        name: 'The longest that another call waits meanwhile (goal 100 ms)',
        result: shown(Math.max(...waits)),
      },
    ]
  } finally {
    await backend.stop()
  }
}
