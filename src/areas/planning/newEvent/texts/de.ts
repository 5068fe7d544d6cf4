/*
 * Holds the German wording for the dialog that adds tasks: its labels, the confirmations after
 * adding, and two errors. The nesting of the keys is the path by which a text is looked up, so
 * keys have to stay as they are, whatever their spelling. The English texts are imported as a type
 * only and serve to check this object when compiling.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * In `tasks-not-placed`, `__why__` is filled with a reason that stands between two full sentences.
 * The part under `verticals.generic` repeats just the three keys that name a workout and says
 * "Routine" instead.
 */
export default {
  errors: {
    'message-in-the-past':
      'Dieser Zeitpunkt ist schon vorbei. Wähle eine spätere Uhrzeit oder einen späteren Tag.',
    'tasks-not-placed':
      '__failed__ von __all__ Aufgaben konnten nicht hinzugefügt werden. __why__ Versuche es erneut, um die fehlenden hinzuzufügen.',
  },
  modals: {
    newevent: {
      TITLE: 'Neue Aufgabe',
      DAY: 'Tag',
      ADD: 'Hinzufügen',
      BODY_CHECK: 'Fortschrittscheck',
      OPEN_FORMS: 'Fragebögen verwalten',
      ASK_FOR: 'Bitte deinen Kunden um',
      VIDEO_NOTES: 'Hinweise für deinen Kunden',
      MESSAGE_TEXT: 'Nachricht',
      RECORD_NOTE: 'Stattdessen eine Sprachnachricht aufnehmen',
      REMOVE_NOTE: 'Sprachnachricht entfernen',
      SEND_AT: 'Senden um',
      NOSELECTWORKOUT: 'Kein Workout ausgewählt',
      TEXTSELECTWORKOUT: 'Wähle zuerst etwas aus der Liste.',
      NEWPROGRAMWORK: 'Workout geplant',
      PROGRAMWORKOUT: 'Das Workout steht im Kalender deines Kunden.',
      NEWTASK: 'Fortschrittscheck geplant',
      NEWTASKOK: 'Der Fortschrittscheck steht im Kalender deines Kunden.',
      NEWCARDIO: 'Cardio geplant',
      NEWCARDIOOK: 'Die Aktivität steht im Kalender deines Kunden.',
      NEWVIDEO: 'Video geplant',
      NEWVIDEOOK: 'Das Video steht im Kalender deines Kunden.',
      NEWPROGRAMESS: 'Nachricht geplant',
      NEWPROGRAMESSTEXT: 'Die Nachricht erscheint zur gewählten Zeit im Chat deines Kunden.',
    },
  },
  verticals: {
    generic: {
      modals: {
        newevent: {
          NOSELECTWORKOUT: 'Keine Routine ausgewählt',
          NEWPROGRAMWORK: 'Routine geplant',
          PROGRAMWORKOUT: 'Die Routine steht im Kalender deines Kunden.',
        },
      },
    },
  },
} satisfies Texts<typeof en>
