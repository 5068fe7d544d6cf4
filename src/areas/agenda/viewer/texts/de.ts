/**
 * German wording for viewing an agenda item, its people and its deletion. Code finds a text by its
 * dotted path, such as modals.viewevent.ASKCANCEL, so the nesting is part of each key. Booking and
 * cancelling questions are put together from several entries joined by spaces; CONTINUE,
 * LIMITPLACESOVER and NOTBOOKABLE come after another sentence, so each must stay complete in
 * itself. In those questions __day__ and __hour__ are filled only when the deadline has passed, so
 * only the two LIMIT sentences about it may use them. "Einheit" means both a session and a unit on
 * a "Mehrfachkarte", so reword these sentences with care.
 */
export default {
  modals: {
    viewevent: {
      LIVE: 'Live',
      SHOWDESCRIPTION: 'Beschreibung anzeigen',
      HIDEDESCRIPTION: 'Beschreibung ausblenden',
      NOURL: 'Noch kein Link',
      NOLOCATION: 'Kein Ort angegeben',
      BOOKABLE: 'Von Kunden buchbar',
      FOR_NOBODY: 'Kein Kunde kann buchen: Das Label fehlt oder wurde gelöscht.',
      LIMITPLACES: '__count__ Platz',
      LIMITPLACES_plural: '__count__ Plätze',
      JUSTTHIS: 'Nur diese Einheit?',
      JUSTTHISMEETING: 'Nur diese Besprechung?',
      JUSTTHISREMINDER: 'Nur diese Erinnerung?',
      JUSTTHISPRIVATE: 'Nur diesen Termin?',
      PERIODIC:
        'Diese Einheit wiederholt sich. Du kannst nur diese löschen oder diese und alle späteren, die noch kommen. Die anderen bleiben erhalten.',
      PERIODICMEETING:
        'Diese Besprechung wiederholt sich. Du kannst nur diese löschen oder diese und alle späteren, die noch kommen. Die anderen bleiben erhalten.',
      PERIODICREMINDER:
        'Diese Erinnerung wiederholt sich. Du kannst nur diese löschen oder diese und alle späteren, die noch kommen. Die anderen bleiben erhalten.',
      PERIODICPRIVATE:
        'Dieser Termin wiederholt sich. Du kannst nur diesen löschen oder diesen und alle späteren, die noch kommen. Die anderen bleiben erhalten.',
      DELETESESSION: 'Diese Einheit löschen',
      DELETEMEETING: 'Diese Besprechung löschen',
      DELETEREMINDER: 'Diese Erinnerung löschen',
      DELETEPRIVATE: 'Diesen Termin löschen',
      DELETE_LATER: 'Ab diesem Tag alle löschen',
      ITEM_GONE: 'Das steht nicht mehr im Kalender.',
      DUPLICATE: 'Kopieren',
      CLIENT_LISTS: 'Kundenlisten',
      ACTIONS_FOR: 'Aktionen für __name__',
      INTRODUCE: 'Namen eingeben',
      NOCOL: 'Niemand aus dem Team ist eingeladen.',
      ATTENDED: 'Teilgenommen',
      NOTATTEND: 'Nicht teilgenommen',
      SEEPROFILE: 'Profil ansehen',
      HASBOOKED: 'Du hast einen Platz für __client__ gebucht',
      NO_VOUCHER: 'Ohne Mehrfachkarte',
      SHORT_OF_VOUCHER: 'Ohne Mehrfachkarte für diese Einheit: __names__',
      SHORT_OF_VOUCHER_plural: 'Die Mehrfachkarten reichen nicht für alle Einheiten: __names__',
      HASCANCELED: 'Du hast die Buchung von __client__ storniert',
      ASKCONFIRMBOOKED: 'Diesen Platz buchen?',
      CONFIRMBOOKED: 'Buchung bestätigen',
      BOOKSESSION:
        '__name__ __surname__ wird eingebucht. Von einer passenden Mehrfachkarte wird eine Einheit abgezogen.',
      BOOKSESSION2: '__name__ __surname__ wird eingebucht und sieht die Einheit im eigenen Kalender.',
      BOOKSESSIONLIMIT:
        'Die Frist für diese Einheit ist am __day__ um __hour__ Uhr abgelaufen. Du kannst __name__ __surname__ trotzdem einbuchen.',
      CONTINUE: 'Das ist der letzte freie Platz.',
      LIMITPLACESOVER: 'Die Einheit ist schon voll: Mit dieser Buchung ist sie überbucht.',
      OKBOOKED: 'Der Platz ist gebucht.',
      ASKCANCEL: 'Diese Buchung stornieren?',
      CANCELSESSION:
        '__name__ __surname__ verliert den Platz. Eine dafür abgezogene Einheit wird wieder gutgeschrieben.',
      CANCELSESSIONNOACCESS:
        '__name__ __surname__ war noch nicht in der App, sag also selbst Bescheid. Eine abgezogene Einheit wird wieder gutgeschrieben.',
      CANCELSESSIONCLIENT:
        '__name__ __surname__ hat diesen Platz selbst gebucht. Die Einheit wird der Mehrfachkarte wieder gutgeschrieben.',
      CANCELSESSIONLIMIT:
        '__name__ __surname__ hat diesen Platz selbst gebucht, und die Frist ist am __day__ um __hour__ Uhr abgelaufen. Die Einheit wird nicht gutgeschrieben.',
      CANCELSESSIONNORMAL:
        '__name__ __surname__ verliert den Platz, und die Einheit verschwindet aus dem Kalender.',
      NOTBOOKABLE: 'Kunden können diese Einheit nicht buchen; nur dein Team kann den Platz wieder vergeben.',
      OKCANCEL: 'Die Buchung ist storniert.',
      COLSUCCESS: 'Das Teammitglied wurde hinzugefügt.',
      CLIENTSUCCESS: 'Der Kunde wurde hinzugefügt.',
      ISASSIGN: 'Schon dabei',
      NOTTWICE: 'Diese Person wurde bereits hinzugefügt.',
    },
    newsession: {
      USEVOUCHER: 'Verbraucht eine Einheit einer Mehrfachkarte',
      NOCLIENTS: 'Keine Kunden in dieser Liste',
    },
    newevent: {
      TEAMLEADER: 'Verantwortlich',
      PRIVATE: 'Privater Termin',
    },
    clientnotes: {
      RETURN: 'Rückgängig',
    },
  },
  dashboard: {
    professionalplan: {
      LIVE: 'Live',
      VIDEO: 'Aufgezeichnetes Video',
    },
    livesessions: {
      NONRESERVABLE: 'Nicht von Kunden buchbar',
    },
    nexttasks: {
      ONLINESESSION: 'Online-Einheit',
      PRESENTIALSESSION: 'Einheit vor Ort',
      MEETINGONLINE: 'Online-Besprechung',
      MEETINGPRESENTIAL: 'Besprechung vor Ort',
    },
  },
  payments: {
    resume: {
      NOLIMIT: 'Unbegrenzt',
    },
  },
  clients: {
    table: {
      AVAILABLE: 'Können buchen',
      SEARCHBYNAME: 'Nach Namen suchen',
    },
    clientside: {
      BOOK: 'Buchen',
      SCHEDULE: 'Hinzufügen',
      ASSISTANCE: 'Anwesenheit',
      CANCELBOOKING: 'Buchung stornieren',
    },
    managesubs: {
      BOOKED: 'Gebucht',
      CANCEL: 'Storniert',
    },
  },
  library: {
    activity: {
      videosessions: {
        PARTICIPANTS: 'Teilnehmende',
        DELETEOK: 'Die Einheit wurde gelöscht.',
        DELETEOKMEETING: 'Die Besprechung wurde gelöscht.',
        DELETEOKREMINDER: 'Die Erinnerung wurde gelöscht.',
        DELETEOKPRIVATE: 'Der private Termin wurde gelöscht.',
      },
    },
  },
  referralsdashboard: {
    STATUS: 'Status',
  },
  usersSelectorComponent: {
    BOOKED: 'Gebucht',
    QUEUE: 'Warteliste',
    CANCELED: 'Storniert',
    BOOKFORCLIENT: 'Platz für einen Kunden buchen',
    BOOKPARTICIPANT: 'Kunden oder Teammitglied hinzufügen',
    BOOKCOL: 'Teammitglied einladen',
  },
  errors: {
    'booking-of-colleague': 'Nur wer die Einheit leitet oder den Kunden betreut, kann diese Buchung ändern.',
    'not-booked': 'Dieser Kunde ist nicht mehr in die Einheit eingebucht.',
    'client-not-active': 'Dieser Kunde ist archiviert und kann nicht eingebucht werden.',
  },
  createEventFlow: {
    SAVEEEVENT: 'Speichern',
  },
}
