/*
 * Supplies the Spanish wording for the step form, typed by the English texts.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  kit: {
    steps: {
      PROGRESS: 'Paso __place__ de __count__',
      BACK: 'Volver',
      NEXT: 'Continuar',
      FINISH: 'Terminar',
      DONE: 'Completado',
    },
  },
} satisfies Texts<typeof en>
