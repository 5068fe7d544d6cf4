/**
 * Spanish texts of the calculator. The limits of 10 and 36 repetitions are written into the
 * sentences, so a change to them has to be made in each language.
 */
export default {
  modals: {
    workoutCalculator: {
      BTNCALCULATE: 'Calcular',
      FORMULA: 'Estimación con la fórmula de Brzycki, más fiable hasta 10 repeticiones.',
      INFO: 'Calcula, a partir de una sola serie, el peso máximo que se puede levantar una vez.',
      NODATA: 'Escribe un peso y hasta 36 repeticiones.',
      OF: 'de',
      PERCENTAGE: 'Porcentajes',
      REP: 'rep.',
      REPETICIONES: 'Repeticiones',
      RM: 'RM',
      TITLE: 'Calculadora de 1RM',
      WEIGHT: 'Peso',
    },
  },
}
