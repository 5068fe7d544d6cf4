/*
 * Times the lists on a coach's home page with 2000 clients and 200,000 tasks. Filling the store
 * varies plans, birthdays and completed tasks by the client's place, so that the different lists
 * have something to find and something to leave out. Each list is then asked for nine times in a
 * row through one page, and its median becomes a row.
 */
import { reportTask } from '@backend/areas/dashboard/recentActivity/entries'
import { keepBirthdays } from '@backend/areas/planning/birthdays'
import { dayMs, type Context } from '@backend/engine'
import { addStaff, startTestBackend } from '@backend/testing'
import { median, shown, timed, type Row } from './measure'

const [clients, tasksEach] = [2000, 100]

/**
 * Each client trains every third day. For every fourth client the planning has run out, and every fifth is leaving.
 */
function fill(context: Context): void {
  const { store, now } = context
  const inDays = (days: number) => new Date(now.getTime() + days * dayMs)
  addStaff(context, 'coach')
  for (let place = 0; place < clients; place++) {
    // The remainders spread the clients evenly: plans end between 30 days ago and 30 days ahead,
    // and compliance runs from 0 to 100. The factor in the name mixes the order, as client 1 is
    // called Client 1919. Days beyond January roll on into later months, so birthdays fall all
    // through the year.
    const clientId = store.Clients.insert({
      createdAt: now,
      personalData: {
        ...{ name: `Client ${(place * 7919) % clients}`, surname: 'Smith', email: `${place}@bench.test` },
        services: place % 2 ? ['Entrenamiento'] : ['Entrenamiento', 'Nutrición'],
        birthdate: new Date(Date.UTC(1990, 0, place)),
      },
      subscriptionData: {
        ...{ professionalId: 'coach', status: 'active', compliance: { week: 50, month: place % 101 } },
        ...{ cancel_at_period_end: place % 5 === 0, current_period_end: inDays((place % 61) - 30) },
      },
    })
    // Needs the id from the insert, so it can only follow it.
    keepBirthdays(context, clientId)
    for (let turn = 0; turn < tasksEach; turn++) {
      // Goes back in time from the latest task: a client at place 1 has tasks from day 30 down to
      // day -267, one at place 4 from day -1 down to -298, with nothing ahead.
      const day = (place % 4 ? 30 : -1) - 3 * turn
      const task = {
        ...{ _id: context.newId(), clientId, professionalId: 'coach', title: 'Run', date: inDays(day) },
        ...{ completed: day < 0 && turn % 4 > 0, removed: false, createdAt: now, updatedAt: now },
        type: 'cardio' as const,
      }
      store.CalEvents.insert(task)
      // Reported as if it were the task's own day, otherwise the activities of three months would
      // all bear the present time. Of the past tasks three in four are completed: turn 11 at place
      // 1 is day -3 and counts, turn 12 is day -6 and does not.
      if (task.completed && day > -90) reportTask({ ...context, now: task.date }, task)
    }
  }
}

export async function professionalHomeRows(): Promise<Row[]> {
  const backend = await startTestBackend(fill)
  try {
    const coach = await backend.open('coach')
    const page = { skip: 0, limit: 40 }
    // Returns a function and asks nothing yet, so that the call starts inside `timed` like the
    // others in the list.
    const activity = (search: string) => () =>
      coach.call('getRecentTasks', { filters: { clients: 'allClients', types: [] }, search, ...page })
    const lists = {
      'recent activity': activity(''),
      'a search in it': activity('client 17'),
      'next tasks': () => coach.call('professionalTasks', { liveSessions: true, birthdateEvents: true }, 40),
      'without planning': () => coach.call('getClientsWithoutPlanning', page, {}),
      compliance: () => coach.call('getClientsPendingActivities', -1, page),
      'plans about to end': () => coach.call('getDueDatesClientStatus', page),
      'ended plans': () => coach.call('getEndSubsClientStatus', page),
    }
    const rows: Row[] = []
    for (const [name, ask] of Object.entries(lists)) {
      const times: number[] = []
      // One after another, so that no call waits for a different one of the nine.
      for (let run = 0; run < 9; run++) times.push(await timed(ask))
      rows.push({
        name: `Home with ${clients} clients and ${clients * tasksEach} tasks: ${name}`,
        result: shown(median(times)),
      })
    }
    return rows
  } finally {
    await backend.stop()
  }
}
