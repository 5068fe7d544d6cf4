/*
 * German texts for the payment account: the balance and its payouts, the advantages of selling
 * online, the client limit and its error. They are looked up by their path, such as
 * payments.resume.LIMIT, so a renamed key has to change in every language and wherever it is used.
 * The English file is imported as a type only and gives the shape to check against.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * `satisfies` checks the keys against English at compile time. The words between double
 * underscores, __amount__ and __day__, are filled in later, so they may move within the sentence
 * but not be translated.
 */
export default {
  balance: {
    TITLE: 'Guthaben',
    TEXT: 'Zahlungen deiner Kunden, abzüglich Gebühren, die noch nicht an deine Bank überwiesen sind.',
    OPEN_ACCOUNT: 'Mein Zahlungskonto öffnen',
    IN_TRANSIT: 'Unterwegs zu deiner Bank',
    NONE_IN_TRANSIT: 'Gerade ist keine Überweisung unterwegs.',
    PAYOUTS_TEXT: 'Was von deinem Zahlungskonto an deine Bank überwiesen wurde.',
    NO_PAYOUTS:
      'Eine Auszahlung folgt wenige Tage nach der Kartenzahlung eines Kunden. Um frühere zu sehen, wähle einen anderen Zeitraum.',
  },
  payments: {
    general: {
      EMPTYTITLE2: 'Das bekommst du',
      LAPTOPIMAGE: 'Verkaufe Abos und Produkte mit einem Link, den du überall teilen kannst.',
      CLOUDIMAGE: 'Zu jeder Zahlung gibt es eine Rechnung, sicher abgelegt.',
      TOUCHIMAGE: 'Deine Kunden zahlen mit dem Handy, und Abos verlängern sich automatisch.',
      VRIMAGE: 'Automatisierungen begrüßen jeden Käufer, während du arbeitest.',
      FINGERPRINTIMAGE: 'Kartendaten bleiben beim Zahlungsanbieter.',
      DIGITALWALLETIMAGE: 'Das Geld geht direkt auf dein Bankkonto.',
    },
    plans: {
      ARRIVALDATE: 'Eingang',
    },
    resume: {
      PLANNED: 'Erwartet: __amount__ am __day__',
      DATEFOR: 'Der Tag ist geschätzt und hängt von deiner Bank ab.',
      LIMIT: 'Obergrenze',
      PLACES: 'Freie Plätze',
      IFCERO: 'Bei 0 kann sich niemand mehr über deine Links registrieren.',
    },
    pexoPaySummary: {
      SUBSCRIPTION: 'Abos verlängern sich und werden automatisch abgebucht.',
      SECURE: 'Sichere Zahlungen: Du hast nie mit Kartendaten zu tun.',
      INVOICE: 'Zu jeder Zahlung automatisch eine Rechnung.',
    },
  },
  dashboard: {
    swal: {
      PLACESLIMITUPDATED: 'Deine Obergrenze wurde geändert.',
    },
  },
  errors: {
    'invalid-client-limit': 'Die Obergrenze muss eine ganze Zahl ab 0 sein.',
  },
} satisfies Texts<typeof en>
