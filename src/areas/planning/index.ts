export { kindOf } from './kinds'
export { previewWorkout } from './viewer/open'
