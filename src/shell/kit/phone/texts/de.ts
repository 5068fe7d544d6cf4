/*
 * German texts of the phone field, checked by `satisfies` against those in `en`.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  kit: {
    phone: {
      COUNTRY: 'Land ändern: __country__ __code__',
      INVALID: 'Diese Telefonnummer ist ungültig. Prüfe das Land und gib nur Ziffern ein.',
    },
  },
} satisfies Texts<typeof en>
