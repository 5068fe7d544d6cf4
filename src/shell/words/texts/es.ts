/**
 * Spanish wordings under the same paths as the other languages. `termsWords` puts a renewal into
 * `__price__`, which gives "la primera vez y después 49.90€ al mes". The amount of the first
 * payment comes before it, so the phrase starts in lower case.
 */
export default {
  generalwords: {
    EUROS: 'Euros',
    POUNDS: 'Libras esterlinas',
    DOLLARS: 'Dólares estadounidenses',
    MXDOLLARS: 'Pesos mexicanos',
    CLDOLLARS: 'Pesos chilenos',
    AUDDOLLARS: 'Dólares australianos',
    COPDOLLARS: 'Pesos colombianos',
    CHFDOLLARS: 'Francos suizos',
  },
  clients: {
    managesubs: { MONTHS: 'cada __number__ meses' },
    clientside: {
      FIRSTMONTHAND: 'la primera vez y después __price__',
      evolution: {
        METRIC_EXISTS: 'Ya hay una métrica con este nombre.',
        EVOLUTIONAMES: {
          nfdskjnfds83: 'Peso',
        },
      },
    },
  },
  dashboard: {
    topnavbar: {
      DAYSOFPROOFSIMPLE: '__count__ día de prueba gratis',
      DAYSOFPROOFSIMPLE_plural: '__count__ días de prueba gratis',
    },
  },
  modals: { newclient: { EACHMONTHS: 'al mes' } },
}
