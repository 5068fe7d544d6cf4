/*
 * German wording for a payments overview, looked up by nested key. Both imports are types only, so
 * the English texts are not loaded from here at run time.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * LASTYEAR means the last 12 months, while the year since January is LASTFIRSTJANUARY.
 */
export default {
  payments: {
    general: {
      TEXTINTRO: 'Was deine Kunden bezahlt haben und was noch aussteht.',
      GLOBALSTATE: 'Stand der Zahlungen',
      PAYED: 'Bezahlt',
      Failed: 'Fehlgeschlagen',
      RECEIPTS: 'Belege',
      YESTERDAY: 'Gestern',
      LASTMONDAY: 'Diese Woche',
      LASTFIRSTOFMONTH: 'Dieser Monat',
      LASTTRIMESTER: 'Dieses Quartal',
      LASTFIRSTJANUARY: 'Dieses Jahr',
      LAST7DAYS: 'Letzte 7 Tage',
      LAST30DAYS: 'Letzte 30 Tage',
      LAST90DAYS: 'Letzte 90 Tage',
      LASTYEAR: 'Letzte 12 Monate',
      ALL: 'Seit Beginn',
      FUTURE: 'Ab heute',
    },
  },
} satisfies Texts<typeof en>
