export default { library: { activity: { workouts: { COPY: 'copia' } } } }
