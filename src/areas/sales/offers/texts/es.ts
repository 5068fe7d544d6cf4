/*
 * Supplies the Spanish wording for selling plans and products: the offer lists, the forms for
 * creating and editing them, and the questions asked before a plan is created or an offer is
 * deleted. The default export is a plain object whose nested keys form the paths passed to t, such
 * as modals.newplan.CLIENTPAY. The English texts are imported as a type, so they add nothing at
 * run time; they serve as the pattern that the satisfies clause at the end checks this object
 * against. Words between double underscores are placeholders, filled from the values that the
 * caller passes under the same names.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Keys ending in _plural are the wording for several, and the key without it is the wording for
 * one. With a count of 1, modals.newplan.CLIENTPAY reads "cada mes" and shows no number; with 3,
 * its plural reads "cada 3 meses". Keep both halves of a pair when editing. CLIENTPAY stands in
 * two groups: newplan has one price, newaddon a different first payment, and planForm.ts picks
 * between them. The newaddon group therefore serves plans too, not just products. Its CREATE texts
 * expect __amount__ where the CLIENTPAY texts expect __price__, so a placeholder can't be copied
 * from one to the other.
 */
export default {
  offers: {
    PLANS_TEXT: 'Lo que tus clientes pagan con tarjeta de forma periódica.',
    PRODUCTS_TEXT: 'Lo que tus clientes pagan una sola vez: un bono, una valoración, un reto.',
    NO_PLANS: 'Aún no tienes planes',
    NO_PLANS_TEXT: 'Crea uno y comparte su enlace: quien pague pasará a ser tu cliente.',
    NO_PRODUCTS: 'Aún no tienes productos',
    NO_PRODUCTS_TEXT: 'Crea uno y comparte su enlace para cobrar con tarjeta.',
    NEEDS_PRICE: 'No está a la venta hasta que le pongas un precio en __currency__.',
    EDIT_PLAN: 'Editar plan',
    EDIT_PRODUCT: 'Editar producto',
    FREQUENCY: 'Meses entre cobros',
    OTHER_PRICE: 'Para cobrar otro precio, crea un plan o producto nuevo y elimina este.',
    FIRST_MONTH_HINT: 'Para una matrícula o una oferta de bienvenida.',
    TRIAL_DAYS: 'Días gratis',
    VISIBLE_HINT: 'Todos tus clientes pueden verlo y comprarlo.',
    HIDDEN_HINT: 'Solo para quien reciba el enlace o una propuesta.',
  },
  clients: {
    clientside: {
      swal: {
        TITLEURLPLAN: 'Enlace para comprar «__planName__»',
      },
    },
    table: {
      SEARCHPLAN: 'Buscar planes',
    },
  },
  cookiespolicy: {
    MONTHS: '__count__ mes',
    MONTHS_plural: '__count__ meses',
  },
  dashboard: {
    swal: {
      TITLEDELETEPLAN: '¿Eliminar el plan «__planName__»?',
      IFDELETEPLAN:
        'Su enlace dejará de funcionar y ya no se ofrecerá. Los clientes que ya lo tienen lo conservan y siguen pagando.',
      CONFIRMDELETE: 'Sí, eliminar',
      DELETEDPLAN: 'Ya no está a la venta.',
      TITLEDELETEADDON: '¿Eliminar el producto «__productName__»?',
      IFDELETEADDON: 'Su enlace dejará de funcionar. Quien ya lo compró conserva lo que recibió.',
      CONFIRMDELETEADDON: 'Eliminar producto',
    },
  },
  modals: {
    editsession: {
      OPTIONAL: 'opcional',
    },
    modifysubscriptionplan: {
      NEWPLAN: 'Nuevo plan',
      TRIALPERIOD: 'Empezar con un periodo de prueba gratis',
      TRIALPERIODAY: 'Con __count__ día de prueba.',
      TRIALPERIODAY_plural: 'Con __count__ días de prueba.',
      MANYDAYS: '¿Cuántos días?',
      NUMBERDAYS: 'De 1 a __most__ días. Con más, el plan no tendrá prueba.',
    },
    newaddon: {
      ADDPRICE: 'Escribe un precio',
      FIRSTMONTHPRICE: 'Primer pago',
      FIRSTMONTHSHORT: 'el primer pago',
      TAXES: 'Impuestos incluidos',
      TAXESINCLUDED: 'Impuesto incluido',
      VISIBLECLIENTS: 'Visible para clientes',
      NOTVISIBLECLIENTS: 'No visible',
      CLIENTPAY: 'Tu cliente paga __expensivePrice__ la primera vez y después __price__ cada mes',
      CLIENTPAY_plural:
        'Tu cliente paga __expensivePrice__ la primera vez y después __price__ cada __count__ meses',
      CONTINUE: '¿Crear este plan?',
      CREATENOEXTRA: '«__name__» cuesta __amount__ cada mes.',
      CREATENOEXTRA_plural: '«__name__» cuesta __amount__ cada __count__ meses.',
      CREATEXTRA: '«__name__» cuesta __expensivePrice__ la primera vez y después __amount__ cada mes.',
      CREATEXTRA_plural:
        '«__name__» cuesta __expensivePrice__ la primera vez y después __amount__ cada __count__ meses.',
      REMEMBERNOEXTRA: 'El precio, la frecuencia, la prueba y el impuesto no se podrán cambiar.',
      REMEMBERSWALEXTRA: 'Los dos precios, la frecuencia, la prueba y el impuesto no se podrán cambiar.',
      NEWPRODUCT: 'Nuevo producto',
      CREATEPRODUCT: 'El producto está listo para la venta.',
      EDITPRODUCT: 'El producto se ha guardado.',
    },
    newplan: {
      CLIENTPAY: 'Tu cliente paga __price__ cada mes',
      CLIENTPAY_plural: 'Tu cliente paga __price__ cada __count__ meses',
      CREATEDOK: 'El plan está listo para la venta.',
      NOIVA: 'Sin impuestos',
    },
  },
  payments: {
    plans: {
      AUTO: 'Automatizaciones',
      CREATEPLAN: 'Nuevo plan',
      CREATEPRODUCT: 'Nuevo producto',
      FREQUENCY: 'Frecuencia',
      PRICE: 'Precio',
      SEARCH: 'Buscar productos',
    },
    resume: {
      SHOWLINK: 'Mostrar enlace',
    },
  },
  profileprof: {
    complete: {
      MISSINGFIELDS2: 'Rellena primero este campo.',
    },
  },
} satisfies Texts<typeof en>
