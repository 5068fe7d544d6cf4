import type { Texts } from '@/texts'
import type en from './en'

export default {
  kit: {
    calendar: {
      TODAY: 'Hoy',
      PREVIOUS: 'Anterior',
      NEXT: 'Siguiente',
      VIEW: 'Vista',
      MONTH: 'Mes',
      WEEK: 'Semana',
      DAY: 'Día',
      LIST: 'Lista',
      ALL_DAY: 'Todo el día',
      MORE: 'Mostrar __count__ más',
      EMPTY: 'No hay nada planificado este mes.',
    },
  },
} satisfies Texts<typeof en>
