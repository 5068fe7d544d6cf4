/*
 * The German texts for choosing days and for naming the time zone that times are in.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * The pattern uses the German letters for day, month and year, but the order and slashes are those
 * in which `writeDay` writes a day. Words between double underscores are placeholders and must
 * keep their names.
 */
export default {
  kit: {
    days: {
      PATTERN: 'TT/MM/JJJJ',
      OPEN: 'Im Kalender auswählen',
      UNREADABLE: 'Gib Tag, Monat und Jahr ein, zum Beispiel 05/01/2025.',
      TOO_EARLY: 'Wähle einen Tag ab dem __day__.',
      TOO_LATE: 'Wähle einen Tag bis zum __day__.',
      CHOOSE_RANGE: 'Tage auswählen',
      ALL_DATES: 'Alle Tage',
      PICK_FIRST: 'Wähle den ersten Tag.',
      PICK_LAST: 'Wähle jetzt den letzten Tag.',
      PREVIOUS_MONTH: 'Voriger Monat',
      NEXT_MONTH: 'Nächster Monat',
      MONTH: 'Monat',
      YEAR: 'Jahr',
      ZONE: 'Die Zeiten gelten für __zone__, nicht für die Zeitzone deines Geräts.',
      DEVICE_ZONE: 'Die Zeiten gelten für dein Gerät (__zone__), nicht für das Studio (__studio__).',
    },
  },
} satisfies Texts<typeof en>
