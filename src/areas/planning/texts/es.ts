/*
 * Holds a small part of the planning area's Spanish wording, checked against a type derived from
 * the English texts, which are imported for their type only.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  clients: {
    clientside: {
      CARDIO: 'Cardio',
      moreinfo: {
        SESSION: 'Sesión',
      },
    },
  },
  library: {
    nutrition: {
      programs: {
        METRICS: 'Medidas corporales',
        PROGRESSPHOTO: 'Fotos de progreso',
      },
    },
  },
  modals: {
    newevent: {
      MESSAGEPROGRAM: 'Mensaje programado',
    },
  },
} satisfies Texts<typeof en>
