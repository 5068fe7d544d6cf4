/*
 * Holds the Spanish wording of the calendar: hints on what dragging can't change, the questions
 * asked when an item is moved, resized or copied, and the labels of its figures and of bulk
 * deletion. Nothing runs here; it is plain nested data, and the path of keys, such as
 * `agenda.calendar.SAVED`, is how a text is found. The English texts are imported as a type only,
 * to check the shape of this object, so none of their wording is loaded through this import.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Names between double underscores are places for values and have to stay exactly as the callers
 * pass them: with a length of "45 min", RESIZE reads "Cambiar la duración a 45 min". The texts for
 * one item use `__originDate__` and `__newDate__`, while those for a series use `__originDay__`
 * and `__newDateDay__`, so a place can't be copied from one group to the other. `satisfies` checks
 * the object at compile time and leaves its own type as it is.
 */
export default {
  agenda: {
    calendar: {
      BOOKED: 'Clientes con reserva',
      BIRTHDAY_STAYS:
        'El día del cumpleaños sale de la fecha de nacimiento que tiene el cliente en su perfil.',
      WHOLE_DAY_STAYS: 'No puedes activar ni desactivar «Todo el día» arrastrando. Abre el evento y edítalo.',
      NEW_END: 'Nuevo final',
      RESIZE: 'Cambiar la duración a __length__',
      RESIZE_ONLY: 'Cambiar la duración a __length__, solo este día',
      CHOOSE: 'Elige qué quieres hacer.',
      SERIES_MOVES:
        'Lo que ya ha pasado no cambia, y nada se mueve a una fecha pasada. Lo que hayas pasado a otro día también se mueve, y se conservan las horas que hayas cambiado por separado.',
      CLIENTS_FOLLOW: 'Clientes con reserva: __booked__. Sus calendarios también cambian.',
      SAVED: 'La agenda está actualizada.',
    },
  },
  dashboard: {
    calendar: {
      DELETE: 'Eliminar',
    },
    dashprofessional: {
      DAYTASK: 'En la agenda este día',
    },
    professionalplan: {
      MULTIPLECALENDARS: 'Varios calendarios',
      TOTAL_SESSIONS: 'Sesiones y reuniones',
      CLIENTS_IN_QUEUE: 'En lista de espera',
      ASSISTANCE: 'Asistencia',
      RESERVATIONS: 'Reservas',
      CANCELLED_SESSIONS: 'Cancelaciones',
      REDEEMED_VOUCHERS: 'Bonos canjeados',
    },
    swal: {
      DELETEALLTASK: '¿Eliminar todo lo marcado?',
      YOUWANT:
        'Se eliminará todo lo que ves en el calendario de __from__ a __to__, salvo lo que no puedes modificar. No se puede deshacer.',
      EVENTS: 'Los eventos seleccionados ya no están en la agenda.',
      NOEVENTDAY: 'En ese periodo no hay nada que puedas eliminar.',
    },
  },
  modals: {
    editclientprofile: {
      SELECTFILTER: 'Elige',
    },
    moveAgendaEvent: {
      CANTMOVETITLE: 'No se puede mover',
      CANTMOVEBODY: 'Pertenece a otro colaborador.',
      ORIGIN: 'Origen',
      DESTINATION: 'Destino',
      DURATION: '(__start__ - __end__)',
      DURATIONSHORT: '(__start__)',
      MOVESESSION: 'Mover sesión',
      MOVECALEVENTPROF: 'Mover reunión',
      MOVEPRIVATEEVENT: 'Mover evento privado',
      MOVEREMINDER: 'Mover recordatorio',
      UPDATESESSION: 'Actualizar sesión',
      UPDATEEVENT: 'Actualizar evento',
      MOVESINGLESESSION: 'Mover esta sesión: __originDate__ → __newDate__',
      MOVESINGLEEVENT: 'Mover esta reunión: __originDate__ → __newDate__',
      MOVESINGLEREMINDER: 'Mover este recordatorio: __originDate__ → __newDate__',
      MOVESINGLEPRIVATEEVENT: 'Mover este evento privado: __originDate__ → __newDate__',
      MOVERECURRENTSESSION:
        'Mover todas las sesiones futuras de la serie, también las anteriores a esta: __originDay__ → __newDateDay__',
      MOVERECURRENTEVENT:
        'Mover todos los eventos futuros de la serie, también los anteriores a este: __originDay__ → __newDateDay__',
      DUPLICATESESSION: 'Mantener la sesión y copiarla: __originDate__ → __newDate__',
      DUPLICATEEVENT: 'Mantener el evento y copiarlo: __originDate__ → __newDate__',
    },
  },
  profileprof: {
    edit: {
      metrics: {
        MINUTES: 'minutos',
      },
    },
  },
} satisfies Texts<typeof en>
