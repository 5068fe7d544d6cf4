/*
 * Provides the German texts for setting up and announcing a professional's own app, checked
 * against the shape of the English ones. The English object is imported only as a type, so this
 * import adds nothing at run time. Lookups use dotted paths such as customAppAaddon.EMPTY, so the
 * keys keep their exact spelling.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Some entries are put together at run time. GETCHANGESMESSAGE ends in a colon before __message__,
 * so the inserted texts begin with a capital and have no full stop of their own: WELCOMEONLY gives
 * "Nach dem Senden gilt: Der Willkommensgruß wirkt sofort." The picture hints take their size
 * through __size__, whereas ERRORIMAGE has 464 and 592 written into it, so a changed minimum must
 * be edited there by hand.
 */
export default {
  customAppAaddon: {
    section: {
      TITLE: 'Deine eigene App',
      TEXT: 'Dein Symbol auf den Handys deiner Kunden und dein Willkommensgruß.',
      TEXT_PUBLISHED: 'Deine App ist veröffentlicht. Bestimme, wie sie neue Kunden begrüßt.',
      CHOOSE_ICON: 'Symbol wählen',
      CHOOSE_SPLASH: 'Startbild wählen',
      SPLASH_COLOUR: 'Hintergrund des Startbildschirms',
      VIDEO: 'Willkommensvideo',
      CHOOSE_VIDEO: 'Video wählen',
      DELETE_VIDEO: 'Video entfernen',
      EMAIL: 'Willkommens-E-Mail',
      SUBJECT: 'Betreff',
      MESSAGE: 'Nachricht',
      SAVE_DRAFT: 'Als Entwurf behalten',
      RESTORE: 'Standardtext verwenden',
      HAS_DRAFT: 'Du hast einen Entwurf. Deine Kunden bekommen ihn erst, wenn du ihn sendest.',
      UNCONFIRMED:
        'Bis du deine E-Mail-Adresse bestätigt hast, bekommen deine Kunden den Standardtext. Öffne den Link aus unserer E-Mail, oder wähle über „Passwort vergessen?“ ein neues Passwort.',
      UNSENT: 'Du hast Änderungen, die noch nicht gesendet sind.',
      SEND: 'Änderungen senden',
    },
    hints: {
      customAppIcon: 'Am besten quadratisch und mindestens __size__ × __size__ Pixel groß.',
      customAppSplash: 'Erscheint, während die App startet. Mindestens __size__ × __size__ Pixel.',
      customAppVideo: 'Ein kurzer Gruß an neue Kunden: MP4 oder MOV, bis 50 MB.',
      email:
        'Alle, die du einlädst, bekommen diese E-Mail mit ihrem Link am Ende. Schreibe __placeholder__, wo der Name stehen soll.',
    },
    ALERTSUCCESSDASH: 'Gib deinen Kunden eine App mit deinem Symbol: Richte sie unter „Meine Apps“ ein.',
    ALERTSUCCESSCONF:
      'Du hast für deine App noch nichts gesendet. Triff unten deine Auswahl und sende sie ab.',
    ALERTSEND:
      'Du hast deine Änderungen am __date__ gesendet. Der Willkommensgruß gilt schon; wir sagen dir hier, wenn die App selbst fertig ist.',
    ALERTSUCCESS: 'Die Änderungen an deiner App sind aktiv.',
    EMAILPREVIEW: 'Vorschau der E-Mail',
    ICONPREVIEW: 'Vorschau des Symbols',
    SPLASHPREVIEW: 'Vorschau des Startbildschirms',
    EMPTY: 'Die E-Mail braucht einen Betreff und eine Nachricht',
    ERRORIMAGE:
      'Das ist kein Bild, oder es ist zu klein. Das Symbol braucht 464 × 464 Pixel, das Startbild 592 × 592.',
    GETCHANGES: 'Änderungen an deiner App senden?',
    GETCHANGESTEXT: 'Du hast das Aussehen deiner App und ihren Willkommensgruß geändert.',
    GETCHANGESTEXT_SECTION1: 'Du hast das Aussehen deiner App geändert.',
    GETCHANGESTEXT_SECTION2: 'Du hast den Willkommensgruß deiner App geändert.',
    GETCHANGESMESSAGE: 'Nach dem Senden gilt: __message__.',
    YOURBRANCHWELCOME:
      'Der Willkommensgruß wirkt sofort, Symbol und Startbildschirm kommen mit der nächsten Version deiner App',
    YOURBRANCHONLY: 'Symbol und Startbildschirm kommen mit der nächsten Version deiner App',
    WELCOMEONLY: 'Der Willkommensgruß wirkt sofort',
    SENDNOW: 'Jetzt senden',
    SUCCESS: 'Änderungen gesendet',
    SUCCESS2: 'Dein Willkommensgruß ist aktuell',
    SUCCESS_TEXT: 'Wir sagen dir Bescheid, wenn deine App ihr neues Aussehen hat.',
  },
  extraddons: {
    BANNERADDONCUSTOMAPPS: 'Begrüße Kunden auf deine Art',
  },
  profileprof: {
    complete: {
      TITLEBANNERCUSTOMAPP: 'Gestalte den ersten Eindruck selbst',
      SUBTITLEBANNERCUSTOMAPP:
        'Begrüße neue Kunden deiner App mit einem Video und einer E-Mail in deinen eigenen Worten.',
      TRYNOW: 'Jetzt ausprobieren',
      VIEWDETAILS: 'Details ansehen',
    },
  },
  errors: {
    'not-a-video': 'Bitte wähle ein Video.',
  },
} satisfies Texts<typeof en>
