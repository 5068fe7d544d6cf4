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
        EDITOBJECTIVE: 'Edit objectives',
      },
      nutritionplans: {
        BYGRAMS: 'By grams',
        BYOUNCE: 'By ounces',
        BYPERCENTAGE: 'By percentage',
        ENERGY: 'Energy',
        DEFINEQUANTITIES:
          'Set protein, carbs and fat by weight, or as shares of the energy. Unit: __quantity__.',
        FOOTER_MACROS_EDIT: 'Add more meals to the plan to give each its own objectives.',
        MACROS_MEAL_OBJECTIVE: 'Objectives of this meal',
        MACROS_SELECTOR_TITLE: 'What are the objectives for?',
        MACROS_SELECT_ALL: 'The whole day',
        MACROS_SELECT_EACH: 'Each meal',
        PERCENTAGEERROR: 'The three percentages have to add up to 100.',
        SETOBJECTIVES: 'Set objectives',
        SETOBJECTIVESANDMACROS: 'Energy and macro objectives',
      },
    },
  },
  modals: {
    newnutrition: {
      OBJECTIVE: 'Objectives',
    },
  },
  profileprof: {
    edit: {
      metrics: {
        GRAMS: 'Grams',
      },
    },
  },
}
