/*
 * Spanish calendar title for `formTaskTitle`, held to the English keys by `satisfies`.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  modals: {
    newevent: {
      FORMPROGRAM: 'Cuestionario programado',
    },
  },
} satisfies Texts<typeof en>
