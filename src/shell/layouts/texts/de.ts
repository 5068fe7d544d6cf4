import type { Texts } from '@/texts'
import type en from './en'

export default {
  frame: {
    TO_CONTENT: 'Zum Inhalt springen',
    TRY_AGAIN: 'Noch einmal versuchen',
    newVersion: {
      TEXT: 'Es gibt eine neue Version dieser Seite. Speichere, was du gerade schreibst, und lade sie dann.',
      LOAD: 'Neu laden',
    },
    noConnection: {
      TITLE: 'Du bist offline',
      TEXT: 'Prüfe dein WLAN oder deine mobilen Daten. Es geht weiter, sobald du wieder online bist.',
    },
  },
} satisfies Texts<typeof en>
