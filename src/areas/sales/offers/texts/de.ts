/*
 * German wording for plans and products: their lists, the dialogs to create, edit and delete them,
 * and the link to buy them. The keys follow the English object, against whose type this one is
 * checked at compile time. Texts with a _plural twin depend on the count passed to t. For
 * intervals the singular has no number at all: a count of 1 reads "jeden Monat", a count of 3
 * "alle 3 Monate". A new placeholder in one of the two usually belongs in the other as well.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Some texts are fragments whose form depends on where they are inserted. FIRSTMONTHSHORT starts
 * in lower case because planPriceText puts it after an amount, inside brackets: "20€ bei der
 * ersten Zahlung". TITLEURLPLAN avoids the word Abo, as the dialog with the link opens for
 * products too. NEEDS_PRICE appears under a price when hasOpenTerms finds that the offer is in
 * another currency than the team sells in. NOIVA is more than a label: termsPart copies it into
 * taxName when no tax is chosen, so the wording travels with the offer's data.
 */
export default {
  offers: {
    PLANS_TEXT: 'Was deine Kunden regelmäßig mit Karte bezahlen.',
    PRODUCTS_TEXT: 'Was deine Kunden einmal bezahlen: eine Zehnerkarte, ein Check-up, eine Challenge.',
    NO_PLANS: 'Noch keine Abos',
    NO_PLANS_TEXT: 'Erstelle ein Abo und teile den Link: Wer bezahlt, wird dein Kunde.',
    NO_PRODUCTS: 'Noch keine Produkte',
    NO_PRODUCTS_TEXT: 'Erstelle ein Produkt und teile den Link, um Kartenzahlungen zu erhalten.',
    NEEDS_PRICE: 'Erst wieder im Verkauf, wenn du einen Preis in __currency__ festlegst.',
    EDIT_PLAN: 'Abo bearbeiten',
    EDIT_PRODUCT: 'Produkt bearbeiten',
    FREQUENCY: 'Monate zwischen den Zahlungen',
    OTHER_PRICE: 'Für einen anderen Preis erstellst du ein neues Abo oder Produkt und löschst dieses.',
    FIRST_MONTH_HINT: 'Für eine Aufnahmegebühr oder ein Einstiegsangebot.',
    TRIAL_DAYS: 'Kostenlose Tage',
    VISIBLE_HINT: 'Alle deine Kunden können es sehen und kaufen.',
    HIDDEN_HINT: 'Nur für alle, die den Link oder ein Angebot erhalten.',
  },
  clients: {
    clientside: {
      swal: {
        TITLEURLPLAN: 'Link zum Kauf von „__planName__“',
      },
    },
    table: {
      SEARCHPLAN: 'Abos suchen',
    },
  },
  cookiespolicy: {
    MONTHS: '__count__ Monat',
    MONTHS_plural: '__count__ Monate',
  },
  dashboard: {
    swal: {
      TITLEDELETEPLAN: 'Das Abo „__planName__“ löschen?',
      IFDELETEPLAN:
        'Sein Link funktioniert dann nicht mehr, und es wird nicht mehr angeboten. Wer es schon hat, behält es und zahlt weiter.',
      CONFIRMDELETE: 'Ja, löschen',
      DELETEDPLAN: 'Das Angebot steht nicht mehr zum Verkauf.',
      TITLEDELETEADDON: 'Das Produkt „__productName__“ löschen?',
      IFDELETEADDON:
        'Sein Link funktioniert dann nicht mehr. Wer es gekauft hat, behält, was er bekommen hat.',
      CONFIRMDELETEADDON: 'Produkt löschen',
    },
  },
  modals: {
    editsession: {
      OPTIONAL: 'optional',
    },
    modifysubscriptionplan: {
      NEWPLAN: 'Neues Abo',
      TRIALPERIOD: 'Mit einer kostenlosen Testphase beginnen',
      TRIALPERIODAY: 'Mit __count__ Tag Testphase.',
      TRIALPERIODAY_plural: 'Mit __count__ Tagen Testphase.',
      MANYDAYS: 'Wie viele Tage?',
      NUMBERDAYS: '1 bis __most__ Tage. Bei mehr hat das Abo keine Testphase.',
    },
    newaddon: {
      ADDPRICE: 'Preis eingeben',
      FIRSTMONTHPRICE: 'Erste Zahlung',
      FIRSTMONTHSHORT: 'bei der ersten Zahlung',
      TAXES: 'Inklusive Steuern',
      TAXESINCLUDED: 'Enthaltene Steuer',
      VISIBLECLIENTS: 'Für Kunden sichtbar',
      NOTVISIBLECLIENTS: 'Nicht sichtbar',
      CLIENTPAY: 'Dein Kunde zahlt beim ersten Mal __expensivePrice__, danach jeden Monat __price__',
      CLIENTPAY_plural:
        'Dein Kunde zahlt beim ersten Mal __expensivePrice__, danach alle __count__ Monate __price__',
      CONTINUE: 'Dieses Abo erstellen?',
      CREATENOEXTRA: '„__name__“ kostet jeden Monat __amount__.',
      CREATENOEXTRA_plural: '„__name__“ kostet alle __count__ Monate __amount__.',
      CREATEXTRA: '„__name__“ kostet beim ersten Mal __expensivePrice__, danach jeden Monat __amount__.',
      CREATEXTRA_plural:
        '„__name__“ kostet beim ersten Mal __expensivePrice__, danach alle __count__ Monate __amount__.',
      REMEMBERNOEXTRA: 'Preis, Rhythmus, Testphase und Steuer lassen sich später nicht ändern.',
      REMEMBERSWALEXTRA: 'Beide Preise, Rhythmus, Testphase und Steuer lassen sich später nicht ändern.',
      NEWPRODUCT: 'Neues Produkt',
      CREATEPRODUCT: 'Das Produkt kann jetzt verkauft werden.',
      EDITPRODUCT: 'Das Produkt wurde gespeichert.',
    },
    newplan: {
      CLIENTPAY: 'Dein Kunde zahlt jeden Monat __price__',
      CLIENTPAY_plural: 'Dein Kunde zahlt alle __count__ Monate __price__',
      CREATEDOK: 'Das Abo kann jetzt verkauft werden.',
      NOIVA: 'Keine Steuer',
    },
  },
  payments: {
    plans: {
      AUTO: 'Automatisierungen',
      CREATEPLAN: 'Neues Abo',
      CREATEPRODUCT: 'Neues Produkt',
      FREQUENCY: 'Rhythmus',
      PRICE: 'Preis',
      SEARCH: 'Produkte suchen',
    },
    resume: {
      SHOWLINK: 'Link anzeigen',
    },
  },
  profileprof: {
    complete: {
      MISSINGFIELDS2: 'Fülle zuerst dieses Feld aus.',
    },
  },
} satisfies Texts<typeof en>
