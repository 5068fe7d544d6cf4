/**
 * English wording for the same keys as the German and Spanish texts, so a key added here needs its
 * counterpart in both. `mealTypeName('lunch')` asks for
 * `clients.clientside.nutrition.CATEGORIES.lunch` and gets 'Lunch', which is why those keys are
 * lower case and must match the stored types. `OF_ENERGY` and `OF_WEIGHT` start with the percent
 * sign, so they read correctly only straight after a number.
 */
export default {
  clients: {
    clientside: {
      nutrition: {
        CALC: 'How the energy is worked out',
        CARBSSHORT: 'Carbs',
        CATEGORIES: {
          breakfast: 'Breakfast',
          lunch: 'Lunch',
          dinner: 'Dinner',
          snack: 'Snack',
          other: 'Other',
        },
      },
    },
  },
  library: {
    nutrition: {
      food: {
        EDITOBJECTIVE: 'Edit goals',
      },
      nutritionplans: {
        BYGRAMS: 'By grams',
        BYOUNCE: 'By ounces',
        BYPERCENTAGE: 'By percentage',
        ENERGY: 'Energy',
        DEFINEQUANTITIES:
          'Set protein, carbs and fat by weight, or as a percentage of the energy. Unit: __quantity__.',
        FOOTER_MACROS_EDIT: 'Add more meals to the plan to give each its own goals.',
        MACROS_MEAL_OBJECTIVE: 'Goals for this meal',
        MACROS_SELECTOR_TITLE: 'What are the goals for?',
        MACROS_SELECT_ALL: 'The whole day',
        MACROS_SELECT_EACH: 'Each meal',
        PERCENTAGEERROR: 'The three percentages have to add up to 100.',
        SETOBJECTIVES: 'Set goals',
        SETOBJECTIVESANDMACROS: 'Energy and macro goals',
      },
    },
  },
  modals: {
    newnutrition: {
      OBJECTIVE: 'Goals',
    },
  },
  nutriview: {
    OF_ENERGY: '% of energy',
    OF_WEIGHT: '% of weight',
  },
  profileprof: {
    edit: {
      metrics: {
        GRAMS: 'Grams',
      },
    },
  },
}
