export * from './workoutItems'
export * from './workouts'
