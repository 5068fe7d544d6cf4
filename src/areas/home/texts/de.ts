import type { Texts } from '@/texts'
import type en from './en'

export default {
  home: {
    GREETING: 'Hallo, __name__!',
    CLIENTS: '__count__ Kunde',
    CLIENTS_plural: '__count__ Kunden',
    NO_CLIENTS: 'Noch keine Kunden',
    NO_CLIENTS_TEXT: 'Sobald du deinen ersten Kunden hast, findest du ihn hier.',
    YOUR_COACH: 'Dein Coach',
    WRITE: 'E-Mail schreiben',
    CALL: 'Anrufen',
    PLAN: 'Dein Plan',
    PLAN_TEXT: 'Hier erscheinen Trainings, Mahlzeiten und Termine von __name__.',
  },
} satisfies Texts<typeof en>
