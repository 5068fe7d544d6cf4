/*
 * Holds the Spanish wording for the exercise library, its filter and the exercise dialog, under
 * the same key paths as the German and English texts. The compiler compares it with the type of
 * the English object, so keys have to be changed in all the languages together. The object has no
 * logic of its own; counts and names are filled in where a text is shown.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * The words around a placeholder may move, but its name may not: `ADD` with the name "Sentadilla"
 * becomes "Añadir Sentadilla". One exercise reads "1 ejercicio" from `TOTALEXERCISES`, five read
 * "5 ejercicios" from the `_plural` key. The results of saving are told apart on purpose:
 * `CREATEXERCISE` says that the exercise is in the library, whereas `VALEXERCISE` says only that
 * it was sent for validation, so the two must not be given the same wording.
 */
export default {
  library: {
    activity: {
      exercises: {
        INFOTEXT: 'Los ejercicios de tu equipo y los de Quelvo, listos para cualquier entrenamiento.',
        EXERCISELIBRARY: 'Biblioteca de ejercicios',
        CREATEXERCISE: 'Nuevo ejercicio',
        TOTALEXERCISES: '__count__ ejercicio',
        TOTALEXERCISES_plural: '__count__ ejercicios',
        EMPTY: 'No se han encontrado ejercicios',
        ADVANCEFILTER: 'Abrir los filtros',
        SEEMORE: 'Ver más',
        CREATOR: 'Creado por',
        MYTAGS: 'Mis etiquetas',
        TOOLTIPFILTEREXERCISE:
          'Elige si basta con una de las etiquetas o si el ejercicio debe tenerlas todas.',
        ADD: 'Añadir __name__',
        ADDED: 'Añadido: __name__',
        PREVIEW: 'Ver __name__',
      },
    },
  },
  dashboard: { calendar: { FILTERS: 'Filtros' } },
  modals: {
    filter: { SEEEXERCISES: 'Ver ejercicios (__count__)' },
    viewrecipe: { CHOOSEPHOTO: 'Elegir foto __count__' },
    viewexercise: {
      NEWEXERCISE: 'Nuevo ejercicio',
      EDIT: 'Editar ejercicio',
      INSTRUCTIONS: 'Instrucciones',
      MEDIUM: 'Formato',
      VIDEO: 'Vídeo',
      PHOTOS: 'Fotos',
      NONE: 'Solo texto',
      PHOTO: 'Foto __count__',
      LINK_MISSING: 'Pega un enlace válido de YouTube o Vimeo, o elige fotos o solo texto.',
      PLATFORM:
        'Este ejercicio es de la biblioteca de Quelvo. Puedes usarlo en cualquier entrenamiento, pero no modificarlo.',
      USED_IN: 'Se usa en: __names__',
      REMEMBER: 'Estos entrenamientos usan el ejercicio y lo mostrarán como eliminado',
      CREATEXERCISE: 'El ejercicio ya está en tu biblioteca.',
      UPDATEXERCISE: 'Se han guardado los cambios del ejercicio.',
      VALEXERCISE: 'El ejercicio se ha enviado a validación.',
      VALIDATEOK: 'El ejercicio ya está en la biblioteca.',
    },
  },
} satisfies Texts<typeof en>
