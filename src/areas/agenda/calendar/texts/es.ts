import type { Texts } from '@/texts'
import type en from './en'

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
      SERIES_MOVES: 'Lo que ya ha pasado no cambia, y lo que tiene una hora propia la conserva.',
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
        'Se eliminará todo lo que muestra el calendario de __from__ a __to__ y que puedas modificar. No se puede deshacer.',
      EVENTS: 'Lo marcado ya no está en la agenda.',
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
      MOVESINGLESESSION: 'Mover esta sesión de __originDate__ a __newDate__',
      MOVESINGLEEVENT: 'Mover esta reunión de __originDate__ a __newDate__',
      MOVESINGLEREMINDER: 'Mover este recordatorio de __originDate__ a __newDate__',
      MOVESINGLEPRIVATEEVENT: 'Mover este evento privado de __originDate__ a __newDate__',
      MOVERECURRENTSESSION:
        'Mover todas las próximas sesiones de la serie del __originDay__ al __newDateDay__, también las anteriores a esta',
      MOVERECURRENTEVENT:
        'Mover todos los próximos eventos de la serie del __originDay__ al __newDateDay__, también los anteriores a este',
      DUPLICATESESSION: 'Mantener la sesión de __originDate__ y copiarla a __newDate__',
      DUPLICATEEVENT: 'Mantener el evento de __originDate__ y copiarlo a __newDate__',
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
