/**
 * Holds the English names for kinds of calendar entries; the German texts are checked against the
 * type of this object.
 */
export default {
  clients: {
    clientside: {
      CARDIO: 'Cardio',
      moreinfo: {
        SESSION: 'Session',
      },
    },
  },
  library: {
    nutrition: {
      programs: {
        METRICS: 'Body measurements',
        PROGRESSPHOTO: 'Progress photos',
      },
    },
  },
  modals: {
    newevent: {
      MESSAGEPROGRAM: 'Scheduled message',
    },
  },
}
