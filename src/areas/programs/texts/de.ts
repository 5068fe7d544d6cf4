/**
 * Holds the German texts of the programs area, nested so that a dotted key leads to its text:
 * 'library.nutrition.programs.CREATEOK' is found under `library`, `nutrition`, `programs`. Names
 * between double underscores, such as `__week__`, are placeholders and must stay unchanged in a
 * translation. Keys with `_plural` pair with the key before them: 1 gives "1 Woche", 3 gives "3
 * Wochen". The two `UPDATE_WARNING` texts begin with the wording of `UPDATE_ALL` and
 * `UPDATE_LIBRARY`, so a renamed choice has to be changed in both places. The Spanish texts have
 * the same keys.
 */
export default {
  errors: {
    'program-begins-already': 'Dieses Programm beginnt schon an diesem Tag.',
    'too-many-tasks':
      'Ein Programm kann bis zu __most__ Aufgaben haben. Plane die übrigen in einem weiteren, das darauf folgt.',
  },
  clients: { clientside: { swal: { ACCEPT: 'OK', WOW: 'Einen Moment' } } },
  dashboard: { calendar: { TODAY: 'Heute' } },
  landingpage: { URL: 'Link' },
  library: {
    activity: {
      cardios: {
        NOEDIT: 'Diese Aktivität wurde für diese Aufgabe erstellt, daher lässt sich nur ihr Ziel ändern.',
      },
    },
    createprogram: {
      COMPLETENAME: 'Gib dem Programm einen Namen.',
      PROGRAM_SAVE: 'Programm speichern',
      UPDATE_ALL: 'Alles aktualisieren',
      UPDATE_LIBRARY: 'Nur die Bibliothek',
      UPDATE_QUESTION: 'Auch die Kalender deiner Kunden aktualisieren?',
      UPDATE_TITLE: '__clients__ Kunde nutzt gerade dieses Programm.',
      UPDATE_TITLE_plural: '__clients__ Kunden nutzen gerade dieses Programm.',
      UPDATE_WARNING_ALL:
        'Alles aktualisieren: Ihre Aufgaben ändern sich ab heute. Erledigtes bleibt erhalten, ebenso alles, was du nur für einen einzelnen Kunden geändert hast. Einheiten, die du für einen Kunden abgesagt hast, werden wieder eingeplant, wenn sich ihr Tag ändert.',
      UPDATE_WARNING_LIBRARY:
        'Nur die Bibliothek: Ihre Kalender bleiben, wie sie sind; die Änderungen gelten ab der nächsten Zuweisung.',
    },
    nutrition: {
      programs: {
        ADDPROGRAM: 'Neues Programm',
        CONTINUE: 'Möchtest du dort weitermachen, wo du aufgehört hast?',
        CREATEOK: 'Das Programm ist in deiner Bibliothek.',
        DAYSAFTER: 'Nach __count__ Tag archivieren',
        DAYSAFTER_plural: 'Nach __count__ Tagen archivieren',
        DELETEOK: 'Das Programm wurde gelöscht.',
        DESCRIPTION: 'Plane Trainingswochen einmal und gib sie so vielen Kunden, wie du möchtest.',
        DUPLICATEOK: 'Programm kopiert',
        DUPLICATEWEEK: 'Die Kopie wurde als Woche __week__ eingefügt.',
        NEXTPROGRAM: 'Nächstes Programm',
        NOTRETURN:
          'Das Programm lässt sich nicht wiederherstellen. Aufgaben in den Kalendern deiner Kunden bleiben erhalten.',
        NOTRETURNWEEK: 'Die Woche wird mit allen Aufgaben gelöscht.',
        NOTSAVE: 'Du hast ein ungespeichertes Programm',
        NOTSAVEEDIT: 'Du hast ungespeicherte Änderungen an einem Programm',
        NOTSAY: 'Wähle das Programm, das folgen soll.',
        NOTSAYDAY: 'Gib an, wie viele Tage vor dem Ende das nächste Programm beginnt: 1 bis 7.',
        NOTSAYNUMBERDAYS: 'Gib als ganze Zahl an, nach wie vielen Tagen der Kunde archiviert wird.',
        NUMERWEEKS: '__count__ Woche',
        NUMERWEEKS_plural: '__count__ Wochen',
        SEARCH: 'Programme suchen',
        SWAL_UPDATE_PROGRESS_CONTENT: 'Versuche es wieder, wenn die Kalender deiner Kunden aktuell sind.',
        SWAL_UPDATE_PROGRESS_TITLE: 'Das Programm wird aktualisiert',
        UPDATEOK: 'Deine Änderungen sind gespeichert.',
        UPDATE_PROGRESS: 'Aktualisiert',
        UPDATE_SWAL_CONTENT:
          'Änderungen in den Kalendern deiner Kunden können einen Moment dauern. Die Liste zeigt den Fortschritt.',
        UPDATE_SWAL_TITLE: 'Programm gespeichert',
        VALIDATE: 'Dieses Programm freigeben?',
        VALIDATEPROGRAM: 'Das Programm wurde zur Freigabe gesendet.',
        WEEKS: 'Wochen',
      },
    },
  },
  modals: {
    editformevent: { EDITFORM: 'Fragebogen ändern' },
    newevent: { SEARCHPROGRAM: 'Programm suchen' },
    newtask: { NEWTASKFOR: 'Neue Aufgabe für Tag __day__' },
    programcomplete: {
      FULLPROGRAM: 'Ganzes Programm',
      GROUPLANIFICATION: 'Plan der Gruppe',
      NOTASKS: 'Keine Aufgaben',
      SEETASKPLANIFICATION: 'Sieh, was für jeden Tag geplant ist.',
      VIEWPROGRAM: 'Alle Aufgaben, Tag für Tag.',
    },
    viewevent: { EDITTASK: 'Aufgabe bearbeiten' },
  },
  programs: {
    NONE: 'Noch keine Programme',
    FIRST:
      'Lege dein erstes Programm an: Verteile Workouts, Nachrichten und Fortschrittschecks auf die Tage jeder Woche.',
    NEW: 'Neues Programm',
    ABOUT: 'Über das Programm',
    GONE: 'Dieses Programm ist nicht in deiner Bibliothek',
    TO_LIBRARY: 'Alle Programme ansehen',
    ending: {
      TITLE: 'Am Ende',
      LINK: 'Mit einem anderen Programm fortfahren',
      LINK_HINT: 'Es wird automatisch in den Kalender des Kunden eingetragen.',
      ARCHIVE_HINT:
        'Für Probeangebote und Challenges mit festem Ende. Wer dann noch ein Abo, eine offene Zahlung, ungenutzte Einheiten, eine Buchung oder ein anderes laufendes Programm hat, bleibt aktiv.',
      DAYS_BEFORE: 'Tage vor dem Ende',
      DAYS_BEFORE_HINT: 'Von 1, dem letzten Tag, bis 7, dem ersten Tag der letzten Woche.',
      DAYS_AFTER: 'Tage nach dem Ende',
      NOT_WITH_ARCHIVE: 'Nicht möglich, wenn der Kunde archiviert wird.',
      NOT_WITH_LINK: 'Nicht möglich, wenn ein anderes Programm folgt.',
    },
    board: {
      ADD_WEEK: 'Woche hinzufügen',
      COPY_WEEK: 'Woche kopieren',
      DELETE_WEEK: 'Woche löschen',
      ACTIONS: 'Aktionen für __title__',
      VIEW: '__title__ ansehen',
      NEW_PLAN: 'Plan erstellen',
      PLAN_GONE: 'Dieser Plan ist nicht mehr in deiner Bibliothek.',
      TASK_OF_DAY: '__task__, Tag __day__',
    },
  },
}
