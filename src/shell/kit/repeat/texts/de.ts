/*
 * German texts for the fields that repeat something on several days, checked by `satisfies`
 * against the type of `en`.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * The nesting forms the key: `tellsMissingWeekDay` asks for `modals.newevent.NODAYS`. Names such
 * as `__dates__` are placeholders and have to keep their spelling in a translation.
 */
export default {
  modals: {
    repeattask: {
      REPEAT: 'Wiederholen?',
      EVERY_DAY: 'Jeden Tag',
      REPEATDAYS: 'An diesen Tagen',
      TODATE: 'Bis',
      ENDS: 'Endet',
      AFTER_WEEKS: 'Nach einigen Wochen',
      ON_A_DATE: 'An einem bestimmten Tag',
      EVERY: 'Abstand',
      FOR: 'Für',
      WEEKS: 'Woche',
      WEEKS_plural: 'Wochen',
      DAY_LEFT_OUT: 'Dieser Tag selbst zählt nicht mehr dazu.',
      INVALID_UNTIL: 'Wähle einen Tag nach dem Beginn, innerhalb der nächsten zwei Jahre.',
      NO_DATES: 'Keiner der gewählten Wochentage liegt vor diesem Datum.',
      SUMMARY: '__dates__ Termine, der letzte am __last__.',
      SUMMARY_WITH_FIRST: '__dates__ Termine, auch am __first__, der letzte am __last__.',
    },
    newevent: {
      NODAYS: 'Wähle mindestens einen Wochentag.',
    },
    newitemcommunity: {
      SELECTDATE: 'Wähle ein Datum.',
    },
  },
} satisfies Texts<typeof en>
