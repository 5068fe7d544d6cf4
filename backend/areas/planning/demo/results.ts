/*
 * Makes up the results of a demo's finished workouts and cardio sessions. Everything derives from
 * the occasion: its luck picks remarks, ratings, durations and skipped exercises, and its strength
 * scales weights and distances. No random number is drawn, so the same occasion gives the same
 * result.
 */
import type { CardioResult, TaskWorkout } from '@/records/planning'
import { countOf, libraryIdOf, modeOf, type SetResult, type WorkoutItem } from '@/records/training'
import { timeSpent, workoutCompliance } from '@/records/workout'

/** One occasion on which somebody trains. */
export interface Occasion {
  date: Date
  /** From 0 to 1, the same in every new demo. */
  luck: number
  /** 1 for an ordinary client; it grows over the weeks. */
  strength: number
}

/** Kilograms by a word in the exercise's id; the others are done with the body's own weight. */
const loads: [RegExp, number][] = [
  [/leg-press/, 90],
  [/goblet|kettlebell/, 16],
  [/deadlift|hip-thrust|back-squat/, 55],
  [/dumbbell|biceps|triceps|lateral|lunge|split/, 10],
  [/bench|barbell|cable|pulldown|leg-(curl|extension)|press/, 32],
]

const remarks = [
  'Muy bien hoy, podría subir algo de peso.',
  'La última serie me costó bastante.',
  'Felt strong today!',
  'Dormí poco y se ha notado.',
  'Sin molestias en la espalda.',
]

const exerciseRemarks = ['Me ha costado mantener la técnica al final.', 'Could I try more weight next time?']

export function doneWorkout(workout: TaskWorkout, occasion: Occasion): TaskWorkout {
  const { date, luck } = occasion
  // In other modes this helper returns false, and spreading false adds nothing, so those exercises
  // are completed without sets.
  const withSets = modeOf(workout) === 'standard'
  const result = (id: string, count: number | string, target: string) =>
    withSets && { result: { sets: setsOf(id, countOf(count), target, occasion) } }
  const work: WorkoutItem[] = workout.exercises.filter(({ type }) => type === 'simple' || type === 'superset')
  // Now and then the time runs out.
  const skipped = luck < 0.2 ? work.at(-1) : undefined
  // It can't be the skipped exercise, as that needs a luck under 0.2. If the first item is a
  // superset, no comment is stored.
  const commented = luck > 0.8 ? work[0] : undefined
  // Comments are left from 0.8 upwards, and from 0.92 they are still unread.
  const comment = { comment: exerciseRemarks[Math.floor(luck * 100) % 2]!, date, readed: luck < 0.92 }

  const exercises = workout.exercises.map((item): WorkoutItem => {
    // Compared by identity, so the item must come from the same array as the work above.
    if (item === skipped || item.type === 'rest') return item
    const status = 'completed'
    if (item.type === 'block') return { ...item, status }
    if (item.type === 'simple')
      return {
        ...item,
        status,
        ...result(item.exerciseId, item.sets, item.target),
        ...(item === commented && { comment }),
      }
    const supersetExercises = item.supersetExercises.map((member) => ({
      ...member,
      ...result(member.supersetExerciseId, item.rounds, member.supersetTarget),
    }))
    return { ...item, status, supersetExercises }
  })
  // Five exercises and a luck of 0.5 make 7 × 5 + 6 = 41 minutes.
  const resultGeneral = {
    ...feedback(luck),
    time: timeOf(7 * work.length + 12 * luck),
    dateCompleted: calendarDay(date),
    compliance: workoutCompliance(exercises),
  }
  return { ...workout, exercises, images: [], resultGeneral }
}

function setsOf(id: string, count: number, target: string, { strength }: Occasion): SetResult[] {
  // The first match wins, so the order of the table matters: a dumbbell bench press gets 10 kg,
  // not the 32 of a bench.
  const load = loads.find(([words]) => words.test(libraryIdOf(id)))?.[1]
  // A range gives its lower end, '8-12' becoming 8; a target without a leading number counts as
  // 10.
  const reps = Number.parseInt(target) || 10
  // From three sets up the last one falls a repetition short: 10, 10, 9. Weights go in steps of
  // 2.5 kg, so 55 at a strength of 0.9 is 49.5 and becomes 50.
  return Array.from({ length: count }, (_, set) => ({
    reps: String(set > 1 && set === count - 1 ? reps - 1 : reps),
    weight: load ? String(Math.round((load * strength) / 2.5) * 2.5) : '0',
  }))
}

/** With a speed, in kilometres an hour, it has a distance too. */
export function doneCardio(
  { date, luck, strength }: Occasion,
  planned: number,
  speed?: number,
): CardioResult {
  // Between 95 and 115 per cent of the plan.
  const minutes = planned * (0.95 + luck / 5)
  // Strength counts for only 30 per cent here. At 9.5 km/h, 42 minutes and a strength of 1 make
  // 6.65 km.
  const distance = speed && Math.round(((speed * minutes) / 60) * (0.7 + strength * 0.3) * 100) / 100
  return {
    ...feedback(luck),
    target: {
      time: timeOf(minutes),
      calories: Math.round(minutes * (speed ? 8 : 4)),
      ...(distance && { distance }),
      dateCompleted: date,
    },
  }
}

function feedback(luck: number) {
  // A luck of 0.5 gives 500: no remark, as 500 % 23 is 17 and there are five, an effort of 5 and a
  // rate of 4.
  const mood = Math.floor(luck * 1000)
  return {
    comments: remarks[mood % 23] ?? '',
    rpe: String(5 + (mood % 5)),
    rate: 5 - Math.floor((mood % 7) / 3),
  }
}

const timeOf = (minutes: number) => timeSpent(minutes * 60_000)

/** Checks and photos carry a day, not a moment. */
export const calendarDay = (date: Date) =>
  new Date(Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()))
