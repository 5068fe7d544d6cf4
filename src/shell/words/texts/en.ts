export default {
  clients: {
    managesubs: { MONTHS: 'every __number__ months' },
    clientside: {
      FIRSTMONTHAND: 'the first time, then __price__',
      evolution: {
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
