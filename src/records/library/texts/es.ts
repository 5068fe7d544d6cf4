/**
 * Spanish words for copying; `copyName` appends `COPY_ENDING`, as in "Plan - copia".
 */
export default { library: { activity: { workouts: { COPY: 'copia', COPY_ENDING: 'copia' } } } }
