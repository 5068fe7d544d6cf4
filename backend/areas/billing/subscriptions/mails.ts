import { mailsIn } from '@backend/engine'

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
    afterTrial: {
      SUBJECT: 'Your free trial of “__plan__” is over, and your payment didn’t go through',
      TEXT: `Hello __name__,

Your free trial of “__plan__” is over, and we couldn’t charge your card. You can pay here, with this card or another:

__link__

Until then, session vouchers from the trial can’t be used, and sessions that you have booked with them are cancelled. Once you’ve paid, you can book again.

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
    afterTrial: {
      SUBJECT: 'Tu prueba de «__plan__» ha terminado y no se ha podido cobrar el plan',
      TEXT: `Hola, __name__:

Tu prueba gratuita de «__plan__» ha terminado y no hemos podido cobrar en tu tarjeta. Puedes pagar aquí, con esa tarjeta o con otra:

__link__

Hasta entonces no puedes usar los bonos de sesiones de la prueba, y las sesiones que hayas reservado con ellos quedan anuladas. En cuanto pagues, podrás volver a reservar.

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
    afterTrial: {
      SUBJECT: 'Deine Testphase für „__plan__“ ist vorbei, und die Zahlung hat nicht geklappt',
      TEXT: `Hallo __name__,

deine kostenlose Testphase für „__plan__“ ist vorbei, und deine Karte konnte nicht belastet werden. Hier kannst du bezahlen, mit dieser oder einer anderen Karte:

__link__

Bis dahin kannst du Mehrfachkarten aus der Testphase nicht einlösen, und damit gebuchte Termine sind abgesagt. Sobald du bezahlt hast, kannst du wieder buchen.

Wenn du Fragen hast, melde dich einfach.

__professional__`,
      BUTTON: 'Jetzt bezahlen',
    },
  },
})
