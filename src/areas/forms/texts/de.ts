/*
 * Holds the German wording for questionnaires, from the coach's library and editor to the page
 * where a client answers. The nested keys form the path by which a text is looked up, so the same
 * word can have separate entries in different dialogs. Both sides are addressed with du: texts for
 * the coach speak of Kunden, texts for the client speak of the Coach. The English table is
 * imported as a type alone, so it serves the check at the end of the object and adds nothing at
 * run time.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Tokens between double underscores are filled in for display and must keep their spelling: with
 * number 3, REMOVE_QUESTION reads „Frage 3 entfernen“, and ANSWERED_ON takes its day the same way.
 * Two of the SEND entries are about automatic sending, while swal.SEND is the client's own
 * „Senden“. CONFIRMTEXT exists twice as well; the one inside swal says „sie“ for the answers named
 * in swal.CONFIRM, so it needs that question beside it. REMINDER quotes „Senden“ and has to change
 * along with the label of the button it points to.
 */
export default {
  modals: {
    forms: {
      FORMTEMPLATE: 'Fragebogen-Vorlage',
      FORMNAME: 'Name',
      PLACEHOLDER: 'Zum Beispiel: Wochenrückblick',
      SEND: 'Automatisch an alle neuen Kunden senden',
      QUESTION: 'Frage',
      QUESTIONS: 'Fragen',
      QUESTIONTEXT: 'Was möchtest du wissen?',
      NOQUESTIONS: 'Schreib zuerst die Frage.',
      REMOVE_QUESTION: 'Frage __number__ entfernen',
      READ_ONLY: 'Du kannst diesen Fragebogen senden, aber nicht ändern.',
      FORMERROR: 'Prüfe den Namen',
      FORMERRORTEXT: 'Der Fragebogen braucht einen Namen, den kein anderer hat.',
      FORMNOQUESTION: 'Noch keine Fragen',
      FORMNOQUESTIONTEXT: 'Füge vor dem Speichern mindestens eine Frage hinzu.',
      FORMSAVED: 'Der Fragebogen wurde gespeichert.',
      FORMDELETE:
        'Der Fragebogen verschwindet aus deiner Bibliothek. Bereits Gesendetes bleibt bei den Kunden.',
    },
    newevent: {
      SELECTFORM: 'Wähle einen Fragebogen',
      FORMOK: 'Dein Kunde bekommt den Fragebogen an diesem Tag.',
      PROGRAMFORM: 'Ein Fragebogen lässt sich nur für heute oder später planen.',
    },
    viewevent: {
      ANSWERDATE: 'Beantwortet am',
    },
    viewinitialform: {
      INITFORM: 'Erstfragebogen',
    },
  },
  sessionTypes: {
    NOTYPESFORM: 'Hier gibt es keine Fragebögen',
  },
  library: {
    nutrition: {
      form: {
        DESCRIPTION: 'Schreib deine Fragen einmal und sende sie deinen Kunden, jetzt oder später.',
        FIRST: 'Eine Anamnese oder ein Wochenrückblick ist ein guter Anfang.',
        ADDFORM: 'Neuer Fragebogen',
        SEARCH: 'Fragebögen suchen',
        SEND: 'Automatischer Versand',
        DUPLICATEOK: 'Kopiert',
        CREATEOK: 'Du kannst die Kopie jetzt bearbeiten.',
        NOTRETURN: 'Du kannst diesen Fragebogen nicht wiederherstellen.',
        DELETEOK: 'Der Fragebogen wurde gelöscht.',
      },
    },
  },
  clientforms: {
    TITLE: 'Gesendete Fragebögen',
    NONE: 'Noch nichts gesendet',
    NONE_TEXT: 'Sende einen Fragebogen aus deiner Bibliothek und lies hier die Antworten.',
    SENDNEW: 'Fragebogen senden',
    DATESEND: 'Versandtag',
    FUTURE2: 'Bis zu diesem Tag wartet der Fragebogen im Kalender deines Kunden.',
    SEEFORM: 'Vorschau',
    FORMSENDOK: 'Fragebogen geplant',
    FORMSENDOKTEXT: 'Der Fragebogen steht im Kalender und wird am gewählten Tag gesendet.',
    DELETEFORM: 'Diesen Fragebogen löschen?',
    NOTRETURN: 'Der Fragebogen und seine Antworten lassen sich nicht wiederherstellen.',
    SENT_ON: 'Gesendet am',
    STATE: 'Status',
    IS_ANSWERED: 'Beantwortet',
    IS_PENDING: 'Offen',
    ANSWERED_ON: 'Beantwortet am __day__',
    WAITING: 'Noch nicht beantwortet',
    NO_ANSWER: 'Keine Antwort',
    ANSWERS_DELETED: 'Die Antworten wurden gelöscht.',
    WAITING_FOR_YOU: 'Offene Fragebögen',
    NOTHING_TO_ANSWER: 'Hier gibt es nichts zu beantworten',
    GO_HOME: 'Zur Startseite',
  },
  clients: {
    clientsoptions: {
      PENDINGINITIALPLAN: 'Dein Erstfragebogen wartet',
      COMPLETE: 'Beantworten',
    },
    clientside: {
      information: {
        FORMSEND: 'Der Fragebogen wurde gesendet.',
      },
      FORM: 'Fragebogen',
      REMINDER: 'Wenn du fertig bist, tippe oben auf „Senden“, um deine Antworten abzuschicken.',
      CONFIRMTEXT: 'Deine Antworten gehen an deinen Coach.',
      swal: {
        CONFIRM: 'Antworten senden?',
        CONFIRMTEXT: 'Dein Coach kann sie sofort lesen.',
        BACK: 'Zurück',
        SEND: 'Senden',
        SUCCESS: 'Danke!',
        SUCCESSTEXT: 'Deine Antworten wurden gesendet.',
      },
    },
  },
  errors: {
    'form-already-exists': 'Ein anderer Fragebogen heißt schon so.',
    'form-withdrawn': 'Dein Coach hat diesen Fragebogen zurückgezogen.',
  },
} satisfies Texts<typeof en>
