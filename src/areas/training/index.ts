export { openExercise } from './exercises/openExercise'
export { openVideoSession } from './videos/openVideoSession'
export { openCardioEditor, type CardioDestination } from './cardio/openCardioEditor'
export { exerciseImage, type Pictured } from './exerciseImage'
export { exerciseName, useExerciseNames } from './exerciseNames'
export { addToLibrary, workoutDrafts, type WorkoutDestination } from './workouts/destination'
export {
  openLibraryWorkout,
  openWorkoutEditor,
  printWorkout,
  saveWorkoutAsNew,
  viewWorkout,
  workoutMarkup,
} from './workouts/openWorkout'
export { default as SearchWorkout } from './workouts/searchWorkout.vue'
export { default as CardioChoice } from './cardio/cardioChoice.vue'
export { default as VideoChoice } from './videos/videoChoice.vue'
export { cardioImage } from './cardio/cardioLooks'
export { default as ItemPicture } from './itemPicture.vue'
export { shownItem, shownMember, supersetHeading, type ShownExercise } from './workouts/views/shownExercise'
export { default as CalculatorButton } from './calculator/calculatorButton.vue'
