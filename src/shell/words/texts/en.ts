/**
 * English wordings under the same paths as the German and Spanish ones. Both trial entries read
 * alike because "7-day free trial" doesn't change with the number. `periodText` takes "a month"
 * for a period of 1 and "every 3 months" for 3.
 */
export default {
  generalwords: {
    EUROS: 'Euros',
    POUNDS: 'Pounds sterling',
    DOLLARS: 'US dollars',
    MXDOLLARS: 'Mexican pesos',
    CLDOLLARS: 'Chilean pesos',
    AUDDOLLARS: 'Australian dollars',
    COPDOLLARS: 'Colombian pesos',
    CHFDOLLARS: 'Swiss francs',
  },
  clients: {
    managesubs: { MONTHS: 'every __number__ months' },
    clientside: {
      FIRSTMONTHAND: 'the first time, then __price__',
      evolution: {
        METRIC_EXISTS: 'There is already a metric with this name.',
        EVOLUTIONAMES: {
          nfdskjnfds83: 'Weight',
        },
      },
    },
  },
  dashboard: {
    topnavbar: {
      DAYSOFPROOFSIMPLE: '__count__-day free trial',
      DAYSOFPROOFSIMPLE_plural: '__count__-day free trial',
    },
  },
  modals: { newclient: { EACHMONTHS: 'a month' } },
}
