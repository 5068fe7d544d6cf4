import type { Texts } from '@/texts'
import type en from './en'

export default {
  clients: { clientside: { information: { SESSION: 'Sesión' } } },
  agenda: {
    LOST_PLACES: 'Se cancelará una plaza reservada y se avisará al cliente.',
    LOST_PLACES_plural: 'Se cancelarán __count__ plazas reservadas y se avisará a los clientes.',
  },
  createEventFlow: {
    BUSSY: 'Ocupado',
    MEETING: 'Reunión',
    PRIVATE: 'Evento privado',
  },
  errors: {
    'dates-left-out': 'No se han guardado: __dates__. __why__ Guarda de nuevo para añadir solo estos días.',
  },
} satisfies Texts<typeof en>
