export { default as ExercisePickerDialog } from './exercisePickerDialog.vue'
export { default as LibraryExerciseWorkouts } from './libraryExerciseWorkouts.vue'
export { openExercise } from './openExercise'
