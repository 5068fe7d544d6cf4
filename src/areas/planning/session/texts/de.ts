/**
 * Holds the German texts for sessions: notes shown when one is moved or copied, the confirmation
 * of a new one, and the labels of its form. Both notes spell out what the step means for every
 * booked client, including the extra cost with multi-session cards.
 */
export default {
  modals: {
    moveAgendaEvent: {
      SESSION_INFO_NUMBER_PARTICIPANTS:
        'In diese Einheit sind __totalParticipants__ Kunden eingebucht. Sie wird für alle verschoben.',
      DUPLICATED_SESSION_CLIENTS_INFO:
        'Eine Kopie wird für dieselben Kunden gebucht. Mit Mehrfachkarten kostet sie jeden eine weitere Einheit.',
    },
    newevent: {
      NEWSESSION: 'Einheit erstellt',
      NEWSESSIONOK: 'Die Einheit steht in deinem Kalender und in dem deines Kunden.',
    },
  },
  planning: {
    session: {
      TITLE: 'Titel',
      DETAILS: 'Beschreibung',
      START: 'Beginn',
      LENGTH: 'Dauer',
      WHERE: 'Wo',
      SOURCE: 'So nimmt dein Kunde teil',
      LINK: 'Link zum Videoanruf',
      LINK_WRONG: 'Gib eine Adresse ein, die mit https:// beginnt',
      NO_VIDEO: 'Wähle ein Video.',
    },
  },
}
