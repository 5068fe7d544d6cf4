/*
 * The calendar's German texts, which `satisfies` checks against the type of the English ones.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  dashboard: { calendar: { ALLDAY: 'Ganz\u00ADtägig' }, nexttasks: { ALLDAY: 'Ganztägig' } },
  generalwords: { VIEW: 'Ansicht' },
  library: { createprogram: { WEEK: 'Woche', DAY: 'Tag', LIST: 'Liste' } },
  profileprof: { edit: { MONTH: 'Monat' } },
  kit: {
    calendar: {
      TODAY: 'Heute',
      PREVIOUS: 'Früher',
      NEXT: 'Später',
      CHOOSE_MONTH: 'Anderen Monat wählen',
      MORE: '__count__ weitere anzeigen',
      EMPTY: 'Für diesen Monat ist nichts geplant.',
      TIMED: 'Mit Uhrzeit',
    },
  },
} satisfies Texts<typeof en>
