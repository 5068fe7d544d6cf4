import type { Texts } from '@/texts'
import type en from './en'

export default {
  errors: {
    // Only for actions that were not sent. For those already sent when the connection broke, see the texts in `acts`.
    'no-connection':
      'No había conexión, así que esto no se ha completado. Inténtalo de nuevo cuando la recuperes.',
  },
  frame: {
    TO_CONTENT: 'Ir al contenido',
    TRY_AGAIN: 'Volver a intentarlo',
    CLIENT_ARCHIVED: 'Acaban de archivar a __name__.',
    CLIENT_GONE: '__name__ ya no está entre tus clientes, por eso se ha cerrado esta página.',
    newVersion: {
      TEXT: 'Hay una versión nueva de esta página. Guarda lo que estés escribiendo y recárgala.',
      LOAD: 'Recargar',
    },
    noConnection: {
      TITLE: 'No tienes conexión',
      TEXT: 'Revisa tu wifi o tus datos móviles. Podrás seguir en cuanto vuelvas a tener conexión.',
      LOADS: 'Ahora mismo no hay conexión. Esto se cargará solo en cuanto vuelvas a tenerla.',
    },
  },
} satisfies Texts<typeof en>
