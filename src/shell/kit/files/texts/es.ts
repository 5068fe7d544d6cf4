/*
 * Holds the Spanish wording for choosing and uploading files, under the same keys as the English
 * one, whose type is imported just for the check at the end.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * The keys under `errors` are reasons of refusals, which code compares and looks up. They stay the
 * same in each language, and just the texts beside them are translated.
 */
export default {
  files: {
    UPLOADING: 'Subiendo',
    CANCEL: 'Detener la subida',
    CHANGE_PICTURE: 'Cambiar imagen',
    CHOOSE_PICTURE: 'Elegir imagen',
    ENLARGE: 'Ver en grande',
  },
  library: { documents: { ERROR: 'No se ha podido subir el archivo' } },
  profileprof: {
    complete: {
      FORMAT10: 'Elige un archivo de 10 MB como máximo.',
      FORMAT20: 'Elige un vídeo de 20 MB como máximo.',
      FORMAT_GENERIC: 'El tamaño máximo del archivo es de ',
    },
  },
  errors: {
    'document-too-large': 'Por favor, sube un archivo de tamaño menor de 30MB',
    'not-a-picture': 'Esto no es una imagen que podamos mostrar. Elige un archivo JPEG, PNG, GIF o WebP.',
    'not-a-picture-or-video': 'Elige una imagen o un vídeo.',
    'uploaded-too-much': 'Has subido todo lo que se permite en un día. Podrás seguir mañana.',
    'upload-failed':
      'La conexión ha estado cortada demasiado tiempo. Vuelve a elegir el archivo para seguir donde se quedó.',
  },
} satisfies Texts<typeof en>
