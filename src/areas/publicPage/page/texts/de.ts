/*
 * Holds the German texts that visitors of the public page see.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * WANT serves a count of 1, "Abo für 1 Monat", and WANT_plural larger ones, "Abo für 3 Monate".
 */
export default {
  landingpage: {
    IWANT: 'Jetzt kaufen',
    WANT: 'Abo für __count__ Monat',
    WANT_plural: 'Abo für __count__ Monate',
    ONEMONTH: 'Monatliche Zahlung',
    MOREMONTHS: 'Zahlung alle __number__ Monate',
    ONLYONE: 'Einmalige Zahlung',
    page: {
      SEE_PLANS: 'Angebote ansehen',
      RECOMMENDED: 'Empfohlen',
      BEFORE: 'Vorher',
      FIRST_PAYMENT: 'Erste Zahlung: __price__',
      NOT_INCLUDED: 'Nicht enthalten:',
      PRIVACY: 'Datenschutz',
      COOKIES: 'Cookies',
    },
  },
} satisfies Texts<typeof en>
