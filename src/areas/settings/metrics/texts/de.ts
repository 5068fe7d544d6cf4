/**
 * Holds the German texts for managing what clients measure: adding a metric, hiding or showing it,
 * deleting it, and choosing the system of units. Hiding and deleting are worded as different
 * things: a hidden metric keeps its values and can be shown again, while a deleted one can't be
 * brought back. A change in behaviour has to be reflected in these promises. Both
 * HIDE_MODAL_CONFIRM and ALLOW_MODAL_CONFIRM expect __metricName__ and __breakLine__, whereas the
 * DELETE label expects __name__. The groups profileprof.edit and settings also occur in the texts
 * of the preferences, so look there too before adding a key.
 */
export default {
  errors: {
    'metric-gone': 'Diese Messgröße gibt es nicht mehr.',
  },
  clients: {
    clientside: {
      evolution: {
        CONFIRM_METRIC_DISABLE: 'Die Messgröße ist ausgeblendet',
        CONFIRM_METRIC_ENABLE: 'Die Messgröße ist wieder sichtbar',
        DELETEFINAL: 'Die Messgröße wurde gelöscht.',
      },
    },
  },
  profileprof: {
    edit: {
      EXAMPLEMETRICSINSTRUCTIONS: 'Zum Beispiel: morgens vor dem Frühstück messen.',
      NOTRETURNMETRIC: 'Eine gelöschte Messgröße kannst du nicht zurückholen.',
      metrics: {
        CONFIGURE: 'Messgrößen deiner Kunden',
        ALLCLIENTS: 'Messgrößen aller Kunden',
        NOMETRICS: 'Es gibt noch keine Messgrößen.',
        JUSTOWNER: 'Nur die Teamleitung kann diese Messgrößen ändern.',
        FOR_ALL_ALLOW_TITLE: 'Messgröße für alle Kunden hinzufügen?',
        FOR_ALL_ALLOW_CONTENT: 'Sie erscheint in der Entwicklung aller deiner Kunden, auch der künftigen.',
        FOR_ALL_ALLOW_CONFIRM: 'Ja, hinzufügen',
        FOR_ALL_ALLOW_SUCCESS: 'Alle deine Kunden haben jetzt diese Messgröße',
        HIDE_MODAL_CONFIRM:
          '„__metricName__“ wird für alle deine Kunden ausgeblendet.__breakLine__Bisherige Werte bleiben erhalten, und du kannst die Messgröße jederzeit wieder einblenden.',
        ALLOW_MODAL_CONFIRM:
          '„__metricName__“ wird allen deinen Kunden angezeigt.__breakLine__Sie finden dort ihre bisherigen Werte wieder.',
        YES_DISABLE: 'Ja, ausblenden',
        YES_ALLOW: 'Ja, einblenden',
      },
    },
  },
  settings: {
    metrics: {
      TEXT: 'Was alle Kunden messen, um ihren Fortschritt zu verfolgen.',
      NAME: 'Name der Messgröße',
      UNIT: 'Einheit',
      OTHER: 'Andere',
      OWN_UNIT: 'Eigene Einheit',
      INSTRUCTIONS: 'So wird gemessen',
      NO_NAME: 'Gib der Messgröße einen Namen.',
      NO_UNIT: 'Wähle eine Einheit.',
      NO_OWN_UNIT: 'Gib die Einheit ein.',
      ADD: 'Messgröße hinzufügen',
      SHOWN: 'Sichtbar',
      HIDDEN: 'Ausgeblendet',
      DELETE: '__name__ löschen',
      SYSTEM: 'Maßeinheiten',
      SYSTEM_TEXT: 'Wie du Gewichte und Körpermaße siehst und eingibst.',
      INTERNATIONAL: 'Metrisch',
      IMPERIAL: 'Imperial',
    },
  },
}
