/*
 * Holds the Spanish texts that visitors of the public page see.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * WANT and WANT_plural differ by count: "Quiero 1 mes", but "Quiero 3 meses".
 */
export default {
  landingpage: {
    IWANT: 'Lo quiero',
    WANT: 'Quiero __count__ mes',
    WANT_plural: 'Quiero __count__ meses',
    ONEMONTH: 'Pago mensual',
    MOREMONTHS: 'Pago cada __number__ meses',
    ONLYONE: 'Pago único',
    page: {
      SEE_PLANS: 'Ver los planes',
      RECOMMENDED: 'Recomendado',
      BEFORE: 'Antes',
      FIRST_PAYMENT: 'Primer pago: __price__',
      NOT_INCLUDED: 'No incluye:',
      PRIVACY: 'Privacidad',
      COOKIES: 'Cookies',
    },
  },
} satisfies Texts<typeof en>
