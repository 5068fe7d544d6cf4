/**
 * Holds the English texts for managing client metrics and the system of units. The questions and
 * their results are spread over several groups: FOR_ALL_ALLOW_TITLE, its content, its confirm
 * button and its success message belong to adding a metric for all clients, while the HIDE and
 * ALLOW questions go with YES_DISABLE and YES_ALLOW. The results of hiding, showing and deleting
 * stand under clients.clientside.evolution. The placeholder __breakLine__ separates two sentences
 * without a space around it, so the caller's value must provide the separation. Change the wording
 * of a question together with its button, because the button answers it.
 */
export default {
  errors: {
    'metric-gone': 'This metric no longer exists.',
  },
  clients: {
    clientside: {
      evolution: {
        CONFIRM_METRIC_DISABLE: 'The metric is hidden',
        CONFIRM_METRIC_ENABLE: 'The metric is visible again',
        DELETEFINAL: 'The metric has been deleted.',
      },
    },
  },
  profileprof: {
    edit: {
      EXAMPLEMETRICSINSTRUCTIONS: 'For example: measure it in the morning, before breakfast.',
      NOTRETURNMETRIC: 'You can’t bring this metric back once it is deleted.',
      metrics: {
        CONFIGURE: 'Client metrics',
        ALLCLIENTS: 'Metrics of all clients',
        NOMETRICS: 'There are no metrics yet.',
        JUSTOWNER: 'Only the team leader can change these metrics.',
        FOR_ALL_ALLOW_TITLE: 'Add this metric for all clients?',
        FOR_ALL_ALLOW_CONTENT: 'It will appear in the progress of all your clients, present and future.',
        FOR_ALL_ALLOW_CONFIRM: 'Yes, add it',
        FOR_ALL_ALLOW_SUCCESS: 'All your clients now have this metric',
        HIDE_MODAL_CONFIRM:
          '“__metricName__” will be hidden for all your clients.__breakLine__Past measurements are kept, and you can show it again at any time.',
        ALLOW_MODAL_CONFIRM:
          '“__metricName__” will be shown to all your clients.__breakLine__They will find their earlier values there.',
        YES_DISABLE: 'Yes, hide it',
        YES_ALLOW: 'Yes, show it',
      },
    },
  },
  settings: {
    metrics: {
      TEXT: 'What every client measures to follow their progress.',
      NAME: 'Metric name',
      UNIT: 'Unit',
      OTHER: 'Other',
      OWN_UNIT: 'Your own unit',
      INSTRUCTIONS: 'How to measure it',
      NO_NAME: 'Give the metric a name.',
      NO_UNIT: 'Choose a unit.',
      NO_OWN_UNIT: 'Enter the unit.',
      ADD: 'Add metric',
      SHOWN: 'Visible',
      HIDDEN: 'Hidden',
      DELETE: 'Delete __name__',
      SYSTEM: 'Units of measurement',
      SYSTEM_TEXT: 'How you see and enter weights and body measurements.',
      INTERNATIONAL: 'International',
      IMPERIAL: 'Imperial',
    },
  },
}
