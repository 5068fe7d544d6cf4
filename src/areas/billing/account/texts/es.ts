/*
 * Spanish texts for the payment account: the balance and its payouts, the advantages of selling
 * online, the client limit and its error. The groups and keys are those of the English file, which
 * is imported for its type alone, so no English text is loaded through here. Only the values are
 * translated; the keys stay as they are, even where they mix languages, as IFCERO does.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * A key that doesn't fit the English shape is reported at compile time, but a misspelt __amount__
 * or __day__ may not be, since both are just part of a string.
 */
export default {
  balance: {
    TITLE: 'Saldo',
    TEXT: 'Lo que han pagado tus clientes, menos comisiones, y aún no se ha enviado a tu banco.',
    OPEN_ACCOUNT: 'Abrir mi cuenta de pagos',
    IN_TRANSIT: 'De camino a tu banco',
    NONE_IN_TRANSIT: 'Ahora mismo no hay ninguna transferencia en camino.',
    PAYOUTS_TEXT: 'Lo que se ha enviado de tu cuenta de pagos a tu banco.',
    NO_PAYOUTS:
      'La transferencia llega unos días después de que un cliente pague con tarjeta. Para ver las anteriores, elige otras fechas.',
  },
  payments: {
    general: {
      EMPTYTITLE2: 'Lo que consigues',
      LAPTOPIMAGE: 'Vende planes y productos con un enlace que compartes donde quieras.',
      CLOUDIMAGE: 'Cada pago genera su factura, que queda guardada.',
      TOUCHIMAGE: 'Tus clientes pagan desde el móvil y sus planes se renuevan automáticamente.',
      VRIMAGE: 'Las automatizaciones dan la bienvenida a cada comprador mientras trabajas.',
      FINGERPRINTIMAGE: 'Los datos de la tarjeta se quedan en el proveedor de pagos.',
      DIGITALWALLETIMAGE: 'El dinero llega directamente a tu cuenta bancaria.',
    },
    plans: {
      ARRIVALDATE: 'Fecha de llegada',
    },
    resume: {
      PLANNED: 'Previsto: __amount__ para el __day__',
      DATEFOR: 'La fecha es aproximada y depende de tu banco.',
      LIMIT: 'Límite',
      PLACES: 'Plazas libres',
      IFCERO: 'Si llegan a 0, nadie más podrá apuntarse con tus enlaces.',
    },
    pexoPaySummary: {
      SUBSCRIPTION: 'Los planes se renuevan y se cobran automáticamente.',
      SECURE: 'Pagos seguros: nunca manejas datos de tarjetas.',
      INVOICE: 'Una factura por cada pago, sin tener que hacerla.',
    },
  },
  dashboard: {
    swal: {
      PLACESLIMITUPDATED: 'Tu límite de clientes se ha actualizado.',
    },
  },
  errors: {
    'invalid-client-limit': 'El límite debe ser un número entero, 0 o mayor.',
  },
} satisfies Texts<typeof en>
