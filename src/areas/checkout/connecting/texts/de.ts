/*
 * Holds the German wording for sellers who have no payment account yet or are waiting for its
 * approval. The keys follow the English texts, which the object is checked against, so a new key
 * starts there.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  paymentAccount: {
    HOW: 'Du eröffnest in wenigen Minuten ein Zahlungskonto bei unserem Anbieter und kommst danach hierher zurück.',
    NOT_YOURS: 'Zuerst muss deine Teamleitung das Zahlungskonto eröffnen.',
    TUTORIAL: 'Anleitung ansehen',
  },
  payments: {
    general: {
      AUTOMATIZE: 'Pünktlich bezahlt werden, ohne nachzufragen',
      VALIDATESTRIPE:
        'Der Zahlungsanbieter prüft dein Konto. Sobald es freigegeben ist, kannst du hier verkaufen.',
    },
    pexoPaySummary: {
      TEXTINTRO: 'Nimm Kartenzahlungen deiner Kunden an',
      CREATEACCOUNT: 'Mein Zahlungskonto erstellen',
    },
  },
} satisfies Texts<typeof en>
