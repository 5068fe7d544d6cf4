import type { Texts } from '@/texts'
import type en from './en'

export default {
  clients: { clientside: { information: { SESSION: 'Einheit' } } },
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
