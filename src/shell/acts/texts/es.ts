import type { Texts } from '@/texts'
import type en from './en'

export default {
  acts: {
    SENDING: 'Aún en camino: __title__',
    UNKNOWN:
      'Sin conexión. Todavía no sabemos si esto ha llegado: __title__. Seguirá automáticamente en cuanto vuelva la conexión; no lo repitas, por favor.',
    DONE: 'Ya se ha completado: __title__',
    REFUSED: 'No se ha podido completar: __title__',
    NOT_SENT: 'Tu mensaje no se ha enviado',
  },
} satisfies Texts<typeof en>
