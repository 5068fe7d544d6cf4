/*
 * Gives the Spanish wording of the texts about opening a payment account. It repeats the nesting
 * of the English object, since both languages are addressed by the same paths. The English texts
 * are imported as a type only, so they serve the compiler and aren't loaded along with these.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * satisfies compares the keys with the English ones at compile time; it doesn't notice a text left
 * untranslated.
 */
export default {
  paymentAccount: {
    HOW: 'Abres una cuenta de pagos con nuestro proveedor en unos minutos y vuelves aquí al terminar.',
    NOT_YOURS: 'Quien dirige tu equipo tiene que abrir antes la cuenta de pagos.',
    TUTORIAL: 'Ver el tutorial',
  },
  payments: {
    general: {
      AUTOMATIZE: 'Cobra a tiempo, sin tener que pedirlo',
      VALIDATESTRIPE:
        'El proveedor de pagos está revisando tu cuenta. En cuanto la apruebe podrás vender desde aquí.',
      EMPTYTITLE2: 'Lo que consigues',
      LAPTOPIMAGE: 'Vende planes y productos con un enlace que compartes donde quieras.',
      CLOUDIMAGE: 'Cada pago genera su factura, que queda guardada.',
      TOUCHIMAGE: 'Tus clientes pagan desde el móvil y sus planes se renuevan automáticamente.',
      VRIMAGE: 'Las automatizaciones reciben a cada comprador mientras entrenas.',
      FINGERPRINTIMAGE: 'Los datos de la tarjeta se quedan en el proveedor de pagos.',
      DIGITALWALLETIMAGE: 'El dinero llega directamente a tu cuenta bancaria.',
    },
    pexoPaySummary: {
      TEXTINTRO: 'Acepta pagos con tarjeta de tus clientes',
      CREATEACCOUNT: 'Crear mi cuenta de pagos',
    },
  },
} satisfies Texts<typeof en>
