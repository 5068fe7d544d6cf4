export * from './workoutItems'
export * from './workouts'
export * from './oneRepMax'
