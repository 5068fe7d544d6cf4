import type { Texts } from '@/texts'
import type en from './en'

export default {
  kit: {
    phone: {
      INVALID: 'Diese Telefonnummer ist ungültig. Prüfe das Land und gib nur Ziffern ein.',
    },
  },
} satisfies Texts<typeof en>
