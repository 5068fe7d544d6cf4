export default { library: { activity: { workouts: { COPY: 'Kopie' } } } }
