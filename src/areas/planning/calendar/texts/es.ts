/*
 * Holds the Spanish texts of the calendar under the same nested keys that `t` is called with.
 * `satisfies` compares them with the type derived from the English texts at compile time and has
 * no effect at run time.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * `FREE` and `JUSTVISIBLE` are joined to other words by the code: "(sin plan)" comes after the
 * word for nutrition, and "solo lo ve el equipo" after the weeks and an asterisk, so both must
 * read well in that position.
 */
export default {
  chat: {
    VIDEO: 'Vídeo',
  },
  clients: {
    clientside: {
      DELETETOOLTIP: 'Arrastra sobre varios días para seleccionarlos y eliminar lo que hay en ellos.',
      events: {
        FREEACTIVITY: 'Actividad libre',
      },
      evolution: {
        PERSONALMETRICS: 'Medidas corporales',
        PROGRESSPHOTO: 'Fotos de progreso',
      },
      planification: {
        DAYTASK: 'Tareas del día',
        INITSUS: 'Inicio del plan',
        RENSUS: 'Renovación del plan',
        JUSTVISIBLE: 'solo lo ve el equipo',
        metrics: {
          COMPLETED_TASKS: 'Tareas completadas',
          UNCOMPLETED_TASKS: 'Por hacer',
        },
      },
    },
    tableclients: {
      TYPE_OF_TASK: 'Tipo de tarea',
    },
  },
  createEventFlow: {
    REMINDER: 'Recordatorio',
  },
  dashboard: {
    dashprofessional: {
      ADDNEW: 'Añadir a este día',
    },
    nexttasks: {
      PROGRAM: 'No hay nada planificado',
    },
  },
  generalwords: {
    ALLTASKS: 'Todas las tareas',
    FREE: '(sin plan)',
  },
  library: {
    createprogram: {
      LINKEDPROGRAM: 'Programa enlazado',
    },
  },
  modals: {
    newevent: {
      SESSION: 'Sesión',
    },
  },
  planning: {
    calendar: {
      NEW_TASK: 'Nueva tarea',
      DONE: 'Completada',
      COMMENTED: 'Con comentario',
    },
  },
  profileprof: {
    complete: {
      NUTRITIONIST: 'Nutrición',
    },
  },
  termnsconditions: {
    SERVICES13: 'Comunicación',
  },
} satisfies Texts<typeof en>
