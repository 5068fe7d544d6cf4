/*
 * Holds the German wording for recipes: the library and its catalogue, the choice of what clients
 * see, the picker and the recipe editor. The English texts are imported as a type only, to have
 * the compiler compare this object with them; nothing of them is loaded from here at run time. The
 * code finds each text by its path of keys, as the visibility messages and the words of the recipe
 * editor show.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * The plan texts put their `swal` group under the same library.nutrition.recipes path, so a key
 * added here must not collide with one there. Several texts describe behaviour and have to change
 * along with it: PLANS_KEEP says that existing plans keep the old ingredients beside the new
 * preparation, and HIDEDESC and choice.EXPLANATION both say that clients still see a hidden recipe
 * if it is in their plan. NOWHIDE and NOWVISIBLE announce a switch of the whole catalogue,
 * HIDERECIPE and VISIBLERECIPE that of a single recipe.
 */
export default {
  library: {
    activity: {
      exercises: {
        CLICKHERE: 'Labels wählen',
      },
    },
    nutrition: {
      recipes: {
        DESCRIPTION: 'Die Rezepte deines Teams und die von Quelvo, bereit für jede Mahlzeit.',
        ADDRECIPE: 'Rezept hinzufügen',
        SEARCHRECIPE: 'Rezepte suchen',
        NORECIPES: 'Keine Rezepte gefunden',
        FIRST: 'Lege dein erstes Rezept an und nutze es in jedem Ernährungsplan.',
        MINE: 'Rezepte meines Teams',
        CATALOGUE: 'Rezepte von Quelvo',
        RATIONS: 'Portionen',
        RATIONS_MISSING: 'Gib eine Zahl über 0 ein.',
        RATIONS_HINT: 'Wie viele Portionen zu dieser Mahlzeit gehören.',
        PER_RATION: 'pro Portion',
        CHOOSE: 'Rezept wählen',
        NONE_CHOSEN: 'Wähle ein Rezept, um seine Zutaten zu sehen.',
        CONTAINS: 'Enthält',
        NO_FOODS: 'Dieses Rezept hat keine Zutaten: In der Mahlzeit steht nur sein Name.',
        RECIPE_ADDED: 'Hinzugefügt',
        ADD_TO_MEAL: 'Zur Mahlzeit hinzufügen',
        HIDESHOW:
          'Du entscheidest, ob deine Kunden die Rezepte von Quelvo sehen: alle auf einmal oder einzeln.',
        ABOUT: 'So funktioniert es',
        HIDEALL: 'Alle ausblenden',
        SHOWALL: 'Alle anzeigen',
        HIDERECIPES: 'Alle Rezepte von Quelvo ausblenden?',
        HIDEDESC:
          'Deine Kunden sehen dann nur noch die aus ihren Plänen. Einzelne kannst du danach wieder anzeigen.',
        SHOWRECIPES: 'Alle Rezepte von Quelvo anzeigen?',
        SHOWDESC: 'Deine Kunden sehen dann alle. Einzelne kannst du danach wieder ausblenden.',
        CONTINUE: 'Weiter',
        NOWHIDE: 'Rezepte ausgeblendet',
        CLIENTSHIDE: 'Deine Kunden sehen die Rezepte von Quelvo nicht mehr.',
        NOWVISIBLE: 'Rezepte sichtbar',
        CLIENTSVIEW: 'Deine Kunden können die Rezepte von Quelvo sehen.',
        IS_HIDDEN: 'Für deine Kunden ausgeblendet',
        HIDE_ONE: 'Für Kunden ausblenden',
        SHOW_ONE: 'Für Kunden einblenden',
        HIDERECIPE: 'Rezept ausgeblendet',
        HIDEDESCRIPTION: 'Deine Kunden sehen dieses Rezept nicht mehr.',
        VISIBLERECIPE: 'Rezept sichtbar',
        VISIBLEDESCRIPTION: 'Deine Kunden können dieses Rezept sehen.',
        choice: {
          EXPLANATION:
            'In Quelvo findest du Rezepte mit Zutaten, Schritten und Nährwerten. Du kannst alle in deinen Plänen verwenden. Ein ausgeblendetes Rezept sehen deine Kunden nur, wenn es in ihrem Plan steht.',
          QUESTION: 'Sollen deine Kunden sie sehen?',
          SHOW: 'Ja, anzeigen',
          HIDE: 'Nein, ausblenden',
        },
      },
    },
  },
  modals: {
    viewrecipe: {
      NEWRECIPE: 'Neues Rezept',
      TIME: 'Zeit (Std.:Min.)',
      FOODS: 'Zutaten',
      FOR_ALL: 'Mengen und Summen gelten für alle Portionen zusammen.',
      ADD_FOOD: 'Lebensmittel hinzufügen',
      STEPS: 'Zubereitung',
      PLANS_KEEP:
        'Änderst du die Zutaten, behalten vorhandene Pläne die alten, neben der neuen Zubereitung. Um einen Plan zu korrigieren, entferne dort das Rezept und füge es neu hinzu, auch im Plan jedes einzelnen Kunden.',
      OF_CATALOGUE: 'Dieses Rezept ist von Quelvo. Du kannst es in jedem Plan verwenden, aber nicht ändern.',
      OF_PLAN:
        'Das ist das ganze Rezept, nur zum Lesen. Im Plan steht, wie viele Portionen zur Mahlzeit gehören.',
      CREATERECIPE: 'Das Rezept ist in deiner Bibliothek.',
      UPDATERECIPE: 'Deine Änderungen am Rezept sind gespeichert.',
      VALRECIPE: 'Das Rezept wurde zur Freigabe gesendet.',
    },
  },
} satisfies Texts<typeof en>
