/*
 * Spanish wording for the same agenda messages as the English texts, with the same nested keys,
 * _plural pairs and slots such as __count__ and __names__. Both imports are type-only: the English
 * object serves as the pattern for the compiler and isn't loaded at run time from here.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * The satisfies clause at the end checks this object against the type derived from the English
 * texts, while the export keeps its own inferred type. Slot names sit inside plain strings, so the
 * compiler doesn't notice if one of them is changed.
 */
export default {
  clients: { clientside: { information: { SESSION: 'Sesión' } } },
  agenda: {
    LOST_PLACES: 'Se cancelará una plaza reservada.',
    LOST_PLACES_plural: 'Se cancelarán __count__ plazas reservadas.',
    LOST_WITH_LATER: 'Con las posteriores se cancelará una plaza reservada.',
    LOST_WITH_LATER_plural: 'Con las posteriores se cancelarán __count__ plazas reservadas en total.',
    TOLD: 'Se avisará al cliente.',
    TOLD_plural: 'Se avisará a los clientes.',
    NOT_TOLD:
      'A los clientes que aún no han entrado en la app no les llegará ningún aviso, así que avísales tú: __names__.',
    RETURNED: 'Se devolverá una sesión al bono de un cliente sin asistencia marcada.',
    RETURNED_plural: 'Se devolverán __count__ sesiones a los bonos de clientes sin asistencia marcada.',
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
