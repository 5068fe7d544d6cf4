/**
 * German texts for the history of exercises and cardio activities. `series.ts` takes the slide
 * titles from here, such as `MAXTIMESHORT` and `MAXIMUM_WEIGHT`, so they should stay short.
 * `REPSMINUS` is put after a number, as in “8 Wdh.”, and is therefore an abbreviation that fits
 * one or several.
 */
export default {
  clients: {
    cardioHistory: {
      EARLIER: 'Frühere Monate',
      EMPTY: 'In diesem Monat gibt es noch keine Einträge zu dieser Aktivität',
      HISTORYCARDIO: 'Cardio-Verlauf',
      LATER: 'Spätere Monate',
      MAXCALORIESSHORT: 'Kalorien',
      MAXDISTANCESHORT: 'Strecke',
      MAXTIMESHORT: 'Zeit',
      MONTH: 'Monat',
      trend: {
        down: 'Weniger als beim letzten Mal',
        level: 'Unverändert',
        up: 'Mehr als beim letzten Mal',
      },
    },
    clientside: {
      EXCERCISEHISTORY: 'Übungsverlauf',
    },
  },
  generalwords: {
    MAXIMUM_WEIGHT: 'Höchstes Gewicht',
  },
  library: {
    activity: {
      cardios: {
        HISTORY: 'Verlauf',
      },
    },
  },
  modals: {
    basicvieworkout: {
      FULL_WORKOUT: 'Ganzes Workout ansehen',
      RESULTSNOTFOUND: 'Keine Ergebnisse in diesem Monat',
    },
    viewworkout: {
      REPSMINUS: 'Wdh.',
    },
  },
  payments: {
    general: {
      TOTAL: 'Gesamt',
    },
  },
}
