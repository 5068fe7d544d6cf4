import type { Texts } from '@/texts'
import type en from './en'

export default {
  kit: {
    CLOSE: 'Schließen',
    LOADING: 'Wird geladen …',
    MORE: 'Weitere Optionen',
    REMOVE_TAG: '__tag__ entfernen',
  },
  dashboard: {
    swal: {
      OK: 'OK',
      CANCEL: 'Abbrechen',
      CONFIRM: 'Bestätigen',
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
      CORRECT: 'Fertig',
      GREAT: 'Super!',
      CONGRAT: 'Glückwunsch!',
      RETURN: 'Zurück',
      EXIT: 'Verlassen',
      EXITNOSAVE: 'Ohne Speichern verlassen',
    },
  },
  modals: {
    viewsessions: { ENTER: 'Drücke nach jedem Eintrag die Eingabetaste' },
    editclientprofile: { ONLY: 'Nur Buchstaben und Zahlen, keine Anführungszeichen' },
    filter: { REGISTER_BY: 'Erfasst von' },
    createcommunitygroups: { SEARCHNAME: 'Nach Namen suchen' },
  },
  clients: { tableclients: { AMOUNTING: 'Betrag' } },
  errors: {
    unexpected: 'Etwas ist schiefgelaufen. Versuche es gleich noch einmal.',
    'no-connection': 'Gerade besteht keine Verbindung. Prüfe dein Internet und versuche es noch einmal.',
    'not-allowed': 'Dafür fehlt dir die Berechtigung.',
    'not-signed-in': 'Melde dich bitte wieder an, um weiterzumachen.',
    'signed-out': 'Du hast dich abgemeldet, deshalb wurde das nicht fertig.',
    'account-locked': 'Dieses Konto ist gesperrt. Schreib uns, wenn das ein Irrtum ist.',
    'invalid-argument': 'An den Angaben stimmt etwas nicht. Prüfe sie und versuche es noch einmal.',
    'invalid-date': 'Dieses Datum gibt es nicht. Wähle ein anderes.',
    'not-found': 'Das gibt es hier nicht mehr. Vielleicht hat es jemand gelöscht.',
    'not-stored': 'Das konnte nicht gespeichert werden. Versuche es gleich noch einmal.',
  },
} satisfies Texts<typeof en>
