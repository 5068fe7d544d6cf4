/** How the clients with a tag train. Workouts and videos are named as in the demo's library. */
export interface Habit {
  /**
   * Planned in turn, in this order. A name the library lacks is replaced by the library's first
   * workout.
   */
  workouts: string[]
  /**
   * The id is that of a library activity and must exist there. The speed is in kilometres an hour
   * and yields the distance.
   */
  cardio: { id: string; objective: string; minutes: number; speed: number }
  /**
   * If the team has no video of this name, the video days stay empty.
   */
  video: string
}

const run = {
  id: 'cardio-running',
  objective: '40 minutos a un ritmo al que puedas hablar.',
  minutes: 40,
  speed: 9.5,
}
const walk = { id: 'cardio-walking', objective: '45 minutos a paso ligero.', minutes: 45, speed: 5.4 }
const ride = { id: 'cardio-cycling', objective: 'Una hora suave, en llano.', minutes: 60, speed: 21 }
const mobility = 'Movilidad de cadera en 15 minutos'

const habits: Record<string, Habit> = {
  fuerza: {
    workouts: ['Día de pierna', 'Torso: empuje', 'Glúteo y femoral', 'Torso: tirón'],
    cardio: run,
    video: mobility,
  },
  running: { workouts: ['Fuerza para corredores'], cardio: run, video: 'Calentamiento antes de correr' },
  postparto: { workouts: ['Vuelta tras el parto', 'Espalda sana'], cardio: walk, video: mobility },
  'espalda sana': { workouts: ['Espalda sana', 'Movilidad de mañana'], cardio: walk, video: mobility },
  online: { workouts: ['En casa sin material'], cardio: ride, video: 'Kettlebell para empezar' },
  'grupo mañanas': { workouts: ['Circuito del grupo de mañanas'], cardio: walk, video: mobility },
}

const beginner: Habit = { workouts: ['Cuerpo completo: iniciación'], cardio: ride, video: mobility }

/**
 * Only the first tag counts: ['running', 'vip'] trains as a runner, but ['vip', 'running'] falls
 * back to the beginner's habit, as 'vip' has none.
 */
export const habitOf = (tags: string[] = []): Habit => habits[tags[0] ?? ''] ?? beginner
