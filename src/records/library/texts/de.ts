/**
 * German words for copying; `copyName` appends `COPY_ENDING`, as in "Plan - Kopie".
 */
export default { library: { activity: { workouts: { COPY: 'kopieren', COPY_ENDING: 'Kopie' } } } }
