/**
 * Holds the German texts for the cards of the working preferences. The titles under
 * settings.groups are looked up by groups.ts, and most cards have their own group under settings.
 * Lower-case groups such as since, modes and reach, and also formulas, name the options of one
 * choice by key; formulaHints and modeHints repeat the keys of formulas and modes, so a new option
 * there needs an entry in both. Some texts state rules that must stay true: 0 visible days means
 * everything is visible, the thermic effect adds 10 %, and changing the currency takes offers off
 * sale until they get a new price.
 */
export default {
  errors: {
    'invalid-web-address': 'Gib eine vollständige Webadresse ein, beginnend mit https://',
  },
  clients: {
    clientside: {
      evolution: {
        OBJECTIVE: 'Ziel',
      },
    },
  },
  library: {
    nutrition: {
      programs: {
        DESCRIPTIONWORD: 'Beschreibung',
      },
    },
  },
  profileprof: {
    edit: {
      COMPLETEFIELDS: 'Fülle alle drei Ziele aus.',
      ERRORMINUTES: 'Gib für jede eingeschaltete Frist die Minuten als ganze Zahl an.',
      NUMBERINCORRECT: 'Diese Zahl ist nicht gültig. Prüfe das markierte Feld.',
      MESSAGELIMIT: 'Nachrichtenlimit auf alle Kunden anwenden?',
      LIMITEXT:
        'Das ersetzt die Limits, die du einzelnen Kunden gegeben hast. Deine Chat-Einstellungen werden in jedem Fall gespeichert.',
      UPDATENOT: 'Nein, beibehalten',
      YESUPDATE: 'Ja, auf alle anwenden',
      UPDATETERMS: 'Deine AGB und deine Datenschutzerklärung sind gespeichert.',
    },
  },
  singupform: {
    'PAR-Q': 'Gesundheitsfragen vor dem Training (PAR-Q)',
    'PAR-Q1ASK1':
      'Wurde bei dir ein Herzleiden festgestellt, mit dem du nur nach ärztlichem Rat trainieren sollst?',
    'PAR-Q1ASK2': 'Hast du Schmerzen in der Brust, wenn du dich anstrengst?',
    'PAR-Q2ASK1': 'Hattest du im letzten Monat Schmerzen in der Brust, ohne dich anzustrengen?',
    'PAR-Q2ASK2':
      'Wird dir manchmal so schwindlig, dass du das Gleichgewicht verlierst oder ohnmächtig wirst?',
    'PAR-Q2ASK3':
      'Hast du Beschwerden an Knochen oder Gelenken, die durch Training schlimmer werden könnten?',
    'PAR-Q3ASK1': 'Nimmst du verordnete Medikamente für Herz oder Blutdruck?',
    'PAR-Q3ASK2': 'Spricht bei dir sonst etwas gegen körperliches Training?',
  },
  settings: {
    preferences: {
      YES: 'Ja',
      NO: 'Nein',
    },
    groups: {
      GENERAL: 'Allgemein',
      CLIENTS: 'Registrierung und Messgrößen',
      PLANS: 'Training und Ernährung',
      CONTACT: 'Buchungen und Chat',
      TEAM: 'Team',
      BUSINESS: 'Zahlungen und AGB',
    },
    language: {
      TITLE: 'Sprache',
      TEXT: 'Die Sprache ändert sich, sobald du eine andere wählst.',
    },
    booking: {
      TITLE: 'Buchungen',
      TEXT: 'Wie deine Kunden Einheiten buchen und stornieren.',
      SINCE: 'Termine sind buchbar',
      since: {
        day: 'Für jeden Tag',
        week: 'Bis zu einer Woche im Voraus',
      },
      LIMIT_BOOKING: 'Frist für Buchungen setzen',
      MINUTES_BOOKING: 'Buchungsschluss vor Beginn',
      LIMIT_CANCELLING: 'Frist für Stornierungen setzen',
      MINUTES_CANCELLING: 'Stornofrist vor Beginn',
      BOTH: 'Nach Ablauf der Frist wird auch dein Team gewarnt, wenn es für Kunden bucht oder storniert.',
      SEE_LIMIT: 'Kunden sehen die Buchungsfrist',
      SEE_ATTENDEES: 'Kunden sehen, wer noch teilnimmt',
      NOTIFY_START: 'Vor Beginn einer Einheit benachrichtigen',
      NOTIFY_BOOKED: 'Mich über Buchungen benachrichtigen',
      NOTIFY_CANCELLED: 'Mich über Stornierungen benachrichtigen',
    },
    nutrition: {
      TITLE: 'Ernährung',
      TEXT: 'Wie der Energiebedarf deiner Kunden berechnet wird.',
      FORMULA: 'Formel für den Grundumsatz',
      formulas: {
        MIFFLIN: 'Mifflin-St Jeor',
        HARRIS: 'Harris-Benedict',
        OWEN: 'Owen',
        MEDIAN: 'Durchschnitt',
      },
      formulaHints: {
        MIFFLIN: 'Die übliche Wahl für Erwachsene',
        HARRIS: 'Der Klassiker; liegt meist etwas höher',
        OWEN: 'Rechnet nur mit Gewicht und Geschlecht',
        MEDIAN: 'Verbindet die Formeln oben',
      },
      THERMIC: 'Thermischen Effekt der Nahrung einrechnen',
      THERMIC_HINT: 'Erhöht den Tagesbedarf um 10 %.',
      MACROS: 'Makros plane ich am liebsten',
      macros: {
        percentage: 'In Prozent',
        grams: 'In Gramm',
      },
    },
    chat: {
      TITLE: 'Chat',
      WITH: 'Ich chatte mit',
      withAll: {
        yes: 'Allen Kunden',
        no: 'Nur Kunden, die mir zugewiesen sind',
      },
      AUDIO: 'Kunden dürfen Sprachnachrichten senden',
      LIMITED: 'Nachrichten pro Kunde begrenzen',
      QUOTA: 'Nachrichten pro Monat',
      FEEDBACK: 'Kommentare zu erledigten Aufgaben im Chat zeigen',
      WELCOME: 'Willkommensnachricht',
      WELCOME_HINT: 'Das Erste, was neue Kunden im Chat lesen.',
    },
    print: {
      TITLE: 'Drucken',
      TEXT: 'Was gedruckt werden darf.',
      WORKOUTS: 'Workouts',
      NUTRITION: 'Ernährungspläne',
    },
    notices: {
      TITLE: 'Benachrichtigungen',
      TEXT: 'Worüber du Bescheid wissen möchtest.',
      TASK: 'Ein Kunde erledigt eine Aufgabe im Kalender',
      RENEWAL: 'Das Abo eines Kunden verlängert sich',
    },
    days: {
      TITLE: 'Sichtbare Tage',
      TEXT: 'Wie weit im Voraus deine Kunden deine Planung sehen.',
      reach: {
        visible_all: 'Alles, was geplant ist',
        visible_days: 'Nur die nächsten Tage',
      },
      DAYS: 'Anzahl der Tage',
      HINT: 'Bis zu __most__. Bei 0 sehen sie alles.',
    },
    workout: {
      TITLE: 'Workout-Editor',
      TEXT: 'Der Modus, in dem ein neues Workout beginnt.',
      modes: {
        standard: 'Standard',
        simple: 'Einfach',
      },
      modeHints: {
        standard: 'Übung für Übung, mit Sätzen und Pausen',
        simple: 'Schnell geschrieben, mit weniger Details',
      },
    },
    library: {
      TITLE: 'Bibliothek',
      SHOW: 'Inhalte von Quelvo in meiner Bibliothek zeigen',
      HINT: 'Deine eigenen Inhalte sind immer da.',
    },
    terms: {
      TITLE: 'Deine AGB und Datenschutzerklärung',
      TEXT: 'Hier können deine Kunden sie nachlesen. Bleiben die Felder leer, gelten die Texte von Quelvo.',
      TERMS: 'Adresse deiner AGB',
      PRIVACY: 'Adresse deiner Datenschutzerklärung',
    },
    rights: {
      TITLE: 'Rechte der Teammitglieder',
      TEXT: 'Sie gelten für dein ganzes Team, sobald du speicherst.',
      SEE_INFO: 'Sie sehen die persönlichen Daten ihrer Kunden',
      ADD_CLIENTS: 'Sie dürfen neue Kunden anlegen',
      VALIDATE: 'Ich prüfe, was sie zur Bibliothek hinzufügen',
      VALIDATE_HINT: 'Es wartet, bis du es freigibst.',
      VISIBILITY: 'In der Bibliothek sehen sie',
      visibilities: {
        own_content: 'Nur ihre eigenen Inhalte',
        half_content: 'Ihre eigenen und meine',
        all_content: 'Die des ganzen Teams',
      },
      ALSO: 'Außerdem dürfen sie',
      EDIT_INFO: 'Die Daten ihrer Kunden bearbeiten',
      FILES: 'Mit den Dateien ihrer Kunden arbeiten',
      FORMS: 'Fragebögen für Kunden erstellen',
      SESSIONS: 'Einheiten planen',
      CALENDARS: 'Die Kalender des Teams sehen',
      PAYMENTS: 'Zahlungen nutzen: Abos, Produkte und Erstattungen',
    },
    tax: {
      TITLE: 'Steuern',
      MODIFY: 'Steuer für jeden Beleg wählen',
      HINT: 'Sonst gilt für alle Belege dein erster Steuersatz.',
    },
    currency: {
      TITLE: 'Währung',
      TEXT: 'In dieser Währung zahlen deine Kunden. Nach einem Wechsel sind deine Abos und Produkte erst wieder im Verkauf, wenn du ihnen einen neuen Preis gibst.',
    },
    signUp: {
      TITLE: 'Fragen bei der Registrierung',
      TEXT: 'Was neue Kunden gefragt werden, wenn sie sich über deinen Link registrieren.',
      OBJECTIVE: 'Nach dem Ziel fragen',
      OBJECTIVE_HINT: 'Sie wählen eines von diesen dreien.',
      WEIGHT: 'Nach dem Gewicht fragen',
      HEIGHT: 'Nach der Größe fragen',
      GENDER: 'Nach dem Geschlecht fragen',
      GIRTHS: 'Nach Körperumfängen fragen',
      GIRTHS_HINT: 'Bei jeder Messung eines Kunden.',
      PARQ: 'Gesundheitsfragen (PAR-Q) stellen',
      SEE_PARQ: 'Fragen ansehen',
      PHONE: 'Telefonnummer',
      phone: {
        noPhone: 'Nicht fragen',
        optional: 'Optional',
        required: 'Pflicht',
      },
    },
  },
}
