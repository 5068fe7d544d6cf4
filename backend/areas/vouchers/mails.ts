/*
 * Holds the mail that tells a client about a redeemed session, in English, Spanish and German.
 * Names between double underscores are placeholders, which `tellClient` fills with values passed
 * under the same names, so renaming one here means renaming it there and in each language.
 */
import { mailsIn } from '@backend/engine'

export const voucherMail = mailsIn({
  en: {
    redeemed: {
      SUBJECT: 'A session of “__voucher__” has been redeemed',
      TEXT: `Hello __name__,

Your session on __date__ has been taken off your voucher “__voucher__”.

Sessions left: __left__ of __sessions__

See you soon!
__professional__`,
    },
  },
  es: {
    redeemed: {
      SUBJECT: 'Se ha canjeado una sesión de «__voucher__»',
      TEXT: `Hola, __name__:

Tu sesión del __date__ se ha descontado de tu bono «__voucher__».

Sesiones disponibles: __left__ de __sessions__

¡Hasta pronto!
__professional__`,
    },
  },
  de: {
    redeemed: {
      SUBJECT: 'Eine Einheit von „__voucher__“ wurde eingelöst',
      TEXT: `Hallo __name__,

deine Einheit vom __date__ wurde von deiner Mehrfachkarte „__voucher__“ abgebucht.

Verbleibende Einheiten: __left__ von __sessions__

Bis bald!
__professional__`,
    },
  },
})
