/*
 * Supplies the German wording for the step form, typed by the English texts.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  kit: {
    steps: {
      PROGRESS: 'Schritt __place__ von __count__',
      BACK: 'Zurück',
      NEXT: 'Weiter',
      FINISH: 'Abschließen',
      DONE: 'Erledigt',
    },
  },
} satisfies Texts<typeof en>
