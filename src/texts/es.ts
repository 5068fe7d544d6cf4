/*
 * Supplies the Spanish wording as nested branches that end in strings, with nothing computed.
 * `translate` walks down them by a dotted key and then fills in the placeholders, so
 * `dashboard.nexttasks.BIRTHDAYOF` with the name "Ana" becomes "Cumpleaños de Ana". `satisfies`
 * compares the tree with the type of the English one while compiling and leaves no trace at run
 * time.
 */
import type { Texts } from '.'
import type en from './en'

/**
 * Months begin with a capital here, because the Spanish `date` in `grammar.ts` takes them so and
 * puts the whole date in small letters: "4 Enero" becomes "4 enero". The days in `SCHEDULEDDAYS`
 * are already small and must stay in this order, starting with Sunday, parted by bare commas.
 * Words around a placeholder may move freely, as in `planification.TO`, but `__days__` and
 * `__end__` must keep their names, or the parameters would not be filled in. A text and its
 * `_plural` partner are separate entries, so a change of wording usually concerns both.
 */
export default {
  dashboard: {
    calendar: {
      SUNDAY: 'Do',
      MONDAY: 'Lu',
      TUESDAY: 'Ma',
      WEDNESDAY: 'Mi',
      THURSDAY: 'Ju',
      FRIDAY: 'Vi',
      SATURDAY: 'Sá',
      SUNDAYLARGE: 'Domingo',
      MONDAYLARGE: 'Lunes',
      TUESDAYLARGE: 'Martes',
      WEDNESDAYLARGE: 'Miércoles',
      THURSDAYLARGE: 'Jueves',
      FRIDAYSLARGE: 'Viernes',
      SATURDAYLARGE: 'Sábado',
      JANUARY: 'Enero',
      FEBRUARY: 'Febrero',
      MARCH: 'Marzo',
      APRIL: 'Abril',
      MAY: 'Mayo',
      JUNE: 'Junio',
      JULY: 'Julio',
      AGOUST: 'Agosto',
      SEPTEMBER: 'Septiembre',
      OCTOBER: 'Octubre',
      NOVEMBER: 'Noviembre',
      DECEMBER: 'Diciembre',
      MONTH: 'mes',
    },
    nexttasks: {
      BIRTHDAYOF: 'Cumpleaños de __name__',
      PRESENTIAL: 'Presencial',
      ONLINE: 'Online',
      MIX: 'Presencial y online',
    },
  },
  clients: {
    table: {
      ACTIVITYDAYS: 'Hace __number__ día',
      ACTIVITYDAYS_plural: 'Hace __number__ días',
      ACTIVITYHOURS: 'Hace __number__ hora',
      ACTIVITYHOURS_plural: 'Hace __number__ horas',
      ACTIVITYMINUTES: 'Hace __number__ minuto',
      ACTIVITYMINUTES_plural: 'Hace __number__ minutos',
      ACTIVITYSECONDS: 'Hace __number__ segundo',
      ACTIVITYSECONDS_plural: 'Hace __number__ segundos',
      NOACTIVITY: 'Sin actividad todavía',
    },
    clientside: {
      information: { MALE: 'Hombre', FEMALE: 'Mujer' },
      nutrition: { SCHEDULEDDAYS: 'domingo,lunes,martes,miércoles,jueves,viernes,sábado', AND: 'y' },
      planification: { TO: '__days__ hasta el __end__' },
    },
  },
  library: {
    nutrition: {
      food: {
        GENERICFOOD: 'Alimento genérico',
        ESPECIFICFOOD: 'Alimento específico',
        SUPLEMENT: 'Suplemento',
      },
    },
  },
  payments: {
    general: {
      CHARGE: 'Cobro',
      REFUND: 'Reembolso',
      PAYOUT: 'Transferencia',
      CREATEDSUBSCRIPTION: 'Plan iniciado',
      UPDATEDSUBSCRIPTION: 'Plan renovado',
      PAYEDINVOICE: 'Factura pagada',
      STRIPEPAY: 'Transferencia a tu cuenta bancaria',
      PAYEDINVOICEWORD: 'Pagada',
      NULLINVOICEWORD: 'Anulada',
      OPENINVOICEWORD: 'Pendiente',
    },
    pexoPaySummary: { INTRANSIT: 'En camino', COMPLETED: 'Completada' },
  },
  recorded: {
    UNPLANNED: 'Ya no está en el plan',
    STAYS: 'Lo que ya está registrado se queda como está.',
    GONE: 'Esto ya no está en tu plan. Lo que anotes aquí se puede guardar mientras la página siga abierta.',
    LATER:
      'Tu profesional mostrará este día más adelante. Lo que anotes queda en este dispositivo y podrás guardarlo entonces.',
  },
} satisfies Texts<typeof en>
