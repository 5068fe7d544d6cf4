/**
 * Holds the Spanish texts of the programs area under the same nested keys as the German ones, so a
 * key added or renamed in one language is needed in the other. Word order is free around
 * placeholders, but their names have to match what the caller passes: `UPDATE_TITLE` takes
 * `__clients__`, whereas `NUMERWEEKS` takes `__count__`. Singular and plural are complete
 * sentences or phrases of their own, since verbs change too, as in "sigue" and "siguen".
 * `NOTSAYDAY` and `DAYS_BEFORE_HINT` both state the range from 1, the last day, to 7, and must
 * agree with each other.
 */
export default {
  errors: {
    'program-begins-already': 'Este programa ya empieza ese día.',
    'too-many-tasks':
      'Un programa puede tener hasta __most__ tareas. Planifica el resto en otro que lo continúe.',
  },
  clients: { clientside: { swal: { ACCEPT: 'Aceptar', WOW: 'Un momento' } } },
  dashboard: { calendar: { TODAY: 'Hoy' } },
  landingpage: { URL: 'Enlace' },
  library: {
    activity: {
      cardios: { NOEDIT: 'Esta actividad se creó para esta tarea, así que solo puedes cambiar su objetivo.' },
    },
    createprogram: {
      COMPLETENAME: 'Ponle un nombre al programa.',
      PROGRAM_SAVE: 'Guardar programa',
      UPDATE_ALL: 'Actualizar todo',
      UPDATE_LIBRARY: 'Solo la biblioteca',
      UPDATE_QUESTION: '¿Actualizar también a tus clientes?',
      UPDATE_TITLE: '__clients__ cliente sigue este programa.',
      UPDATE_TITLE_plural: '__clients__ clientes siguen este programa.',
      UPDATE_WARNING_ALL:
        'Actualizar todo: sus tareas cambian a partir de hoy. Se conserva lo que ya han hecho y lo que has cambiado para un solo cliente. Las sesiones que hayas cancelado a un cliente se vuelven a planificar si cambian de día.',
      UPDATE_WARNING_LIBRARY:
        'Solo la biblioteca: sus calendarios no cambian, y los cambios se aplican la próxima vez que lo asignes.',
    },
    nutrition: {
      programs: {
        ADDPROGRAM: 'Nuevo programa',
        CONTINUE: '¿Quieres seguir donde lo dejaste?',
        CREATEOK: 'El programa ya está en tu biblioteca.',
        DAYSAFTER: 'Archivar __count__ día después',
        DAYSAFTER_plural: 'Archivar __count__ días después',
        DELETEOK: 'El programa se ha eliminado.',
        DESCRIPTION:
          'Planifica semanas de entrenamiento una vez y asígnalas a todos los clientes que quieras.',
        DUPLICATEOK: 'Programa duplicado',
        DUPLICATEWEEK: 'La copia es la semana __week__.',
        NEXTPROGRAM: 'Siguiente programa',
        NOTRETURN:
          'No podrás recuperar el programa. Las tareas que ya están en el calendario de tus clientes se conservan.',
        NOTRETURNWEEK: 'La semana se eliminará con todas sus tareas.',
        NOTSAVE: 'Tienes un programa sin guardar',
        NOTSAVEEDIT: 'Tienes cambios sin guardar en un programa',
        NOTSAY: 'Elige el programa que viene después.',
        NOTSAYDAY: 'Indica cuántos días antes del final empieza el siguiente programa: de 1 a 7.',
        NOTSAYNUMBERDAYS: 'Indica tras cuántos días se archiva al cliente, con un número entero.',
        NUMERWEEKS: '__count__ semana',
        NUMERWEEKS_plural: '__count__ semanas',
        SEARCH: 'Buscar programas',
        SWAL_UPDATE_PROGRESS_CONTENT:
          'Vuelve a intentarlo cuando los calendarios de tus clientes estén al día.',
        SWAL_UPDATE_PROGRESS_TITLE: 'El programa se está actualizando',
        UPDATEOK: 'Tus cambios se han guardado.',
        UPDATE_PROGRESS: 'Actualizado',
        UPDATE_SWAL_CONTENT:
          'Los cambios en los calendarios de tus clientes pueden tardar un momento. La lista muestra el progreso.',
        UPDATE_SWAL_TITLE: 'Programa guardado',
        VALIDATE: '¿Validar este programa?',
        VALIDATEPROGRAM: 'El programa se ha enviado a validación.',
        WEEKS: 'Semanas',
      },
    },
  },
  modals: {
    editformevent: { EDITFORM: 'Cambiar el cuestionario' },
    newevent: { SEARCHPROGRAM: 'Buscar un programa' },
    newtask: { NEWTASKFOR: 'Nueva tarea para el día __day__' },
    programcomplete: {
      FULLPROGRAM: 'Programa completo',
      GROUPLANIFICATION: 'Planificación del grupo',
      NOTASKS: 'Sin tareas',
      SEETASKPLANIFICATION: 'Mira qué hay previsto para cada día.',
      VIEWPROGRAM: 'Todas sus tareas, día a día.',
    },
    viewevent: { EDITTASK: 'Editar tarea' },
  },
  programs: {
    NONE: 'Aún no hay programas',
    FIRST: 'Crea el primero: añade entrenamientos, mensajes y controles de progreso, día a día.',
    NEW: 'Nuevo programa',
    ABOUT: 'Sobre el programa',
    GONE: 'Este programa no está en tu biblioteca',
    TO_LIBRARY: 'Ver todos los programas',
    ending: {
      TITLE: 'Cuando termine',
      LINK: 'Continuar con otro programa',
      LINK_HINT: 'Se añade automáticamente al calendario del cliente.',
      ARCHIVE_HINT:
        'Para pruebas y retos con fecha de fin. Seguirán activos los clientes que aún tengan un plan, un pago pendiente, sesiones por usar, una reserva u otro programa en marcha.',
      DAYS_BEFORE: 'Días antes del final',
      DAYS_BEFORE_HINT: 'Del 1 (el último día) al 7 (el primer día de la última semana).',
      DAYS_AFTER: 'Días después del final',
      NOT_WITH_ARCHIVE: 'No es posible si se archiva al cliente.',
      NOT_WITH_LINK: 'No es posible si después empieza otro programa.',
    },
    board: {
      ADD_WEEK: 'Añadir semana',
      COPY_WEEK: 'Duplicar semana',
      DELETE_WEEK: 'Eliminar semana',
      ACTIONS: 'Acciones de __title__',
      VIEW: 'Ver __title__',
      NEW_PLAN: 'Crear un plan',
      PLAN_GONE: 'Este plan ya no está en tu biblioteca.',
      TASK_OF_DAY: '__task__, día __day__',
    },
  },
}
