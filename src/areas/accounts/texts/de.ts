/*
 * Holds the German texts for logging in, passwords, confirming an address, installing the app and
 * the errors that belong to these. They are grouped in nested objects, and code asks for a text by
 * its dotted path: session.ts uses "loginpexo.LOGIN" and "resetpwd.UNSAVED_ELSEWHERE", for
 * example. Keys must therefore stay the same as in the English file, while the words are free.
 * Both imports bring in types only, so loading German doesn't load the English texts with it.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Words between double underscores, such as __seconds__, are placeholders: they may move within a
 * sentence, but their names must stay. INFOERROR and DESCMODAL contain list markup, so they have
 * to be shown as HTML and their tags kept balanced. INFOERROR also quotes the link „Neues
 * anfordern“, which is the text of RECOVERPASS, so the two change together. The minimum of 6
 * characters is stated twice, in PASSWORD_LENGTH_TIP and in "password-too-short". The "satisfies"
 * at the end checks the object against the type derived from the English one, without changing the
 * object's own type.
 */
export default {
  loginpexo: {
    LOGIN: 'Anmelden',
    LOGIN_EMAIL: 'E-Mail-Adresse',
    LOGIN_PASSWORD: 'Passwort',
    SHOW_PASSWORD: 'Passwort anzeigen',
    HIDE_PASSWORD: 'Passwort verbergen',
    ENDED: 'Deine Anmeldung ist abgelaufen. Melde dich wieder an und mach weiter, wo du warst.',
    LOGINERROR: 'E-Mail-Adresse und Passwort passen nicht zusammen.',
    INFOERROR: `<ul>
      <li>Ist es die Adresse, mit der du dich registriert hast oder an die dein Coach schreibt?</li>
      <li>Beim Passwort kommt es auf Groß- und Kleinschreibung an. Das Auge im Feld zeigt, was du getippt hast.</li>
      <li>Nicht mehr sicher? Mit „Neues anfordern“ unter dem Formular schicken wir dir einen Link.</li>
    </ul>`,
    FORGOTPASS: 'Passwort vergessen?',
    RECOVERPASS: 'Neues anfordern',
    TEXT1: 'Mehr Zeit für die Menschen, die du trainierst.',
    TEXT2: 'Pläne, Termine, Zahlungen und Fortschritte: deine ganze Arbeit an einem Ort.',
    TRY: 'Kostenlos testen',
    NOACCOUNTYET: 'Neu hier?',
    REGISTER: 'Konto erstellen',
  },
  loginclients: {
    TITLE: 'Quelvo',
    GETACCOUNT: 'Noch kein Konto?',
    CREATEACCOUNT: 'Mein Konto erstellen',
    TRAINERMAIL: 'Dein Coach schickt dir eine Einladung per E-Mail.',
  },
  invitationcollaborators: { WELCOME: 'Willkommen!' },
  registerpexo: { YOURMAIL: 'Deine E-Mail-Adresse' },
  forgotpwdpexo: {
    RECOVERPASSTITLE: 'Ein neues Passwort',
    GETEMAIL:
      'Nenn uns die E-Mail-Adresse, mit der du dich anmeldest. Wir schicken dir einen Link, mit dem du ein neues Passwort wählen kannst.',
    ENTEREMAIL: 'name@beispiel.de',
    ASKMAIL: 'Link anfordern',
    RETURN: 'Zurück',
    LOGOUT: 'Abmelden',
    SENTNOTIF:
      'Der Link ist unterwegs in dein Postfach. Er gilt eine Stunde und lässt sich nur einmal verwenden.',
    NOUSERFOUND: 'Zu dieser E-Mail-Adresse gibt es kein Konto. Ist sie richtig geschrieben?',
    EMAILNOTFOUND: 'Keine E-Mail da?',
    TITLEMODAL: 'Du findest die E-Mail nicht?',
    DESCMODAL: `<ul>
      <li>Sie braucht manchmal ein, zwei Minuten.</li>
      <li>Sieh im Spam-Ordner nach und, falls du einen hast, unter „Werbung“.</li>
      <li>Immer noch nichts? Geh zurück und fordere eine neue an.</li>
    </ul>`,
    ACCESSPROBLEM: 'Probleme beim Anmelden?',
  },
  resetpwd: {
    FOR: 'Für dein Konto __address__.',
    TITLE: 'Wähle dein Passwort',
    SAVE: 'Speichern und anmelden',
    NO_LINK: 'Diese Seite öffnet sich über den Link in unserer E-Mail. Du kannst einen neuen anfordern.',
    NEW_LINK: 'Neuen Link anfordern',
    UNSAVED_ELSEWHERE: 'Anmelden, ohne zu speichern?',
    BEGUN: {
      professional:
        'Mit dieser E-Mail-Adresse hat jemand begonnen, sich als Coach zu registrieren. Warst du das?',
      team: 'Mit dieser E-Mail-Adresse hat jemand begonnen, einem Team beizutreten. Warst du das?',
      client: 'Mit dieser E-Mail-Adresse hat jemand begonnen, sich als Kunde zu registrieren. Warst du das?',
    },
    GO_ON: 'Ja, ich möchte das abschließen',
    PASSWORD_ONLY: 'Nein, ich möchte nur ein Passwort wählen',
  },
  confirmemail: {
    RENEW: 'Neuen Link schicken',
    SENT: 'Neuer Link verschickt',
    SENT_TEXT: 'Er ist gleich in deinem Postfach.',
    TITLE: 'Adresse bestätigen',
    TEXT: 'Bestätige sie mit deinem Passwort. Ab dann meldest du dich mit dieser Adresse an.',
    CONFIRM: 'Bestätigen und anmelden',
  },
  passworpexo: {
    CHANGE_PASSWORD: 'Passwort ändern',
    PASSWORD_CHANGED: 'Dein Passwort wurde geändert.',
    CURRENT_PASSWORD: 'Aktuelles Passwort',
    NEW_PASSWORD: 'Neues Passwort',
    PASSWORD_LENGTH_TIP: 'Mindestens 6 Zeichen',
    EASILY_GUESSED: 'Dieses Passwort ist leicht zu erraten.',
    SAVE_PASSWORD: 'Passwort speichern',
  },
  quelvomigration: {
    YOUCLIENT: 'Diese App ist für Coaches',
    DOWNLOADAPP:
      'Dein Training wartet in __name__ auf dich. Lade die App herunter und melde dich mit denselben Daten an.',
    NEWVERSION: 'Es gibt eine neue Version',
    UPDATENOW: 'Aktualisiere die App, um mit deinem Training weiterzumachen.',
    UPDATEBUTTON: 'Aktualisieren',
  },
  profileprof: { edit: { reports: { DOWNLOAD: 'Herunterladen' } } },
  errorPages: {
    notFound: {
      TITLE: 'Diese Seite finden wir nicht',
      CONTENT: 'Vielleicht ist sie umgezogen, vielleicht gab es sie nie. Das kannst du tun:',
      SUGGEST_1: 'Prüfe, ob die Adresse richtig geschrieben ist.',
      SUGGEST_2: 'Geh zu deiner Startseite und suche von dort aus.',
      SUGGEST_3: 'Frag in unserem Hilfe-Center nach.',
      BUTTON_RETURN: 'Startseite',
      HELP_CENTER: 'Hilfe-Center',
    },
  },
  downloadapp: {
    WITHOUT_STORE: 'Android ohne den Store?',
    HOW: 'So installierst du die App von __businessName__',
    SECURITY:
      'Die App kommt direkt von uns, nicht aus einem Store. Dein Handy fragt nach, ob das in Ordnung ist.',
    BAGEMO: 'Lade die App herunter:',
    QRCODE: 'Scanne diesen Code mit der Kamera deines Android-Handys:',
    SECURITY2: 'Öffne die heruntergeladene Datei. Blockiert dein Handy sie, erlaube Apps aus dieser Quelle:',
    DEVICES: 'Die Texte können je nach Handy etwas anders lauten.',
    SETUP: 'Tippe auf „Installieren“ und warte einen Moment.',
    ONCE: 'Öffne die App, sobald sie installiert ist, und melde dich an:',
    END: 'Das war’s. Viel Spaß mit __businessName__!',
    DOWNLOAD: 'Herunterladen',
    /** What the phone itself shows, in the pictures. */
    phone: {
      OPEN_FILE: 'Die Datei ist da',
      OPEN_FILE_BUTTON: 'Öffnen',
      SETTINGS: 'Diese Quelle ist noch nicht erlaubt',
      SETTINGS_BUTTON: 'Einstellungen',
      ALLOW: 'Dieser Quelle vertrauen',
      ALLOW_BUTTON: 'Ein',
      OPEN_APP: 'Die App ist installiert',
      OPEN_APP_BUTTON: 'Öffnen',
      LOG_IN: 'E-Mail-Adresse und Passwort',
      LOG_IN_BUTTON: 'Anmelden',
      START: 'Dein Training von heute',
      START_BUTTON: 'Los',
    },
  },
  errors: {
    'invalid-email': 'Das sieht nicht nach einer E-Mail-Adresse aus.',
    'name-with-address':
      'Ein Name darf keine Webadresse enthalten. Ist es keine, setze nach dem Punkt ein Leerzeichen.',
    'name-of-service':
      'Ein Name darf „Quelvo“ nicht enthalten, sonst sähe es nach einer Nachricht von uns aus.',
    'email-taken': 'Zu dieser E-Mail-Adresse gibt es schon ein Konto.',
    'wrong-password': 'Das aktuelle Passwort stimmt nicht.',
    'moved-too-often': 'Du hast deine Adresse heute schon mehrmals geändert. Morgen geht es wieder.',
    'password-too-short': 'Ein Passwort braucht mindestens 6 Zeichen.',
    'link-replaced': 'Es gibt einen neueren Link. Such die letzte E-Mail von uns.',
    'link-expired': 'Dieser Link wurde schon benutzt oder ist zu alt. Fordere bitte einen neuen an.',
    'too-many-attempts':
      'Zu viele Versuche. Bitte warte __seconds__ Sekunden und versuche es dann noch einmal.',
  },
} satisfies Texts<typeof en>
