/*
 * Holds the German texts of the public page's editor: its sections, its messages, the example
 * columns and the buttons for the page's link.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Words between double underscores are placeholders whose names must stay as they are: with the
 * name "Basis", CHANGE becomes "Basis ändern". The placeholder comes first here but last in
 * English, so the whole sentence has to stay in one text. PUNTUAL follows a price in the list of
 * offers and therefore begins in lower case, while SUSPLANS and PUNTUALPAYS are headings there, to
 * which offerOptions adds the dashes. The texts under example fill the columns built by
 * exampleColumns. The number in FULL is passed in, but the 10 MB in PICTURES_TEXT is written out
 * and has to be kept in step by hand.
 */
export default {
  "landingpage": {
    "PERSONALIZE": "Anpassen",
    "UPDATEPAGE": "Deine Seite ist auf dem neuesten Stand.",
    "URLINVALID": "Das ist kein Link zu einem Video auf YouTube oder Vimeo und lässt sich nicht abspielen.",
    "NOT_COPIED": "Dein Browser erlaubt das Kopieren nicht. Öffne deine Seite und kopiere dort ihre Adresse.",
    "SUSPLANS": "Abos",
    "PUNTUALPAYS": "Einmalige Zahlungen",
    "PUNTUAL": "einmalig",
    "SELECTPLANOPTIONS": "Wähle zuerst das Abo oder Produkt, das diese Spalte anbietet.",
    "editor": {
      "TEXT": "Das sehen alle, denen du deinen Link schickst.",
      "ADD_VIDEO": "Video hinzufügen",
      "ADD_PRICING": "Eigene Angebote hinzufügen",
      "EXAMPLE": "Ein Beispiel, das nur du siehst.",
      "HEADER": "Vorstellung",
      "HEADER_TEXT": "Sag, wem du hilfst und wobei.",
      "H1": "Titel",
      "H2": "Untertitel",
      "H3": "Ein paar Worte über dich",
      "VIDEO": "Link zu einem Video auf YouTube oder Vimeo",
      "PLANS_TEXT": "Jede Spalte führt zur Anmeldung für eines deiner Angebote. Füge sie vor dem Speichern zur Liste hinzu.",
      "NEW_COLUMN": "Neue Spalte",
      "CHANGE_COLUMN": "Spalte ändern",
      "ADD_COLUMN": "Spalte hinzufügen",
      "KEEP_COLUMN": "Übernehmen",
      "LEAVE_COLUMN": "So lassen",
      "CHANGE": "__name__ ändern",
      "REMOVE": "__name__ entfernen",
      "FULL": "Die Tabelle fasst __count__ Spalten. Entferne eine, um eine andere hinzuzufügen.",
      "OFFER": "Abo oder Produkt",
      "NO_OFFERS": "Du bietest noch nichts an.",
      "TO_OFFERS": "Abo anlegen",
      "NO_PREVIEW": "Wähle ein Abo oder Produkt, um hier seine Spalte zu sehen.",
      "NAME": "Name der Spalte",
      "OLD_PRICE": "Früherer Preis",
      "DESCRIPTION": "Beschreibung",
      "FEATURES": "Was enthalten ist. Eine Zeile ohne Haken erscheint als nicht enthalten.",
      "FEATURE": "Leistung __number__",
      "INCLUDED": "Zeile __number__ ist enthalten",
      "RECOMMEND": "Als Empfehlung hervorheben",
      "PICTURES_TEXT": "Vorher-nachher-Bilder bis 10 MB, mit dem Einverständnis deiner Kunden.",
      "PICTURE": "Bild __number__",
      "QUESTIONS": "Fragen und Antworten",
      "QUESTIONS_TEXT": "Beantworte, was Leute fragen, bevor sie sich entscheiden.",
      "QUESTIONS_TITLE": "Überschrift der Fragen",
      "QUESTION": "Frage __number__",
      "ANSWER": "Antwort __number__"
    },
    "example": {
      "MONTHLY": "Monatlich",
      "QUARTERLY": "Vierteljährlich",
      "SINGLE": "Einzelstunde",
      "PLAN": "Ein Plan für dich",
      "CHAT": "Betreuung im Chat",
      "REVIEW": "Jeden Monat ein Check"
    }
  },
  "profileprof": {
    "edit": {
      "COPYURL": "Link kopieren",
      "GOTOPAGE": "Seite ansehen"
    }
  }
} satisfies Texts<typeof en>
