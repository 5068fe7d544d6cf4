export default { library: { activity: { workouts: { COPY: 'copy' } } } }
