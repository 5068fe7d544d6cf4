/*
 * Holds the German wording for the client's home and the pages around it. The nested keys form the
 * dotted paths by which code asks for a text, such as 'home.activity.SAVED', so moving a key
 * breaks its callers. The English texts are imported as a type alone: they set the shape that is
 * checked here at compile time and add nothing at run time. Names between double underscores are
 * filled in later and must stay exactly as they are in English, whatever the word order of the
 * German sentence.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * A key ending in _plural pairs with the key of the same name without it: a count of 1 reads 'Du
 * hast 1 Erinnerung', a count of 3 'Du hast 3 Erinnerungen'. COMPLETESESSION occurs twice with
 * different speakers: under session the client says it, under swal the client is told it. NEWAPP,
 * UPDATEAPP and FROMMOBILE are fragments that read on from one another, so translate them
 * together. EFFORT also has two entries, and activityLines reads the one under modals.viewevent.
 * The strong tags in EXPIREDSUBSCRIPTION and the space at the end of UPDATEERROR match the
 * English.
 */
export default {
  home: {
    GREETING: 'Hallo, __name__!',
    YOUR_COACH: 'Dein Coach',
    WRITE: 'E-Mail schreiben',
    CALL: 'Anrufen',
    SECTIONS: 'Deine Seiten',
    OPEN_DAY: 'Aufgaben des Tages',
    ASK_COACH: 'Schreib deinem Coach',
    NOTHING_NEXT:
      'Dein Coach plant deine Aufgaben für dich. Was du selbst unternimmst, kannst du hier eintragen.',
    NOTHING_PAST: 'Hier steht, was du gemacht hast. Auch was du selbst unternimmst, kannst du eintragen.',
    SUPERSET: 'Supersatz',
    task: {
      GONE: 'Diese Aufgabe steht nicht in deinem Plan',
      GONE_TEXT: 'Vielleicht wurde sie verschoben oder gelöscht.',
      DELETED:
        'Diese Aufgabe wurde gelöscht. Was du eingegeben hast, bleibt hier, bis du die Seite verlässt, lässt sich aber nicht mehr speichern.',
      SWAPPED:
        'Dein Coach hat diese Aufgabe durch „__title__“ ersetzt. Was du hier einträgst, wird als eigene Aktivität gespeichert.',
      TO_AGENDA: 'Zu deinem Kalender',
      HOW_WAS_IT: 'Wie war es?',
      RESULT: 'Dein Ergebnis',
    },
    activity: {
      NEW: 'Aktivität eintragen',
      WHAT: 'Was hast du gemacht?',
      EXAMPLE: 'Padel, Wandern, Schwimmen …',
      DETAILS: 'Details',
      SAVED: 'Deine Aktivität steht in deinem Kalender.',
    },
    body: {
      MEASURES: 'Messungen',
      PHOTOS: 'Fotos',
      NO_MEASURES: 'Trage deine ersten Messungen ein und verfolge hier deinen Fortschritt.',
      NO_PHOTOS: 'Ein Foto alle paar Wochen zeigt, was die Waage nicht zeigt.',
      PRIVATE: 'Diese Fotos sind nur für dich und das Team sichtbar, das dich betreut.',
    },
    videos: {
      GONE: 'Dieses Video ist nicht verfügbar',
      ALL: 'Alle Videos ansehen',
      NO_TAGS: 'Kein Label passt.',
      NONE_YET: 'Sobald dein Coach ein Video mit dir teilt, findest du es hier.',
      WIDEN: 'Versuche es mit einem anderen Wort oder weniger Labels.',
    },
    profile: {
      SECTION: 'Bereich',
      PERSONAL: 'Persönliche Daten',
      BILLING: 'Dein Abo',
      NO_PLAN: 'Du hast zurzeit kein bezahltes Abo.',
      RENEWS: 'Verlängert sich am __date__',
      UNBEGUN: 'Beginnt nicht',
      ENDS: 'Endet am __date__',
      PHOTO: 'Profilfoto',
      NICKNAME: 'Spitzname',
      NICKNAME_HINT: 'Der Name, den andere in Gruppen sehen.',
      NICKNAME_LONG: 'Ein Spitzname darf höchstens __most__ Zeichen haben.',
      BAD_PHONE: 'Schreib die Nummer ohne Leerzeichen, mit 9 bis 14 Zeichen.',
      MODE: 'So trainierst du',
      SET_BY_COACH: 'Deine Leistungen und wie du trainierst, kann nur dein Coach ändern.',
      CHANGE_EMAIL: 'E-Mail-Adresse ändern',
      NEW_EMAIL: 'Neue E-Mail-Adresse',
      NOTIFY: 'Wie möchtest du benachrichtigt werden?',
      NOTIFY_UNCHOSEN:
        'Du hast noch nichts ausgewählt. Bis dahin bekommst du alles, nur keine E-Mails zu neuen Beiträgen in deinen Gruppen.',
      notify: {
        none: 'Gar nicht',
        mobile: 'Auf dem Handy',
        email: 'Per E-Mail',
        all: 'Auf dem Handy und per E-Mail',
      },
    },
  },
  clients: {
    clientside: {
      CARDIOCOMPLETED: 'Ich habe mein Cardio-Training „__title__“ erledigt',
      FREEACTIVITY: 'Eigene Aktivität',
      SEEVIDEO_EXTERNAL: 'Video öffnen',
      SEEVIDEO_IN_VIMEO: 'Auf Vimeo ansehen',
      SEEVIDEO_IN_YT: 'Auf YouTube ansehen',
      VALUEEFFORT: 'Anstrengung bewerten',
      evolution: {
        IMG: 'Fortschrittsfotos',
      },
      moreinfo: {
        COMPLETEDTRAINING: '__count__ Aufgabe erledigt',
        COMPLETEDTRAINING_plural: '__count__ Aufgaben erledigt',
        CONDITIONS: 'Nutzungsbedingungen',
        HELP: 'Hilfe',
        NOVIDEOSESSIONS: 'Keine Videos gefunden',
        PRIVACYPOLICY: 'Datenschutzerklärung',
        VIDEOSESSIONS: 'Video',
        VIDEOSESSIONS_plural: 'Videos',
      },
      session: {
        COMPLETESESSION: 'Ich habe die Einheit „__title__“ abgeschlossen',
        EXPIREDSUBSCRIPTION:
          '<strong>Du hast kein aktives Abo.</strong> Sprich mit deinem Coach, um die Videos wieder zu sehen.',
      },
      swal: {
        CARDIOTEXT: 'Dein Cardio-Training ist erledigt.',
        COMPLETESESSION: 'Du hast die Einheit abgeschlossen.',
        CONTACTPROF: 'Schreib bei Fragen deinem Coach, am schnellsten im Chat.',
        UPDATEDEMAIL:
          'Wir haben einen Link an deine neue Adresse __email__ geschickt. Sobald du sie damit bestätigt hast, meldest du dich mit ihr an.',
        UPDATEDEPROFILE: 'Dein Profil ist aktualisiert.',
        UPDATEERROR: 'Dein Foto wurde nicht geändert. ',
      },
    },
    clientsoptions: {
      COMPLIANCE: 'Erledigt',
      DURATION: 'Dauer',
      EFFORT: 'Anstrengung',
      EXPIREDSUB: 'Du hast kein aktives Abo',
      EXPIREDSUBINFO: 'Wähle ein Abo oder sprich mit deinem Coach, um weiterzumachen.',
      NEXTPLANS: 'Hier erscheinen deine nächsten Aufgaben',
      NOTYETCOMPLETEDTASK: 'Du hast noch keine vergangenen Aufgaben',
      SEESHOP: 'Zum Shop',
      TRAINSTARTED: 'Begonnen',
    },
  },
  createEventFlow: {
    REMINDERS: 'Erinnerungen',
  },
  dashboard: {
    help: {
      NEWAPP: 'Uns gibt es auch als App',
      UPDATEAPP: 'hol sie dir',
      FROMMOBILE: 'aufs Handy',
    },
  },
  library: {
    activity: {
      videosessions: {
        HAVEREMINDER: 'Du hast __count__ Erinnerung',
        HAVEREMINDER_plural: 'Du hast __count__ Erinnerungen',
      },
    },
  },
  modals: {
    viewevent: {
      DISTANCE: 'Strecke',
      EFFORT: 'Anstrengung',
      OPENLINK: 'Link öffnen',
      VIDEODETAIL: 'Video',
    },
  },
  profileprof: {
    edit: {
      NEXT: 'Demnächst',
      PAST: 'Vergangen',
    },
  },
} satisfies Texts<typeof en>
