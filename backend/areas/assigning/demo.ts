import type { Client } from '@/records'
import { dayIn, zoneOf, type CalendarEvent } from '@/records/planning'
import { doneCardio, doneWorkout } from '@backend/areas/planning/demo/results'
import { changeEachTask } from '@backend/areas/planning/writing'
import type { Demo } from '@backend/demo'
import { placeProgram } from './programs'

/** By the client's place in his team's list: the program, and in how many weeks from this one it begins. */
const ofCoach: [place: number, program: string, week: number][] = [
  [1, 'Fuerza en 12 semanas', -3],
  [2, 'Tus primeros 10 km', -1],
  [3, 'Fuerza en 12 semanas', -6],
  [4, 'Primeros pasos', 1],
]

/** Programs that are under way, or about to begin. They take the place of these clients' usual weeks. */
export function fillAssignedPrograms(demo: Demo): void {
  const { store, teams, day, now } = demo
  const monday = (week: number) => day(7 * week - ((now.getDay() + 6) % 7))
  const give = (leader: { _id: string }, place: number, which: { name?: string }, week: number) => {
    const client = store.Clients.find({ 'subscriptionData.professionalId': leader._id })[place]!
    const program = store.Programs.findOne({ team: leader._id, ...which })!
    placeProgram(
      demo,
      program._id,
      [client._id],
      dayIn(zoneOf(store.Professionals.get(leader._id)), monday(week)),
    )
    doSoFar(demo, client)
  }
  for (const [place, name, week] of ofCoach) give(teams.coach, place, { name }, week)
  give(teams.rival, 1, {}, -1)
}

function doSoFar(demo: Demo, { _id: clientId }: Client): void {
  const past = demo.store.CalEvents.find({
    clientId,
    programOrigin: { $ne: null },
    date: { $lt: demo.day(0, 0) },
  })
  const done = past.flatMap((task, turn) => {
    const result = resultOf(task, turn)
    return result ? [[task, { ...result, completed: true }] as const] : []
  })
  changeEachTask(demo, new Map(done))
}

/** Now and then a day is missed. */
function resultOf(task: CalendarEvent, turn: number): object | undefined {
  const occasion = { date: task.date, luck: ((turn * 37) % 100) / 100, strength: 1 + turn / 200 }
  if (task.type === 'programMsg') return {}
  if (turn % 7 === 5) return undefined
  if (task.type === 'workout') return { workout: doneWorkout(task.workout, occasion) }
  if (task.type === 'cardio') return { resultCardio: doneCardio(occasion, 35, 9) }
  return task.type === 'videoSession' ? { resultCardio: doneCardio(occasion, 15) } : undefined
}
