/*
 * Holds the Spanish texts for programs on the calendar and for assigning one to a client. After
 * the assignment, a second question may follow on starting the paid plan, built from NOACTIVE,
 * INITPAYCLIENT and the two answers.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * The number of weeks selects the form: 1 gives "1 semana", 4 takes the `_plural` key with "4
 * semanas". A change to one sentence belongs in both.
 */
export default {
  library: { nutrition: { programs: { EDITPROGRAM: 'Editar programa' } } },
  modals: {
    infoprogramassigntogroup: {
      INITDATE: 'Fecha de inicio',
    },
    viewevent: {
      DATEFINAL: 'Fecha de fin',
      DELETEPROGRAM: 'Eliminar programa',
      DELETEALLEVENTS: 'Todas las tareas de este programa saldrán del calendario, también las completadas.',
      SEEPROGRAM: 'Ver programa',
    },
    newevent: {
      ASIGNPROGRAMTEXT: 'Vas a asignar __name__ (__count__ semana), con inicio el __day__.',
      ASIGNPROGRAMTEXT_plural: 'Vas a asignar __name__ (__count__ semanas), con inicio el __day__.',
      YESPLAN: 'Sí, planificar',
      ASIGNPROGRAMOK: 'El programa se ha asignado.',
      NOACTIVE: 'El plan de este cliente no ha empezado',
      INITPAYCLIENT: 'El programa ya está en el calendario. ¿Quieres iniciar también su plan de pago?',
      NOINIT: 'Ahora no',
      YESINIT: 'Sí, iniciar',
      INITPLANOK: 'El plan se ha iniciado.',
    },
  },
} satisfies Texts<typeof en>
