/*
 * Holds the German texts for foods: the library, the dialogs to choose and edit them, and the
 * messages for failures. The nesting forms the path by which `t` finds a text, so
 * 'library.nutrition.food.PROTS' gives 'Eiweiß'. Parts such as __amount__ are placeholders and
 * must keep their exact names, while their place in the sentence is free. The English object is
 * imported only as a type, so it sets the shape without being loaded along with the German one.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * The same key can stand at several paths with another meaning, so look at the whole path before a
 * change. VALIDATEFOOD under `library` reports that a food was sent for approval, and under
 * `dashboard.swal` it asks whether to approve it. CARBS is shortened to 'Kohlenh.' under `library`
 * but written out under `clients`. RESULTSEEFOOD with 1, 20 and 57 reads '1 bis 20 von 57'.
 * `satisfies` compares the object with the English shape at compile time and still keeps its own
 * type.
 */
export default {
  library: {
    RESULTSEEFOOD: '__start__ bis __end__ von __total__',
    nutrition: {
      food: {
        INFO: 'Daraus bestehen deine Pläne und Rezepte. Die Werte gelten je __amount__; die von Quelvo sind Richtwerte für rohe Lebensmittel, wenn der Name nichts anderes sagt.',
        MORE_THAN_ALL: 'Eiweiß, Kohlenhydrate und Fett wiegen zusammen mehr als das Lebensmittel.',
        TYPEFOOD: 'Art des Lebensmittels',
        ESPECIFIC: 'Einzeln',
        GENERIC: 'Gruppe',
        CREATED: 'Von mir angelegt',
        FIRST: 'Ein Lebensmittel fehlt? Lege es an, dann findest du es immer hier.',
        SEARCH: 'Lebensmittel suchen',
        NOFOOD: 'Keine Lebensmittel gefunden',
        PROVIDER: 'Mit Daten von FatSecret',
        ENERGY: 'Energie',
        PROTEINS: 'Eiweiß',
        PROTS: 'Eiweiß',
        CARBS: 'Kohlenh.',
        FATS: 'Fett',
        FIBER: 'Ballastst.',
        GRAMS: 'Gramm',
        EACH: 'je',
        AMOUNT_OF: 'Menge von __name__',
        ABOUT: 'Nährwerte von __name__',
        REMOVE: '__name__ entfernen',
        MEASURES: 'Haushaltsmaße',
        MEASURENAME: 'Name des Maßes',
        EXAMPLEMEASURE: 'z. B. Esslöffel',
        EQUIVALENCE: 'Gewicht',
        EXAMPLESIMPLE: 'z. B.',
        ADDMEASURE: 'Maß hinzufügen',
        CREATEFOOD: 'Lebensmittel angelegt',
        EDITFOODFINAL: 'Lebensmittel gespeichert',
        VALIDATEFOOD: 'Zur Freigabe gesendet',
      },
      nutritionplans: {
        TOTALFOOD: 'Diese Mahlzeit insgesamt',
      },
    },
    activity: {
      workouts: {
        SHOW: 'Ansehen',
      },
    },
  },
  dashboard: {
    swal: {
      VALIDATEFOOD: 'Dieses Lebensmittel freigeben?',
    },
  },
  profileprof: {
    edit: {
      metrics: {
        OUNCES: 'Unzen',
      },
    },
  },
  clients: {
    clientside: {
      information: {
        SHOW: 'Anzeigen',
      },
      nutrition: {
        AMOUNT: 'Menge',
        CALORIES: 'Kalorien',
        SMALLPROT: 'Eiw',
        NOFOOD: 'Noch keine Lebensmittel',
        SEEOPTIONS: 'Alternativen ansehen',
        SEELINK: 'Link öffnen',
        EACH: 'Je __amount__',
        EACH_OF: 'Je __amount__ __food__',
        CARBS: 'Kohlenhydrate',
        PROTEINS: 'Eiweiß',
        FATS: 'Fett',
        TOTAL: 'Gesamt',
        MACROS: 'Makros',
      },
    },
  },
  rovorizovide: {
    APPLY: 'Anwenden',
  },
  modals: {
    filter: {
      BETWEEN: 'zwischen',
      AND: 'und',
    },
    foodselector: {
      TITLE: 'Lebensmittel hinzufügen',
      CREATENEW: 'Neues Lebensmittel',
      VALUES: 'Nährwerte je __amount__',
      ADD: '__name__ hinzufügen',
      ADDED: 'Hinzugefügt: __name__',
      DONE: 'Fertig',
    },
    newfood: {
      EDIT: 'Lebensmittel bearbeiten',
      OLD_VALUES:
        'Korrigierst du dieses Lebensmittel, behalten vorhandene Pläne und Rezepte die alten Werte.',
      LINK: 'Link zu einer Seite über das Lebensmittel',
      LIST: 'Alternativen',
      EXAMPLE: 'z. B. Birne',
      MEASURES_HINT: 'Damit kann im Plan „2 Scheiben“ statt eines Gewichts stehen.',
      EQUIVALENCES_HINT: 'Was sich statt __amount__ dieses Lebensmittels essen lässt.',
      NO_EQUIVALENCES: 'Für dieses Lebensmittel sind keine Alternativen eingetragen.',
      ABOVE_ZERO: 'Gib ein Gewicht über 0 ein.',
      VALIDATEOK: 'Das Lebensmittel ist jetzt in der Bibliothek.',
    },
  },
  errors: {
    'food-service-unavailable': 'Die externe Lebensmitteldatenbank antwortet nicht.',
    'food-not-found': 'Dieses Lebensmittel gibt es nicht mehr.',
  },
} satisfies Texts<typeof en>
