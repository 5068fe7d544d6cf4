/*
 * Holds the wording of the mails about payments and plans, in English, Spanish and German. Each
 * `mailsIn` call takes languages, then cases, then a subject, a text and sometimes a button.
 * Within a call, every language has the same cases with the same `__slots__`, so a new case or
 * slot belongs in all three. A button stands exactly where the text has a `__link__`. Mails to
 * clients are signed with `__professional__`, those to the professional with a fixed name. The
 * texts are template strings, so their line breaks count and any indentation would become part of
 * the mail.
 */
import { mailsIn } from '@backend/engine'

/**
 * Tells a client how a payment or refund went. The failed payments differ in what follows: with
 * `kept` the earlier plan, named in `__kept__`, goes on; `first` can be paid only until tomorrow;
 * `open` stays payable without a deadline. `openSessions` and `refundedSessions` add what happens
 * to the sessions, so they suit only payments that included some. `afterTrial` has no such twin,
 * because its sentence on vouchers begins with “if” and is true either way. The refund cases have
 * neither link nor button, as the client has nothing left to do.
 */
export const paymentMail = mailsIn({
  en: {
    kept: {
      SUBJECT: 'Your payment for “__plan__” didn’t go through',
      TEXT: `Hello __name__,

“__plan__” was due to start today, but we couldn’t charge your card. So “__kept__” simply continues. If you’d still like to change, you can choose a plan here:

__link__

If you have any questions, just ask me.

__professional__`,
      BUTTON: 'Choose a plan',
    },
    first: {
      SUBJECT: 'Your payment for “__plan__” didn’t go through',
      TEXT: `Hello __name__,

We couldn’t charge your card for “__plan__”, so the plan hasn’t started. You can pay here until tomorrow, with this card or another:

__link__

After that, simply choose the plan again. If you have any questions, just ask me.

__professional__`,
      BUTTON: 'Pay now',
    },
    open: {
      SUBJECT: 'Your payment for “__plan__” didn’t go through',
      TEXT: `Hello __name__,

We couldn’t charge your card for “__plan__”, so the payment is still open. You can make it here, with this card or another:

__link__

If you have any questions, just ask me.

__professional__`,
      BUTTON: 'Pay now',
    },
    openSessions: {
      SUBJECT: 'Your payment for “__plan__” didn’t go through',
      TEXT: `Hello __name__,

We couldn’t charge your card for “__plan__”, so the payment is still open. You can make it here, with this card or another:

__link__

Until then, the session vouchers that came with it can’t be used. Your calendar shows which sessions are still booked.

If you have any questions, just ask me.

__professional__`,
      BUTTON: 'Pay now',
    },
    afterTrial: {
      SUBJECT: 'Your free trial of “__plan__” is over, and your payment didn’t go through',
      TEXT: `Hello __name__,

Your free trial of “__plan__” is over, and we couldn’t charge your card. You can pay here, with this card or another:

__link__

If the trial came with session vouchers, you can’t use them until you’ve paid. Your calendar shows which sessions are still booked.

If you have any questions, just ask me.

__professional__`,
      BUTTON: 'Pay now',
    },
    paid: {
      SUBJECT: 'Your payment of __amount__ for “__plan__”',
      TEXT: `Hello __name__,

Thank you! You’ve paid __amount__ for “__plan__”. Here’s your invoice:

__link__

If you have any questions, just ask me.

__professional__`,
      BUTTON: 'View the invoice',
    },
    refunded: {
      SUBJECT: 'Your refund of __amount__ for “__plan__”',
      TEXT: `Hello __name__,

We’ve paid you back __amount__ for “__plan__”. The money reaches your card within a few days.

If you have any questions, just ask me.

__professional__`,
    },
    refundedSessions: {
      SUBJECT: 'Your refund of __amount__ for “__plan__”',
      TEXT: `Hello __name__,

We’ve paid you back __amount__ for “__plan__”. The money reaches your card within a few days.

The sessions that came with it can’t be booked any more. Places you’ve already booked are still yours.

If you have any questions, just ask me.

__professional__`,
    },
  },
  es: {
    kept: {
      SUBJECT: 'No se ha podido cobrar «__plan__»',
      TEXT: `Hola, __name__:

«__plan__» iba a empezar hoy, pero no hemos podido cargarlo en tu tarjeta. Por eso sigues con «__kept__». Si aún quieres cambiar, puedes elegir un plan aquí:

__link__

Si tienes alguna duda, escríbeme.

__professional__`,
      BUTTON: 'Elegir un plan',
    },
    first: {
      SUBJECT: 'No se ha podido cobrar «__plan__»',
      TEXT: `Hola, __name__:

No hemos podido cargar «__plan__» en tu tarjeta, así que el plan aún no ha empezado. Puedes pagarlo aquí hasta mañana, con esa tarjeta o con otra:

__link__

Después, solo tienes que volver a elegir el plan. Si tienes alguna duda, escríbeme.

__professional__`,
      BUTTON: 'Pagar ahora',
    },
    open: {
      SUBJECT: 'No se ha podido cobrar «__plan__»',
      TEXT: `Hola, __name__:

No hemos podido cargar «__plan__» en tu tarjeta, así que el pago sigue pendiente. Puedes hacerlo aquí, con esa tarjeta o con otra:

__link__

Si tienes alguna duda, escríbeme.

__professional__`,
      BUTTON: 'Pagar ahora',
    },
    openSessions: {
      SUBJECT: 'No se ha podido cobrar «__plan__»',
      TEXT: `Hola, __name__:

No hemos podido cargar «__plan__» en tu tarjeta, así que el pago sigue pendiente. Puedes hacerlo aquí, con esa tarjeta o con otra:

__link__

Hasta entonces no puedes usar los bonos de sesiones de este pago. En tu calendario ves qué sesiones siguen reservadas.

Si tienes alguna duda, escríbeme.

__professional__`,
      BUTTON: 'Pagar ahora',
    },
    afterTrial: {
      SUBJECT: 'Tu prueba de «__plan__» ha terminado y no se ha podido cobrar el plan',
      TEXT: `Hola, __name__:

Tu prueba gratuita de «__plan__» ha terminado y no hemos podido cargar el plan en tu tarjeta. Puedes pagar aquí, con esa tarjeta o con otra:

__link__

Si la prueba incluía bonos de sesiones, no podrás usarlos hasta que pagues. En tu calendario ves qué sesiones siguen reservadas.

Si tienes alguna duda, escríbeme.

__professional__`,
      BUTTON: 'Pagar ahora',
    },
    paid: {
      SUBJECT: 'Tu pago de __amount__ por «__plan__»',
      TEXT: `Hola, __name__:

¡Gracias! Has pagado __amount__ por «__plan__». Aquí tienes la factura:

__link__

Si tienes alguna duda, escríbeme.

__professional__`,
      BUTTON: 'Ver la factura',
    },
    refunded: {
      SUBJECT: 'Te devolvemos __amount__ de «__plan__»',
      TEXT: `Hola, __name__:

Te hemos devuelto __amount__ de «__plan__». El dinero llegará a tu tarjeta en unos días.

Si tienes alguna duda, escríbeme.

__professional__`,
    },
    refundedSessions: {
      SUBJECT: 'Te devolvemos __amount__ de «__plan__»',
      TEXT: `Hola, __name__:

Te hemos devuelto __amount__ de «__plan__». El dinero llegará a tu tarjeta en unos días.

Las sesiones que incluía ya no se pueden reservar. Las plazas que ya tienes reservadas se mantienen.

Si tienes alguna duda, escríbeme.

__professional__`,
    },
  },
  de: {
    kept: {
      SUBJECT: 'Deine Zahlung für „__plan__“ hat nicht geklappt',
      TEXT: `Hallo __name__,

„__plan__“ sollte heute beginnen, konnte aber nicht von deiner Karte abgebucht werden. Deshalb läuft „__kept__“ einfach weiter. Wenn du noch wechseln möchtest, kannst du hier ein Abo wählen:

__link__

Wenn du Fragen hast, melde dich einfach.

__professional__`,
      BUTTON: 'Abo wählen',
    },
    first: {
      SUBJECT: 'Deine Zahlung für „__plan__“ hat nicht geklappt',
      TEXT: `Hallo __name__,

„__plan__“ konnte nicht von deiner Karte abgebucht werden und hat deshalb noch nicht begonnen. Bis morgen kannst du hier bezahlen, mit dieser oder einer anderen Karte:

__link__

Danach wählst du das Abo einfach noch einmal. Wenn du Fragen hast, melde dich einfach.

__professional__`,
      BUTTON: 'Jetzt bezahlen',
    },
    open: {
      SUBJECT: 'Deine Zahlung für „__plan__“ hat nicht geklappt',
      TEXT: `Hallo __name__,

„__plan__“ konnte nicht von deiner Karte abgebucht werden, die Zahlung ist also noch offen. Hier kannst du sie nachholen, mit dieser oder einer anderen Karte:

__link__

Wenn du Fragen hast, melde dich einfach.

__professional__`,
      BUTTON: 'Jetzt bezahlen',
    },
    openSessions: {
      SUBJECT: 'Deine Zahlung für „__plan__“ hat nicht geklappt',
      TEXT: `Hallo __name__,

„__plan__“ konnte nicht von deiner Karte abgebucht werden, die Zahlung ist also noch offen. Hier kannst du sie nachholen, mit dieser oder einer anderen Karte:

__link__

Bis dahin kannst du die Mehrfachkarten aus dieser Zahlung nicht einlösen. In deinem Kalender siehst du, welche Einheiten noch gebucht sind.

Wenn du Fragen hast, melde dich einfach.

__professional__`,
      BUTTON: 'Jetzt bezahlen',
    },
    afterTrial: {
      SUBJECT: 'Deine Testphase für „__plan__“ ist vorbei, und die Zahlung hat nicht geklappt',
      TEXT: `Hallo __name__,

deine kostenlose Testphase für „__plan__“ ist vorbei, und deine Karte konnte nicht belastet werden. Hier kannst du bezahlen, mit dieser oder einer anderen Karte:

__link__

Falls zur Testphase Mehrfachkarten gehörten, kannst du sie erst wieder einlösen, wenn du bezahlt hast. In deinem Kalender siehst du, welche Einheiten noch gebucht sind.

Wenn du Fragen hast, melde dich einfach.

__professional__`,
      BUTTON: 'Jetzt bezahlen',
    },
    paid: {
      SUBJECT: 'Deine Zahlung über __amount__ für „__plan__“',
      TEXT: `Hallo __name__,

vielen Dank! Du hast __amount__ für „__plan__“ bezahlt. Hier ist deine Rechnung:

__link__

Wenn du Fragen hast, melde dich einfach.

__professional__`,
      BUTTON: 'Rechnung ansehen',
    },
    refunded: {
      SUBJECT: 'Du bekommst __amount__ für „__plan__“ zurück',
      TEXT: `Hallo __name__,

wir haben dir __amount__ für „__plan__“ zurückgezahlt. Das Geld ist in ein paar Tagen auf deiner Karte.

Wenn du Fragen hast, melde dich einfach.

__professional__`,
    },
    refundedSessions: {
      SUBJECT: 'Du bekommst __amount__ für „__plan__“ zurück',
      TEXT: `Hallo __name__,

wir haben dir __amount__ für „__plan__“ zurückgezahlt. Das Geld ist in ein paar Tagen auf deiner Karte.

Die enthaltenen Einheiten lassen sich nicht mehr buchen. Plätze, die du schon gebucht hast, bleiben dir.

Wenn du Fragen hast, melde dich einfach.

__professional__`,
    },
  },
})

