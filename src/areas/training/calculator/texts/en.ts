/**
 * English texts of the calculator. The limit of 36 repetitions comes from Brzycki's formula,
 * weight × 36 / (37 − repetitions), which divides by zero at 37.
 */
export default {
  modals: {
    workoutCalculator: {
      BTNCALCULATE: 'Calculate',
      FORMULA: 'An estimate using Brzycki’s formula, most accurate up to 10 repetitions.',
      INFO: 'Use a single set to estimate the heaviest weight that can be lifted once.',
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
