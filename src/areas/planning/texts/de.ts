/*
 * Holds the German names for kinds of calendar entries, such as measurements or a scheduled
 * message, spread over the branches where they are looked up.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  clients: {
    clientside: {
      CARDIO: 'Cardio',
      moreinfo: {
        SESSION: 'Einheit',
      },
    },
  },
  library: {
    nutrition: {
      programs: {
        METRICS: 'Messungen',
        PROGRESSPHOTO: 'Fortschrittsfotos',
      },
    },
  },
  modals: {
    newevent: {
      MESSAGEPROGRAM: 'Geplante Nachricht',
    },
  },
} satisfies Texts<typeof en>
