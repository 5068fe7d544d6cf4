/**
 * Holds the Spanish texts for managing client metrics and the system of units. The form has a
 * separate message for each missing entry: NO_NAME for the name, NO_UNIT when no unit is chosen,
 * and NO_OWN_UNIT when the unit has to be typed in, which goes with the choice OTHER and the field
 * OWN_UNIT. The key metric-gone is quoted because of its hyphen, and it stands under errors, apart
 * from the texts of the form. Placeholders such as __metricName__ stay untranslated, since a
 * changed name would no longer match the value passed for it.
 */
export default {
  errors: {
    'metric-gone': 'Esta métrica ya no existe.',
  },
  clients: {
    clientside: {
      evolution: {
        CONFIRM_METRIC_DISABLE: 'La métrica está oculta',
        CONFIRM_METRIC_ENABLE: 'La métrica vuelve a estar visible',
        DELETEFINAL: 'La métrica se ha eliminado.',
      },
    },
  },
  profileprof: {
    edit: {
      EXAMPLEMETRICSINSTRUCTIONS: 'Por ejemplo: mídelo por la mañana, antes de desayunar.',
      NOTRETURNMETRIC: 'Una vez eliminada, no podrás recuperar esta métrica.',
      metrics: {
        CONFIGURE: 'Métricas de tus clientes',
        ALLCLIENTS: 'Métricas de todos los clientes',
        NOMETRICS: 'Todavía no hay métricas.',
        JUSTOWNER: 'Solo el responsable del equipo puede cambiar estas métricas.',
        FOR_ALL_ALLOW_TITLE: '¿Añadir esta métrica a todos los clientes?',
        FOR_ALL_ALLOW_CONTENT: 'Aparecerá en la evolución de todos tus clientes, actuales y futuros.',
        FOR_ALL_ALLOW_CONFIRM: 'Sí, añadirla',
        FOR_ALL_ALLOW_SUCCESS: 'Todos tus clientes ya tienen esta métrica',
        HIDE_MODAL_CONFIRM:
          '«__metricName__» se ocultará para todos tus clientes.__breakLine__Sus valores se conservan y podrás mostrarla de nuevo cuando quieras.',
        ALLOW_MODAL_CONFIRM:
          '«__metricName__» se mostrará a todos tus clientes.__breakLine__También verán sus valores anteriores.',
        YES_DISABLE: 'Sí, ocultarla',
        YES_ALLOW: 'Sí, mostrarla',
      },
    },
  },
  settings: {
    metrics: {
      TEXT: 'Lo que mide cada cliente para seguir su evolución.',
      NAME: 'Nombre de la métrica',
      UNIT: 'Unidad',
      OTHER: 'Otra',
      OWN_UNIT: 'Tu propia unidad',
      INSTRUCTIONS: 'Cómo medirla',
      NO_NAME: 'Ponle un nombre a la métrica.',
      NO_UNIT: 'Elige una unidad.',
      NO_OWN_UNIT: 'Escribe la unidad.',
      ADD: 'Añadir métrica',
      SHOWN: 'Visible',
      HIDDEN: 'Oculta',
      DELETE: 'Eliminar __name__',
      SYSTEM: 'Unidades de medida',
      SYSTEM_TEXT: 'Cómo ves y anotas pesos y medidas corporales.',
      INTERNATIONAL: 'Internacional',
      IMPERIAL: 'Imperial',
    },
  },
}
