/**
 * Holds the English texts for foods, and its type is the pattern for the German and Spanish ones,
 * which are checked with `satisfies Texts<typeof en>`. A key that is added, renamed or moved here
 * therefore has to be followed in both. The values have the plain type string, so the compiler
 * compares keys but not wording: a misspelt placeholder in a translation goes unnoticed by that
 * check. With 1, 20 and 57, RESULTSEEFOOD reads '1 to 20 of 57'. Apostrophes are typographic,
 * which also spares escapes inside the single quotes.
 */
export default {
  library: {
    RESULTSEEFOOD: '__start__ to __end__ of __total__',
    nutrition: {
      food: {
        INFO: 'What your plans and recipes are made of. Values are per __amount__; Quelvo’s are typical ones, for raw food unless the name says otherwise.',
        MORE_THAN_ALL: 'Protein, carbohydrates and fat add up to more than the food weighs.',
        TYPEFOOD: 'Type of food',
        ESPECIFIC: 'Specific',
        GENERIC: 'Generic',
        CREATED: 'Created by me',
        FIRST: 'Can’t find a food? Create it, and it will always be here.',
        SEARCH: 'Search foods',
        NOFOOD: 'No foods found',
        PROVIDER: 'Powered by FatSecret',
        ENERGY: 'Energy',
        PROTEINS: 'Protein',
        PROTS: 'Protein',
        CARBS: 'Carbs',
        FATS: 'Fat',
        FIBER: 'Fibre',
        GRAMS: 'Grams',
        EACH: 'per',
        AMOUNT_OF: 'Amount of __name__',
        ABOUT: 'Values of __name__',
        REMOVE: 'Remove __name__',
        MEASURES: 'Household measures',
        MEASURENAME: 'Measure name',
        EXAMPLEMEASURE: 'For example: tablespoon',
        EQUIVALENCE: 'Weight',
        EXAMPLESIMPLE: 'E.g.',
        ADDMEASURE: 'Add measure',
        CREATEFOOD: 'Food created',
        EDITFOODFINAL: 'Food saved',
        VALIDATEFOOD: 'Sent for approval',
      },
      nutritionplans: {
        TOTALFOOD: 'Meal total',
      },
    },
    activity: {
      workouts: {
        SHOW: 'Show',
      },
    },
  },
  dashboard: {
    swal: {
      VALIDATEFOOD: 'Approve this food?',
    },
  },
  profileprof: {
    edit: {
      metrics: {
        OUNCES: 'Ounces',
      },
    },
  },
  clients: {
    clientside: {
      information: {
        SHOW: 'Show',
      },
      nutrition: {
        AMOUNT: 'Amount',
        CALORIES: 'Calories',
        SMALLPROT: 'Prot',
        NOFOOD: 'No foods yet',
        SEEOPTIONS: 'View alternatives',
        SEELINK: 'Open link',
        EACH: 'Per __amount__',
        EACH_OF: 'Per __amount__ of __food__',
        CARBS: 'Carbohydrates',
        PROTEINS: 'Protein',
        FATS: 'Fat',
        TOTAL: 'Total',
        MACROS: 'macros',
      },
    },
  },
  rovorizovide: {
    APPLY: 'Apply',
  },
  modals: {
    filter: {
      BETWEEN: 'between',
      AND: 'and',
    },
    foodselector: {
      TITLE: 'Add foods',
      CREATENEW: 'New food',
      VALUES: 'Values per __amount__',
      ADD: 'Add __name__',
      ADDED: 'Added: __name__',
      DONE: 'Done',
    },
    newfood: {
      EDIT: 'Edit food',
      OLD_VALUES: 'If you correct this food, existing plans and recipes keep its old values.',
      LINK: 'Link to a page about it',
      LIST: 'Alternatives',
      EXAMPLE: 'For example: pear',
      MEASURES_HINT: 'With these, a plan can say “2 slices” instead of a weight.',
      EQUIVALENCES_HINT: 'What can be eaten instead of __amount__ of this food.',
      NO_EQUIVALENCES: 'No alternatives have been entered for this food.',
      ABOVE_ZERO: 'Enter a weight above 0.',
      VALIDATEOK: 'The food is now in the library.',
    },
  },
  errors: {
    'food-service-unavailable': 'The external food database isn’t answering.',
    'food-not-found': 'This food no longer exists.',
  },
}
