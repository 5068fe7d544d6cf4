/*
 * Spanish wording for coupons, from the creation dialog to the list and the question before
 * deleting. It has the same nesting as the English object, against whose type it is checked at
 * compile time. Callers look texts up by path and pass values by name, so keys and the names
 * between double underscores stay untranslated, while their place in the sentence is free.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Several hints describe what couponOf does with the form and have to change along with it. INFO
 * promises capitals because the code is trimmed and put in upper case: " verano10 " becomes
 * "VERANO10". Trimming leaves inner spaces alone, which is why NOSPACES asks for a code without
 * them. TIMESTEXT says that empty means no limit, since an empty field leaves max_redemptions out
 * altogether.
 */
export default {
  clients: {
    managesubs: {
      FOREVER: '__amount__ de descuento en cada pago',
      ONCE: '__amount__ de descuento una sola vez',
      DURING: '__amount__ de descuento en __count__ pago',
      DURING_plural: '__amount__ de descuento en __count__ pagos',
    },
    table: {
      SEARCHCOUPONS: 'Buscar cupones',
    },
  },
  dashboard: {
    swal: {
      TITLEDELETECOUPON: '¿Eliminar el cupón __productName__?',
      IFDELETECOUPON: 'Nadie podrá volver a usar su código. Los descuentos ya aplicados se mantienen.',
      CONFIRMDELETECOUPON: 'Eliminar cupón',
      PRODUCTELIMINATED: 'El cupón se ha eliminado.',
    },
  },
  modals: {
    newcoupon: {
      NEWCOUPON: 'Nuevo cupón',
      NAMECOUPON: 'Código',
      NOSPACES: 'Escribe un código sin espacios.',
      INFO: 'Lo que escriben tus clientes al pagar. Se guarda en mayúsculas.',
      DISCOUNT: 'Un porcentaje de descuento',
      DISCOUNTFIX: 'Un importe fijo de descuento',
      PERCENT: 'Porcentaje',
      CUANTITY: 'Importe',
      FRECUENCY: 'Duración',
      ONES: 'Una vez',
      FOREVER: 'Para siempre',
      ALOT: 'Varios pagos',
      TIMECOUPON: 'Cuánto dura el descuento en un plan.',
      MONTHS: 'Pagos',
      USELIMIT: 'Límites de uso',
      EXPIRATION: 'Caduca el',
      HOUR: 'Termina al empezar ese día, a las 00:00 UTC.',
      TIMES: 'Número de usos',
      TIMESTEXT: 'Entre todos los clientes. Déjalo vacío para no poner límite.',
      COUPONCREATED: 'El cupón ya se puede usar.',
      ERROR: 'No se ha podido crear el cupón. Vuelve a intentarlo.',
      ERRORCARACTERS: 'Revisa lo que has escrito: está vacío o lleva caracteres que aquí no valen.',
      ERRORDUPLICATENAME: 'Ya tienes un cupón con este código.',
    },
  },
  payments: {
    coupons: {
      TEXTDESC: 'Códigos de descuento que tus clientes introducen al pagar.',
      CREATECOUPON: 'Nuevo cupón',
      USES: 'Usos',
      EXPIRATION: 'Caducidad',
      NONE: 'Aún no tienes cupones',
      NONE_TEXT: 'Crea uno para una campaña o para dar las gracias a un cliente.',
    },
  },
  team: {
    INACTIVE: 'Inactivo',
  },
} satisfies Texts<typeof en>
