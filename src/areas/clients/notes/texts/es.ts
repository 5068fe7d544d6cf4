/*
 * Spanish wording for the notes of a client, under the same keys as the German one. English is
 * imported as a type only, so it serves the compile-time check and adds no import at run time.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Rewording a template has an effect on notes: a text that still holds the old headings no longer
 * equals the template, so `isOwnText` takes it for the user's own. The headings must also stay
 * distinct from '', which is what a free note starts with. Keep `__name__` as it is when moving it
 * within the sentence, as in 'Quitar __name__'.
 */
export default {
  clients: {
    clientside: { DATE: 'Fecha', information: { OBSERVATIONS: 'Notas' } },
  },
  library: { nutrition: { valcontent: { NAME: 'Nombre', OWNER: 'Autor', TYPE: 'Tipo' } } },
  modals: {
    clientnotes: {
      ATTACH_FILE: 'Adjuntar un archivo',
      CONFIRM: 'Aceptar',
      CONFIRMTEXT: 'La nota se ha eliminado',
      EDIT: 'Editar nota',
      FIRST_ANNOTATION_1: 'Aún no hay notas',
      FIRST_ANNOTATION_2: 'Apunta lo que quieras recordar de este cliente.',
      FOR_ME: 'Solo yo',
      HISTORY_TEMPLATE:
        'Enfermedades y lesiones:\n\nMedicación:\n\nDeporte hasta ahora:\n\nDía a día y trabajo:\n',
      MAX_SIZE_BY_FILE: 'Tamaño máximo por archivo:',
      MONITORING_TEMPLATE: 'Cómo ha ido:\n\nCómo se siente:\n\nQué cambiamos:\n',
      NAME: 'Nombre',
      NEW: 'Nueva nota',
      ONLY_FOR_ME: 'Solo yo puedo ver esta nota',
      REMOVE_FILE: 'Quitar __name__',
      SAVE: 'Guardar',
      SEARCH_BY_NAME: 'Buscar por nombre',
      TEXT: 'Nota',
      WHOLE_TEAM: 'Todo el equipo',
      swal: {
        CONFIRM_DELETE_BUTTON: 'Eliminar',
        EDIT_BODY: 'Tus cambios se han guardado.',
        EDIT_TITLE: 'Nota modificada',
        NEW_BODY: 'La encontrarás entre las notas de este cliente.',
        NEW_TITLE: 'Nota guardada',
        REMOVE_BODY: 'No se puede recuperar.',
        REMOVE_TITLE: '¿Eliminar esta nota?',
      },
      types: { FREE_NOTE: 'Nota libre', HISTORY: 'Historial', MONITORING: 'Seguimiento' },
    },
  },
  payments: { resume: { CANCEL: 'Cancelar' } },
  profileprof: { edit: { settingscol: { VISIBLE: 'Visible para' } } },
  errors: {
    'file-not-found': 'Uno de los archivos ya no está.',
    'note-not-found': 'Esta nota ya no existe.',
    'too-many-files': 'Una nota admite hasta 8 archivos.',
  },
} satisfies Texts<typeof en>
