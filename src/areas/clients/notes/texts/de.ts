/*
 * German wording for the notes of a client, nested under the keys that `t` looks up. The keys
 * under `types` must be those of `notesTypes`, because `typeLabel` builds its lookup from them.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * The two templates are content as well as wording: `templateOf` puts them into a note, and
 * `isOwnText` compares them with its text after dropping line breaks and outer spaces.
 * 'Medikamente:\n\nSport bisher:' is thus compared as 'Medikamente:Sport bisher:', so extra blank
 * lines alone don't count as filled in. `__name__` is a placeholder and must keep its spelling,
 * while the 8 in 'too-many-files' is plain text.
 */
export default {
  clients: {
    clientside: { DATE: 'Datum', information: { OBSERVATIONS: 'Notizen' } },
  },
  library: { nutrition: { valcontent: { NAME: 'Name', OWNER: 'Verfasser', TYPE: 'Art' } } },
  modals: {
    clientnotes: {
      ATTACH_FILE: 'Datei anhängen',
      CONFIRM: 'OK',
      CONFIRMTEXT: 'Die Notiz wurde gelöscht',
      EDIT: 'Notiz bearbeiten',
      FIRST_ANNOTATION_1: 'Noch keine Notizen',
      FIRST_ANNOTATION_2: 'Schreib auf, was du dir zu diesem Kunden merken willst.',
      FOR_ME: 'Nur ich',
      HISTORY_TEMPLATE:
        'Krankheiten und Verletzungen:\n\nMedikamente:\n\nSport bisher:\n\nAlltag und Beruf:\n',
      MAX_SIZE_BY_FILE: 'Maximale Dateigröße:',
      MONITORING_TEMPLATE: 'Wie es lief:\n\nWie es dem Kunden geht:\n\nWas wir ändern:\n',
      NAME: 'Name',
      NEW: 'Neue Notiz',
      ONLY_FOR_ME: 'Nur ich kann diese Notiz sehen',
      REMOVE_FILE: '__name__ entfernen',
      SAVE: 'Speichern',
      SEARCH_BY_NAME: 'Nach Namen suchen',
      TEXT: 'Notiz',
      WHOLE_TEAM: 'Ganzes Team',
      swal: {
        CONFIRM_DELETE_BUTTON: 'Löschen',
        EDIT_BODY: 'Deine Änderungen sind gespeichert.',
        EDIT_TITLE: 'Notiz geändert',
        NEW_BODY: 'Du findest sie bei den Notizen zu diesem Kunden.',
        NEW_TITLE: 'Notiz gespeichert',
        REMOVE_BODY: 'Sie lässt sich nicht wiederherstellen.',
        REMOVE_TITLE: 'Diese Notiz löschen?',
      },
      types: { FREE_NOTE: 'Freie Notiz', HISTORY: 'Vorgeschichte', MONITORING: 'Verlauf' },
    },
  },
  payments: { resume: { CANCEL: 'Abbrechen' } },
  profileprof: { edit: { settingscol: { VISIBLE: 'Sichtbar für' } } },
  errors: {
    'file-not-found': 'Eine der Dateien ist nicht mehr da.',
    'note-not-found': 'Diese Notiz gibt es nicht mehr.',
    'too-many-files': 'An eine Notiz passen höchstens 8 Dateien.',
  },
} satisfies Texts<typeof en>