/** Tells a client about changes of his plan that he has not made himself. */
export const planMail = mailsIn({
  en: {
    changed: {
      SUBJECT: 'Your plan “__plan__”: what you pay from now on',
      TEXT: `Hello __name__,

Your plan is now “__plan__”, for __terms__. Your next payment, on __day__, will be __next__.

If you have any questions, just ask me.

__professional__`,
    },
    discounted: {
      SUBJECT: 'A new discount on your plan “__plan__”',
      TEXT: `Hello __name__,

There’s a new discount on “__plan__”. Your next payment, on __day__, will be __next__.

If you have any questions, just ask me.

__professional__`,
    },
    undiscounted: {
      SUBJECT: 'The discount on your plan “__plan__” has ended',
      TEXT: `Hello __name__,

The discount on “__plan__” has ended. Your next payment, on __day__, will be __next__.

If you have any questions, just ask me.

__professional__`,
    },
    moved: {
      SUBJECT: 'Your plan “__plan__” starts on __start__',
      TEXT: `Hello __name__,

“__plan__” now starts on __start__, and its payments move with it.

If you have any questions, just ask me.

__professional__`,
    },
    cancelled: {
      SUBJECT: 'Your plan “__plan__” ends on __day__',
      TEXT: `Hello __name__,

“__plan__” runs until __day__ and won’t be renewed. Nothing more will be charged.

If you have any questions, just ask me.

__professional__`,
    },
    owing: {
      SUBJECT: 'Your plan “__plan__” ends on __day__',
      TEXT: `Hello __name__,

“__plan__” runs until __day__ and won’t be renewed. The payment for it is still open, and we’ll try your card again. After that, nothing more will be charged.

If you have any questions, just ask me.

__professional__`,
    },
    unbegun: {
      SUBJECT: 'Your plan “__plan__” won’t start',
      TEXT: `Hello __name__,

“__plan__” won’t start, and nothing will be charged.

If you have any questions, just ask me.

__professional__`,
    },
    archived: {
      SUBJECT: 'Your plan “__plan__” won’t be renewed',
      TEXT: `Hello __name__,

“__plan__” won’t be renewed, and nothing more will be charged. Bookings, videos and groups are no longer open to you.

If you have any questions, just ask me.

__professional__`,
    },
    resumed: {
      SUBJECT: 'Your plan “__plan__” continues',
      TEXT: `Hello __name__,

“__plan__” will be renewed after all. Your next payment, on __day__, will be __next__.

If you have any questions, just ask me.

__professional__`,
    },
    ended: {
      SUBJECT: 'Your plan “__plan__” has ended',
      TEXT: `Hello __name__,

“__plan__” has ended today. Nothing more will be charged.

If you have any questions, just ask me.

__professional__`,
    },
    unpaid: {
      SUBJECT: 'Your plan “__plan__” has ended',
      TEXT: `Hello __name__,

“__plan__” has ended, because we couldn’t charge your card. The last payment is still open. You can make it here; it doesn’t start the plan again:

__link__

If you have any questions, just ask me.

__professional__`,
      BUTTON: 'Pay now',
    },
    lapsed: {
      SUBJECT: 'Your plan “__plan__” hasn’t started',
      TEXT: `Hello __name__,

“__plan__” hasn’t started, because the first payment wasn’t made in time. Nothing has been charged. If you still want it, simply choose it again.

If you have any questions, just ask me.

__professional__`,
    },
  },
  es: {
    changed: {
      SUBJECT: 'Tu plan «__plan__»: lo que pagas a partir de ahora',
      TEXT: `Hola, __name__:

Tu plan es ahora «__plan__», por __terms__. Tu próximo pago, el __day__, será de __next__.

Si tienes alguna duda, escríbeme.

__professional__`,
    },
    discounted: {
      SUBJECT: 'Un nuevo descuento en tu plan «__plan__»',
      TEXT: `Hola, __name__:

Tienes un nuevo descuento en «__plan__». Tu próximo pago, el __day__, será de __next__.

Si tienes alguna duda, escríbeme.

__professional__`,
    },
    undiscounted: {
      SUBJECT: 'El descuento de tu plan «__plan__» ha terminado',
      TEXT: `Hola, __name__:

El descuento de «__plan__» ha terminado. Tu próximo pago, el __day__, será de __next__.

Si tienes alguna duda, escríbeme.

__professional__`,
    },
    moved: {
      SUBJECT: 'Tu plan «__plan__» empieza el __start__',
      TEXT: `Hola, __name__:

«__plan__» empieza ahora el __start__, y los pagos se ajustan a esa fecha.

Si tienes alguna duda, escríbeme.

__professional__`,
    },
    cancelled: {
      SUBJECT: 'Tu plan «__plan__» termina el __day__',
      TEXT: `Hola, __name__:

«__plan__» sigue hasta el __day__ y no se renovará. No se te cobrará nada más.

Si tienes alguna duda, escríbeme.

__professional__`,
    },
    owing: {
      SUBJECT: 'Tu plan «__plan__» termina el __day__',
      TEXT: `Hola, __name__:

«__plan__» sigue hasta el __day__ y no se renovará. Su pago sigue pendiente y volveremos a intentarlo con tu tarjeta. Después no se te cobrará nada más.

Si tienes alguna duda, escríbeme.

__professional__`,
    },
    unbegun: {
      SUBJECT: 'Tu plan «__plan__» no empezará',
      TEXT: `Hola, __name__:

«__plan__» no empezará y no se te cobrará nada.

Si tienes alguna duda, escríbeme.

__professional__`,
    },
    archived: {
      SUBJECT: 'Tu plan «__plan__» no se renovará',
      TEXT: `Hola, __name__:

«__plan__» no se renovará y no se te cobrará nada más. Ya no tienes acceso a las reservas, los vídeos ni los grupos.

Si tienes alguna duda, escríbeme.

__professional__`,
    },
    resumed: {
      SUBJECT: 'Tu plan «__plan__» continúa',
      TEXT: `Hola, __name__:

Al final, «__plan__» sí se renovará. Tu próximo pago, el __day__, será de __next__.

Si tienes alguna duda, escríbeme.

__professional__`,
    },
    ended: {
      SUBJECT: 'Tu plan «__plan__» ha terminado',
      TEXT: `Hola, __name__:

«__plan__» ha terminado hoy. No se te cobrará nada más.

Si tienes alguna duda, escríbeme.

__professional__`,
    },
    unpaid: {
      SUBJECT: 'Tu plan «__plan__» ha terminado',
      TEXT: `Hola, __name__:

«__plan__» ha terminado porque no hemos podido cargar el pago en tu tarjeta. El último pago sigue pendiente. Puedes hacerlo aquí, aunque eso no reactivará el plan:

__link__

Si tienes alguna duda, escríbeme.

__professional__`,
      BUTTON: 'Pagar ahora',
    },
    lapsed: {
      SUBJECT: 'Tu plan «__plan__» no ha empezado',
      TEXT: `Hola, __name__:

«__plan__» no ha empezado, porque el primer pago no se hizo a tiempo. No se te ha cobrado nada. Si aún lo quieres, solo tienes que volver a elegirlo.

Si tienes alguna duda, escríbeme.

__professional__`,
    },
  },
  de: {
    changed: {
      SUBJECT: 'Dein Abo „__plan__“: das zahlst du ab jetzt',
      TEXT: `Hallo __name__,

dein Abo ist jetzt „__plan__“ für __terms__. Deine nächste Zahlung am __day__ beträgt __next__.

Wenn du Fragen hast, melde dich einfach.

__professional__`,
    },
    discounted: {
      SUBJECT: 'Ein neuer Rabatt auf dein Abo „__plan__“',
      TEXT: `Hallo __name__,

für „__plan__“ bekommst du einen neuen Rabatt. Deine nächste Zahlung am __day__ beträgt __next__.

Wenn du Fragen hast, melde dich einfach.

__professional__`,
    },
    undiscounted: {
      SUBJECT: 'Der Rabatt auf dein Abo „__plan__“ ist beendet',
      TEXT: `Hallo __name__,

der Rabatt auf „__plan__“ ist beendet. Deine nächste Zahlung am __day__ beträgt __next__.

Wenn du Fragen hast, melde dich einfach.

__professional__`,
    },
    moved: {
      SUBJECT: 'Dein Abo „__plan__“ beginnt am __start__',
      TEXT: `Hallo __name__,

„__plan__“ beginnt jetzt am __start__, und die Zahlungen richten sich danach.

Wenn du Fragen hast, melde dich einfach.

__professional__`,
    },
    cancelled: {
      SUBJECT: 'Dein Abo „__plan__“ endet am __day__',
      TEXT: `Hallo __name__,

„__plan__“ läuft bis __day__ und wird nicht verlängert. Es wird nichts mehr abgebucht.

Wenn du Fragen hast, melde dich einfach.

__professional__`,
    },
    owing: {
      SUBJECT: 'Dein Abo „__plan__“ endet am __day__',
      TEXT: `Hallo __name__,

„__plan__“ läuft bis __day__ und wird nicht verlängert. Die Zahlung dafür ist noch offen, und wir versuchen es noch einmal mit deiner Karte. Danach wird nichts mehr abgebucht.

Wenn du Fragen hast, melde dich einfach.

__professional__`,
    },
    unbegun: {
      SUBJECT: 'Dein Abo „__plan__“ beginnt nicht',
      TEXT: `Hallo __name__,

„__plan__“ beginnt nicht, und es wird nichts abgebucht.

Wenn du Fragen hast, melde dich einfach.

__professional__`,
    },
    archived: {
      SUBJECT: 'Dein Abo „__plan__“ wird nicht verlängert',
      TEXT: `Hallo __name__,

„__plan__“ wird nicht verlängert, und es wird nichts mehr abgebucht. Buchungen, Videos und Gruppen stehen dir nicht mehr offen.

Wenn du Fragen hast, melde dich einfach.

__professional__`,
    },
    resumed: {
      SUBJECT: 'Dein Abo „__plan__“ geht weiter',
      TEXT: `Hallo __name__,

„__plan__“ wird nun doch verlängert. Deine nächste Zahlung am __day__ beträgt __next__.

Wenn du Fragen hast, melde dich einfach.

__professional__`,
    },
    ended: {
      SUBJECT: 'Dein Abo „__plan__“ ist beendet',
      TEXT: `Hallo __name__,

„__plan__“ ist seit heute beendet. Es wird nichts mehr abgebucht.

Wenn du Fragen hast, melde dich einfach.

__professional__`,
    },
    unpaid: {
      SUBJECT: 'Dein Abo „__plan__“ ist beendet',
      TEXT: `Hallo __name__,

„__plan__“ ist beendet, weil deine Karte nicht belastet werden konnte. Die letzte Zahlung ist noch offen. Du kannst sie hier nachholen; das Abo beginnt dadurch nicht neu:

__link__

Wenn du Fragen hast, melde dich einfach.

__professional__`,
      BUTTON: 'Jetzt bezahlen',
    },
    lapsed: {
      SUBJECT: 'Dein Abo „__plan__“ hat nicht begonnen',
      TEXT: `Hallo __name__,

„__plan__“ hat nicht begonnen, weil die erste Zahlung nicht rechtzeitig kam. Es wurde nichts abgebucht. Wenn du das Abo noch möchtest, wähle es einfach noch einmal.

Wenn du Fragen hast, melde dich einfach.

__professional__`,
    },
  },
})

