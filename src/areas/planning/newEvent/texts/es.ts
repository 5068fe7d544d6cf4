/*
 * Holds the Spanish wording for the dialog that adds tasks: labels, confirmations and two errors.
 * Texts are found by the path of their keys, so a renamed key would no longer be found by the code
 * that asks for it. The import of the English texts is a type and only serves the check at the end
 * of the object.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * The placeholders between double underscores are names, not words, and stay untranslated.
 * `verticals.generic` repeats the three keys that name an "entrenamiento" with "rutina"; the
 * change of gender also alters the words around it.
 */
export default {
  errors: {
    'message-in-the-past': 'Ese momento ya ha pasado. Elige una hora o un día posterior.',
    'tasks-not-placed':
      'No se han podido añadir __failed__ de __all__ tareas. __why__ Vuelve a intentarlo para añadir las que faltan.',
  },
  modals: {
    newevent: {
      TITLE: 'Nueva tarea',
      DAY: 'Día',
      ADD: 'Añadir',
      BODY_CHECK: 'Control de progreso',
      OPEN_FORMS: 'Gestionar cuestionarios',
      ASK_FOR: 'Pide a tu cliente',
      VIDEO_NOTES: 'Notas para tu cliente',
      MESSAGE_TEXT: 'Mensaje',
      RECORD_NOTE: 'Mejor grabar una nota de voz',
      REMOVE_NOTE: 'Quitar la nota de voz',
      SEND_AT: 'Enviar a las',
      NOSELECTWORKOUT: 'No has elegido ningún entrenamiento',
      TEXTSELECTWORKOUT: 'Elige primero una opción de la lista.',
      NEWPROGRAMWORK: 'Entrenamiento programado',
      PROGRAMWORKOUT: 'El entrenamiento ya está en el calendario de tu cliente.',
      NEWTASK: 'Control programado',
      NEWTASKOK: 'El control ya está en el calendario de tu cliente.',
      NEWCARDIO: 'Cardio programado',
      NEWCARDIOOK: 'La actividad ya está en el calendario de tu cliente.',
      NEWVIDEO: 'Vídeo programado',
      NEWVIDEOOK: 'El vídeo ya está en el calendario de tu cliente.',
      NEWPROGRAMESS: 'Mensaje programado',
      NEWPROGRAMESSTEXT: 'Llegará al chat de tu cliente a la hora elegida.',
    },
  },
  verticals: {
    generic: {
      modals: {
        newevent: {
          NOSELECTWORKOUT: 'No has elegido ninguna rutina',
          NEWPROGRAMWORK: 'Rutina programada',
          PROGRAMWORKOUT: 'La rutina ya está en el calendario de tu cliente.',
        },
      },
    },
  },
} satisfies Texts<typeof en>
