import type { Texts } from '@/texts'
import type en from './en'

export default {
  kit: {
    calendar: {
      TODAY: 'Heute',
      PREVIOUS: 'Früher',
      NEXT: 'Später',
      VIEW: 'Ansicht',
      MONTH: 'Monat',
      WEEK: 'Woche',
      DAY: 'Tag',
      LIST: 'Liste',
      ALL_DAY: 'Ganztägig',
      MORE: '__count__ weitere anzeigen',
      EMPTY: 'Für diesen Monat ist nichts geplant.',
    },
  },
} satisfies Texts<typeof en>
