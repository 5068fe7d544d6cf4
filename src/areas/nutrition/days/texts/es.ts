/**
 * Holds the Spanish texts for scheduling, removing and viewing a client's days, with the same keys
 * and placeholders as the German and English ones. The reader is addressed as “tú”, and new texts
 * should keep to that. Words such as “programado” and “quitado” are masculine because they refer
 * to “el plan”, whatever name is inserted. Dates and counts come after a colon, so a count of 1
 * gives “Vasos de agua: 1” and needs no singular.
 */
export default {
  errors: {
    'client-plan-gone': 'Este plan ya no está asignado.',
  },
  clients: {
    clientside: {
      nutrition: {
        SCHEDULEPLAN: 'Programar «__planname__»',
        SCHEDULEDATE: 'Elige el día en que tu cliente seguirá este plan y repítelo si quieres.',
        SCHEDULEHELP:
          'Esos días el plan aparece en el calendario del cliente, donde puede registrar lo que ha comido.',
        ASSIGN: 'Asignar',
        EMPTYFROMDATE: 'Elige una fecha.',
        SCHEDULEPLANCONFIRM: '«__planname__» está programado',
        SCHEDULEPLANCONFIRMTEXT: 'El plan ya está en el calendario de __clientname__.',
        SEEINCALENDAR: 'Ver en el calendario',
        SCHEDULEDFOR: 'Programado para',
        TOTALMACROSCAL: 'Calorías y macros del día',
      },
      COMMENTS: 'Comentarios',
      swal: {
        ELIMINATEPROGRAM: '¿Quitarlo del calendario?',
        ELIMINATEPROGRAMTEXT:
          '«__name__» dejará de estar programado para: __date__. Los días registrados se conservan.',
        ELIMINATEPROGRAMCONFIRM: 'Quitar',
        ELIMINATEPROGRAMSUCCESS: 'Quitado del calendario',
        ELIMINATEPROGRAMSUCCESSTEXT: '«__name__» ya no está programado para: __date__.',
      },
    },
  },
  modals: {
    createcommunitygroups: {
      EXIT: '¿Salir sin guardar?',
    },
  },
  nutriview: {
    DATE2: 'Fecha',
    UNPLANNED: 'Día sin plan',
    EXTRAFOOD: 'Fuera del plan (no suma en el total del día)',
    WATER: 'Agua',
    GLASSES: 'Vasos de agua: __count__',
    EATEN: 'Comido',
    NOT_EATEN: 'No comido',
  },
}
