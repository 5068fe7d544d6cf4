/*
 * Holds the German texts of the business pages as nested objects. Code reaches a text by joining
 * the keys with dots, as in businessDashboard.client.EMPTY, so moving or renaming a key breaks its
 * callers even if the wording stays the same. The object is checked against a type built from the
 * English texts, and both imports are types alone, so the English texts aren't loaded along with
 * the German ones.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Words between double underscores, such as __total__ or __clientsNumber__, are placeholders and
 * have to be kept letter for letter, wherever German grammar puts them. Some texts are only the
 * beginning of a line: code adds a space and a date to "Eingeladen am", and a space and a
 * percentage to "Erfüllung:", so they must read well before a value and need no space at their
 * end. Keys keep their odd spelling, as in TOTAL_CLIENTS_COMPLICANCE, because the list of statuses
 * spells them the same way.
 */
export default {
 "generalwords": {
  "NEWFEATUREMAYUS": "Neu"
 },
 "leads": {
  "PRODUCT_plural": "Produkte"
 },
 "clients": {
  "table": {
   "FINALIZED": "Beendet"
  }
 },
 "payments": {
  "general": {
   "SALES": "Verkauf",
   "SALES_plural": "Verkäufe"
  }
 },
 "dashboard": {
  "dashprofessional": {
   "PLACEHOLDER_RECENTASK_INPUT": "Suchen"
  }
 },
 "businessDashboard": {
  "demoClients": "Diese Zahlen enthalten deine Beispielkunden. Lösche sie, um nur deine eigenen zu sehen.",
  "PERIOD": "Zeitraum",
  "GET_STARTED": "Loslegen: __%s__",
  "SAMPLE": "Das sind Beispielzahlen: In diesem Zeitraum gibt es keine eigenen.",
  "client": {
   "CLIENTS": "Kunden",
   "TODAY": "Deine Kunden heute",
   "EMPTY": "Hier gibt es keine Kunden zu zählen.",
   "ADD_CLIENTS": "Kunden hinzufügen",
   "indicators": {
    "CLIENT_TOTAL": "Kunden insgesamt",
    "NEW_CLIENTS": "Neue Kunden",
    "RECURRENT_CLIENTS": "Stammkunden",
    "PERMANENCE": "Verweildauer, in Tagen"
   },
   "tooltips": {
    "TOTAL_CLIENTS": "Alle deine Kunden heute, ohne Leads, archivierte und gelöschte.",
    "NEW_CLIENTS": "Kunden, die in diesem Zeitraum dazugekommen sind.",
    "RECURRENT_CLIENTS": "Kunden, die schon vor diesem Zeitraum bei dir waren und es noch sind.",
    "PERMANENCE": "Wie lange ein Kunde im Schnitt bei dir bleibt, über heutige und frühere gerechnet."
   },
   "statusTitles": {
    "CONTACTED": "Kontaktiert",
    "WAITING": "Wartend",
    "ACTIVE": "Aktiv",
    "RISK": "Gefährdet",
    "FINALIZED": "Beendet"
   },
   "statusCards": {
    "LEADS": "Leads",
    "NOT_REGISTERED": "Noch nicht registriert",
    "NO_PLAN": "Nichts geplant",
    "PENDING": "Start steht aus",
    "NO_SUB": "Ohne Abo",
    "SUB": "Mit Abo",
    "SUB_CANCELED": "Abo gekündigt",
    "SUB_ENDED": "Abo beendet",
    "PAYMENT_ERROR": "Zahlung fehlgeschlagen",
    "LOW_COMPLIANCE": "Geringe Erfüllung",
    "ARCHIVED": "Archiviert",
    "DELETED": "Gelöscht"
   },
   "card": {
    "bottom": {
     "TOTAL": "Insgesamt: __total__",
     "TOTAL_CLIENTS": "Kunden: __total__",
     "TOTAL_CLIENTS_COMPLICANCE": "Kunden unter 50% in den letzten 30 Tagen: __total__",
     "INVITED": "Eingeladen am",
     "NO_PLAN": "Letzte Aktivität am",
     "NEVER_PLANNED": "Noch keine Aktivität",
     "PENDING": "Dabei seit",
     "SUB": "Zuletzt geändert am",
     "SUB_CANCELED": "Endet am"
    },
    "description": {
     "NO_SUB": "Kunde seit",
     "SUB_ENDED": "Beendet am",
     "PAYMENT_ERROR": "Fehlgeschlagen am",
     "LOW_COMPLIANCE": "Erfüllung:",
     "ARCHIVED": "Archiviert am",
     "DELETED": "Gelöscht am",
     "EVOLUTION": "Dabei seit"
    }
   },
   "chartEvolution": {
    "TITLE": "Kunden, Tag für Tag",
    "DELETED": "Gelöscht",
    "ARCHIVED": "Archiviert",
    "RECURRING": "Stammkunde",
    "TOOLTIP_NEW_CLIENTS": "Neue Kunden: __clientsNumber__",
    "TOOLTIP_TOTAL_CLIENTS": "Kunden insgesamt: __clientsNumber__",
    "TOOLTIP_ARCHIVED_CLIENTS": "Archivierte Kunden: __clientsNumber__",
    "TOOLTIP_REMOVED_CLIENTS": "Gelöschte Kunden: __clientsNumber__",
    "series": {
     "new": "Neue Kunden",
     "total": "Alle Kunden",
     "archived": "Archivierte Kunden",
     "removed": "Gelöschte Kunden"
    }
   }
  },
  "finance": {
   "TABFINANCES": "Finanzen",
   "TABSERVICES": "Service",
   "NOTAVAILABLE": "Nicht verfügbar",
   "QUELVOSELLSMOBILE": "Quelvo-Verkäufe",
   "BALANCE": "Tagesbilanz",
   "START_SELLING": "Plan oder Produkt verkaufen",
   "CREATE_RECEIPT": "Beleg erstellen",
   "DISCOUNTINCLUDE": "Rabatt enthalten",
   "NUMOFDAYS": "Letzte __%s__ Tage",
   "REFUND": "Erstattung",
   "RENOVATION": "Verlängerung",
   "indicators": {
    "TOTALSELLS": "Umsatz insgesamt",
    "QUELVOSELLS": "Verkäufe über Quelvo",
    "EXTERNALSELLS": "Externe Verkäufe",
    "UNPAIDANDREFUNDS": "Unbezahlt und erstattet"
   },
   "tooltips": {
    "INDICATORS": "Hier werden deine Kartenverkäufe und Belege zusammengezählt.",
    "EMPTYBALANCE": "In diesem Zeitraum wurde kein Plan und kein Produkt mit Karte bezahlt.",
    "EMPTYRECEIPTS": "Erstelle einen Beleg für Zahlungen außerhalb von Quelvo, dann zählen sie hier.",
    "EMPTYREFUNDS": "Keine Erstattungen und keine unbezahlten Rechnungen in diesem Zeitraum."
   },
   "balanceChart": {
    "RENOVATIONS": "Verlängert",
    "REFUNDS": "Erstattet",
    "CANCELLATIONS": "Gekündigt"
   },
   "table": {
    "TITLE": "Verkaufte Pläne und Produkte",
    "NAME": "Name",
    "UNITS": "Anzahl",
    "INCOME": "Einnahmen"
   },
   "externalSells": {
    "BY_DAY": "Deine Belege, Tag für Tag",
    "byState": {
     "TITLE": "Belege nach Status",
     "TITLEPAYED": "Bezahlt",
     "TITLEPENDING": "Offen",
     "PAYEDRECEIPTS": "Bezahlte Belege",
     "PENDINGRECEIPTS": "Offene Belege"
    }
   }
  },
  "service": {
   "CHART_ACTIVITY_COMPLIANCE": "Erfüllung nach Aktivität",
   "ACTIVITY_COMPLIANCE_SUBTITLE": "Wie viel deine Kunden von dem erledigt haben, was du zugewiesen hast",
   "ASSIGN_ACTIVITY": "Aktivität zuweisen",
   "ACTIVITY_VALORATIONS": "Wie Kunden ihre Aktivitäten bewerten",
   "AVERAGE": "Durchschnitt",
   "VALORATION": "Bewertung",
   "VALORATIONS": "Bewertungen",
   "indicators": {
    "ASSIGNED_ACTIVITIES": "Zugewiesene Aktivitäten",
    "AVERAGE_COMPLIANCE": "Mittlere Erfüllung",
    "SESSIONS_ASSISTANCE": "Anwesenheit",
    "FREE_SPOTS": "Freie Plätze"
   },
   "tooltips": {
    "NO_ACTIVITIES": "Deine Kunden hatten in diesem Zeitraum keine Aktivitäten.",
    "COMPLIANCE": "Sie steigt, wenn deine Kunden ihre Aktivitäten erledigen.",
    "SESSIONS": "Markiere, wer zu deinen Sessions kam, dann zählt es hier.",
    "RESERVATIONS": "Keine Session mit begrenzten Plätzen hatte in diesem Zeitraum welche frei.",
    "AVERAGE": "Durchschnitt",
    "ASSIGNED": "Zugewiesen",
    "COMPLETED": "Erledigt"
   }
  }
 }
} satisfies Texts<typeof en>