/** Tells the professional about changes of a client's plan. */
export const planMailToLeader = mailsIn({
  en: {
    cancelled: {
      SUBJECT: '__client__ has cancelled “__plan__”',
      TEXT: `Hello __name__,

__client__ has cancelled “__plan__”. It runs until __day__ and won’t be renewed.

__link__

Quelvo`,
      BUTTON: 'Open the profile',
    },
    unbegun: {
      SUBJECT: '__client__ has cancelled “__plan__”',
      TEXT: `Hello __name__,

__client__ has cancelled “__plan__” before its first day. It won’t start, and nothing will be charged.

__link__

Quelvo`,
      BUTTON: 'Open the profile',
    },
    resumed: {
      SUBJECT: '__client__ is keeping “__plan__”',
      TEXT: `Hello __name__,

__client__ has taken back the cancellation: “__plan__” will be renewed on __day__.

__link__

Quelvo`,
      BUTTON: 'Open the profile',
    },
    unpaid: {
      SUBJECT: '“__plan__” has ended for __client__',
      TEXT: `Hello __name__,

__client__’s card couldn’t be charged after several tries, so “__plan__” has ended. The last invoice is still unpaid.

__link__

Quelvo`,
      BUTTON: 'Open the profile',
    },
    lapsed: {
      SUBJECT: '“__plan__” hasn’t started for __client__',
      TEXT: `Hello __name__,

__client__ hasn’t made the first payment for “__plan__” in time, so the plan hasn’t started and nothing is owed.

__link__

Quelvo`,
      BUTTON: 'Open the profile',
    },
  },
  es: {
    cancelled: {
      SUBJECT: '__client__ ha cancelado «__plan__»',
      TEXT: `Hola, __name__:

__client__ ha cancelado «__plan__». Sigue hasta el __day__ y no se renovará.

__link__

Quelvo`,
      BUTTON: 'Abrir el perfil',
    },
    unbegun: {
      SUBJECT: '__client__ ha cancelado «__plan__»',
      TEXT: `Hola, __name__:

__client__ ha cancelado «__plan__» antes del primer día. No empezará y no se cobrará nada.

__link__

Quelvo`,
      BUTTON: 'Abrir el perfil',
    },
    resumed: {
      SUBJECT: '__client__ continúa con «__plan__»',
      TEXT: `Hola, __name__:

__client__ ha anulado la cancelación: «__plan__» se renovará el __day__.

__link__

Quelvo`,
      BUTTON: 'Abrir el perfil',
    },
    unpaid: {
      SUBJECT: '«__plan__» de __client__ ha terminado',
      TEXT: `Hola, __name__:

Tras varios intentos no se ha podido cargar el pago en la tarjeta de __client__, así que «__plan__» ha terminado. La última factura sigue pendiente.

__link__

Quelvo`,
      BUTTON: 'Abrir el perfil',
    },
    lapsed: {
      SUBJECT: '«__plan__» de __client__ no ha empezado',
      TEXT: `Hola, __name__:

__client__ no ha hecho a tiempo el primer pago de «__plan__», así que el plan no ha empezado y no queda nada pendiente.

__link__

Quelvo`,
      BUTTON: 'Abrir el perfil',
    },
  },
  de: {
    cancelled: {
      SUBJECT: '__client__ hat „__plan__“ gekündigt',
      TEXT: `Hallo __name__,

__client__ hat „__plan__“ gekündigt. Das Abo läuft bis __day__ und wird nicht verlängert.

__link__

Quelvo`,
      BUTTON: 'Profil öffnen',
    },
    unbegun: {
      SUBJECT: '__client__ hat „__plan__“ gekündigt',
      TEXT: `Hallo __name__,

__client__ hat „__plan__“ vor dem ersten Tag gekündigt. Es beginnt nicht, und es wird nichts abgebucht.

__link__

Quelvo`,
      BUTTON: 'Profil öffnen',
    },
    resumed: {
      SUBJECT: '__client__ behält „__plan__“',
      TEXT: `Hallo __name__,

__client__ hat die Kündigung zurückgenommen: „__plan__“ verlängert sich am __day__.

__link__

Quelvo`,
      BUTTON: 'Profil öffnen',
    },
    unpaid: {
      SUBJECT: '„__plan__“ von __client__ ist beendet',
      TEXT: `Hallo __name__,

die Karte von __client__ konnte auch nach mehreren Versuchen nicht belastet werden, deshalb ist „__plan__“ beendet. Die letzte Rechnung bleibt offen.

__link__

Quelvo`,
      BUTTON: 'Profil öffnen',
    },
    lapsed: {
      SUBJECT: '„__plan__“ hat für __client__ nicht begonnen',
      TEXT: `Hallo __name__,

die erste Zahlung von __client__ für „__plan__“ kam nicht rechtzeitig. Deshalb hat das Abo nicht begonnen, und es ist nichts offen.

__link__

Quelvo`,
      BUTTON: 'Profil öffnen',
    },
  },
})
