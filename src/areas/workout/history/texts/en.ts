/**
 * English texts for the history of exercises and cardio activities. The nesting is part of the
 * key: `series.ts` asks for `clients.cardioHistory.MAXDISTANCESHORT`, so moving an entry to
 * another group breaks the lookup. `REPSMINUS` is lower-case because it follows a number, as in “8
 * reps”.
 */
export default {
  clients: {
    cardioHistory: {
      EARLIER: 'Earlier months',
      EMPTY: 'This activity has no results for this month',
      HISTORYCARDIO: 'Cardio history',
      LATER: 'Later months',
      MAXCALORIESSHORT: 'Calories',
      MAXDISTANCESHORT: 'Distance',
      MAXTIMESHORT: 'Time',
      MONTH: 'Month',
      trend: {
        down: 'Less than last time',
        level: 'No change',
        up: 'More than last time',
      },
    },
    clientside: {
      EXCERCISEHISTORY: 'Exercise history',
    },
  },
  generalwords: {
    MAXIMUM_WEIGHT: 'Heaviest weight',
  },
  library: {
    activity: {
      cardios: {
        HISTORY: 'History',
      },
    },
  },
  modals: {
    basicvieworkout: {
      FULL_WORKOUT: 'View the whole workout',
      RESULTSNOTFOUND: 'No results for this month',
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
