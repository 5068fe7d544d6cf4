/*
 * German questions and answers about card payments, held as pairs: a key such as SELL is the
 * question and SELL_ANSWER its answer. The section on fees is built differently, from short pieces
 * that are put together around the fee itself. The object is checked against the type of the
 * English one, which is not loaded for it.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * WITHSTRIPE ends in "mit" without a full stop, because something has to follow it on the screen.
 * The PERCENTAGE_DATA texts differ by currency and contain b tags, so they need to be shown as
 * markup: as plain text, the tags would be visible. PRICES_ANSWER reflects hasOpenTerms, which
 * keeps price and tax fixed for an existing offer in the team's currency; if that rule changes,
 * this answer has to follow.
 */
export default {
  payments: {
    questions: {
      INTRO: 'Die häufigsten Fragen zu Kartenzahlungen.',
      START: 'Was brauche ich für den Start?',
      START_ANSWER:
        'Ein Zahlungskonto, das du im Überblick erstellst. Der Anbieter fragt, wer du bist und wohin das Geld soll, und prüft die Angaben. Nach der Freigabe erscheinen Abos, Produkte und Rabattcodes in diesem Menü.',
      SELL: 'Wie bezahlen meine Kunden?',
      SELL_ANSWER:
        'Jedes Abo und jedes Produkt hat einen eigenen Link. Wer ihn öffnet, registriert sich, zahlt mit Karte und erscheint unter deinen Kunden. Ein Abo wird bis zur Kündigung automatisch abgebucht, ein Produkt einmal.',
      FEES: 'Was kostet es?',
      ONLYCLIENTS: 'Du zahlst nur, wenn ein Kunde dich bezahlt.',
      WITHSTRIPE: 'Die Gebühr des Zahlungsanbieters für jede Zahlung mit',
      PERCENTAGE_DATA_EUR:
        'Diese Gebühr gilt für Zahlungen in <b>Euro</b> mit europäischen Karten. Andere können mehr kosten.',
      PERCENTAGE_DATA_GBP:
        'Diese Gebühr gilt für Zahlungen in <b>Pfund</b> mit britischen Karten. Andere können mehr kosten.',
      PERCENTAGE_DATA_USD:
        'Diese Gebühr gilt für Zahlungen in <b>Dollar</b> mit inländischen Karten. Andere können mehr kosten.',
      STRIPECHARGE: 'Sie wird von jeder Zahlung abgezogen, bevor das Geld bei dir ankommt.',
      PAYOUTS: 'Wann bekomme ich mein Geld?',
      PAYOUTS_ANSWER:
        'Zahlungen sammeln sich einige Tage im Guthaben deines Kontos. Von dort überweist der Anbieter sie automatisch auf dein Bankkonto.',
      FAILED: 'Was passiert, wenn eine Zahlung fehlschlägt?',
      FAILED_ANSWER:
        'Die Rechnung bleibt offen, und der Kunde wird in deiner Liste markiert, damit du dich melden kannst.',
      PRICES: 'Kann ich einen Preis ändern?',
      PRICES_ANSWER:
        'Nicht nachträglich: Deine Kunden zahlen den Preis, dem sie zugestimmt haben. Erstelle ein neues Abo oder ein neues Produkt und lösche das alte: Wer es schon hat, behält es. Für einen Rabatt erstellst du einen Rabattcode.',
      SAFE: 'Sind die Karten meiner Kunden sicher?',
      SAFE_ANSWER:
        'Kartennummern gehen direkt an den Zahlungsanbieter. Weder du noch wir sehen oder speichern sie.',
    },
  },
} satisfies Texts<typeof en>
