import type { Texts } from '@/texts'
import type en from './en'

export default {
  "clients": {
    "clientside": {
      "information": {
        "OFFERPRODUCT": "Das Angebot wurde per E-Mail verschickt.",
        "products": {
          "GOTOPAYPLANS": "Zu den Zahlungen"
        }
      }
    },
    "managesubs": {
      "ACTIVEACCOUNT": "Bezahlte Pläne brauchen ein Zahlungskonto, und es gibt noch keines.",
      "AREYOUSURE": "Der Plan endet sofort, und es wird nichts mehr abgebucht. Erstattet wird nichts. Dein Kunde bleibt als Gast bei dir.",
      "CANCELFINISH": "Zum Laufzeitende kündigen",
      "CHANGECLIENT": "Dein Kunde ist jetzt Gast.",
      "CHANGEDATE": "Die Betreuung beginnt am __day__.",
      "CHANGEDATEINIT": "Die Betreuung beginnt an diesem Tag von selbst.",
      "CHANGETOINVITE": "Zum Gast machen",
      "CHANGETOINVITETEXT": "Als Gast nutzt dein Kunde die App weiter, ohne zu zahlen. Du kannst ihm jederzeit einen Plan anbieten.",
      "COPYURL": "Link kopiert",
      "DATECANCEL": "Gekündigt am",
      "DATECONTRACT": "Abgeschlossen am",
      "DISCOUNT": "Rabatt",
      "FINISHSUBS": "Der Plan läuft bis zum Ende des aktuellen Zeitraums und wird nicht verlängert.",
      "FUTUREDATE": "Wähle einen Tag ab morgen.",
      "INCOMPLETE_EXPIRED_CLIENT": "Die erste Zahlung kam nicht rechtzeitig, deshalb gibt es nichts zu kündigen.",
      "INITSERVICE": "Die Betreuung beginnt heute. Die Zahltage bleiben, wie sie sind.",
      "INITSERVICENOW": "Betreuung jetzt starten",
      "MODIFY": "Beginn verschieben?",
      "MODIFYDATE": "Tag festlegen",
      "MONTHS": "alle __number__ Monate",
      "NOACCESS": "Der Link in deinem Angebot führt über die Anmeldung zur Zahlung.",
      "NOBACK": "Der Plan wird nicht verlängert. Bis zu seinem Ende lässt sich das zurücknehmen.",
      "NOCANCEL": "Plan behalten",
      "NOPLANDEFINED": "Es gibt noch keinen Plan zum Anbieten.",
      "NOPLANS": "Gäste nutzen die App ohne bezahlten Plan.",
      "NOREGISTER": "Dieser Kunde hat sich noch nicht angemeldet.",
      "PLANPAYOK": "Der Zahlungslink wurde per E-Mail verschickt.",
      "PROGRAMDATE": "Beginn planen?",
      "SELECTPLAN": "Plan wählen",
      "SENDPAYPLAN": "Zahlungslink senden",
      "SENDPLANS": "Angebotene Pläne",
      "TIMECHANGES": "Es kann einen Moment dauern, bis das überall zu sehen ist.",
      "UPDATEDATE": "Der Beginn steht fest",
      "YESBACK": "Der Plan läuft weiter und wird wie bisher verlängert."
    }
  },
  "landingpage": {
    "SELECTPLAN": "Wähle einen Plan."
  },
  "modals": {
    "modifysubscriptionplan": {
      "CHANGE": "Ein anderer Plan wird ab der nächsten Verlängerung berechnet. Beim Wechsel zum Gast enden die Zahlungen sofort.",
      "CHANGEPLAN": "Plan ändern",
      "CHANGESELECTED": "Ändern",
      "CHANGETOPLAN": "Wechseln zu",
      "NOPLANS": "Du hast keinen anderen Plan",
      "PLANCHANGE": "__name__ hat einen neuen Plan"
    },
    "newaddon": {
      "FIRSTMONTH": "__amount__ im ersten Monat, danach"
    },
    "newevent": {
      "INITPLANOK": "Die Betreuung hat begonnen.",
      "YESINIT": "Ja, starten"
    }
  },
  "profileprof": {
    "edit": {
      "CHANGEPLAN": "Plan wechseln"
    }
  },
  "clientPlan": {
    "MY_PLAN": "Mein Plan",
    "NEXT_PAYMENT": "Nächste Zahlung",
    "START": "Beginn der Betreuung",
    "NO_START": "Noch kein Tag festgelegt",
    "SET_START": "Tag wählen",
    "MOVE_START": "Tag ändern",
    "LATEST_INVOICE": "Letzte Rechnung",
    "OPEN_INVOICE": "Öffnen",
    "COPY_LINK": "Link kopieren",
    "COUPON": "Gutschein",
    "NO_COUPON": "Keiner",
    "CHANGE_COUPON": "Gutschein ändern",
    "NEW_COUPON": "Neuer Gutschein",
    "FROM_NEXT_PAYMENT": "Er gilt ab der nächsten Zahlung.",
    "HIDE": "Ausblenden",
    "APPLY": "Anwenden",
    "REMOVE_COUPON": "Gutschein entfernen",
    "OFFER": "Plan anbieten",
    "OFFER_OTHER": "Anderen Plan anbieten",
    "BY_MAIL": "Dein Kunde bekommt einen Link per E-Mail und findet das Angebot im Shop.",
    "REPLACES": "Sobald dein Kunde ihn bezahlt hat, ersetzt er den jetzigen Plan.",
    "WITHDRAW": "Angebot zurückziehen: __plan__",
    "HALF_CHANGED": "Der Plan wurde geändert",
    "AUTOMATIONS_MISSED": "Sein Guthaben und seine Automatisierungen konnten noch nicht angewendet werden.",
    "PRODUCTS": "Einmalige Produkte",
    "OFFER_PRODUCT": "Produkt anbieten",
    "SEND_OFFER": "Angebot senden",
    "WAITING": "Es gibt ein Angebot für dich",
    "shop": {
      "FOR_YOU": "Für dich ausgesucht",
      "PLANS": "Pläne",
      "CHOOSE": "Diesen Plan wählen",
      "BUY": "Kaufen",
      "YOURS": "Dein Plan",
      "EMPTY": "Zurzeit gibt es keine Angebote",
      "ASK": "Frag deinen Trainer, welcher Plan zu dir passt."
    }
  },
  "errors": {
    "no-subscription": "Dieser Kunde hat keinen bezahlten Plan.",
    "first-payment-open": "Die erste Zahlung ist noch offen. Biete den anderen Plan stattdessen an.",
    "plan-already-started": "Dieser Plan hat schon begonnen.",
    "start-not-ahead": "Dieser Tag hat schon begonnen."
  }
} satisfies Texts<typeof en>
