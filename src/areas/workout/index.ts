/*
 * Gathers what other areas may use of the workouts: opening and starting them, their comments, and
 * the fields of a result.
 */
import { lazyPart } from '@/shell/waiting/lazyPart'

export { openCardioHistory, openCompletedWorkout, openExerciseHistory } from './open'
export { default as SeeExerciseComment } from './comments/seeExerciseComment.vue'
export { repeatInChat } from './finishing/feedback'
export { runStartedAt } from './run/storedRun'
export { startWorkout } from './startWorkout'

/** The fields of a result, for every kind of task. */
export { default as EffortScale } from './result/effortScale.vue'
/**
 * Goes through `lazyPart`, unlike its neighbours, which are loaded together with this module.
 */
export const ResultPhotos = lazyPart(() => import('./result/resultPhotos.vue'))
export { default as StarRating } from './result/starRating.vue'
export { default as TimeFields } from './result/timeFields.vue'
export { default as ShareChoice } from './finishing/shareChoice.vue'
