/*
 * Holds the Spanish wording about opening a payment account and waiting for its approval. Its keys
 * are checked against the English texts, of which only the type is imported, so nothing of them is
 * loaded here.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  paymentAccount: {
    HOW: 'Abres una cuenta de pagos con nuestro proveedor en unos minutos y vuelves aquí al terminar.',
    NOT_YOURS: 'El responsable de tu equipo tiene que abrir antes la cuenta de pagos.',
    TUTORIAL: 'Ver el tutorial',
  },
  payments: {
    general: {
      AUTOMATIZE: 'Cobra a tiempo, sin tener que pedirlo',
      VALIDATESTRIPE:
        'El proveedor de pagos está revisando tu cuenta. En cuanto la apruebe podrás vender desde aquí.',
    },
    pexoPaySummary: {
      TEXTINTRO: 'Acepta pagos con tarjeta de tus clientes',
      CREATEACCOUNT: 'Crear mi cuenta de pagos',
    },
  },
} satisfies Texts<typeof en>
