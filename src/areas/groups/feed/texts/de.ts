/*
 * Holds the German wording for a group's feed: posts, comment threads, reactions, notifications
 * and the dialogs for publishing an item. Members and staff share the table, and some situations
 * have a text for each side, such as the two for an empty feed, where the staff version invites a
 * first greeting. Deleting a post and deleting a comment are worded apart because their effects
 * differ: the post takes its comments and reactions with it, the comment just leaves its thread.
 * The keys have to match the English table, which is imported for its type.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * COMMENTCOUNT and its _plural partner are two forms of one text: 1 gives „1 Kommentar“, 4 gives
 * „4 Kommentare“. The NOTIF texts are predicates in lower case and need the name of a person in
 * front of them. Each comes plain and with <b> markup under _HTML; the two must say the same, and
 * the marked one suits places that render HTML. Under verticals.generic the key paths are repeated
 * for texts that say Routine in place of Workout. PASTDAY informs without forbidding, as its
 * second sentence tells the reader.
 */
export default {
  clients: {
    clientside: {
      groups: {
        NONE: 'Du bist noch in keiner Gruppe',
        NONETEXT: 'Sobald du in eine Gruppe aufgenommen wirst, findest du sie hier.',
        UNCONFIRMED: 'Bestätige deine E-Mail-Adresse',
        UNCONFIRMEDTEXT: 'Den Link dafür haben wir dir gemailt. Danach findest du hier deine Gruppen.',
      },
    },
    groups: {
      ADD_MEDIA: 'Foto oder Video',
      COMMENT: 'Kommentieren',
      COMMENTCOUNT: '__count__ Kommentar',
      COMMENTCOUNT_plural: '__count__ Kommentare',
      ELIMINATEPOST: 'Beitrag löschen',
      GONE: 'Diese Gruppe ist nicht mehr verfügbar',
      NO_POSTS_CL: 'Hier gibt es noch keine Beiträge',
      NO_POSTS_PT: 'Noch keine Beiträge. Begrüße die Gruppe!',
      POST_GONE: 'Dieser Beitrag wurde gelöscht. Was du geschrieben hast, steht im Nachrichtenfeld.',
      PHOTOS: 'Fotos und Videos',
      POSTS: 'Beiträge',
      PROGRAMMED: 'Geplant für den',
      PUBLIC: 'Veröffentlichen',
      REACT: 'Reagieren',
      SEETRAINING: 'Workout ansehen',
      STAFF: 'Team',
      SUREDELETE: 'Diesen Beitrag löschen?',
      SUREDELETETEXT: 'Er verschwindet für die ganze Gruppe, samt Kommentaren und Reaktionen.',
      STAYS_ON_CALENDARS: 'Was in den Kalendern der Mitglieder steht, bleibt dort.',
      SUREDELETETHREAD: 'Diesen Kommentar löschen?',
      SUREDELETETEXTTHREAD: 'Er verschwindet endgültig aus dem Verlauf.',
      SWALCONFIRM: 'Beitrag gelöscht',
      SWALCONFIRMTHREAD: 'Kommentar gelöscht',
      THREAD_FOR_TEAM: 'Diese Kommentare seht nur du und dein Team.',
      TOGROUPS: 'Zu meinen Gruppen',
      notifications: {
        TITLE: 'Benachrichtigungen',
        EMPTY: 'Nichts Neues in den letzten zwei Wochen',
        NEW: 'es gibt Neues',
        NOTIF_COMMENTED: 'hat einen Beitrag kommentiert',
        NOTIF_COMMENTED_HTML: 'hat einen Beitrag <b>kommentiert</b>',
        NOTIF_PUBLICATION: 'hat etwas veröffentlicht',
        NOTIF_PUBLICATION_HTML: 'hat etwas <b>veröffentlicht</b>',
      },
      reactions: {
        love: 'Großartig',
        positive: 'Gefällt mir',
        negative: 'Gefällt mir nicht',
        happy: 'Freut mich',
        funny: 'Lustig',
        sad: 'Traurig',
        NOBODY: 'So hat niemand reagiert.',
      },
    },
  },
  generalwords: {
    REACTIONS: 'Reaktionen',
  },
  modals: {
    editmsg: {
      EDITMSG: 'Text bearbeiten',
      ELIMINATE: 'Löschen',
    },
    editsession: {
      SELECTSESSION: 'Wähle ein Video',
    },
    newTask: {
      CARDIO: 'Cardio',
    },
    viewevent: {
      SEEPLANIFICATION: 'Programm ansehen',
    },
    newitemcommunity: {
      COMMENT: 'Kommentar',
      DAY: 'Tag',
      NOVIDEO: 'Dieses Video hat keinen Link.',
      PASTDAY: 'Dieser Tag ist schon vorbei. Du kannst trotzdem veröffentlichen.',
      PROGRAMASIGN: 'Programm veröffentlicht',
      PROGRAMTEXT: 'Die Gruppe macht das Programm gemeinsam, ab dem Tag deiner Wahl.',
      PUBLICSESSION: 'Video veröffentlichen',
      PUBLICWORKOUT: 'Workout veröffentlichen',
      SELECTINIT: 'Wähle den ersten Tag.',
      SELECTWORKOUT: 'Wähle ein Workout',
      SELECTYOU: 'Wähle ein Programm',
      SESSIONTEXT: 'Die Mitglieder können es direkt in der Gruppe ansehen.',
      STARTLINKEDPROGRAM: 'Auf dieses Programm folgt „__name__“. Spätere Änderungen daran gelten auch dort.',
      VIDEOASIGN: 'Video veröffentlicht',
      WORKOUTASIGN: 'Workout veröffentlicht',
      WHOLEPROGRAM: 'Die Mitglieder sehen das ganze Programm',
      WORKOUTTEXT: 'Die Mitglieder können es direkt in der Gruppe starten, und du siehst alle Ergebnisse.',
      YOUASIGNED: '„__name__“ steht jetzt in der Gruppe „__group__“.',
    },
  },
  verticals: {
    generic: {
      clients: {
        groups: {
          SEETRAINING: 'Routine ansehen',
        },
      },
      modals: {
        newitemcommunity: {
          PUBLICWORKOUT: 'Routine veröffentlichen',
          WORKOUTASIGN: 'Routine veröffentlicht',
        },
      },
    },
  },
} satisfies Texts<typeof en>
