export default {
  errors: {
    'metric-gone': 'Diesen Messwert gibt es nicht mehr.',
  },
  clients: {
    clientside: {
      evolution: {
        CONFIRM_METRIC_DISABLE: 'Der Messwert ist ausgeblendet',
        CONFIRM_METRIC_ENABLE: 'Der Messwert ist wieder sichtbar',
        DELETEFINAL: 'Der Messwert wurde gelöscht.',
      },
    },
  },
  profileprof: {
    edit: {
      EXAMPLEMETRICSINSTRUCTIONS: 'Zum Beispiel: morgens vor dem Frühstück messen.',
      NOTRETURNMETRIC: 'Einen gelöschten Messwert kannst du nicht zurückholen.',
      metrics: {
        CONFIGURE: 'Messwerte deiner Kunden',
        ALLCLIENTS: 'Messwerte aller Kunden',
        NOMETRICS: 'Es gibt noch keine Messwerte.',
        JUSTOWNER: 'Nur die Teamleitung kann diese Messwerte ändern.',
        FOR_ALL_ALLOW_TITLE: 'Messwert für alle Kunden hinzufügen?',
        FOR_ALL_ALLOW_CONTENT: 'Er erscheint in der Entwicklung aller deiner Kunden, auch der künftigen.',
        FOR_ALL_ALLOW_CONFIRM: 'Ja, hinzufügen',
        FOR_ALL_ALLOW_SUCCESS: 'Alle deine Kunden haben jetzt diesen Messwert',
        HIDE_MODAL_CONFIRM:
          '„__metricName__“ wird für alle deine Kunden ausgeblendet.__breakLine__Bisherige Werte bleiben erhalten, und du kannst ihn jederzeit wieder einblenden.',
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
      NAME: 'Name des Messwerts',
      UNIT: 'Einheit',
      OTHER: 'Andere',
      OWN_UNIT: 'Eigene Einheit',
      INSTRUCTIONS: 'So wird gemessen',
      NO_NAME: 'Gib dem Messwert einen Namen.',
      NO_UNIT: 'Wähle eine Einheit.',
      NO_OWN_UNIT: 'Gib die Einheit ein.',
      ADD: 'Messwert hinzufügen',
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
