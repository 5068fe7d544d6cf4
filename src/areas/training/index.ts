export { openExercise } from './exercises/openExercise'
export { openVideoSession } from './videos/openVideoSession'
export { openCardioEditor, type CardioDestination } from './cardio/openCardioEditor'
