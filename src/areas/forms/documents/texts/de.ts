/*
 * German wording for the documents of the library and for a client's access to them. English is
 * imported as a type alone, so none of its texts are loaded through this file; the type serves the
 * satisfies clause at the end, which holds this tree against the English one. Keys and nesting
 * therefore stay as they are there, and only the values are translated.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * __name__ and __size__ are filled in when a text is looked up and must stay untranslated, though
 * they may move within the sentence, as in UPLOADING, where the name comes first. The texts
 * address the professional with du and speak of clients in the third person. SHARE is the
 * exception: it is sent to the clients, so its dir means the client.
 */
export default {
  errors: {
    'empty-file': 'Eine leere Datei lässt sich nicht hochladen',
  },
  clients: {
    tags: {
      DETAILS: 'Details',
    },
    clientside: {
      documents: {
        SHAREDOCU: 'Die Dokumente aus deiner Bibliothek, die dieser Kunde öffnen kann.',
        NONE: 'Teile ein Dokument aus deiner Bibliothek, dann erscheint es hier.',
        GIVEACCESS: 'Ein Dokument teilen',
        NOTRETURN: 'Dieser Kunde kann das Dokument danach nicht mehr öffnen.',
        YESQUIT: 'Ja, Zugriff entziehen',
        QUITFINAL: 'Erledigt',
        ACCESSDELETE: 'Der Zugriff wurde entzogen.',
        ACCESSOK: 'Dein Kunde kann das Dokument jetzt öffnen.',
        NO_RIGHT: 'Deine Teamleitung hat dir keinen Zugriff auf die Dateien der Kunden gegeben',
        YOURS: 'Deine Dokumente',
      },
    },
  },
  library: {
    activity: {
      NOTRETURN: 'Das lässt sich nicht wiederherstellen.',
      workouts: {
        ALLCLIENTS: 'Alle Kunden',
        NOTVISIBLE: 'Nicht sichtbar',
      },
    },
    nutrition: {
      documents: {
        DESCRIPTION:
          'Anleitungen, Verträge und alles, was deine Kunden zur Hand haben sollen. Du bestimmst, wer was sieht.',
        FIRST: 'Lade eine Anleitung oder deine Bedingungen hoch, um sie mit deinen Kunden zu teilen.',
        ADDDOCUMENT: 'Neues Dokument',
        SEARCH: 'Dokumente suchen',
        VISIBILITY: 'Sichtbarkeit',
        NOTRETURN: 'Du kannst dieses Dokument nicht wiederherstellen.',
        DELETEOK: 'Das Dokument wurde gelöscht.',
      },
    },
    documents: {
      UPLOADING: '__name__ wird hochgeladen',
      EDITDOCUMENT: 'Dokument bearbeiten',
      NAMEDOCUMENT: 'Name',
      EXAMPLE: 'Zum Beispiel: Willkommensmappe',
      EXAMPLEDESC: 'Was finden deine Kunden darin?',
      NOVISIBLE: 'Für Kunden nicht sichtbar',
      NOVISIBLE_HINT: 'Du kannst das Dokument trotzdem mit einzelnen Kunden teilen.',
      VISIBLE: 'Für alle Kunden sichtbar',
      BY_TAGS: 'Für Kunden mit bestimmten Labels sichtbar',
      ARCHIVE: 'Datei',
      SELECT: 'Datei wählen',
      LARGEST: 'Jeder Dateityp, bis zu __size__.',
      FILE_NEEDED: 'Wähle die Datei zum Hochladen.',
      NOTIFY: 'Deine Kunden benachrichtigen?',
      NOTIFICATION: 'In ihrem Chat lesen sie:',
      SHARE: '__name__ hat ein neues Dokument mit dir geteilt.',
      NEWDOCUMENT: 'Neues Dokument',
      SUCCESS: 'Das Dokument ist in deiner Bibliothek.',
      UPDATE: 'Das Dokument wurde aktualisiert.',
      VALDOCUMENT: 'Das Dokument wartet auf die Freigabe.',
      VALIDATEOK: 'Das Dokument ist jetzt in der Bibliothek.',
      NOTRETURN: 'Danach kann niemand mehr dieses Dokument öffnen.',
      DELETEOK: 'Das Dokument wurde gelöscht.',
    },
  },
} satisfies Texts<typeof en>
