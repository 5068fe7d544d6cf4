/*
 * German wording for everything around a client's plan: cancelling, starting, changing and
 * offering it, coupons, one-time products, the shop and error messages. The texts sit in nested
 * groups and are looked up by their dotted path, as cancelAtPeriodEnd does with
 * clients.managesubs.FINISHSUBS. Some of them are not shown alone: the plan commands put further
 * sentences after FINISHSUBS, AREYOUSURE and INITSERVICE, and place TIMECHANGES below another
 * message. These have to stay complete sentences that make sense in a row. The imports are types
 * only, so the English texts serve for checking and are not loaded from here.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Words between double underscores are placeholders and must keep their spelling, as they are
 * filled in by name: with 3 for number, MONTHS reads "alle 3 Monate". FIRSTMONTH ends in "danach"
 * because a price has to follow it. Go by the text and not the key when changing a line: NOBACK
 * says that the cancellation can still be taken back, and COPYURL reports a link already copied.
 * The same last key can occur in two groups with different meanings, as NOPLANS does: in
 * managesubs it explains what guests may do, in modifysubscriptionplan it says that there is no
 * other plan.
 */
export default {
  clients: {
    clientside: {
      information: {
        OFFERPRODUCT: 'Das Angebot wurde per E-Mail verschickt.',
        products: {
          GOTOPAYPLANS: 'Zu den Zahlungen',
        },
      },
    },
    managesubs: {
      ACTIVEACCOUNT: 'Kartenzahlung ist noch nicht eingerichtet.',
      AREYOUSURE:
        'Das Abo endet sofort, und es wird nichts mehr abgebucht. Erstattet wird nichts. Dein Kunde bleibt als Gast bei dir.',
      CANCELFINISH: 'Zum Laufzeitende kündigen',
      CHANGECLIENT: 'Dein Kunde ist jetzt Gast.',
      CHANGEDATE: 'Die Betreuung beginnt am __day__.',
      CHANGEDATEINIT: 'Die Betreuung beginnt an diesem Tag automatisch.',
      CHANGETOINVITE: 'Zum Gast machen',
      CHANGETOINVITETEXT:
        'Als Gast nutzt dein Kunde die App weiter, ohne zu zahlen. Du kannst ihm jederzeit ein Abo anbieten.',
      COPYURL: 'Link kopiert',
      DATECANCEL: 'Gekündigt am',
      DATECONTRACT: 'Abgeschlossen am',
      DISCOUNT: 'Rabatt',
      FINISHSUBS: 'Das Abo läuft bis zum Ende des aktuellen Zeitraums und wird nicht verlängert.',
      FUTUREDATE: 'Wähle einen Tag ab morgen.',
      INCOMPLETE_EXPIRED_CLIENT:
        'Die erste Zahlung kam nicht rechtzeitig, deshalb gibt es nichts zu kündigen.',
      INITSERVICE: 'Die Betreuung beginnt heute. Die Zahlungstermine bleiben, wie sie sind.',
      INITSERVICENOW: 'Betreuung jetzt starten',
      MODIFY: 'Beginn verschieben?',
      MODIFYDATE: 'Tag festlegen',
      MONTHS: 'alle __number__ Monate',
      NOACCESS: 'Der Link in deinem Angebot führt über die Registrierung zur Zahlung.',
      NOBACK: 'Das Abo wird nicht verlängert. Bis zu seinem Ende lässt sich das zurücknehmen.',
      NOCANCEL: 'Abo behalten',
      NOPLANDEFINED: 'Es gibt kein neues Abo zum Anbieten.',
      NOPLANS: 'Gäste nutzen die App ohne bezahltes Abo.',
      NOREGISTER: 'Dieser Kunde hat sich noch nicht registriert.',
      PLANPAYOK: 'Der Zahlungslink wurde per E-Mail verschickt.',
      PROGRAMDATE: 'Beginn planen?',
      SELECTPLAN: 'Abo wählen',
      SENDPAYPLAN: 'Zahlungslink senden',
      SENDPLANS: 'Angebotene Abos',
      TIMECHANGES: 'Es kann einen Moment dauern, bis es überall zu sehen ist.',
      UPDATEDATE: 'Der Beginn steht fest',
      YESBACK: 'Das Abo läuft weiter und wird wie bisher verlängert.',
    },
  },
  modals: {
    modifysubscriptionplan: {
      CHANGE:
        'Ein anderes Abo wird ab der nächsten Verlängerung berechnet. Beim Wechsel zum Gast enden die Zahlungen sofort.',
      CHANGEPLAN: 'Abo ändern',
      CHANGESELECTED: 'Ändern',
      CHANGETOPLAN: 'Wechseln zu',
      NOPLANS: 'Du hast kein anderes Abo',
      PLANCHANGE: '__name__ hat ein neues Abo',
    },
    newaddon: {
      FIRSTMONTH: '__amount__ beim ersten Mal, danach',
    },
  },
  profileprof: {
    edit: {
      CHANGEPLAN: 'Abo wechseln',
    },
  },
  clientPlan: {
    MY_PLAN: 'Mein Abo',
    NEXT_PAYMENT: 'Nächste Zahlung',
    START: 'Beginn der Betreuung',
    NO_START: 'Noch kein Tag festgelegt',
    SET_START: 'Tag wählen',
    MOVE_START: 'Tag ändern',
    LATEST_INVOICE: 'Letzte Rechnung',
    OPEN_INVOICE: 'Öffnen',
    COPY_LINK: 'Link kopieren',
    COUPON: 'Gutschein',
    NO_COUPON: 'Keiner',
    CHANGE_COUPON: 'Gutschein ändern',
    NEW_COUPON: 'Neuer Gutschein',
    FROM_NEXT_PAYMENT: 'Er gilt ab der nächsten Zahlung.',
    HIDE: 'Ausblenden',
    APPLY: 'Anwenden',
    REMOVE_COUPON: 'Gutschein entfernen',
    OFFER: 'Abo anbieten',
    OFFER_OTHER: 'Anderes Abo anbieten',
    BY_MAIL: 'Dein Kunde bekommt einen Link per E-Mail und findet das Angebot im Shop.',
    REPLACES: 'Sobald dein Kunde es bezahlt hat, ersetzt es das jetzige Abo.',
    WITHDRAW: 'Angebot zurückziehen: __plan__',
    HALF_CHANGED: 'Das Abo wurde geändert',
    AUTOMATIONS_MISSED:
      'Seine Mehrfachkarte und seine Automatisierungen konnten noch nicht angewendet werden.',
    PRODUCTS: 'Einmalige Produkte',
    OFFER_PRODUCT: 'Produkt anbieten',
    SEND_OFFER: 'Angebot senden',
    WAITING: 'Es gibt ein Angebot für dich',
    shop: {
      FOR_YOU: 'Für dich ausgesucht',
      PLANS: 'Abos',
      CHOOSE: 'Dieses Abo wählen',
      BUY: 'Kaufen',
      YOURS: 'Dein Abo',
      EMPTY: 'Zurzeit gibt es keine Angebote',
      ASK: 'Frag deinen Coach, welches Abo zu dir passt.',
    },
  },
  errors: {
    'no-subscription': 'Dieser Kunde hat kein bezahltes Abo.',
    'first-payment-open': 'Die erste Zahlung ist noch offen. Biete das andere Abo stattdessen an.',
    'plan-already-started': 'Dieses Abo hat schon begonnen.',
    'start-not-ahead': 'Dieser Tag hat schon begonnen.',
  },
} satisfies Texts<typeof en>
