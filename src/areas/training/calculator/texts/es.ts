export default {
  modals: {
    workoutCalculator: {
      BTNCALCULATE: 'Calcular',
      FORMULA: 'Estimación con la fórmula de Brzycki, más fiable hasta 10 repeticiones.',
      INFO: 'Estima a partir de una serie el peso máximo para una repetición.',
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
