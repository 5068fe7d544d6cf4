/** What stands in a workout: a single exercise, or several in a superset. */
export interface WorkoutItem {
  id?: string
  type: string
  exerciseId?: string
  rounds?: number | string
  [field: string]: unknown
}

/**
 * An exercise may come several times in a workout: the first keeps the id of the library's exercise, the others get
 * "_1", "_2" … after it.
 */
export function formatWorkoutExercisesIds(items: readonly WorkoutItem[]): WorkoutItem[] {
  const seen = new Map<string, number>()
  return items.map((item) => {
    if (item.type !== 'simple' || !item.exerciseId) return item
    const times = seen.get(item.exerciseId) ?? 0
    seen.set(item.exerciseId, times + 1)
    const id = item.id?.split('_')[0]
    return { ...item, id: times > 0 ? `${id}_${times}` : id }
  })
}

/** Supersets have whole rounds. */
export function sanitizeRoundsNumber(workout: { exercises: WorkoutItem[] }): WorkoutItem[] {
  for (const exercise of workout.exercises) {
    if (exercise.type !== 'superset' || Number.isInteger(Number(exercise.rounds))) continue
    const whole = Number.parseInt(String(exercise.rounds), 10)
    if (!Number.isNaN(whole)) exercise.rounds = whole
  }
  return workout.exercises
}
