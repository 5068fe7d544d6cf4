import type { Texts } from '@/texts'
import type en from './en'

export default {
  receipts: {
    PRODUCTS: 'Produkte',
    ADD_PRODUCT: 'Produkt hinzufügen',
    REMOVE_PRODUCT: 'Produkt entfernen',
    TAX_INCLUDED: 'Enthält __tax__',
    DISCOUNT_NAME: 'Grund für einen Rabatt',
    CHOOSE_CLIENT: 'Wähle, für wen der Beleg ist.',
    NO_CLIENT: 'Niemand mit diesem Namen.',
    PREVIEW: 'Vorschau',
    PRINT: 'Drucken',
    GONE: 'Diesen Beleg gibt es nicht mehr.',
    FIRST:
      'Erstelle einen Beleg, wenn ein Kunde bar oder per Überweisung zahlt, oder wähle einen anderen Zeitraum.',
  },
  clients: {
    table: {
      SEARCHTYPEORAMOUNT: 'Status oder Betrag',
    },
  },
  dashboard: {
    swal: {
      DELETEDRECEIPTINFO: 'Der Beleg wurde gelöscht.',
      IFDELETERECEIPT:
        'Ein gelöschter Beleg lässt sich nicht zurückholen und fließt nicht mehr in deine Summen ein.',
      GENERATEDRECEIPT: 'Beleg gespeichert',
      GENERATEDRECEIPTTEXT: 'Möchtest du ihn jetzt an __name__ __surname__ senden?',
      SENDLATER: 'Später',
      SENDCLIENT: 'Gesendet',
      SENDCLIENTMESSAGE: 'Der Beleg ist gleich im Postfach.',
      RECEIPTSEND: 'Der Beleg ist unterwegs.',
    },
  },
  payments: {
    externalPays: {
      TEXTINTRO:
        'Halte fest, was du bar, per Überweisung oder auf anderem Weg erhältst, und stelle einen Beleg aus.',
      CASHEDMONTH: 'Eingenommen',
      INCOME: 'Einnahmen vom',
      PENDING: 'Ausstehend',
      PENDINGMONTH: 'Unbezahlte Belege vom',
      UNTIL: 'bis',
      RECEIPTSGEN: 'Deine Belege',
      NEWRECEIPT: 'Neuer Beleg',
      SEEDOCUMENT: 'Dokument ansehen',
      CHANGESTATUS: 'Status ändern',
      SENDMAIL: 'Per E-Mail senden',
    },
    general: {
      DISCOUNT: 'Rabatt',
      MULTIPLEPRODUCTS: 'Mehrere Produkte',
      NORECEIPTS: 'Keine Belege vorhanden',
      PRICE: 'Preis',
      QUANTITY: 'Menge',
      SEARCHBYCLIENT: 'Nach Name oder E-Mail suchen',
      SUBTOTAL: 'Zwischensumme',
      TAX: 'Steuer',
      TOTALTOPAY: 'Gesamtbetrag',
      UPDATEINVOICE: 'Diesen Beleg als „__newState__“ markieren?',
      UPDATESTATE: 'Status ändern',
      UPDATEDINVOICE: 'Der Status des Belegs wurde geändert.',
    },
    resume: {
      RECEIPT: 'Beleg',
      ADDITIONALINFO: 'Weitere Angaben',
      PAYMETHOD: 'Zahlungsart',
      BANKCARD: 'Bankkarte',
      BANKTRANSFER: 'Überweisung',
      BIZUM: 'Bizum',
      CASH: 'Bar',
      PAYPAL: 'PayPal',
    },
  },
} satisfies Texts<typeof en>
