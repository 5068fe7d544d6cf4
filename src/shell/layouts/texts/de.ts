import type { Texts } from '@/texts'
import type en from './en'

export default {
  errors: {
    // Only for actions that were not sent. For those already sent when the connection broke, see the texts in `acts`.
    'no-connection':
      'Es bestand keine Verbindung, deshalb wurde das nicht erledigt. Versuche es noch einmal, sobald du wieder online bist.',
  },
  frame: {
    TO_CONTENT: 'Zum Inhalt springen',
    TRY_AGAIN: 'Noch einmal versuchen',
    CLIENT_ARCHIVED: '__name__ wurde gerade archiviert.',
    CLIENT_GONE: '__name__ gehört nicht mehr zu deinen Kunden, deshalb hat sich diese Seite geschlossen.',
    newVersion: {
      TEXT: 'Es gibt eine neue Version dieser Seite. Speichere, was du gerade schreibst, und lade die Seite dann neu.',
      LOAD: 'Neu laden',
    },
    noConnection: {
      TITLE: 'Du bist offline',
      TEXT: 'Prüfe dein WLAN oder deine mobilen Daten. Du kannst weitermachen, sobald du wieder online bist.',
      LOADS: 'Gerade besteht keine Verbindung. Sobald du wieder online bist, wird automatisch weitergeladen.',
    },
  },
} satisfies Texts<typeof en>
