/**
 * German texts shared across the settings page; `profileprof.edit.UPDATE` sits beside `UPDATEMAIL`
 * from the profile texts, under the same path.
 */
export default {
  settings: {
    page: {
      TEXT: 'Wer du bist, wie du arbeitest und was deine Kunden sehen.',
      SECTION: 'Bereich der Einstellungen',
      SAVE: 'Speichern',
      CHOOSE: 'Auswählen …',
    },
  },
  profileprof: {
    edit: {
      UPDATE: 'Deine Änderungen sind gespeichert.',
    },
  },
  dashboard: {
    swal: {
      PREFERENCESUPDATED: 'Deine Einstellungen sind gespeichert.',
    },
  },
}
