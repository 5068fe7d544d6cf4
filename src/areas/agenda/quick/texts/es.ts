/*
 * Holds the Spanish wording for adding something to the calendar and for the short form of a
 * meeting, as plain data.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * The messages after saving live under `modals.newevent`, apart from the labels of the form under
 * `agenda.quick`, so a new text has to go into the group whose path its caller uses.
 */
export default {
  agenda: {
    quick: {
      TITLE: 'Añadir a la agenda',
      hints: {
        liveSession: 'Con clientes, online o presencial.',
        calEventProf: 'Con colaboradores de tu equipo.',
        privateEvent: 'Tiempo que reservas para ti.',
        reminder: 'Un aviso para ti, tu equipo o tus clientes.',
        short: 'Un título y una hora, sin salir de esta página.',
      },
      SHORT_MEETING: 'Reunión rápida',
      EDIT_MEETING: 'Editar reunión',
      NAME: 'Título',
      DETAILS: 'Detalles',
      DAY: 'Día',
      START: 'Inicio',
      DURATION: 'Duración',
      VISIBILITY: 'Visibilidad',
      PUBLIC: 'Pública',
      PRIVATE: 'Privada',
      OWNER: 'En el calendario de',
    },
  },
  modals: {
    newevent: {
      CREATEVENTOK: 'La reunión ya está en la agenda.',
      UPDATE: 'Tus cambios se han guardado.',
    },
  },
} satisfies Texts<typeof en>
