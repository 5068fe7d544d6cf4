/*
 * Holds the German texts as one tree of plain strings and runs no logic of its own. A text is
 * reached by the names on the way to it, joined by dots, so `payments.general.REFUND` leads
 * `translate` to "Erstattung". Both imports are types only, used for the check at the end of the
 * tree, and vanish when the code is built.
 */
import type { Texts } from '.'
import type en from './en'

/**
 * The names are lookup keys shared with the other languages, so their spelling stays as it is,
 * even in `AGOUST` or `FRIDAYSLARGE`. Placeholders must also keep their names, which the type
 * can't check, as it asks only for strings. `_plural` is chosen by `count`, while the text shows
 * `number`: with both at 3, `ACTIVITYDAYS` gives "Vor 3 Tagen", with both at 1 "Vor 1 Tag", and
 * with both at 0 the plural again. `SCHEDULEDDAYS` is one string of seven days, Sunday first, with
 * commas and no spaces.
 */
export default {
  dashboard: {
    calendar: {
      SUNDAY: 'So',
      MONDAY: 'Mo',
      TUESDAY: 'Di',
      WEDNESDAY: 'Mi',
      THURSDAY: 'Do',
      FRIDAY: 'Fr',
      SATURDAY: 'Sa',
      SUNDAYLARGE: 'Sonntag',
      MONDAYLARGE: 'Montag',
      TUESDAYLARGE: 'Dienstag',
      WEDNESDAYLARGE: 'Mittwoch',
      THURSDAYLARGE: 'Donnerstag',
      FRIDAYSLARGE: 'Freitag',
      SATURDAYLARGE: 'Samstag',
      JANUARY: 'Januar',
      FEBRUARY: 'Februar',
      MARCH: 'März',
      APRIL: 'April',
      MAY: 'Mai',
      JUNE: 'Juni',
      JULY: 'Juli',
      AGOUST: 'August',
      SEPTEMBER: 'September',
      OCTOBER: 'Oktober',
      NOVEMBER: 'November',
      DECEMBER: 'Dezember',
      MONTH: 'Monat',
    },
    nexttasks: {
      BIRTHDAYOF: 'Geburtstag von __name__',
      PRESENTIAL: 'Vor Ort',
      ONLINE: 'Online',
      MIX: 'Vor Ort und online',
    },
  },
  clients: {
    table: {
      ACTIVITYDAYS: 'Vor __number__ Tag',
      ACTIVITYDAYS_plural: 'Vor __number__ Tagen',
      ACTIVITYHOURS: 'Vor __number__ Stunde',
      ACTIVITYHOURS_plural: 'Vor __number__ Stunden',
      ACTIVITYMINUTES: 'Vor __number__ Minute',
      ACTIVITYMINUTES_plural: 'Vor __number__ Minuten',
      ACTIVITYSECONDS: 'Vor __number__ Sekunde',
      ACTIVITYSECONDS_plural: 'Vor __number__ Sekunden',
      NOACTIVITY: 'Noch keine Aktivität',
    },
    clientside: {
      information: { MALE: 'Männlich', FEMALE: 'Weiblich' },
      nutrition: { SCHEDULEDDAYS: 'Sonntag,Montag,Dienstag,Mittwoch,Donnerstag,Freitag,Samstag', AND: 'und' },
      planification: { TO: '__days__ bis __end__' },
    },
  },
  library: {
    nutrition: {
      food: {
        GENERICFOOD: 'Lebensmittelgruppe',
        ESPECIFICFOOD: 'Einzelnes Lebensmittel',
        SUPLEMENT: 'Nahrungsergänzung',
      },
    },
  },
  payments: {
    general: {
      CHARGE: 'Zahlung',
      REFUND: 'Erstattung',
      PAYOUT: 'Auszahlung',
      CREATEDSUBSCRIPTION: 'Abo begonnen',
      UPDATEDSUBSCRIPTION: 'Abo verlängert',
      PAYEDINVOICE: 'Rechnung bezahlt',
      STRIPEPAY: 'Auszahlung auf dein Bankkonto',
      PAYEDINVOICEWORD: 'Bezahlt',
      NULLINVOICEWORD: 'Storniert',
      OPENINVOICEWORD: 'Offen',
    },
    pexoPaySummary: { INTRANSIT: 'Unterwegs', COMPLETED: 'Abgeschlossen' },
  },
  recorded: {
    UNPLANNED: 'Nicht mehr geplant',
    STAYS: 'Was schon eingetragen ist, bleibt, wie es ist.',
    GONE: 'Das steht nicht mehr in deinem Plan. Was du hier einträgst, kannst du noch speichern, solange die Seite offen ist.',
    LATER:
      'Dein Coach zeigt diesen Tag erst später. Was du einträgst, bleibt auf diesem Gerät, und du kannst es dann speichern.',
  },
} satisfies Texts<typeof en>
