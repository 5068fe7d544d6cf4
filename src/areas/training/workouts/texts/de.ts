/*
 * Holds the German wording for workouts: the library's list, the editor with its two modes, the
 * read-only view and the messages after saving or deleting. The branches follow the key paths that
 * the code asks for, which is why workout texts also sit under `dashboard`, `general` or
 * `profileprof`. The branch `verticals.generic` repeats some of these paths with "Routine" in
 * place of "Workout", for callers that go through `verticalText`. The compiler checks the whole
 * object against the English texts, so a key cannot simply be renamed in this language alone.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * When a text that says "Workout" changes, look for its twin under `verticals.generic`. Whole
 * sentences are repeated there because the gender differs: "Neues Workout" becomes "Neue Routine".
 * Texts without the word, such as `CONTINUE`, have no twin. `CONTINUE` takes the workout's name at
 * its placeholder, or `EMPTYTITLE` if the name is empty. In `basicvieworkout`, `SERIES` and
 * `ROUNDS` have a `_plural` form, as in "1 Satz" and "3 Sätze", while `ROUNDS` in `viewworkout` is
 * a single plural label. `REST` and `ADITIONALINFO` in `viewworkout` also name the columns in the
 * messages about clashing edits.
 */
export default {
  clients: {
    table: {
      FROM: '',
    },
  },
  dashboard: {
    swal: {
      CHANGEMODE: 'Modus wechseln',
      CHANGEMODEINFO: 'Du kannst dann Sätze, Ziele und Pausen festlegen und Supersätze bilden.',
      CHANGENORMALMODE: 'Zum Standard-Workout wechseln?',
      CHANGESIMPLEMODE: 'Zum einfachen Workout wechseln?',
      CHANGESIMPLEMODEINFO:
        'Supersätze werden zu einzelnen Übungen, Pausen entfallen. Zu jeder Übung stehen nur noch die Hinweise.',
      WORKOUTDELETEDSUCCESS: 'Das Workout wurde gelöscht.',
      WORKOUTNORMALMODE: 'Das ist jetzt ein Standard-Workout.',
      WORKOUTSIMPLEMODE: 'Das ist jetzt ein einfaches Workout.',
    },
  },
  general: {
    LEARN_MORE: 'Mehr erfahren',
  },
  library: {
    activity: {
      workouts: {
        ADDWORKOUT: 'Neues Workout',
        CONTINUE: 'Möchtest du mit „__%s__“ weitermachen?',
        COPYOK: 'Workout kopiert',
        HEADING: 'Workouts',
        INFOTEXT: 'Trainings, die du einmal erstellst und beliebig oft einplanst.',
        FIRST: 'Fang mit den Übungen deiner Bibliothek an und stell dein erstes Training zusammen.',
        NOTSAVE: 'Nicht gespeichertes Workout',
        PRINT: 'Drucken',
        SEARCH: 'Workouts suchen',
        SUCCESS: 'Das Workout ist in deiner Bibliothek.',
      },
    },
  },
  modals: {
    basicvieworkout: {
      NORESULT: 'Kein Ergebnis',
      REST: 'Pause',
      RESULTS: 'Ergebnisse',
      ROUNDS: 'Runde',
      ROUNDS_plural: 'Runden',
      SERIES: 'Satz',
      SERIES_plural: 'Sätze',
      SUPERSERIE: 'Supersatz mit',
    },
    editcardio: {
      SERIES: 'Sätze',
    },
    newevent: {
      EMPTYSEARCH: 'Keine Auswahl vorhanden',
      MODIFYANDADD: 'Ändern und hinzufügen',
      PROGRAM: 'Einplanen',
      TASK: 'Aufgabe',
    },
    newtask: {
      CREATENEWORKOUT: 'Workout erstellen',
    },
    viewevent: {
      REST: '__seconds__ Sekunden Pause',
    },
    viewworkout: {
      ADDBLOCK: 'Neuer Block',
      ADDEXERCISE: 'Übung hinzufügen',
      ADDREST: 'Neue Pause',
      ADITIONALINFO: 'Weitere Hinweise',
      BLOCKDESCRIPTION: 'Beschreibung des Blocks',
      BLOCKTITLE: 'Titel des Blocks',
      CREATEWORK: 'Workout speichern',
      DELETEBLOCK: 'Block löschen',
      DELETEWORKOUT: 'Workout löschen',
      DISSOLVE: 'Supersatz auflösen',
      EDITWORKOUT: 'Workout bearbeiten',
      EMPTYDESCR: 'Ohne Beschreibung',
      EMPTYTITLE: 'Ohne Titel',
      EMPTYTITLEBLOCKMESSAGE: 'Gib dem Block einen Titel.',
      HELP_CENTER: 'Du weißt nicht, was besser passt? Standard bietet alles.',
      HISTORY: 'Verlauf',
      MODE_SIMPLE: 'Einfach',
      MODE_STANDARD: 'Standard',
      MOVE_DOWN: 'Nach unten',
      MOVE_UP: 'Nach oben',
      NEWWORKOUT: 'Workout erstellt',
      NOEXERCISE: 'Nicht mehr in der Bibliothek',
      NOITEMS: 'Noch keine Übungen',
      NOITEMS_HINT: 'Füge sie aus deiner Bibliothek hinzu.',
      ORDER: 'Reihenfolge ändern',
      REPETETITIONS: 'Wdh./RIR/TUT',
      REST: 'Pause',
      ROUNDS: 'Runden',
      SAVEORDER: 'Übernehmen',
      SELECT_TYPE: 'Wähle eine Art',
      START: 'Loslegen',
      SUPERSET: 'Supersatz',
      TARGET_HELP:
        'Das Ziel jedes Satzes: Wiederholungen, Wiederholungen in Reserve (RIR) oder Zeit unter Spannung (TUT).',
      TICK: '__name__ auswählen',
      TIMEREST: 'So lange dauert die Pause nach jedem Satz.',
      UPDATEWORKOUT: 'Das Workout wurde aktualisiert.',
      VALIDATEOK: 'Das Workout ist jetzt in der Bibliothek.',
      WITH_PUBLIC: 'Auch Übungen von Quelvo zeigen',
      WORKOUT_SIMPLE: 'Einfaches Workout',
      WORKOUT_SIMPLE_DESC_1: 'Eine Liste von Übungen mit ihren Videos',
      WORKOUT_SIMPLE_DESC_2: 'Hinweise in deinen eigenen Worten',
      WORKOUT_SIMPLE_DESC_3: 'Gut für Mobilität, Dehnen und Erholung',
      WORKOUT_STANDARD: 'Standard-Workout',
      WORKOUT_STANDARD_DESC_1: 'Sätze und ein Ziel für jede Übung',
      WORKOUT_STANDARD_DESC_2: 'Pausen zwischen Sätzen und Übungen',
      WORKOUT_STANDARD_DESC_3: 'Supersätze und Zirkel',
      WORKOUT_STANDARD_DESC_4: 'Kunden tragen Wiederholungen und Gewichte ein',
      WORKOUT_STANDARD_DESC_5: 'Gut für Kraft und Ausdauer',
      WO_TEXT: 'Wie genau soll dieses Workout sein? Du kannst das beim Erstellen noch ändern.',
    },
  },
  profileprof: {
    edit: {
      metrics: {
        SECONDS: 'Sekunden',
      },
    },
  },
  rovorizovide: {
    CHANGENAME: 'Als neues Workout speichern',
    EXISTSWORKOUT: 'Dieser Name ist vergeben',
    EXISTSWORKOUTEXT: 'Wähle einen, den es in deiner Bibliothek noch nicht gibt.',
    SAVETEMPLATE: 'In der Bibliothek speichern',
    SUCCESSWORKOUT: 'Das Workout wurde in deiner Bibliothek gespeichert.',
    VALIDATE: 'Es erscheint in der Bibliothek, sobald es freigegeben ist.',
  },
  verticals: {
    generic: {
      dashboard: {
        swal: {
          CHANGENORMALMODE: 'Zur Standard-Routine wechseln?',
          CHANGESIMPLEMODE: 'Zur einfachen Routine wechseln?',
          WORKOUTDELETEDSUCCESS: 'Die Routine wurde gelöscht.',
          WORKOUTNORMALMODE: 'Das ist jetzt eine Standard-Routine.',
          WORKOUTSIMPLEMODE: 'Das ist jetzt eine einfache Routine.',
        },
      },
      library: {
        activity: {
          workouts: {
            ADDWORKOUT: 'Neue Routine',
            COPYOK: 'Routine kopiert',
            HEADING: 'Routinen',
            NOTSAVE: 'Nicht gespeicherte Routine',
            SEARCH: 'Routinen suchen',
            SUCCESS: 'Die Routine ist in deiner Bibliothek.',
          },
        },
      },
      modals: {
        newtask: {
          CREATENEWORKOUT: 'Routine erstellen',
        },
        viewworkout: {
          CREATEWORK: 'Routine speichern',
          DELETEWORKOUT: 'Routine löschen',
          EDITWORKOUT: 'Routine bearbeiten',
          NEWWORKOUT: 'Routine erstellt',
          UPDATEWORKOUT: 'Die Routine wurde aktualisiert.',
          VALIDATEOK: 'Die Routine ist jetzt in der Bibliothek.',
          WORKOUT_SIMPLE: 'Einfache Routine',
          WORKOUT_STANDARD: 'Standard-Routine',
          WO_TEXT: 'Wie genau soll diese Routine sein? Du kannst das beim Erstellen noch ändern.',
        },
      },
      rovorizovide: {
        CHANGENAME: 'Als neue Routine speichern',
        SUCCESSWORKOUT: 'Die Routine wurde in deiner Bibliothek gespeichert.',
      },
    },
  },
} satisfies Texts<typeof en>
