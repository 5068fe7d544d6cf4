export default {
  modals: {
    workoutCalculator: {
      BTNCALCULATE: 'Calculate',
      FORMULA: 'An estimate by Brzycki’s formula, best up to 10 repetitions.',
      INFO: 'From one set, estimate the most that can be lifted once.',
      NODATA: 'Enter a weight and up to 36 repetitions.',
      OF: 'of',
      PERCENTAGE: 'Percentages',
      REP: 'RM',
      REPETICIONES: 'Repetitions',
      RM: 'RM',
      TITLE: '1RM calculator',
      WEIGHT: 'Weight',
    },
  },
}
