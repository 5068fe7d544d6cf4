import type { Texts } from '@/texts'
import type en from './en'

export default {
  clients: { clientside: { information: { SESSION: 'Sesión' } } },
  createEventFlow: {
    BUSSY: 'Ocupado',
    MEETING: 'Reunión',
    PRIVATE: 'Evento privado',
  },
  errors: {
    'dates-left-out': 'No se han guardado: __dates__. __why__ Guarda de nuevo para añadir solo estos días.',
  },
} satisfies Texts<typeof en>
