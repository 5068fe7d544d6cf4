/**
 * German wording for energy, macronutrients, meal types and the dialog that sets goals. The
 * nesting spells out the dotted key given to `t`, so `clients.clientside.nutrition.CARBSSHORT` in
 * `words.ts` ends at 'Kohlenh.' here. Renaming or moving a key breaks that lookup, while the
 * wording can change freely. The keys of `CATEGORIES` are the meal types themselves, because
 * `mealTypeName` appends the type to the path. `__quantity__` is a token and must not be
 * translated.
 */
export default {
  clients: {
    clientside: {
      nutrition: {
        CALC: 'So wird die Energie berechnet',
        CARBSSHORT: 'Kohlenh.',
        CATEGORIES: {
          breakfast: 'Frühstück',
          lunch: 'Mittagessen',
          dinner: 'Abendessen',
          snack: 'Snack',
          other: 'Andere',
        },
      },
    },
  },
  library: {
    nutrition: {
      food: {
        EDITOBJECTIVE: 'Ziele bearbeiten',
      },
      nutritionplans: {
        BYGRAMS: 'In Gramm',
        BYOUNCE: 'In Unzen',
        BYPERCENTAGE: 'In Prozent',
        ENERGY: 'Energie',
        DEFINEQUANTITIES:
          'Lege Eiweiß, Kohlenhydrate und Fett nach Gewicht oder als Anteile der Energie fest. Einheit: __quantity__.',
        FOOTER_MACROS_EDIT: 'Füge dem Plan weitere Mahlzeiten hinzu, um jeder eigene Ziele zu geben.',
        MACROS_MEAL_OBJECTIVE: 'Ziele dieser Mahlzeit',
        MACROS_SELECTOR_TITLE: 'Wofür gelten die Ziele?',
        MACROS_SELECT_ALL: 'Für den ganzen Tag',
        MACROS_SELECT_EACH: 'Für jede Mahlzeit',
        PERCENTAGEERROR: 'Die drei Anteile müssen zusammen 100 ergeben.',
        SETOBJECTIVES: 'Ziele festlegen',
        SETOBJECTIVESANDMACROS: 'Ziele für Energie und Makros',
      },
    },
  },
  modals: {
    newnutrition: {
      OBJECTIVE: 'Ziele',
    },
  },
  nutriview: {
    OF_ENERGY: '% der Energie',
    OF_WEIGHT: '% des Gewichts',
  },
  profileprof: {
    edit: {
      metrics: {
        GRAMS: 'Gramm',
      },
    },
  },
}
