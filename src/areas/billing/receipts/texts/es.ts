import type { Texts } from '@/texts'
import type en from './en'

export default {
  receipts: {
    PRODUCTS: 'Productos',
    ADD_PRODUCT: 'Añadir producto',
    REMOVE_PRODUCT: 'Quitar producto',
    TAX_INCLUDED: 'Incluye __tax__',
    DISCOUNT_NAME: 'Motivo del descuento',
    CHOOSE_CLIENT: 'Elige para quién es el recibo.',
    NO_CLIENT: 'No hay clientes con ese nombre.',
    PREVIEW: 'Vista previa',
    PRINT: 'Imprimir',
    GONE: 'Este recibo ya no existe.',
    FIRST: 'Crea un recibo cuando un cliente te pague en efectivo o por transferencia, o elige otras fechas.',
  },
  clients: {
    table: {
      SEARCHTYPEORAMOUNT: 'Buscar por estado o importe',
    },
  },
  dashboard: {
    swal: {
      DELETEDRECEIPTINFO: 'El recibo se ha eliminado.',
      IFDELETERECEIPT: 'Un recibo eliminado no se puede recuperar y deja de contar en tus totales.',
      GENERATEDRECEIPT: 'Recibo guardado',
      GENERATEDRECEIPTTEXT: '¿Quieres enviárselo ahora a __name__ __surname__?',
      SENDLATER: 'Más tarde',
      SENDCLIENT: 'Enviado a tu cliente',
      SENDCLIENTMESSAGE: 'El recibo llegará a su correo en un momento.',
      RECEIPTSEND: 'El recibo va de camino a tu cliente.',
    },
  },
  payments: {
    externalPays: {
      TEXTINTRO:
        'Lleva la cuenta de lo que te pagan en efectivo, por transferencia o de otra forma, y entrega un recibo.',
      CASHEDMONTH: 'Cobrado',
      INCOME: 'Ingresos del',
      PENDING: 'Por cobrar',
      PENDINGMONTH: 'Recibos sin pagar del',
      UNTIL: 'al',
      RECEIPTSGEN: 'Tus recibos',
      NEWRECEIPT: 'Nuevo recibo',
      SEEDOCUMENT: 'Ver documento',
      CHANGESTATUS: 'Cambiar estado',
      SENDMAIL: 'Enviar por correo',
    },
    general: {
      DISCOUNT: 'Descuento',
      MULTIPLEPRODUCTS: 'Varios productos',
      NORECEIPTS: 'No hay recibos que mostrar.',
      PRICE: 'Precio',
      QUANTITY: 'Cantidad',
      SEARCHBYCLIENT: 'Buscar por cliente',
      SUBTOTAL: 'Subtotal',
      TAX: 'Impuesto',
      TOTALTOPAY: 'Total a pagar',
      UPDATEINVOICE: '¿Marcar este recibo como «__newState__»?',
      UPDATESTATE: 'Cambiar estado',
      UPDATEDINVOICE: 'El estado del recibo se ha cambiado.',
    },
    resume: {
      RECEIPT: 'Recibo',
      ADDITIONALINFO: 'Información adicional',
      PAYMETHOD: 'Forma de pago',
      BANKCARD: 'Tarjeta bancaria',
      BANKTRANSFER: 'Transferencia',
      BIZUM: 'Bizum',
      CASH: 'Efectivo',
      PAYPAL: 'PayPal',
    },
  },
} satisfies Texts<typeof en>
