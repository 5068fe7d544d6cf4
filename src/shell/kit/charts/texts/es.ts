/*
 * The Spanish texts of the charts, checked against the shape of the English ones.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  kit: {
    charts: {
      GOAL: 'Objetivo',
    },
  },
} satisfies Texts<typeof en>
