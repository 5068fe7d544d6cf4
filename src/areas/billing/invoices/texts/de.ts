/*
 * German texts for the list of invoices and for refunds, with the same keys as the English file.
 * REFUNDED starts in lower case because it follows an amount, as in "25€ erstattet".
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * __number__ and __most__ are filled in later and have to stay as spelt. The highest refund is
 * itself allowed, so the wording must keep "bis" inclusive.
 */
export default {
  invoices: {
    FIRST: 'Hier erscheint die Rechnung zu jeder Kartenzahlung.',
    TEXT: 'Zu jeder Kartenzahlung gibt es eine Rechnung. Hier kannst du sie herunterladen.',
    DOWNLOAD: 'Rechnung __number__ herunterladen',
    REFUND_SESSIONS:
      'Wenn du alles zurückzahlst, lassen sich die enthaltenen Einheiten nicht mehr buchen. Schon gebuchte Plätze bleiben erhalten.',
  },
  generalwords: {
    INVOICES: 'Rechnungen',
    CHANGES_MAY_DELAY: 'Erledigt. Es kann einen Moment dauern, bis es überall zu sehen ist.',
  },
  payments: {
    externalPays: {
      STATUS: 'Status',
    },
    general: {
      AMOUNT: 'Betrag',
      CREATIONDATE: 'Erstellt am',
      INVOICENUMBER: 'Rechnungsnr.',
      NOINVOICES: 'Keine Rechnungen vorhanden',
      SEARCHBYINVOICENUM: 'Nach Nummer oder Betrag suchen',
      REFUNDED: 'erstattet',
      REFUNDPAYMENT: 'Erstatten',
      REFUNDAMOUNTLOWER: 'Gib einen Betrag über 0 und bis __most__ ein.',
      REFUNDHELP:
        'Das Geld geht in wenigen Tagen auf die Karte zurück; das lässt sich nicht rückgängig machen. Die Gebühr wird nicht erstattet, und ein Abo läuft weiter.',
    },
  },
} satisfies Texts<typeof en>
