/*
 * German texts for cardio activities: searching, creating, editing and deleting them in the
 * library, and planning them with a goal. The English file sets the shape, and only its type is
 * imported, so this file doesn't load the English texts.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * `satisfies` at the end compares this object with the English one at compile time and has no
 * effect at run time. Groups such as `singupform` keep their spelling, since it is part of the
 * key.
 */
export default {
  library: {
    activity: {
      cardios: {
        INFO: 'Aktivitäten für den Kalender eines Kunden oder für ein Programm, jedes Mal mit einem eigenen Ziel.',
        SEARCH: 'Aktivitäten suchen',
        CREATE_CARDIO: 'Neue Cardio-Aktivität',
        EDIT_CARDIO: 'Aktivität bearbeiten',
        CARDIO_TEXT_EXAMPLE: 'Zum Beispiel: lockerer Lauf im Park',
        NEW_CARDIO_TEXT: 'Aktivität erstellt',
        NEW_CARDIO_BODY: 'Die Aktivität steht in deiner Bibliothek für deine Kunden bereit.',
        EDIT_CARDIO_SUCCESS: 'Aktivität aktualisiert',
        EDIT_CARDIO_INFO: 'Deine Änderungen sind gespeichert.',
        DELETE_CARDIO: 'Diese Aktivität löschen?',
        DELETE_CARDIO_TEXT:
          'Sie verschwindet endgültig aus deiner Bibliothek. Was du schon damit geplant hast, bleibt erhalten.',
        DELETE_CARDIO_CONFIRM: 'Ja, löschen',
        DELETE_CARDIO_SUCCESS: 'Aktivität gelöscht',
        DELETE_CARDIO_INFO: 'Die Aktivität ist nicht mehr in deiner Bibliothek.',
      },
    },
  },
  generalwords: { CREATOR: 'Erstellt von' },
  sessionTypes: { LIMIT: 'Zu viele Zeichen:' },
  singupform: { OBJECTIVE: 'Ziel' },
  dashboard: {
    professionalplan: {
      DESCRIPTIONCARDIO: 'Zum Beispiel: 30 Minuten in einem Tempo, bei dem du noch reden kannst',
      SAVELIBRARY: 'Auch in der Bibliothek speichern',
    },
  },
  modals: { workoutModal: { SAVE: 'Speichern' } },
} satisfies Texts<typeof en>
