/*
 * Holds the German wording for adding something to the calendar and for the short form of a
 * meeting, checked against the English texts.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Four of the hints are looked up by the kind of item, as in `agenda.quick.hints.reminder`, so
 * their keys must stay equal to those kinds; `short` isn't one of the kinds offered there.
 */
export default {
  agenda: {
    quick: {
      TITLE: 'Zum Kalender hinzufügen',
      hints: {
        liveSession: 'Mit Kunden, online oder vor Ort.',
        calEventProf: 'Mit Mitgliedern deines Teams.',
        privateEvent: 'Zeit, die du für dich freihältst.',
        reminder: 'Eine Notiz für dich, dein Team oder Kunden.',
        short: 'Titel und Uhrzeit, ohne diese Seite zu verlassen.',
      },
      SHORT_MEETING: 'Besprechung schnell anlegen',
      EDIT_MEETING: 'Besprechung bearbeiten',
      NAME: 'Titel',
      DETAILS: 'Details',
      DAY: 'Tag',
      START: 'Beginn',
      DURATION: 'Dauer',
      VISIBILITY: 'Sichtbarkeit',
      PUBLIC: 'Öffentlich',
      PRIVATE: 'Privat',
      OWNER: 'Im Kalender von',
    },
  },
  modals: {
    newevent: {
      CREATEVENTOK: 'Die Besprechung steht im Kalender.',
      UPDATE: 'Deine Änderungen sind gespeichert.',
    },
  },
} satisfies Texts<typeof en>
