/*
 * Spanish wording for deleting, moving and copying calendar tasks, under the same paths as the
 * English texts, whose type the closing `satisfies` checks it against.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * A text may leave out a value it is given: `updateCalEventDate` passes the name of the kind as
 * `task`, but "Tarea movida" reads the same for each kind. A placeholder that is used must keep
 * the caller's spelling. In DUPLICATED_SUCCESS_DESCRIPTION, `taskName` is the title of the dragged
 * task, which can differ from that of the copied one when all plans of a day are copied.
 */
export default {
  clients: {
    clientside: {
      planification: {
        ASKDELETEVENTS: '¿Eliminar también las tareas completadas?',
        NOTRETURN: 'Con las tareas completadas se pierden sus resultados. No se puede deshacer.',
        OKDELETE: 'Solo las pendientes',
        DELETEFINAL: 'Eliminar todas',
        DELETEOK: 'Las tareas ya no están en el calendario.',
        DELETEVENTS: '¿Quieres eliminar las tareas entre __originDate__ y __newDate__?',
        NOEVENTS_TITLE: 'No se ha eliminado nada',
        NOEVENTS_BODY: 'Todas las tareas seleccionadas están completadas.',
        NOT_DELETED: 'Sin eliminar: __failed__ de __total__.',
      },
    },
  },
  dashboard: {
    swal: {
      NOEVENTS: 'No hay nada',
      NOEVENTDAYDELETE: 'No hay nada que eliminar entre el __first__ y el __last__.',
    },
  },
  errors: {
    'form-in-the-past': 'Un cuestionario no se puede enviar en un día que ya ha pasado.',
  },
  modals: {
    newevent: {
      DELETEOK: 'Ya no está en el calendario.',
      NOTRETURN: 'Se eliminará. No se puede deshacer.',
    },
    moveAgendaEvent: {
      MOVE: 'Mover __task__',
      WHAT_TO_DO: '¿Qué quieres hacer?',
      MOVE_TASK_DATE: 'Mover: __originDate__ → __newDate__',
      DUPLICATE_TASK_DATE: 'Duplicar: __originDate__ → __newDate__',
      MOVED_SUCCESS_TITLE: 'Tarea movida',
      MOVED_SUCCESS_DESCRIPTION: '«__taskName__» pasa al __newDate__.',
      DUPLICATED_SUCCESS_TITLE: 'Tarea duplicada',
      DUPLICATED_SUCCESS_DESCRIPTION: '«__taskName__» está también el __newDate__.',
      REMOVE_ALL_EVENTS: 'Eliminar las tareas seleccionadas',
      NOT_MOVABLE: 'Los programas y las actividades libres no se pueden mover.',
      DONE_NOT_MOVABLE: 'Una tarea completada se queda en su día.',
      TIME_NOT_MOVABLE: 'Al arrastrar solo cambia el día, no la hora.',
    },
  },
} satisfies Texts<typeof en>
