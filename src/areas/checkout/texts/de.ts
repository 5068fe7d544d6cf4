/*
 * Holds the German wording for the checkout and for the payment errors around it, as one nested
 * object of plain strings that addresses the reader with "du". Nothing runs here: a text is found
 * by the path of its keys, and the marks between double underscores leave room for values such as
 * a price or a day. Both imports are types, so they are erased before the code runs and don't load
 * the English texts along with these. The `satisfies` at the end has the compiler compare this
 * object with a type made from the English one, without changing the type of the export.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * The compiler's check doesn't reach into the wording: in the type of the English object a text is
 * just `string`, so a misspelt `__price__` or a lost `__day__` goes unnoticed. Grammar belongs to
 * the sentence around a mark: a day has to fit after "am" or "bis zum", and `SUBSCRIBETO` puts the
 * plan first, so "Basis" gives "Basis abonnieren". The `_plural` keys differ in the noun, "1
 * Zahlung" against "3 Zahlungen". Both `SUBSCRIBE` labels say "Zahlungspflichtig", because German
 * consumer law expects a button for a paid order to state the duty to pay. „Mein Abo“ and „Abo
 * behalten“ quote labels, and have to match them.
 */
export default {
  billing: {
    FOR_PAYMENTS: '__period__ für __count__ Zahlung',
    FOR_PAYMENTS_plural: '__period__ für __count__ Zahlungen',
    FIRSTPAY_AND: 'für die erste Zahlung und __price__',
    RETURN: 'Zurück',
    SUBSCRIBETO: '__plan__ abonnieren',
    CARDNAME: 'Name auf der Karte',
    CARDINFO: 'Kartendaten',
    SUBSCRIBE: 'Zahlungspflichtig abonnieren',
    ASKPROMOCODE: 'Hast du einen Rabattcode?',
    APPLY: 'Einlösen',
    WITH_CODE: 'Du zahlst __price__.',
    REMOVE_CODE: 'Code entfernen',
    FIRSTPAY: 'für die erste Zahlung',
    NEXTPAY: 'für die nächste Zahlung',
    AFTER: 'Danach __price__',
    THEN: 'Danach __price__, dann __later__',
    YOURS: 'Du hast dieses Abo schon.',
    BEGINS: 'Dieses Abo beginnt am __day__. Du zahlst erst ab diesem Tag.',
    REPLACES_LATER:
      '„__plan__“ läuft noch bis zum __day__. Dann beginnt dieses Abo, und du zahlst es ab diesem Tag.',
    REPLACES:
      'Sobald du abonnierst, endet „__plan__“, und dieses Abo tritt an seine Stelle. Die restlichen Tage bis zum __day__ verfallen.',
    STAYS_OWED: 'Die offene Zahlung für „__plan__“ bleibt auch mit dem neuen Abo fällig.',
    SECURE: 'Weder dein Coach noch wir sehen deine Kartendaten.',
    swal: {
      CARDNAMEWARN: 'Bitte gib den Namen auf der Karte ein.',
      FAILEDPAYMENT:
        'Deine Karte wurde abgelehnt, und es wurde nichts abgebucht. Versuche es mit einer anderen oder frag deinen Coach, wie du sonst zahlen kannst.',
      GREAT: 'Super!',
      SUCCESSPAY: 'Dein Kauf ist abgeschlossen.',
      CURRENCYERROR: 'Dieser Code gilt für Preise in einer anderen Währung.',
    },
    card: {
      NO_MONEY: 'Testmodus: Es fließt kein Geld. Nimm eine Testkarte.',
      labels: {
        number: 'Kartennummer',
        expiry: 'Gültig bis',
        cvc: 'Prüfnummer',
      },
      examples: {
        number: 'Kartennummer',
        expiry: 'MM / JJ',
        cvc: 'CVC',
      },
      tests: {
        pm_test_pays: 'Zahlt',
        pm_test_refused: 'Wird sofort abgelehnt',
        pm_test_declined: 'Scheitert beim Abbuchen',
        pm_test_pays_once: 'Zahlt einmal, aber keine Verlängerung',
      },
      problems: {
        incomplete_number: 'Die Kartennummer ist unvollständig.',
        incomplete_expiry: 'Das Ablaufdatum ist unvollständig.',
        incomplete_cvc: 'Die Prüfnummer ist unvollständig.',
        not_a_test_card: 'Hier funktionieren nur die Testkarten.',
        invalid_expiry: 'Das Ablaufdatum ist vorbei oder ungültig.',
        card_declined: 'Deine Karte wurde abgelehnt.',
      },
    },
    connect: {
      DONE: 'Konto verbunden',
      REVIEW: 'Nach der Prüfung kannst du Zahlungen annehmen.',
      FAILED: 'Das Konto wurde nicht verbunden',
      TO_PAYMENTS: 'Zu den Zahlungen',
    },
  },
  clients: {
    clientside: {
      swal: {
        RETURN: 'Zurück',
        CARDNAMEWARN: 'Bitte gib den Namen auf der Karte ein.',
        FAILEDPAYMENT:
          'Deine Karte wurde abgelehnt, und es wurde nichts abgebucht. Versuche es mit einer anderen oder frag deinen Coach, wie du sonst zahlen kannst.',
        SUCCESSPAY: 'Dein Kauf ist abgeschlossen.',
      },
      BUY: '__product__ kaufen',
      BOUGHT: 'Das hast du am __day__ gekauft. Wenn du noch einmal bezahlst, kaufst du es ein weiteres Mal.',
      SINGLEPAYMENT: 'einmalig',
      CARDNAME: 'Name auf der Karte',
      CARDINFO: 'Kartendaten',
      SUBSCRIBE: 'Zahlungspflichtig bestellen',
      bert: {
        INVALIDCOUPON: 'Dieser Code ist nicht gültig.',
      },
    },
  },
  rovorizovide: {
    CODE: 'Hast du einen Rabattcode?',
    TRIALPERIOD: 'Deine Testphase hat begonnen. Du zahlst erst, wenn sie endet.',
    NOTVALID: 'Dieser Code ist nicht gültig.',
  },
  dashboard: {
    topnavbar: {
      THISPLAN: 'Dieses Abo kannst du __count__ Tag kostenlos testen.',
      THISPLAN_plural: 'Dieses Abo kannst du __count__ Tage kostenlos testen.',
    },
  },
  errors: {
    'invalid-connect-link':
      'Dieser Link wurde schon benutzt, ist zu alt oder nicht für dich. Beginne auf deiner Zahlungsseite von vorn.',
    'already-connected': 'Du hast schon ein Zahlungskonto.',
    'no-payment-account': 'Kartenzahlungen sind hier noch nicht eingerichtet.',
    'payment-service-unavailable':
      'Der Zahlungsanbieter antwortet nicht. Bitte versuche es später noch einmal.',
    'invalid-coupon': 'Der Rabattcode gilt nicht mehr oder nicht für diesen Preis.',
    'price-not-confirmed':
      'Mit deinem Rabattcode gilt ein anderer Preis, und du hast die Seite verlassen, bevor du ihn bestätigen konntest. Es wurde nichts abgebucht.',
    'card-declined': 'Deine Karte wurde abgelehnt, und es wurde nichts abgebucht.',
    'card-not-saved': 'Deine Karte konnte nicht gespeichert werden. Bitte versuche es noch einmal.',
    'only-clients-buy': 'Hier können nur Kunden kaufen. Öffne den Link zum Testen in einem privaten Fenster.',
    'invitation-first':
      'Dein Coach hat dich schon hinzugefügt. Öffne zuerst den Link in deiner Einladungs-E-Mail oder bitte um eine Einladung, und komm dann hierher zurück. Es wurde nichts abgebucht.',
    'plan-bought-meanwhile':
      'Du hast inzwischen ein neues Abo. Bitte prüfe, was damit geschieht, bevor du noch eines abschließt. Es wurde nichts abgebucht.',
    'plan-already-running': 'Du hast dieses Abo schon. Es wurde nicht noch einmal abgebucht.',
    'plan-still-running':
      'Du hast dieses Abo gekündigt und behältst es, bis es endet. Wenn du es weiterführen möchtest, wähle unter „Mein Abo“ „Abo behalten“. Es wurde nichts abgebucht.',
    'plan-of-archived':
      'Dieses Abo wurde beendet. Wenn du es weiterführen möchtest, frag bitte deinen Coach. Es wurde nichts abgebucht.',
    'subscription-ended': 'Dieses Abo ist schon beendet.',
    'other-currency': 'Die beiden Abos haben verschiedene Währungen.',
    'not-refundable': 'Es kann höchstens der Rest einer bezahlten Rechnung erstattet werden.',
  },
} satisfies Texts<typeof en>
