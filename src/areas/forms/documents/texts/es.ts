/*
 * Spanish wording for the library's documents and for the access that clients have to them. It has
 * the same tree of keys as the English file, whose type is imported for the check at the end and
 * leaves nothing behind at run time. A text is found by its full path, so a key must not be moved
 * to a group that seems to suit it better.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Some keys mislead a translator: ARCHIVE labels the file itself and archives nothing, VALDOCUMENT
 * says that approval is still pending, and VALIDATEOK that it has been given. The professional is
 * addressed as tú; in SHARE, contigo is the client who reads the message. The names between double
 * underscores are placeholders and keep their spelling.
 */
export default {
  errors: {
    'empty-file': 'No se puede subir un archivo vacío.',
  },
  clients: {
    tags: {
      DETAILS: 'Detalles',
    },
    clientside: {
      documents: {
        SHAREDOCU: 'Los documentos de tu biblioteca que este cliente puede abrir.',
        NONE: 'Da acceso a un documento de tu biblioteca y aparecerá aquí.',
        GIVEACCESS: 'Dar acceso a un documento',
        NOTRETURN: 'Este cliente ya no podrá abrir el documento.',
        YESQUIT: 'Sí, quitar el acceso',
        QUITFINAL: 'Hecho',
        ACCESSDELETE: 'Se ha quitado el acceso.',
        ACCESSOK: 'Tu cliente ya puede abrir el documento.',
        NO_RIGHT: 'El responsable de tu equipo no te ha dado acceso a los archivos de los clientes',
        YOURS: 'Tus documentos',
      },
    },
  },
  library: {
    activity: {
      NOTRETURN: 'No podrás recuperarlo.',
      workouts: {
        ALLCLIENTS: 'Todos los clientes',
        NOTVISIBLE: 'No visible',
      },
    },
    nutrition: {
      documents: {
        DESCRIPTION:
          'Guías, contratos y todo lo que tus clientes deban tener a mano. Tú decides quién ve cada cosa.',
        FIRST: 'Sube una guía o tus condiciones para compartirlas con tus clientes.',
        ADDDOCUMENT: 'Nuevo documento',
        SEARCH: 'Buscar documentos',
        VISIBILITY: 'Visibilidad',
        NOTRETURN: 'No podrás recuperar este documento.',
        DELETEOK: 'El documento se ha eliminado.',
      },
    },
    documents: {
      UPLOADING: 'Subiendo __name__',
      EDITDOCUMENT: 'Editar documento',
      NAMEDOCUMENT: 'Nombre',
      EXAMPLE: 'Por ejemplo: Guía de bienvenida',
      EXAMPLEDESC: '¿Qué encontrarán tus clientes en él?',
      NOVISIBLE: 'No visible para los clientes',
      NOVISIBLE_HINT: 'Aun así podrás dárselo a clientes concretos.',
      VISIBLE: 'Visible para todos los clientes',
      BY_TAGS: 'Visible para los clientes con ciertas etiquetas',
      ARCHIVE: 'Archivo',
      SELECT: 'Elegir archivo',
      LARGEST: 'De cualquier tipo, hasta __size__.',
      FILE_NEEDED: 'Elige el archivo que quieres subir.',
      NOTIFY: '¿Avisar a tus clientes?',
      NOTIFICATION: 'Verán esto en su chat:',
      SHARE: '__name__ ha compartido un nuevo documento contigo.',
      NEWDOCUMENT: 'Nuevo documento',
      SUCCESS: 'El documento ya está en tu biblioteca.',
      UPDATE: 'Documento actualizado con éxito',
      VALDOCUMENT: 'El documento está pendiente de validación.',
      VALIDATEOK: 'El documento ya está en la biblioteca.',
      NOTRETURN: 'Nadie podrá volver a abrir este documento.',
      DELETEOK: 'El documento se ha eliminado.',
    },
  },
} satisfies Texts<typeof en>
