import type { Texts } from '@/texts'
import type en from './en'

export default {
  booking: {
    BOOKINGS: 'Buchungen',
    SESSIONS: 'Einheiten',
    APPOINTMENTS: 'Termine',
    MINE: 'Meine',
    SESSION: 'Einheit',
    NO_SESSIONS: 'Keine Einheiten zum Buchen',
    NO_SESSIONS_TEXT: 'Neue Einheiten erscheinen hier, sobald sie geplant sind.',
    NOTHING_BOOKED: 'Noch nichts gebucht',
    NOTHING_BOOKED_TEXT: 'Wähle eine Einheit oder einen Termin, dann steht deine Buchung hier.',
    NO_OFFERS: 'Keine Termine zum Buchen',
    NO_OFFERS_TEXT: 'Sobald Zeiten angeboten werden, kannst du hier eine wählen.',
    GONE: 'Nicht mehr verfügbar',
    OFFER_GONE: 'Diese Termine können nicht mehr gebucht werden.',
    OTHER_OFFERS: 'Andere Termine ansehen',
    WITH_VOUCHER: 'Mit Mehrfachkarte',
    TAKEN: '__places__ gebucht',
    TAKES_VOUCHER: 'Kostet eine Einheit deiner Mehrfachkarte',
    VOUCHERS: 'Deine Mehrfachkarten',
    NO_VOUCHER: 'Dafür hast du keine Mehrfachkarte',
    NO_VOUCHER_TEXT: 'Frag deinen Coach nach einer und buche dann.',
    PACK_IN_SHOP: 'Mit „__pack__“ aus dem Shop kannst du buchen.',
    PAY_FIRST: 'Für dein Abo ist noch eine Zahlung offen. Bis dahin kannst du seine Einheiten nicht nutzen.',
    VOUCHER_LATER: 'Mit den Einheiten aus deinem Abo kannst du Termine ab dem __day__ buchen.',
    VOUCHER_ENDS:
      'Dein Abo wird nicht verlängert. Für diese Buchung kannst du seine Einheiten deshalb nicht nutzen.',
    VOUCHER_RENEWED:
      'Deine Mehrfachkarte „__voucher__“ wird am __day__ erneuert. Wenn du dann noch Einheiten frei hast, kannst du buchen.',
    BOOKED: 'Dein Platz ist gebucht',
    WAITING: 'Auf der Warteliste',
    WAITS_NOW: 'Wir schreiben dir, wenn ein Platz frei wird.',
    WAITS_NO_MORE: 'Du stehst nicht mehr auf der Warteliste.',
    ATTENDING: 'Wer dabei ist',
    BOOK_UNTIL: 'Du kannst bis zum __date__ um __time__ Uhr buchen.',
    BOOK_APPOINTMENT: 'Termin buchen',
    CHOOSE_DAY: 'Wann passt es dir?',
    CHOOSE_TIME: 'Wähle eine Uhrzeit',
    TIMES: 'Freie Zeiten',
    LATER: 'Spätere Tage',
    NO_SLOTS: 'An diesen Tagen ist nichts frei.',
    BOOK_AT: 'Am __date__ um __time__ Uhr buchen',
    PAST_DEADLINE: 'Die Buchung steht in deinem Kalender. Die Stornofrist ist schon abgelaufen.',
    NO_CANCELLING:
      'Die Stornofrist ist schon abgelaufen. Wenn du nicht kommen kannst, bekommst du die Einheit deiner Mehrfachkarte nicht zurück.',
    VOUCHER_RAN_OUT:
      'Deine Mehrfachkarte ist seit der Buchung abgelaufen, daher bekommst du die Einheit nicht zurück.',
  },
  appointments: {
    LIMITCANCEL: 'Der Termin steht in deinem Kalender. Du kannst bis zum Beginn stornieren.',
    NOTAVAILABLE: 'Diese Zeit ist nicht mehr frei',
    NOTAVAILABLETEXT: 'Es wurde nichts gebucht oder abgezogen. Bitte wähle eine andere Zeit.',
  },
  sessionTypes: {
    SUCCESS_APPOINTMENT: 'Dein Termin ist gebucht',
    SUCCESS_APPOINTMENT_TEXT:
      'Der Termin steht in deinem Kalender. Du kannst bis zum __date__ um __time__ Uhr stornieren.',
  },
  cancelpolicy: {
    CANCELPOLICY: 'Stornobedingungen',
    POLICY:
      'Wenn du rechtzeitig stornierst, bekommst du die Einheit deiner Mehrfachkarte zurück, solange die Karte noch gültig ist. Nach der Frist kannst du deinen Platz noch freigeben, aber die Einheit gilt als verbraucht.',
    NOLIMIT:
      'Du kannst bis zum Beginn stornieren. Die Einheit deiner Mehrfachkarte bekommst du zurück, solange die Karte noch gültig ist.',
  },
  dashboard: {
    livesessions: {
      BOOKED: 'Gebucht',
      FREESPOTS: 'Plätze frei',
      NOVACANCIES: 'Ausgebucht',
      NOPARTICIPANTS: 'Noch hat niemand gebucht.',
      ACTIVATENOTIF: 'Auf die Warteliste setzen',
      DESACTIVATENOTIF: 'Warteliste verlassen',
    },
  },
  clients: {
    clientside: {
      BOOKSESSION: 'Buchen',
      JOINSESSION: 'Teilnehmen',
      session: {
        CANCELSESMESSAGE: '__clientName__ hat „__sessionTitle__“ vom __date__, __time__ Uhr, storniert.',
        CANCELSESSWALTEXT1: 'Von „__voucherName__“ wurde eine Einheit abgezogen.',
        CANCELTILL: 'Du kannst bis zum __date__ um __time__ Uhr stornieren.',
        SELECTVOUCHER: 'Wähle eine Mehrfachkarte',
        SELECTVOUCHERTEXT: 'Tippe auf die Mehrfachkarte, mit der du buchen möchtest.',
      },
      swal: {
        SUCCESSBOOK: 'Dein Platz ist gebucht.',
        CORRECT: 'Erledigt',
        CANCELSUCCESS: 'Deine Buchung ist storniert.',
        CANCELBOOKEDSESSIONTITLE: 'Buchung stornieren?',
        CANCELTEXT: 'Dein Platz wird für jemand anderen frei.',
        CANCELTEXTLIMIT: 'Die Stornofrist ist abgelaufen. Du kannst deinen Platz trotzdem freigeben.',
        CANCELTEXTLIMITVOUCHER:
          'Die Stornofrist ist abgelaufen, daher bekommst du die Einheit deiner Mehrfachkarte nicht zurück.',
        YESCANCELBOOKEDSESSION: 'Ja, stornieren',
        YESCANCELBOOKEDSESSIONLIMIT: 'Trotzdem stornieren',
      },
    },
  },
  errors: {
    'session-gone': 'Diese Einheit wurde abgesagt oder steht dir nicht mehr offen.',
    'session-by-invitation': 'Dein Coach entscheidet, wer an dieser Einheit teilnimmt.',
    'session-for-others':
      'Diese Einheit ist nur für bestimmte Kunden. Frag deinen Coach, wenn du mitmachen möchtest.',
    'subscription-needed': 'Zum Buchen brauchst du ein laufendes Abo.',
    'bookings-hidden': 'Dein Coach nimmt hier gerade keine Buchungen an.',
    'session-full': 'Der letzte Platz ist gerade weg. Du kannst dich auf die Warteliste setzen.',
    'session-full-again': 'Jemand war schneller. Du stehst weiter auf der Warteliste.',
    'session-moved': 'Diese Einheit wurde verschoben. Schau, ob dir die neue Zeit passt, und buche dann.',
    'session-begun': 'Die Einheit hat schon begonnen.',
    'booking-closed': 'Die Buchungsfrist für diese Einheit ist abgelaufen.',
    'place-is-free': 'Ein Platz ist frei: Du kannst ihn buchen.',
    'slot-taken': 'Diese Zeit ist nicht mehr frei.',
    'voucher-needed': 'Dafür brauchst du eine Mehrfachkarte.',
  },
} satisfies Texts<typeof en>
