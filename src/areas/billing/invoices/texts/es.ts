/*
 * Spanish texts for the list of invoices and for refunds, checked against the keys of the English
 * file. REFUNDED is in lower case because it ends a line such as "100€ -- 25€ reembolsado".
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * __number__ and __most__ are replaced by values and must not be translated. A refund may equal
 * __most__, which is why the text says "no pasar de".
 */
export default {
  invoices: {
    FIRST: 'Aquí aparecerá la factura de cada pago con tarjeta.',
    TEXT: 'Cada pago con tarjeta tiene su factura. Aquí puedes descargarla.',
    DOWNLOAD: 'Descargar la factura __number__',
    REFUND_SESSIONS:
      'Si lo devuelves todo, las sesiones que incluía ya no se podrán reservar. Las plazas ya reservadas se mantienen.',
  },
  generalwords: {
    INVOICES: 'Facturas',
    CHANGES_MAY_DELAY: 'Hecho. Puede tardar un momento en verse en todas partes.',
  },
  payments: {
    externalPays: {
      STATUS: 'Estado',
    },
    general: {
      AMOUNT: 'Importe',
      CREATIONDATE: 'Fecha de creación',
      INVOICENUMBER: 'N.º de factura',
      NOINVOICES: 'No hay facturas que mostrar',
      SEARCHBYINVOICENUM: 'Buscar por número o importe',
      REFUNDED: 'reembolsado',
      REFUNDPAYMENT: 'Reembolsar',
      REFUNDAMOUNTLOWER: 'El importe debe ser mayor que 0 y no pasar de __most__.',
      REFUNDHELP:
        'El reembolso llega a la tarjeta de tu cliente en unos días y no se puede deshacer. La comisión del pago no se devuelve. Si tu cliente tiene un plan, sigue en marcha.',
    },
  },
} satisfies Texts<typeof en>
