/**
 * English words for copying; `copyName` appends `COPY_ENDING`, as in "Plan - copy".
 */
export default { library: { activity: { workouts: { COPY: 'copy', COPY_ENDING: 'copy' } } } }
