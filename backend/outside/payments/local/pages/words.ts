/*
 * Provides the texts of the local payment pages in English, Spanish and German, with the formats
 * for money and dates that go with them. `wordsFor` picks a language from the browser's header and
 * returns one object: the texts, the language, a country to suggest and the two formatting
 * functions. All of these share the chosen language, so texts and figures on a page match.
 */
import { fromProvider } from '@/records'
import { fromSeconds } from '@/records/sales/provider'
import { languageOf, wordsIn } from '@/texts'

/**
 * English sets the keys for the other languages. The lower-case keys are spelled exactly like the
 * values they describe, such as the invoice status `uncollectible`, the payout status `in_transit`
 * or the card `pm_test_pays`, so they have to change together with those.
 */
const en = {
  PROVIDER: 'Local payments',
  NO_MONEY: 'This provider is for trying things out. No money moves.',
  OPEN_ACCOUNT: 'Open your payment account',
  NAME: 'Business name',
  EMAIL: 'E-mail address',
  COUNTRY: 'Country',
  CREATE: 'Create account',
  CANCEL: 'Cancel',
  NOT_FOUND: 'This link doesn’t work any more.',
  AVAILABLE: 'Available',
  PENDING: 'Pending',
  PAYOUTS: 'Latest payouts',
  INVOICE: 'Invoice',
  FROM: 'From',
  TO: 'To',
  DATE: 'Date',
  COUPON: 'Coupon',
  TOTAL: 'Total',
  INCLUDED: 'Included',
  REFUNDED: 'Refunded',
  STATUS: 'Status',
  PAY: 'Pay with a test card',
  CARD: 'Card',
  pm_test_pays: 'pays',
  pm_test_declined: 'is declined',
  DECLINED: 'The card was declined. Nothing has been charged.',
  BACK: 'Go back',
  DOWNLOAD: 'Download PDF',
  open: 'Open',
  paid: 'Paid',
  void: 'Void',
  uncollectible: 'Still unpaid',
  in_transit: 'On its way',
}

/**
 * `typeof en` makes the compiler reject a translation in which a key is missing or misspelled.
 */
const es: typeof en = {
  PROVIDER: 'Pagos locales',
  NO_MONEY: 'Este proveedor es de pruebas. No se mueve dinero.',
  OPEN_ACCOUNT: 'Abre tu cuenta de pagos',
  NAME: 'Nombre de tu negocio',
  EMAIL: 'Correo electrónico',
  COUNTRY: 'País',
  CREATE: 'Crear cuenta',
  CANCEL: 'Cancelar',
  NOT_FOUND: 'Este enlace ya no funciona.',
  AVAILABLE: 'Disponible',
  PENDING: 'Pendiente',
  PAYOUTS: 'Últimas transferencias',
  INVOICE: 'Factura',
  FROM: 'De',
  TO: 'Para',
  DATE: 'Fecha',
  COUPON: 'Cupón',
  TOTAL: 'Total',
  INCLUDED: 'Incluye',
  REFUNDED: 'Reembolsado',
  STATUS: 'Estado',
  PAY: 'Pagar con una tarjeta de prueba',
  CARD: 'Tarjeta',
  pm_test_pays: 'paga',
  pm_test_declined: 'se rechaza',
  DECLINED: 'La tarjeta ha sido rechazada. No se ha cobrado nada.',
  BACK: 'Volver',
  DOWNLOAD: 'Descargar PDF',
  open: 'Pendiente',
  paid: 'Pagada',
  void: 'Anulada',
  uncollectible: 'Sin pagar todavía',
  in_transit: 'En camino',
}

const de: typeof en = {
  PROVIDER: 'Lokale Zahlungen',
  NO_MONEY: 'Dieser Anbieter dient zum Ausprobieren. Es fließt kein Geld.',
  OPEN_ACCOUNT: 'Eröffne dein Zahlungskonto',
  NAME: 'Name deines Unternehmens',
  EMAIL: 'E-Mail-Adresse',
  COUNTRY: 'Land',
  CREATE: 'Konto erstellen',
  CANCEL: 'Abbrechen',
  NOT_FOUND: 'Dieser Link funktioniert nicht mehr.',
  AVAILABLE: 'Verfügbar',
  PENDING: 'Ausstehend',
  PAYOUTS: 'Letzte Auszahlungen',
  INVOICE: 'Rechnung',
  FROM: 'Von',
  TO: 'An',
  DATE: 'Datum',
  COUPON: 'Rabattcode',
  TOTAL: 'Gesamt',
  INCLUDED: 'Enthält',
  REFUNDED: 'Erstattet',
  STATUS: 'Status',
  PAY: 'Mit einer Testkarte bezahlen',
  CARD: 'Karte',
  pm_test_pays: 'zahlt',
  pm_test_declined: 'wird abgelehnt',
  DECLINED: 'Die Karte wurde abgelehnt. Es wurde nichts abgebucht.',
  BACK: 'Zurück',
  DOWNLOAD: 'PDF herunterladen',
  open: 'Offen',
  paid: 'Bezahlt',
  void: 'Storniert',
  uncollectible: 'Noch nicht bezahlt',
  in_transit: 'Unterwegs',
}

export type Words = ReturnType<typeof wordsFor>

/**
 * Used when the header names a language but no country, as in "de".
 */
const usualCountries = { en: 'US', es: 'ES', de: 'DE' }

/** The texts in the first language that the browser asks for, or in English. */
export function wordsFor(acceptLanguage = '') {
  // Only the first entry counts: "es-MX,es;q=0.9" is cut to "es-MX". If that one has no language
  // here, the result is English, even if a later entry would have one.
  const language = languageOf(acceptLanguage.split(/[,;]/)[0]) ?? 'en'
  return {
    ...wordsIn(language, { en, es, de }),
    language,
    /** The visitor's country, as far as the browser tells it. */
    country: /^\w+-([A-Z]{2})\b/.exec(acceptLanguage)?.[1] ?? wordsIn(language, usualCountries),
    // The locale's format can put a no-break space between the code and the number; `\s` matches
    // that too and turns it into an ordinary space.
    money: (amount: number, currency: string) =>
      fromProvider(amount, currency)
        .toLocaleString(language, { style: 'currency', currency, currencyDisplay: 'code' })
        .replace(/\s/g, ' '),
    // Near midnight the day depends on the zone, so an invoice with its own time zone needs it
    // passed here.
    day: (seconds: number, timeZone = 'UTC') =>
      fromSeconds(seconds).toLocaleDateString(language, { dateStyle: 'long', timeZone }),
  }
}
