/*
 * Holds the German wording of the chat area: errors, the conversation list, messages to many
 * clients and the dialogs around them. The texts are looked up by their path, as sending.ts does
 * with modals.newevent.INFORMDELETE, so the nesting is part of each key. The import of the English
 * texts is for types only and loads nothing at run time.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * The check at the end measures this object against the English texts, so a key is added or
 * renamed there first and then here. Placeholders such as __count__, __number__ and __clients__
 * are filled in by name and must stay as they are, wherever the sentence puts them. A key with
 * _plural holds the wording for several: NOT_IN_APP with 1 reads "1 Kunde ist noch nicht in der
 * App", and its twin with 3 reads "3 Kunden sind noch nicht in der App". Verb and pronoun change
 * too, so both have to be edited together. The user is addressed as "du" throughout.
 */
export default {
  errors: {
    'chat-limit-reached': 'Du hast alle Nachrichten für diesen Monat verbraucht.',
    'nobody-reached':
      'Auf deine Auswahl passt niemand, es wurde also nichts gesendet. Wähle andere Empfänger.',
    'message-seen': 'Diese Nachricht wurde schon gelesen und lässt sich nicht mehr löschen.',
  },
  chat: {
    CHATS: 'Chats',
    COL: 'Team',
    SEEMYCLIENTS: 'Nur meine Kunden',
    MASS: 'Rundnachricht',
    MASS_SENT: 'Deine Nachricht ist unterwegs.',
    NOT_IN_APP: '__count__ Kunde ist noch nicht in der App und liest die Nachricht erst, wenn er dazukommt.',
    NOT_IN_APP_plural:
      '__count__ Kunden sind noch nicht in der App und lesen die Nachricht erst, wenn sie dazukommen.',
    PENDING_MSG: 'Ungelesene Unterhaltungen: __number__',
    UNREAD: 'Ungelesen',
    NOTREAD: 'Als ungelesen markieren',
    ARCHIVE: 'Archiviert',
    YOU: 'Du',
    NOBODY: 'Niemand da',
    NOBODY_FOUND: 'Kein Kunde passt zu deiner Suche.',
    NO_CLIENTS: 'Hier findest du eine Unterhaltung mit jedem Kunden, den du betreust.',
    NO_COLLABORATORS: 'Lade jemanden in dein Team ein, dann könnt ihr euch hier schreiben.',
    SELECTCHAT: 'Wähle eine Unterhaltung',
    NO_CONVERSATION: 'Mit dieser Person hast du keine Unterhaltung.',
    INITCHAT: 'Schreib die erste Nachricht',
    REMEMBER: 'Dieser Kunde ist noch nicht in der App. Deine Nachrichten warten dort auf ihn.',
    MESSAGESMONTH: 'Nachrichten übrig in diesem Monat',
    MESSAGES: 'Nachrichten',
    DELETE: 'Nachricht löschen',
    kinds: {
      photo: 'Foto',
      video: 'Video',
      audio: 'Sprachnachricht',
    },
    SENDMESSAGE: 'Rundnachricht schreiben',
    COLLABORATOR: 'Teammitglied',
    TAGS: 'Labels',
    NO_SUCH_TAG: 'Dieses Label gibt es nicht',
  },
  clients: {
    clientside: {
      information: {
        SEECHAT: 'Chat ansehen',
      },
    },
    table: {
      SENDAUDIOMESSAGE: 'Sprachnachricht senden',
    },
  },
  modals: {
    addsessionvoucher: {
      HISTORYCHAT: 'Chatverlauf',
    },
    chathistory: {
      DURATION: 'Dauer',
      SEEN: 'Gelesen',
      NOMESSAGES: 'Die beiden haben sich noch nicht geschrieben',
    },
    createcommunitygroups: {
      SELECTCOL: 'Teammitglied wählen',
    },
    editautomationsaddons: {
      CLICKTAGS: 'Labels wählen',
    },
    messagetoallclients: {
      INFO: 'Jeder Kunde bekommt die Nachricht im eigenen Chat und sieht nicht, wer sie sonst noch erhält.',
      QUESTION: 'Für wen ist die Nachricht?',
      JUSTMINE: 'Mir zugewiesen (__count__)',
      JUSTMINE_plural: 'Die __count__ Kunden, die mir zugewiesen sind',
      ALLACTIVE: 'Alle aktiven Kunden (__count__)',
      ALLACTIVE_plural: 'Alle __count__ aktiven Kunden',
      ALLCOL: 'Die Kunden eines Teammitglieds',
      ALLWITHTAGS: 'Kunden mit bestimmten Labels',
      NOTASIGN: 'Kunden mit bestimmten Labels (du hast noch keine)',
      SENDMESSAGEASIGN: 'Sie geht an die Kunden, die dir zugewiesen sind (__clients__).',
      BLANK: 'Die Nachricht ist leer',
      NOTWRITE: 'Schreib zuerst etwas.',
    },
    modifysubscriptionplan: {
      REMEMBER: 'Es kann einen Moment dauern, bis es überall zu sehen ist.',
    },
    multipleAsign: {
      NOTAGSTEXT: 'Kein Label gewählt',
      NOTAGS: 'Wähle mindestens ein Label.',
    },
    newevent: {
      INFORMDELETE: 'Diese Nachricht kann danach niemand mehr lesen oder anhören.',
      MESSAGEDELETE: 'Die Nachricht wurde gelöscht.',
    },
  },
} satisfies Texts<typeof en>
