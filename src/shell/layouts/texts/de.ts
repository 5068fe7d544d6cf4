import type { Texts } from '@/texts'
import type en from './en'

export default {
  frame: {
    TO_CONTENT: 'Zum Inhalt springen',
    TRY_AGAIN: 'Noch einmal versuchen',
    noConnection: {
      TITLE: 'Du bist offline',
      TEXT: 'Prüfe dein WLAN oder deine mobilen Daten. Es geht weiter, sobald du wieder online bist.',
    },
    soon: {
      TITLE: 'Diese Seite kommt bald',
      TEXT: 'Wir arbeiten noch daran. Danke für deine Geduld!',
      HOME: 'Zu meiner Startseite',
    },
    sections: {
      ACCESS: 'Dein Konto',
      HOME: 'Start',
      CLIENTS: 'Kunden',
      COMMUNITY: 'Gruppen',
      LIBRARY: 'Bibliothek',
      AGENDA: 'Termine',
      PLAN: 'Dein Plan',
      PAYMENTS: 'Dein Geschäft',
      SHOP: 'Pläne und Produkte',
      SETTINGS: 'Profil und Team',
      CAMPAIGNS: 'Empfehlungen',
      ACADEMY: 'Akademie und Club',
    },
  },
} satisfies Texts<typeof en>
