/*
 * German wording for deleting, moving and copying calendar tasks, nested so that `t` finds an
 * entry by its dotted path, such as `modals.moveAgendaEvent.NOT_MOVABLE`. The closing `satisfies`
 * checks the object against the type of the English texts, so keys are changed there first.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Names between double underscores are not translated, because callers pass values under exactly
 * these names: `wordsFor` supplies `taskName` and `newDate`. Their place in the sentence is free.
 * With a `newDate` of 05/03, MOVED_SUCCESS_DESCRIPTION ends in "für den 05/03 geplant", so the
 * words around a date have to suit a plain date.
 */
export default {
  clients: {
    clientside: {
      planification: {
        ASKDELETEVENTS: 'Auch Erledigtes löschen?',
        NOTRETURN:
          'Mit erledigten Aufgaben gehen ihre Ergebnisse verloren. Das lässt sich nicht rückgängig machen.',
        OKDELETE: 'Nur offene',
        DELETEFINAL: 'Alle löschen',
        DELETEOK: 'Die Aufgaben stehen nicht mehr im Kalender.',
        DELETEVENTS: 'Möchtest du die Aufgaben von __originDate__ bis __newDate__ löschen?',
        NOEVENTS_TITLE: 'Nichts wurde gelöscht',
        NOEVENTS_BODY: 'Alle ausgewählten Aufgaben sind schon erledigt.',
        NOT_DELETED: 'Nicht gelöscht: __failed__ von __total__.',
      },
    },
  },
  dashboard: {
    swal: {
      NOEVENTS: 'Keine Einträge',
      NOEVENTDAYDELETE: 'Zwischen dem __first__ und dem __last__ gibt es nichts zu löschen.',
    },
  },
  errors: {
    'form-in-the-past': 'Ein Fragebogen lässt sich nicht an einem vergangenen Tag senden.',
  },
  modals: {
    newevent: {
      DELETEOK: 'Der Eintrag steht nicht mehr im Kalender.',
      NOTRETURN: 'Der Eintrag wird gelöscht. Das lässt sich nicht rückgängig machen.',
    },
    moveAgendaEvent: {
      MOVE: '__task__ verschieben',
      WHAT_TO_DO: 'Was möchtest du tun?',
      MOVE_TASK_DATE: 'Vom __originDate__ auf den __newDate__ verschieben',
      DUPLICATE_TASK_DATE: 'Vom __originDate__ auf den __newDate__ kopieren',
      MOVED_SUCCESS_TITLE: '__task__ verschoben',
      MOVED_SUCCESS_DESCRIPTION: '„__taskName__“ ist jetzt für den __newDate__ geplant.',
      DUPLICATED_SUCCESS_TITLE: '__task__ kopiert',
      DUPLICATED_SUCCESS_DESCRIPTION: '„__taskName__“ ist auch für den __newDate__ geplant.',
      REMOVE_ALL_EVENTS: 'Ausgewählte Aufgaben löschen',
      NOT_MOVABLE: 'Programme und eigene Aktivitäten von Kunden lassen sich nicht verschieben.',
      DONE_NOT_MOVABLE: 'Erledigte Aufgaben lassen sich nicht verschieben.',
      TIME_NOT_MOVABLE: 'Beim Ziehen ändert sich nur der Tag, nicht die Uhrzeit.',
    },
  },
} satisfies Texts<typeof en>
