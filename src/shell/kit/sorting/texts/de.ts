/*
 * Supplies the German wording for sorting, checked against a type derived from the English texts.
 * Names between double underscores must stay untranslated, since `move` passes its facts under
 * them.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  kit: {
    sorting: {
      HANDLE: '__name__ verschieben',
      KEYS: 'Ziehen oder die Pfeiltasten nach oben und unten drücken.',
      KEYS_IN_GROUP:
        'Ziehen oder die Pfeiltasten drücken: oben und unten innerhalb der Liste, links und rechts in eine andere.',
      MOVED: '__name__ steht jetzt auf Platz __place__ von __count__.',
      MOVED_TO: '__name__ steht jetzt in __list__, auf Platz __place__ von __count__.',
      STAYS: 'In diese Richtung geht es für __name__ nicht weiter.',
    },
  },
} satisfies Texts<typeof en>
