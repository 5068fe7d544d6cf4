/*
 * Spanish texts for cardio activities: the library's list, the editor, the messages after saving
 * or deleting, and the labels for planning. Their shape is taken from the English file through a
 * type-only import, which leaves nothing behind at run time.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * The nesting is part of each text's key, so an entry can't be moved to another group without
 * changing the places that look it up. New keys begin in the English file, whose type this object
 * is checked against.
 */
export default {
  library: {
    activity: {
      cardios: {
        INFO: 'Actividades para el calendario de un cliente o para un programa, cada vez con su propio objetivo.',
        SEARCH: 'Buscar actividades',
        CREATE_CARDIO: 'Nueva actividad de cardio',
        EDIT_CARDIO: 'Editar actividad',
        CARDIO_TEXT_EXAMPLE: 'Por ejemplo: rodaje suave por el parque',
        NEW_CARDIO_TEXT: 'Actividad creada',
        NEW_CARDIO_BODY: 'Ya está en tu biblioteca, lista para tus clientes.',
        EDIT_CARDIO_SUCCESS: 'Actividad actualizada',
        EDIT_CARDIO_INFO: 'Tus cambios se han guardado.',
        DELETE_CARDIO: '¿Eliminar esta actividad?',
        DELETE_CARDIO_TEXT:
          'Saldrá de tu biblioteca para siempre. Lo que ya hayas planificado con ella se mantiene.',
        DELETE_CARDIO_CONFIRM: 'Sí, eliminar',
        DELETE_CARDIO_SUCCESS: 'Actividad eliminada',
        DELETE_CARDIO_INFO: 'Ya no está en tu biblioteca.',
      },
    },
  },
  generalwords: { CREATOR: 'Creado por' },
  sessionTypes: { LIMIT: 'Demasiados caracteres:' },
  singupform: { OBJECTIVE: 'Objetivo' },
  dashboard: {
    professionalplan: {
      DESCRIPTIONCARDIO: 'Por ejemplo: 30 minutos a un ritmo que te permita hablar',
      SAVELIBRARY: 'Guardar también en la biblioteca',
    },
  },
  modals: { workoutModal: { SAVE: 'Guardar' } },
} satisfies Texts<typeof en>
