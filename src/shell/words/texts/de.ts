/**
 * German wordings, which `t` finds by their dotted path. Names between double underscores are
 * filled from the parameters, so they must match what callers such as `periodText` pass. The
 * `_plural` entry serves counts other than one: "7 Tage kostenlos testen".
 */
export default {
  generalwords: {
    EUROS: 'Euro',
    POUNDS: 'Britische Pfund',
    DOLLARS: 'US-Dollar',
    MXDOLLARS: 'Mexikanische Pesos',
    CLDOLLARS: 'Chilenische Pesos',
    AUDDOLLARS: 'Australische Dollar',
    COPDOLLARS: 'Kolumbianische Pesos',
    CHFDOLLARS: 'Schweizer Franken',
  },
  clients: {
    managesubs: { MONTHS: 'alle __number__ Monate' },
    clientside: {
      FIRSTMONTHAND: 'beim ersten Mal, danach __price__',
      evolution: {
        METRIC_EXISTS: 'Eine Messgröße mit diesem Namen gibt es schon.',
        EVOLUTIONAMES: {
          nfdskjnfds83: 'Gewicht',
        },
      },
    },
  },
  dashboard: {
    topnavbar: {
      DAYSOFPROOFSIMPLE: '__count__ Tag kostenlos testen',
      DAYSOFPROOFSIMPLE_plural: '__count__ Tage kostenlos testen',
    },
  },
  modals: { newclient: { EACHMONTHS: 'pro Monat' } },
}
