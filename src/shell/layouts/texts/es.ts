import type { Texts } from '@/texts'
import type en from './en'

export default {
  frame: {
    TO_CONTENT: 'Ir al contenido',
    TRY_AGAIN: 'Volver a intentarlo',
    newVersion: {
      TEXT: 'Hay una versión nueva de esta página. Guarda lo que estés escribiendo y cárgala.',
      LOAD: 'Cargarla',
    },
    noConnection: {
      TITLE: 'No tienes conexión',
      TEXT: 'Revisa tu wifi o tus datos móviles. Seguimos en cuanto vuelvas a tener conexión.',
    },
  },
} satisfies Texts<typeof en>
