/*
 * Holds the mail that asks a client to pay an open invoice, in English, Spanish and German.
 * `mailOpenInvoice` picks the language from the user's profile, or else from the context, and
 * supplies the values for the marks between double underscores.
 */
import { mailsIn } from '@backend/engine'

/**
 * The languages share the same marks; a renamed one would no longer match the name, professional,
 * plan and link that are passed in.
 */
export const paymentMail = mailsIn({
  en: {
    open: {
      SUBJECT: 'Your payment for “__plan__” didn’t go through',
      TEXT: `Hello __name__,

We couldn’t charge your card for “__plan__”, so the payment is still open. You can make it here, with this card or another:

__link__

If you have any questions, just ask me.

__professional__`,
      BUTTON: 'Pay now',
    },
  },
  es: {
    open: {
      SUBJECT: 'No se ha podido cobrar «__plan__»',
      TEXT: `Hola, __name__:

No hemos podido cobrar «__plan__» en tu tarjeta, así que el pago sigue pendiente. Puedes hacerlo aquí, con esa tarjeta o con otra:

__link__

Si tienes alguna duda, escríbeme.

__professional__`,
      BUTTON: 'Pagar ahora',
    },
  },
  de: {
    open: {
      SUBJECT: 'Deine Zahlung für „__plan__“ hat nicht geklappt',
      TEXT: `Hallo __name__,

„__plan__“ konnte nicht von deiner Karte abgebucht werden, die Zahlung ist also noch offen. Hier kannst du sie nachholen, mit dieser oder einer anderen Karte:

__link__

Wenn du Fragen hast, melde dich einfach.

__professional__`,
      BUTTON: 'Jetzt bezahlen',
    },
  },
})
