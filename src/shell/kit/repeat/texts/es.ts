/*
 * Spanish texts for the fields that repeat something on several days, checked by `satisfies`
 * against the type of `en`.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Placeholders such as `__last__` may move within a sentence but not change their names. `WEEKS`
 * and `WEEKS_plural` are two forms of one word, so they are translated together.
 */
export default {
  modals: {
    repeattask: {
      REPEAT: '¿Repetir?',
      EVERY_DAY: 'Todos los días',
      REPEATDAYS: 'Estos días',
      TODATE: 'Hasta',
      ENDS: 'Termina',
      AFTER_WEEKS: 'Tras unas semanas',
      ON_A_DATE: 'En una fecha concreta',
      EVERY: 'Cada',
      FOR: 'Durante',
      WEEKS: 'semana',
      WEEKS_plural: 'semanas',
      DAY_LEFT_OUT: 'Ese día no está incluido.',
      INVALID_UNTIL: 'Elige un día posterior al inicio, dentro de los dos próximos años.',
      NO_DATES: 'Ninguno de los días elegidos cae antes de esta fecha.',
      SUMMARY: '__dates__ fechas, la última el __last__.',
      SUMMARY_WITH_FIRST: '__dates__ fechas, incluido el __first__, la última el __last__.',
    },
    newevent: {
      NODAYS: 'Elige al menos un día de la semana.',
    },
    newitemcommunity: {
      SELECTDATE: 'Elige una fecha.',
    },
  },
} satisfies Texts<typeof en>
