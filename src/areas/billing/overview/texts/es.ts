/*
 * Spanish wording for a payments overview, under the same keys as the English one. The English
 * object is imported only as a type, for the check at the end.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Translate by the text, not the key: LASTMONDAY is the present week.
 */
export default {
  payments: {
    general: {
      TEXTINTRO: 'Lo que han pagado tus clientes y lo que queda por cobrar.',
      GLOBALSTATE: 'Estado de los pagos',
      PAYED: 'Pagado',
      Failed: 'Fallido',
      RECEIPTS: 'Recibos',
      YESTERDAY: 'Ayer',
      LASTMONDAY: 'Esta semana',
      LASTFIRSTOFMONTH: 'Este mes',
      LASTTRIMESTER: 'Este trimestre',
      LASTFIRSTJANUARY: 'Este año',
      LAST7DAYS: 'Últimos 7 días',
      LAST30DAYS: 'Últimos 30 días',
      LAST90DAYS: 'Últimos 90 días',
      LASTYEAR: 'Últimos 12 meses',
      ALL: 'Desde el principio',
      FUTURE: 'A partir de hoy',
    },
  },
} satisfies Texts<typeof en>
