/*
 * German wording for coupons: the line that describes a discount, the dialog that creates one, the
 * list, and the question before deleting. Code reaches a text by its dotted path, as couponText
 * does with clients.managesubs.ONCE, so the nesting is part of a text's name. The parts between
 * double underscores are filled in by the caller and must keep their exact spelling. The English
 * texts are imported as a type, so loading this object does not load them.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * couponText asks for DURING and passes the count, which leaves the choice of DURING_plural to t:
 * 10 percent for 3 payments reads "10% Rabatt für 3 Zahlungen". HOUR speaks of the day before
 * because couponOf turns the chosen date into 00:00 UTC of that day: if the 10th is chosen, the
 * 9th is the last full day in UTC.
 */
export default {
  clients: {
    managesubs: {
      FOREVER: '__amount__ Rabatt auf jede Zahlung',
      ONCE: '__amount__ Rabatt, einmalig',
      DURING: '__amount__ Rabatt für __count__ Zahlung',
      DURING_plural: '__amount__ Rabatt für __count__ Zahlungen',
    },
    table: {
      SEARCHCOUPONS: 'Rabattcodes suchen',
    },
  },
  dashboard: {
    swal: {
      TITLEDELETECOUPON: 'Den Rabattcode __productName__ löschen?',
      IFDELETECOUPON: 'Niemand kann ihn dann noch einlösen. Gewährte Rabatte bleiben bestehen.',
      CONFIRMDELETECOUPON: 'Rabattcode löschen',
      PRODUCTELIMINATED: 'Der Rabattcode wurde gelöscht.',
    },
  },
  modals: {
    newcoupon: {
      NEWCOUPON: 'Neuer Rabattcode',
      NAMECOUPON: 'Code',
      NOSPACES: 'Gib einen Code ohne Leerzeichen ein.',
      INFO: 'Diesen Code geben deine Kunden beim Bezahlen ein. Er wird in Großbuchstaben gespeichert.',
      DISCOUNT: 'Rabatt in Prozent',
      DISCOUNTFIX: 'Rabatt als fester Betrag',
      PERCENT: 'Prozentsatz',
      CUANTITY: 'Betrag',
      FRECUENCY: 'Dauer',
      ONES: 'Einmalig',
      FOREVER: 'Dauerhaft',
      ALOT: 'Mehrere Zahlungen',
      TIMECOUPON: 'Wie lange der Rabatt in einem Abo gilt.',
      MONTHS: 'Zahlungen',
      USELIMIT: 'Einschränkungen',
      EXPIRATION: 'Läuft ab am',
      HOUR: 'Am Tag davor gilt er zum letzten Mal.',
      TIMES: 'Anzahl der Einlösungen',
      TIMESTEXT: 'Für alle Kunden zusammen. Leer lassen für unbegrenzt.',
      COUPONCREATED: 'Der Rabattcode kann jetzt eingelöst werden.',
      ERROR: 'Der Rabattcode konnte nicht erstellt werden. Versuche es noch einmal.',
      ERRORCARACTERS: 'Prüfe deine Eingabe: Sie ist leer oder enthält Zeichen, die hier nicht gehen.',
      ERRORDUPLICATENAME: 'Diesen Code hast du schon.',
    },
  },
  payments: {
    coupons: {
      TEXTDESC: 'Codes, die deine Kunden beim Bezahlen eingeben.',
      CREATECOUPON: 'Neuer Rabattcode',
      USES: 'Einlösungen',
      EXPIRATION: 'Läuft ab',
      NONE: 'Noch keine Rabattcodes',
      NONE_TEXT: 'Erstelle einen Rabattcode für eine Aktion oder als Dank an einen Kunden.',
    },
  },
  team: {
    INACTIVE: 'Inaktiv',
  },
} satisfies Texts<typeof en>
