import type { Texts } from '@/texts'
import type en from './en'

export default {
  kit: {
    phone: {
      INVALID: 'Este teléfono no es válido. Comprueba el país y escribe solo cifras.',
    },
  },
} satisfies Texts<typeof en>
