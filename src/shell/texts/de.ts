/*
 * Holds the German wording of the interface as one nested object of plain strings, grouped by
 * area, with the failure messages under `errors`. English is imported as a type only, so its texts
 * are not loaded along with these, yet the compiler still compares the two through `satisfies`.
 * That check keeps the object's own exact type instead of widening it to `Texts`. Nothing is
 * computed here: a text is found by its path of keys, such as `kit.form.TOO_SHORT`, so renaming a
 * key matters to whatever looks it up, while rewording a value does not.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Names between double underscores are places for values and must survive a rewording letter for
 * letter: with 8 for `__least__`, `TOO_SHORT` reads "Verwende mindestens 8 Zeichen." They may move
 * within the sentence, as German word order needs. `BOTH` also contains a `<br>`, so it is markup
 * and not just plain text. Some limits are written out in words, such as the five invitations a
 * day in `confirm-address-first` or the two decimals in `invalid-price`; these sentences have to
 * be changed by hand if the limits change. Keys with equal wording, such as `YESDELETE` and
 * `YESELIMINATE`, are separate entries, so a new wording belongs in both.
 */
export default {
  kit: {
    CLOSE: 'Schließen',
    LOADING: 'Wird geladen …',
    MORE: 'Weitere Optionen',
    PREVIOUS: 'Vorige',
    NEXT: 'Nächste',
    EMPTY_FIELD: 'Feld leeren',
    REMOVE_TAG: '__tag__ entfernen',
    CHOICE_GONE: '„__name__“ gibt es nicht mehr.',
    LOWEST: 'Kleinster Betrag',
    HIGHEST: 'Größter Betrag',
    HOURS: 'Stunden',
    MINUTES: 'Minuten',
    NO_PICTURE: 'Dieses Bild lässt sich nicht anzeigen: Die Datei fehlt, oder es gibt keine Verbindung.',
    form: {
      SAVE: 'Speichern',
      KEEP_EDITING: 'Weiter bearbeiten',
      REQUIRED: 'Diese Angabe fehlt noch.',
      NOT_LISTED: 'Wähle etwas aus der Liste oder leere das Feld.',
      EMAIL: 'Gib eine Adresse wie name@beispiel.de ein.',
      TOO_SHORT: 'Verwende mindestens __least__ Zeichen.',
      TOO_LONG: 'Verwende höchstens __most__ Zeichen.',
      NUMBER: 'Gib eine Zahl ein.',
      WHOLE: 'Gib eine ganze Zahl ein.',
      DECIMALS: 'Zu viele Nachkommastellen: höchstens __most__.',
      TOO_LOW: 'Gib mindestens __least__ ein.',
      TOO_HIGH: 'Gib höchstens __most__ ein.',
      WHOLE_PESOS: 'Schreib den Betrag ohne Punkt: Chilenische Pesos haben keine Nachkommastellen.',
      WAITING_FOR_FILE: 'Das Hochladen läuft noch …',
    },
    asking: {
      FAILED: 'Das ließ sich nicht laden',
      EMPTY: 'Hier ist noch nichts.',
      MORE: 'Mehr anzeigen',
    },
    draft: {
      RESUMED: 'Deine ungespeicherten Änderungen sind noch da.',
      DISCARD: 'Verwerfen',
      ENTERED_SINCE: 'Gesendet, bis auf das, was du seitdem eingetragen hast.',
      CLASH: 'Das hat noch jemand geändert',
      WHOSE:
        'Während du daran gearbeitet hast, wurde an derselben Stelle etwas anderes gespeichert. Welche Fassung gilt?',
      BOTH: 'Deine: __mine__<br>Die andere: __theirs__',
      NOTHING: '(leer)',
      REMOVED: '(gelöscht)',
      MINE: 'Meine behalten',
      THEIRS: 'Andere übernehmen',
      SAVE_ANEW: 'Als neu speichern?',
    },
  },
  dashboard: {
    swal: {
      OK: 'OK',
      CANCEL: 'Abbrechen',
      CONFIRM: 'OK',
      SURE: 'Bist du sicher?',
      NOBACK: 'Nein, zurück',
      NOCANCEL: 'Nein, abbrechen',
      YESDELETE: 'Ja, löschen',
      YESELIMINATE: 'Ja, löschen',
      YESSEND: 'Ja, senden',
      DELETE: 'Gelöscht',
      ELIMINATED: 'Gelöscht',
      SEND: 'Gesendet',
      CHANGED: 'Geändert',
      CORRECT: 'Erledigt',
      GREAT: 'Super!',
      CONGRAT: 'Glückwunsch!',
      RETURN: 'Zurück',
      EXIT: 'Verlassen',
      EXITCONFIRM: 'Ohne Speichern verlassen?',
      EXITTEXT: 'Deine Eingaben gehen verloren.',
    },
  },
  modals: {
    viewsessions: { ENTER: 'Drücke nach jedem Eintrag die Eingabetaste' },
    editclientprofile: { ONLY: 'Nur Buchstaben und Zahlen, keine Anführungszeichen' },
    createcommunitygroups: { SEARCHNAME: 'Nach Namen suchen' },
  },
  errors: {
    unexpected: 'Etwas ist schiefgelaufen. Versuche es gleich noch einmal.',
    'offer-needs-price':
      'Dieses Angebot hat noch einen Preis in deiner früheren Währung. Bearbeite es und gib ihm einen neuen Preis.',
    'product-expired': 'Die Mehrfachkarte dieses Produkts ist abgelaufen, deshalb ist es nicht erhältlich.',
    'invalid-price': 'Gib einen Betrag über 0 mit höchstens zwei Nachkommastellen ein.',
    'nothing-measured': 'Trage mindestens ein Maß ein.',
    'not-loaded': 'Dieser Teil der Seite konnte nicht geladen werden.',
    'not-allowed': 'Dafür fehlt dir die Berechtigung.',
    'gone-meanwhile': 'Das wurde inzwischen gelöscht, oder du hast keinen Zugriff mehr darauf.',
    'not-signed-in': 'Melde dich bitte wieder an, um weiterzumachen.',
    'signed-out': 'Du hast dich abgemeldet, deshalb wurde das nicht abgeschlossen.',
    'account-locked': 'Dieses Konto ist gesperrt. Schreib uns, wenn das ein Irrtum ist.',
    'account-deleted': 'Dieses Konto wurde gelöscht.',
    'invalid-argument': 'An den Angaben stimmt etwas nicht. Prüfe sie und versuche es noch einmal.',
    'too-large': 'Das ist zu viel auf einmal. Kürze es und versuche es noch einmal.',
    'invited-too-often':
      'Wir haben heute schon mehrere E-Mails an diese Adresse geschickt. Vielleicht liegen sie im Spam-Ordner. Morgen können wir wieder eine schicken.',
    'confirm-address-first':
      'Du kannst fünf Einladungen am Tag verschicken, bis deine eigene E-Mail-Adresse bestätigt ist. Öffne den Link, den wir an __address__ geschickt haben, und lade dann weiter ein.',
    'confirm-own-address':
      'Bestätige zuerst deine eigene E-Mail-Adresse: Öffne den Link, den wir an __address__ geschickt haben.',
    'too-many-invitations':
      'Dein Team hat so viele Einladungen gesendet, wie an einem Tag möglich sind. Morgen geht es weiter.',
    'stored-too-much':
      'Das ist mehr, als an einem Tag gespeichert werden kann. Plane einen kürzeren Zeitraum oder mach morgen weiter.',
    'too-many-mails': 'Das sind viele E-Mails für einen Tag. Morgen kannst du wieder eine senden.',
    'invitation-pending':
      'Dieser Kunde nutzt die App noch nicht. So lange kannst du ihm nur Einladungen mailen.',
    'invalid-date': 'Dieses Datum gibt es nicht. Wähle ein anderes.',
    'not-found': 'Das gibt es hier nicht mehr. Vielleicht hat es jemand gelöscht.',
    'changed-meanwhile':
      'Das hat gerade jemand anders geändert. Sieh es dir bitte an und speichere dann noch einmal.',
    'outcome-unknown':
      'Wir können nicht mehr feststellen, ob das erledigt wurde. Sieh bitte nach, bevor du es noch einmal machst.',
    'not-stored': 'Das konnte nicht gespeichert werden. Versuche es gleich noch einmal.',
    'disk-full':
      'Auf dem Server ist kein Platz mehr, deshalb wurde das nicht gespeichert. Sag bitte dem Betreiber Bescheid.',
  },
} satisfies Texts<typeof en>
