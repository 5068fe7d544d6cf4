/**
 * Spanish texts for the history of exercises and cardio activities. The three entries of `trend`
 * compare a value with the previous one and belong together. `EMPTY` speaks of a cardio activity
 * and `RESULTSNOTFOUND` of results in general, so the two aren't interchangeable. `REPSMINUS`
 * follows a number, as in “8 reps”.
 */
export default {
  clients: {
    cardioHistory: {
      EARLIER: 'Meses anteriores',
      EMPTY: 'Aún no hay registros de este cardio en este mes',
      HISTORYCARDIO: 'Historial de cardio',
      LATER: 'Meses posteriores',
      MAXCALORIESSHORT: 'Calorías',
      MAXDISTANCESHORT: 'Distancia',
      MAXTIMESHORT: 'Tiempo',
      MONTH: 'Mes',
      trend: {
        down: 'Menos que la vez anterior',
        level: 'Sin cambios',
        up: 'Más que la vez anterior',
      },
    },
    clientside: {
      EXCERCISEHISTORY: 'Historial del ejercicio',
    },
  },
  generalwords: {
    MAXIMUM_WEIGHT: 'Peso máximo',
  },
  library: {
    activity: {
      cardios: {
        HISTORY: 'Historial',
      },
    },
  },
  modals: {
    basicvieworkout: {
      FULL_WORKOUT: 'Ver el entrenamiento completo',
      RESULTSNOTFOUND: 'No hay resultados en este mes',
    },
    viewworkout: {
      REPSMINUS: 'reps',
    },
  },
  payments: {
    general: {
      TOTAL: 'Total',
    },
  },
}
