/*
 * Spanish texts of the phone field, checked by `satisfies` against those in `en`.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  kit: {
    phone: {
      COUNTRY: 'Cambiar el país: __country__ __code__',
      INVALID: 'Este teléfono no es válido. Comprueba el país y escribe solo cifras.',
    },
  },
} satisfies Texts<typeof en>
