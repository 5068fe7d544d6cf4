/**
 * English calendar title for `formTaskTitle`; its keys bind the other languages.
 */
export default {
  modals: {
    newevent: {
      FORMPROGRAM: 'Scheduled questionnaire',
    },
  },
}
