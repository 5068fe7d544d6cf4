/*
 * Holds the German texts of the agenda calendar, nested under the dotted paths that the code hands
 * to `t`, such as `agenda.calendar.NEW_END`. Names between double underscores are places for the
 * values passed along: with a `length` of "2h", `RESIZE` reads "Dauer auf 2h ändern". The English
 * texts are imported as a type only, so they serve to check this object and add nothing to it at
 * run time.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Some keys are put together in `moveWords.ts`, so a search for the full name may not find their
 * use: `MOVERECURRENT`, `DUPLICATE` and `UPDATE` are joined with `SESSION` or `EVENT`. The EVENT
 * texts must therefore suit meetings, reminders and private events alike, while `MOVESINGLE…` has
 * a text for each kind. The sentences must also read well with either form of a value:
 * `__originDate__` may be a date or an hour, and `__originDay__` a weekday with or without an hour
 * in brackets.
 */
export default {
  agenda: {
    calendar: {
      BOOKED: 'Eingebuchte Kunden',
      BIRTHDAY_STAYS: 'Ein Geburtstag richtet sich nach dem Geburtsdatum im Kundenprofil.',
      WHOLE_DAY_STAYS:
        'Ob ein Eintrag ganztägig ist, lässt sich nicht durch Ziehen ändern. Öffne und bearbeite ihn stattdessen.',
      NEW_END: 'Neues Ende',
      RESIZE: 'Dauer auf __length__ ändern',
      RESIZE_ONLY: 'Dauer auf __length__ ändern, nur an diesem Tag',
      CHOOSE: 'Wähle, was passieren soll.',
      SERIES_MOVES:
        'Vergangene Termine ändern sich nicht, und keiner wird in die Vergangenheit verlegt. Einzeln verlegte verschieben sich mit, und abweichende Uhrzeiten bleiben.',
      CLIENTS_FOLLOW: 'Eingebuchte Kunden: __booked__. Die Änderung erscheint auch in ihren Kalendern.',
      SAVED: 'Der Kalender ist aktualisiert.',
    },
  },
  dashboard: {
    calendar: {
      DELETE: 'Löschen',
    },
    dashprofessional: {
      DAYTASK: 'An diesem Tag im Kalender',
    },
    professionalplan: {
      MULTIPLECALENDARS: 'Mehrere Kalender',
      TOTAL_SESSIONS: 'Einheiten und Besprechungen',
      CLIENTS_IN_QUEUE: 'Auf der Warteliste',
      ASSISTANCE: 'Anwesenheit',
      RESERVATIONS: 'Buchungen',
      CANCELLED_SESSIONS: 'Stornierungen',
      REDEEMED_VOUCHERS: 'Eingelöste Mehrfachkarten',
    },
    swal: {
      DELETEALLTASK: 'Alles Markierte löschen?',
      YOUWANT:
        'Alle angezeigten Einträge von __from__ bis __to__, die du ändern darfst, werden gelöscht. Das lässt sich nicht rückgängig machen.',
      EVENTS: 'Die markierten Einträge sind aus dem Kalender entfernt.',
      NOEVENTDAY: 'In dieser Zeit gibt es nichts, was du löschen kannst.',
    },
  },
  modals: {
    editclientprofile: {
      SELECTFILTER: 'Auswählen',
    },
    moveAgendaEvent: {
      CANTMOVETITLE: 'Das lässt sich nicht verschieben',
      CANTMOVEBODY: 'Der Eintrag gehört einem anderen Teammitglied.',
      ORIGIN: 'Bisher',
      DESTINATION: 'Neu',
      DURATION: '(__start__–__end__)',
      DURATIONSHORT: '(__start__)',
      MOVESESSION: 'Einheit verschieben',
      MOVECALEVENTPROF: 'Besprechung verschieben',
      MOVEPRIVATEEVENT: 'Privaten Termin verschieben',
      MOVEREMINDER: 'Erinnerung verschieben',
      UPDATESESSION: 'Einheit ändern',
      UPDATEEVENT: 'Termin ändern',
      MOVESINGLESESSION: 'Diese Einheit von __originDate__ auf __newDate__ verschieben',
      MOVESINGLEEVENT: 'Diese Besprechung von __originDate__ auf __newDate__ verschieben',
      MOVESINGLEREMINDER: 'Diese Erinnerung von __originDate__ auf __newDate__ verschieben',
      MOVESINGLEPRIVATEEVENT: 'Diesen privaten Termin von __originDate__ auf __newDate__ verschieben',
      MOVERECURRENTSESSION:
        'Alle kommenden Einheiten der Serie von __originDay__ auf __newDateDay__ verschieben, auch die vor dieser',
      MOVERECURRENTEVENT:
        'Alle kommenden Termine der Serie von __originDay__ auf __newDateDay__ verschieben, auch die vor diesem',
      DUPLICATESESSION: 'Einheit behalten und kopieren: __originDate__ → __newDate__',
      DUPLICATEEVENT: 'Termin behalten und kopieren: __originDate__ → __newDate__',
    },
  },
  profileprof: {
    edit: {
      metrics: {
        MINUTES: 'Minuten',
      },
    },
  },
} satisfies Texts<typeof en>
