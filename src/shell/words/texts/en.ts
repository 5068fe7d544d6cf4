export default {
  clients: {
    managesubs: { MONTHS: 'every __number__ months' },
    clientside: {
      FIRSTMONTHAND: 'the first time, then',
      evolution: {
        EVOLUTIONAMES: {
          nfdskjnfds83: 'Weight',
        },
      },
    },
  },
  dashboard: {
    topnavbar: {
      DAYSOFPROOFSIMPLE: '__count__ day free to try',
      DAYSOFPROOFSIMPLE_plural: '__count__ days free to try',
    },
  },
  modals: { newclient: { EACHMONTHS: 'a month' } },
}
