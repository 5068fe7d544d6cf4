/**
 * English texts shared across the settings page, with the same key paths as the German and Spanish
 * ones.
 */
export default {
  settings: {
    page: {
      TEXT: 'Who you are, how you work and what your clients see.',
      SECTION: 'Settings section',
      SAVE: 'Save',
      CHOOSE: 'Choose…',
    },
  },
  profileprof: {
    edit: {
      UPDATE: 'Your changes are saved.',
    },
  },
  dashboard: {
    swal: {
      PREFERENCESUPDATED: 'Your preferences are saved.',
    },
  },
}
