/**
 * German texts of the one-repetition calculator. The English and Spanish files have the same keys,
 * so a key added here is needed there too.
 */
export default {
  modals: {
    workoutCalculator: {
      BTNCALCULATE: 'Berechnen',
      FORMULA: 'Eine Schätzung nach Brzycki, am genauesten bis 10 Wiederholungen.',
      INFO: 'Schätze aus einem Satz das Höchstgewicht für eine Wiederholung.',
      NODATA: 'Gib ein Gewicht und bis zu 36 Wiederholungen ein.',
      OF: 'von',
      PERCENTAGE: 'Prozente',
      REP: 'Wdh.',
      REPETICIONES: 'Wiederholungen',
      RM: 'RM',
      TITLE: '1RM-Rechner',
      WEIGHT: 'Gewicht',
    },
  },
}
