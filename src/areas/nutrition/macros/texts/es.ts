/**
 * Spanish wording for energy, macronutrients and goals, under the same nested keys as the other
 * two languages. Code reaches a text only by its full path, such as
 * `clients.clientside.nutrition.CATEGORIES.snack`, so accents and phrasing belong in the values
 * and never in the keys. The `__quantity__` token in `DEFINEQUANTITIES` has to survive any
 * rewording. `PERCENTAGEERROR` states the rule that the three shares add up to exactly 100.
 */
export default {
  clients: {
    clientside: {
      nutrition: {
        CALC: 'Cómo se calcula la energía',
        CARBSSHORT: 'Hidratos',
        CATEGORIES: {
          breakfast: 'Desayuno',
          lunch: 'Comida',
          dinner: 'Cena',
          snack: 'Tentempié',
          other: 'Otra',
        },
      },
    },
  },
  library: {
    nutrition: {
      food: {
        EDITOBJECTIVE: 'Editar objetivos',
      },
      nutritionplans: {
        BYGRAMS: 'Por gramos',
        BYOUNCE: 'Por onzas',
        BYPERCENTAGE: 'Por porcentaje',
        ENERGY: 'Energía',
        DEFINEQUANTITIES:
          'Define proteínas, hidratos y grasas por peso o como porcentajes de la energía. Unidad: __quantity__.',
        FOOTER_MACROS_EDIT: 'Añade más comidas al plan para dar a cada una sus objetivos.',
        MACROS_MEAL_OBJECTIVE: 'Objetivos de esta comida',
        MACROS_SELECTOR_TITLE: '¿A qué se aplican los objetivos?',
        MACROS_SELECT_ALL: 'Todo el día',
        MACROS_SELECT_EACH: 'Cada comida',
        PERCENTAGEERROR: 'Los tres porcentajes tienen que sumar 100.',
        SETOBJECTIVES: 'Fijar objetivos',
        SETOBJECTIVESANDMACROS: 'Objetivos de energía y macros',
      },
    },
  },
  modals: {
    newnutrition: {
      OBJECTIVE: 'Objetivos',
    },
  },
  nutriview: {
    OF_ENERGY: '% de la energía',
    OF_WEIGHT: '% del peso',
  },
  profileprof: {
    edit: {
      metrics: {
        GRAMS: 'Gramos',
      },
    },
  },
}
