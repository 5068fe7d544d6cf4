/*
 * Holds the German texts for choosing automations: checkbox labels, hints, start choices, titles
 * for lists, and the messages about what was left out. The modules kinds.ts and choices.ts name
 * many of them by path, so a key renamed here alone no longer matches what they ask for. The
 * English object is imported only as a type, against which satisfies checks this one.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Words between double underscores are placeholders and have to keep their spelling. The summary
 * of archiveClient passes a count for DAYS_AFTER: 1 is meant to read '1 Tag nach dem Kauf', and
 * 14, with the _plural entry, '14 Tage nach dem Kauf'. Titles such as CLIENTTAGS, INITPLAN and
 * CHATMESSAGE have no colon because titled in kinds.ts adds one, so 'Labels' is shown as
 * 'Labels:'. With a colon here there would be two.
 */
export default {
  automations: {
    INTRO: 'Wähle, was automatisch geschehen soll, wenn ein Kunde kauft.',
    NONE: 'Begrüße Käufer, gib ihnen Labels und weise sie deinem Team zu, ganz automatisch.',
    ADD: 'Automatisierungen hinzufügen',
    EDIT: 'Automatisierungen bearbeiten',
    MESSAGE: 'Chatnachricht senden',
    WELCOME_TOO: 'Neue Kunden erhalten außerdem die Willkommensnachricht aus deinen Einstellungen.',
    TAGS: 'Labels hinzufügen',
    TAGS_HINT:
      'Soll zum Beispiel jeder Kauf ein Programm enthalten, wähle es separat aus: Die Automatisierungen eines Labels starten nur, wenn der Kunde das Label noch nicht hat.',
    OVERWRITE: 'Labels des Kunden ersetzen',
    OVERWRITE_WARNING: 'Der Kunde verliert jedes Label, das hier nicht gewählt ist.',
    FORMS: 'Fragebögen senden',
    FORMS_TOO: 'Jeder neue Kunde erhält ohnehin: __names__',
    PROGRAM: 'Ein Programm zuweisen',
    PROGRAM_ARCHIVES:
      'Wenn es zu Ende ist, archiviert dieses Programm den Kunden, außer er hat dann noch ein Abo, eine offene Zahlung, ungenutzte Einheiten, eine Buchung oder ein anderes laufendes Programm.',
    NUTRITION: 'Ernährungspläne zuweisen',
    CHAT_LIMIT: 'Chatnachrichten begrenzen',
    PLAN_START: 'Beginn der Betreuung festlegen',
    DAY_OF_MONTH: 'Tag des Monats',
    DAYS: 'Wann',
    WHO_STAYS:
      'Wer dann noch ein Abo, eine offene Zahlung, ungenutzte Einheiten, eine Buchung oder ein anderes gekauftes Programm hat, bleibt aktiv.',
    SERVICES: 'Leistungen des Kunden festlegen',
    CHOOSE_ONE: 'Wähle mindestens einen Eintrag.',
  },
  clients: {
    tags: {
      CLIENTTAGS: 'Labels',
    },
  },
  library: {
    createprogram: {
      DELETECLIENT: 'Kunden archivieren',
    },
  },
  modals: {
    editautomations: {
      INITPLAN: 'Beginn der Betreuung',
      DAYMONTH: 'An einem festen Tag des Monats',
      NOTVALID: 'Der Beginn der Betreuung wurde nicht übernommen: Es fehlt ein gültiger Tag.',
    },
    editautomationsaddons: {
      DAYS_AFTER: '__count__ Tag nach dem Kauf',
      DAYS_AFTER_plural: '__count__ Tage nach dem Kauf',
      ASIGNTRAINERS: 'Teammitgliedern zuweisen',
      DAYSAFTER: 'Tage nach dem Kauf',
      SAMEDAY: 'Am selben Tag',
      NEXTDAY: 'Am nächsten Tag',
      NEXTMONDAY: 'Am nächsten Montag',
      SELECTVALID: 'Wähle das Programm, das zugewiesen wird.',
      SELECTVALIDAY: 'Wähle, wann das Programm beginnt.',
      GROUP: 'Gruppe',
      CLICKPLANS: 'Pläne oder Gruppen wählen',
      NOTVALID: 'Die Ernährungspläne wurden nicht übernommen: Es ist keiner gewählt.',
      NOTLIMIT: 'Das Chat-Limit wurde nicht übernommen: Es fehlt eine gültige Zahl.',
      NOTARCHIVE: 'Das Archivieren wurde nicht übernommen: Es fehlt eine gültige Anzahl von Tagen.',
    },
    newaddon: {
      EXERCISEPROGRAM: 'Trainingsprogramm',
      INITDATE: 'Beginn',
      CHATMESSAGE: 'Chatnachricht',
      ASIGNCOL: 'Zugewiesen an',
      ADITIONALFORM: 'Fragebögen',
      LIMITMESSAGES: 'Nachrichten pro Monat',
    },
  },
} satisfies Texts<typeof en>
