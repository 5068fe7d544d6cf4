import type { Texts } from '@/texts'
import type en from './en'

export default {
  clients: { clientside: { information: { SESSION: 'Einheit' } } },
  agenda: {
    LOST_PLACES: 'Damit wird ein gebuchter Platz storniert, und der Kunde wird benachrichtigt.',
    LOST_PLACES_plural:
      'Damit werden __count__ gebuchte Plätze storniert, und die Kunden werden benachrichtigt.',
  },
  createEventFlow: {
    BUSSY: 'Beschäftigt',
    MEETING: 'Besprechung',
    PRIVATE: 'Privater Termin',
  },
  errors: {
    'dates-left-out':
      'Nicht gespeichert: __dates__. __why__ Speichere noch einmal, um nur diese Tage nachzutragen.',
  },
} satisfies Texts<typeof en>
