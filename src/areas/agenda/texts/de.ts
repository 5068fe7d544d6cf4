/*
 * Holds the German wording that the whole agenda shares: the warning about cancelled bookings, the
 * names of kinds and the error for a series saved in part.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * The count picks between a key and its `_plural` form: for LOST_PLACES, 1 gives "ein gebuchter
 * Platz" and 3 gives "3 gebuchte Plätze". The texts on lost places are joined with spaces into one
 * paragraph, so each has to be a full sentence.
 */
export default {
  clients: { clientside: { information: { SESSION: 'Einheit' } } },
  agenda: {
    LOST_PLACES: 'Damit wird ein gebuchter Platz storniert.',
    LOST_PLACES_plural: 'Damit werden __count__ gebuchte Plätze storniert.',
    LOST_WITH_LATER: 'Mit den späteren wird ein gebuchter Platz storniert.',
    LOST_WITH_LATER_plural: 'Mit den späteren werden insgesamt __count__ gebuchte Plätze storniert.',
    TOLD: 'Der Kunde wird benachrichtigt.',
    TOLD_plural: 'Die Kunden werden benachrichtigt.',
    NOT_TOLD:
      'Wer noch nicht in der App war, wird nicht benachrichtigt. Sag also selbst Bescheid: __names__.',
    RETURNED: 'Einem Kunden ohne vermerkte Teilnahme wird eine Einheit wieder gutgeschrieben.',
    RETURNED_plural: 'Kunden ohne vermerkte Teilnahme werden __count__ Einheiten wieder gutgeschrieben.',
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
