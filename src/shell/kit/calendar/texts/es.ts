/*
 * The calendar's Spanish texts, which `satisfies` checks against the type of the English ones.
 * `__count__` is a placeholder and keeps its spelling in each language.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  dashboard: { calendar: { ALLDAY: 'Todo el día' }, nexttasks: { ALLDAY: 'Todo el día' } },
  generalwords: { VIEW: 'Vista' },
  library: { createprogram: { WEEK: 'Semana', DAY: 'Día', LIST: 'Lista' } },
  profileprof: { edit: { MONTH: 'Mes' } },
  kit: {
    calendar: {
      TODAY: 'Hoy',
      PREVIOUS: 'Anterior',
      NEXT: 'Siguiente',
      CHOOSE_MONTH: 'Ir a otro mes',
      MORE: 'Mostrar __count__ más',
      EMPTY: 'No hay nada planificado este mes.',
      TIMED: 'Con hora',
    },
  },
} satisfies Texts<typeof en>
