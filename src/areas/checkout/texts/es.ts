/*
 * Gives the checkout its Spanish wording, in the same nesting as the English object, from which it
 * takes nothing but the type. The buyer is addressed as "tú", and the seller is "tu profesional"
 * where the English says "your coach". The keys under `errors` and `card.problems` are codes, and
 * those under `card.tests` are identifiers of test cards, so they stay the same in all three
 * languages while their texts are translated. As in the other languages, the text has to keep the
 * marks between double underscores letter for letter, since values are put in by these names.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Four sentences tell the buyer what happens to the money, and must not be confused: `BEGINS`
 * announces a later start, `REPLACES_LATER` a start once the running plan is over, `REPLACES` a
 * change at once that forfeits the days left, and `STAYS_OWED` a payment that remains due after
 * the change. Their days follow "el" or "hasta el", so the value has to come without an article:
 * "3 de mayo" gives "hasta el 3 de mayo". `REVIEW` leaves out its subject: "revisada" agrees with
 * "Cuenta" in `DONE`, and makes sense only next to that text. "No se te ha cobrado nada" is a
 * promise, and belongs only to failures that come before a charge.
 */
export default {
  billing: {
    FOR_PAYMENTS: '__period__ durante __count__ pago',
    FOR_PAYMENTS_plural: '__period__ durante __count__ pagos',
    FIRSTPAY_AND: 'en el primer pago y __price__',
    RETURN: 'Volver',
    SUBSCRIBETO: 'Suscríbete a __plan__',
    CARDNAME: 'Titular de la tarjeta',
    CARDINFO: 'Datos de la tarjeta',
    SUBSCRIBE: 'Suscribirme',
    ASKPROMOCODE: '¿Tienes un código promocional?',
    APPLY: 'Aplicar',
    WITH_CODE: 'Pagas __price__.',
    REMOVE_CODE: 'Quitar el código',
    FIRSTPAY: 'en el primer pago',
    NEXTPAY: 'en el siguiente pago',
    AFTER: 'Después, __price__',
    THEN: 'Después, __price__ y luego __later__',
    YOURS: 'Ya tienes este plan.',
    BEGINS: 'Este plan empieza el __day__. Pagas a partir de ese día.',
    REPLACES_LATER:
      '«__plan__» sigue hasta el __day__. Entonces lo sustituye este plan, que pagas a partir de ese día.',
    REPLACES:
      'En cuanto te suscribas, «__plan__» terminará y este plan ocupará su lugar. Perderás los días que le quedan, hasta el __day__.',
    STAYS_OWED: 'Aunque te suscribas a este plan, el último pago de «__plan__» seguirá pendiente.',
    SECURE: 'Ni tu profesional ni nosotros vemos los datos de tu tarjeta.',
    swal: {
      CARDNAMEWARN: 'Escribe el nombre que figura en la tarjeta.',
      FAILEDPAYMENT:
        'Tu tarjeta ha sido rechazada y no se ha cobrado nada. Prueba con otra o pregunta a tu profesional cómo puedes pagar.',
      GREAT: '¡Genial!',
      SUCCESSPAY: 'Tu compra se ha completado.',
      CURRENCYERROR: 'Este código es para precios en otra moneda.',
    },
    card: {
      NO_MONEY: 'Modo de prueba: no se mueve dinero. Usa una tarjeta de prueba.',
      labels: {
        number: 'Número de tarjeta',
        expiry: 'Fecha de caducidad',
        cvc: 'Código de seguridad',
      },
      examples: {
        number: 'Número de tarjeta',
        expiry: 'MM / AA',
        cvc: 'CVC',
      },
      tests: {
        pm_test_pays: 'Paga',
        pm_test_refused: 'Se rechaza al instante',
        pm_test_declined: 'Se rechaza al cobrar',
        pm_test_pays_once: 'Paga, pero no renueva',
      },
      problems: {
        incomplete_number: 'El número de la tarjeta está incompleto.',
        incomplete_expiry: 'La fecha de caducidad está incompleta.',
        incomplete_cvc: 'El código de seguridad está incompleto.',
        not_a_test_card: 'Aquí solo funcionan las tarjetas de prueba.',
        invalid_expiry: 'La fecha de caducidad ya ha pasado o no es válida.',
        card_declined: 'Tu tarjeta ha sido rechazada.',
      },
    },
    connect: {
      DONE: 'Cuenta conectada',
      REVIEW: 'Podrás cobrar en cuanto esté revisada.',
      FAILED: 'No se ha conectado la cuenta',
      TO_PAYMENTS: 'Ir a pagos',
    },
  },
  clients: {
    clientside: {
      swal: {
        RETURN: 'Volver',
        CARDNAMEWARN: 'Escribe el nombre que figura en la tarjeta.',
        FAILEDPAYMENT:
          'Tu tarjeta ha sido rechazada y no se ha cobrado nada. Prueba con otra o pregunta a tu profesional cómo puedes pagar.',
        SUCCESSPAY: 'Tu compra se ha completado.',
      },
      BUY: 'Comprar __product__',
      BOUGHT: 'Lo compraste el __day__. Si vuelves a pagar, lo comprarás otra vez.',
      SINGLEPAYMENT: 'en un solo pago',
      CARDNAME: 'Titular de la tarjeta',
      CARDINFO: 'Datos de la tarjeta',
      SUBSCRIBE: 'Pagar',
      bert: {
        INVALIDCOUPON: 'Este código no es válido.',
      },
    },
  },
  rovorizovide: {
    CODE: '¿Tienes un código promocional?',
    TRIALPERIOD: 'Tu prueba gratuita ha empezado. No pagas hasta que termine.',
    NOTVALID: 'Este código no es válido.',
  },
  dashboard: {
    topnavbar: {
      THISPLAN: 'Este plan incluye __count__ día de prueba gratis.',
      THISPLAN_plural: 'Este plan incluye __count__ días de prueba gratis.',
    },
  },
  errors: {
    'invalid-connect-link':
      'Este enlace ya se ha usado, ha caducado o no era para ti. Empieza de nuevo desde tu página de pagos.',
    'already-connected': 'Ya tienes una cuenta de pagos.',
    'no-payment-account': 'Los pagos con tarjeta aún no están activados.',
    'payment-service-unavailable': 'El proveedor de pagos no responde. Vuelve a intentarlo más tarde.',
    'invalid-coupon': 'El código promocional ya no es válido o no sirve para este precio.',
    'price-not-confirmed':
      'Con tu código promocional cambia el precio, y saliste de la página antes de confirmarlo. No se te ha cobrado nada.',
    'card-declined': 'Tu tarjeta ha sido rechazada y no se ha cobrado nada.',
    'card-not-saved': 'No se ha podido guardar tu tarjeta. Vuelve a intentarlo.',
    'only-clients-buy':
      'Aquí solo compran los clientes. Abre el enlace en una ventana privada para probarlo.',
    'invitation-first':
      'Tu profesional ya te ha añadido. Abre primero el enlace de la invitación en tu correo, o pídele una, y vuelve después. No se ha cobrado nada.',
    'plan-bought-meanwhile':
      'Tu plan ha cambiado desde que abriste esta página. Mira qué pasará con él y vuelve a suscribirte. No se te ha cobrado nada.',
    'plan-already-running': 'Ya tienes este plan y no se te ha vuelto a cobrar.',
    'plan-still-running':
      'Has cancelado este plan y lo tienes hasta que termine. Para seguir con él, elige «Mantener el plan» en «Mi plan». No se te ha cobrado nada.',
    'plan-of-archived':
      'Este plan se ha cancelado. Si quieres seguir con él, pregunta a tu profesional. No se te ha cobrado nada.',
    'subscription-ended': 'Este plan ya ha terminado.',
    'other-currency': 'Los dos planes tienen monedas distintas.',
    'not-refundable': 'No se puede reembolsar más de lo que queda de una factura pagada.',
  },
} satisfies Texts<typeof en>
