/*
 * Supplies the Spanish wording for the same screens, under the same dotted paths as the English
 * texts. The English tree is imported as a type, so it serves as a compile-time pattern and adds
 * nothing to what is loaded at run time. Callers don't know which language they get, so paths and
 * slot names must agree between the two, while word order and grammar are free. As in English, the
 * branch under `verticals.generic` rewords the root texts that name a workout, here from
 * "entrenamiento" to "rutina".
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * `satisfies` checks this tree against the English one without widening its own type. Slot names
 * such as `__name__` and `__seconds__` stay untranslated, since callers fill them by name.
 * "Entrenamiento" is masculine and "rutina" feminine, so a routine text can't be made by swapping
 * the noun: "Nuevo entrenamiento" becomes "Nueva rutina", and "mientras lo creas" becomes
 * "mientras la creas". Some entries are fragments that follow a number, hence their lower case: 90
 * seconds of rest reads "90'' de descanso", and three sets read "3 series".
 */
export default {
  clients: {
    table: {
      FROM: 'de',
    },
  },
  dashboard: {
    swal: {
      CHANGEMODE: 'Cambiar de modo',
      CHANGEMODEINFO: 'Podrás indicar series, objetivos y descansos, y crear superseries.',
      CHANGENORMALMODE: '¿Pasar a entrenamiento estándar?',
      CHANGESIMPLEMODE: '¿Pasar a entrenamiento sencillo?',
      CHANGESIMPLEMODEINFO:
        'Las superseries pasan a ser ejercicios sueltos y los descansos se eliminan. De cada ejercicio solo se muestran las instrucciones.',
      WORKOUTDELETEDSUCCESS: 'El entrenamiento se ha eliminado.',
      WORKOUTNORMALMODE: 'Ahora es un entrenamiento estándar.',
      WORKOUTSIMPLEMODE: 'Ahora es un entrenamiento sencillo.',
    },
  },
  general: {
    LEARN_MORE: 'Saber más',
  },
  library: {
    activity: {
      workouts: {
        ADDWORKOUT: 'Nuevo entrenamiento',
        CONTINUE: '¿Quieres seguir con «__%s__»?',
        COPYOK: 'Entrenamiento duplicado',
        HEADING: 'Entrenamientos',
        INFOTEXT: 'Se crean una vez y se programan tantas veces como quieras.',
        FIRST: 'Para empezar, combina ejercicios de tu biblioteca.',
        NOTSAVE: 'Hay un entrenamiento sin guardar',
        PRINT: 'Imprimir',
        SEARCH: 'Buscar entrenamientos',
        SUCCESS: 'El entrenamiento ya está en tu biblioteca.',
      },
    },
  },
  modals: {
    basicvieworkout: {
      NORESULT: 'Sin resultado',
      REST: 'de descanso',
      RESULTS: 'Resultados',
      ROUNDS: 'ronda',
      ROUNDS_plural: 'rondas',
      SERIES: 'serie',
      SERIES_plural: 'series',
      SUPERSERIE: 'Superserie de',
    },
    editcardio: {
      SERIES: 'Series',
    },
    newevent: {
      EMPTYSEARCH: 'No hay nada que elegir',
      MODIFYANDADD: 'Modificar y añadir',
      PROGRAM: 'Programar',
      TASK: 'Tarea',
    },
    newtask: {
      CREATENEWORKOUT: 'Crear un entrenamiento',
    },
    viewevent: {
      REST: 'Descanso de __seconds__ segundos',
    },
    viewworkout: {
      ADDBLOCK: 'Añadir bloque',
      ADDEXERCISE: 'Añadir ejercicio',
      ADDREST: 'Añadir descanso',
      ADITIONALINFO: 'Instrucciones adicionales',
      BLOCKDESCRIPTION: 'Descripción del bloque',
      BLOCKTITLE: 'Título del bloque',
      CREATEWORK: 'Guardar entrenamiento',
      DELETEBLOCK: 'Eliminar bloque',
      DELETEWORKOUT: 'Eliminar entrenamiento',
      DISSOLVE: 'Separar superserie',
      EDITWORKOUT: 'Editar entrenamiento',
      EMPTYDESCR: 'Sin descripción',
      EMPTYTITLE: 'Sin título',
      EMPTYTITLEBLOCKMESSAGE: 'Ponle un título al bloque.',
      HELP_CENTER: '¿No sabes cuál te conviene? El estándar lo incluye todo.',
      HISTORY: 'Historial',
      MODE_SIMPLE: 'Sencillo',
      MODE_STANDARD: 'Estándar',
      MOVE_DOWN: 'Bajar',
      MOVE_UP: 'Subir',
      NEWWORKOUT: 'Entrenamiento creado',
      NOEXERCISE: 'Ya no está en la biblioteca',
      NOITEMS: 'Aún no hay ejercicios',
      NOITEMS_HINT: 'Añádelos desde tu biblioteca.',
      ORDER: 'Ordenar',
      REPETETITIONS: 'Reps/RIR/TUT',
      REST: 'Descanso',
      ROUNDS: 'Rondas',
      SAVEORDER: 'Guardar orden',
      SELECT_TYPE: 'Elige un tipo',
      START: 'Empezar',
      SUPERSET: 'Superserie',
      TARGET_HELP:
        'Lo que se busca en cada serie: repeticiones, repeticiones en reserva (RIR) o tiempo bajo tensión (TUT).',
      TICK: 'Seleccionar __name__',
      TIMEREST: 'Cuánto se descansa después de cada serie.',
      UPDATEWORKOUT: 'El entrenamiento se ha actualizado.',
      VALIDATEOK: 'El entrenamiento ya está en la biblioteca.',
      WITH_PUBLIC: 'Incluir los ejercicios de Quelvo',
      WORKOUT_SIMPLE: 'Entrenamiento sencillo',
      WORKOUT_SIMPLE_DESC_1: 'Una lista de ejercicios con sus vídeos',
      WORKOUT_SIMPLE_DESC_2: 'Instrucciones con tus propias palabras',
      WORKOUT_SIMPLE_DESC_3: 'Ideal para movilidad, estiramientos y recuperación',
      WORKOUT_STANDARD: 'Entrenamiento estándar',
      WORKOUT_STANDARD_DESC_1: 'Series y objetivo para cada ejercicio',
      WORKOUT_STANDARD_DESC_2: 'Descansos entre series y entre ejercicios',
      WORKOUT_STANDARD_DESC_3: 'Superseries y circuitos',
      WORKOUT_STANDARD_DESC_4: 'Tus clientes anotan repeticiones y pesos',
      WORKOUT_STANDARD_DESC_5: 'Ideal para fuerza y acondicionamiento',
      WO_TEXT: '¿Cuánto detalle necesita este entrenamiento? Puedes cambiar de idea mientras lo creas.',
    },
  },
  profileprof: {
    edit: {
      metrics: {
        SECONDS: 'segundos',
      },
    },
  },
  rovorizovide: {
    CHANGENAME: 'Guardar como nuevo entrenamiento',
    EXISTSWORKOUT: 'Este nombre ya existe',
    EXISTSWORKOUTEXT: 'Elige uno que aún no esté en tu biblioteca.',
    SAVETEMPLATE: 'Guardar en la biblioteca',
    SUCCESSWORKOUT: 'El entrenamiento se ha guardado en tu biblioteca.',
    VALIDATE: 'Aparecerá en la biblioteca cuando se haya validado.',
  },
  verticals: {
    generic: {
      dashboard: {
        swal: {
          CHANGENORMALMODE: '¿Pasar a rutina estándar?',
          CHANGESIMPLEMODE: '¿Pasar a rutina sencilla?',
          WORKOUTDELETEDSUCCESS: 'La rutina se ha eliminado.',
          WORKOUTNORMALMODE: 'Ahora es una rutina estándar.',
          WORKOUTSIMPLEMODE: 'Ahora es una rutina sencilla.',
        },
      },
      library: {
        activity: {
          workouts: {
            ADDWORKOUT: 'Nueva rutina',
            COPYOK: 'Rutina duplicada',
            HEADING: 'Rutinas',
            NOTSAVE: 'Hay una rutina sin guardar',
            SEARCH: 'Buscar rutinas',
            SUCCESS: 'La rutina ya está en tu biblioteca.',
          },
        },
      },
      modals: {
        newtask: {
          CREATENEWORKOUT: 'Crear una rutina',
        },
        viewworkout: {
          CREATEWORK: 'Guardar rutina',
          DELETEWORKOUT: 'Eliminar rutina',
          EDITWORKOUT: 'Editar rutina',
          NEWWORKOUT: 'Rutina creada',
          UPDATEWORKOUT: 'La rutina se ha actualizado.',
          VALIDATEOK: 'La rutina ya está en la biblioteca.',
          WORKOUT_SIMPLE: 'Rutina sencilla',
          WORKOUT_STANDARD: 'Rutina estándar',
          WO_TEXT: '¿Cuánto detalle necesita esta rutina? Puedes cambiar de idea mientras la creas.',
        },
      },
      rovorizovide: {
        CHANGENAME: 'Guardar como nueva rutina',
        SUCCESSWORKOUT: 'La rutina se ha guardado en tu biblioteca.',
      },
    },
  },
} satisfies Texts<typeof en>
