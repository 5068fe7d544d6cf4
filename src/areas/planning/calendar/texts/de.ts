/*
 * Holds the German texts of the calendar, nested so that a path such as
 * `clients.clientside.planification.INITSUS` is the key given to `t`. The English texts are
 * imported only as a type, so they set the shape without being loaded along with these.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Some texts are fragments: `FREE` follows the word for nutrition in a title, hence its brackets,
 * and `JUSTVISIBLE` follows an asterisk after a program's weeks, hence its small first letter.
 */
export default {
  chat: {
    VIDEO: 'Video',
  },
  clients: {
    clientside: {
      DELETETOOLTIP: 'Ziehe über mehrere Tage, um sie auszuwählen und ihre Einträge zu löschen.',
      events: {
        FREEACTIVITY: 'Eigene Aktivität',
      },
      evolution: {
        PERSONALMETRICS: 'Messungen',
        PROGRESSPHOTO: 'Fortschrittsfotos',
      },
      planification: {
        DAYTASK: 'Aufgaben des Tages',
        INITSUS: 'Betreuung beginnt',
        RENSUS: 'Abo verlängert sich',
        JUSTVISIBLE: 'nur für das Team sichtbar',
        metrics: {
          COMPLETED_TASKS: 'Erledigte Aufgaben',
          UNCOMPLETED_TASKS: 'Noch offen',
        },
      },
    },
    tableclients: {
      TYPE_OF_TASK: 'Art der Aufgabe',
    },
  },
  createEventFlow: {
    REMINDER: 'Erinnerung',
  },
  dashboard: {
    dashprofessional: {
      ADDNEW: 'Zu diesem Tag hinzufügen',
    },
    nexttasks: {
      PROGRAM: 'Nichts geplant',
    },
  },
  generalwords: {
    ALLTASKS: 'Alle Aufgaben',
    FREE: '(ohne Plan)',
  },
  library: {
    createprogram: {
      LINKEDPROGRAM: 'Verknüpftes Programm',
    },
  },
  modals: {
    newevent: {
      SESSION: 'Einheit',
    },
  },
  planning: {
    calendar: {
      NEW_TASK: 'Neue Aufgabe',
      DONE: 'Erledigt',
      COMMENTED: 'Mit Kommentar',
    },
  },
  profileprof: {
    complete: {
      NUTRITIONIST: 'Ernährung',
    },
  },
  termnsconditions: {
    SERVICES13: 'Kommunikation',
  },
} satisfies Texts<typeof en>
