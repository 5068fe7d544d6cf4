/*
 * Holds the Spanish texts for foods, in the same tree of keys as the English ones. A text is found
 * by its full path, so moving a key breaks the lookups that name it, such as those of macroLabels
 * and typeChoices for 'library.nutrition.food'. Names between double underscores are filled in
 * when the text is shown and aren't to be translated. The type imports vanish when the code is
 * built, so these texts don't bring the English ones with them.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Two keys with equal wording are still separate: PROTEINS and PROTS both say 'Proteínas' under
 * `library`, but macroLabels reads only PROTS. NOFOOD differs by path: under `library` no food
 * matches, under `clients` there are none yet. What replaces a food is called 'equivalencias' in
 * SEEOPTIONS, LIST and NO_EQUIVALENCES, so change that word in all three together. The keys under
 * `errors` contain hyphens and therefore need their quotes.
 */
export default {
  library: {
    RESULTSEEFOOD: '__start__ a __end__ de __total__',
    nutrition: {
      food: {
        INFO: 'Los ingredientes de tus planes y recetas. Los valores son por __amount__; los de Quelvo son orientativos y en crudo, salvo que el nombre diga otra cosa.',
        MORE_THAN_ALL: 'Entre proteínas, hidratos y grasas suman más de lo que pesa el alimento.',
        TYPEFOOD: 'Tipo de alimento',
        ESPECIFIC: 'Específico',
        GENERIC: 'Genérico',
        CREATED: 'Creados por mí',
        FIRST: '¿Falta un alimento? Créalo y lo tendrás siempre aquí.',
        SEARCH: 'Buscar alimentos',
        NOFOOD: 'No hay alimentos que coincidan',
        PROVIDER: 'Con datos de FatSecret',
        ENERGY: 'Energía',
        PROTEINS: 'Proteínas',
        PROTS: 'Proteínas',
        CARBS: 'Hidratos',
        FATS: 'Grasas',
        FIBER: 'Fibra',
        GRAMS: 'Gramos',
        EACH: 'por cada',
        AMOUNT_OF: 'Cantidad de __name__',
        ABOUT: 'Valores de __name__',
        REMOVE: 'Quitar __name__',
        MEASURES: 'Medidas caseras',
        MEASURENAME: 'Nombre de la medida',
        EXAMPLEMEASURE: 'P. ej., cucharada',
        EQUIVALENCE: 'Peso',
        EXAMPLESIMPLE: 'P. ej.',
        ADDMEASURE: 'Añadir medida',
        CREATEFOOD: 'Alimento creado',
        EDITFOODFINAL: 'Alimento guardado',
        VALIDATEFOOD: 'Enviado a validación',
      },
      nutritionplans: {
        TOTALFOOD: 'Total de la comida',
      },
    },
    activity: {
      workouts: {
        SHOW: 'Ver',
      },
    },
  },
  dashboard: {
    swal: {
      VALIDATEFOOD: '¿Validar este alimento?',
    },
  },
  profileprof: {
    edit: {
      metrics: {
        OUNCES: 'Onzas',
      },
    },
  },
  clients: {
    clientside: {
      information: {
        SHOW: 'Mostrar',
      },
      nutrition: {
        AMOUNT: 'Cantidad',
        CALORIES: 'Calorías',
        SMALLPROT: 'Prot',
        NOFOOD: 'Aún no hay alimentos',
        SEEOPTIONS: 'Ver equivalencias',
        SEELINK: 'Ver enlace',
        EACH: 'Por cada __amount__',
        EACH_OF: 'Por cada __amount__ de __food__',
        CARBS: 'Hidratos de carbono',
        PROTEINS: 'Proteínas',
        FATS: 'Grasas',
        TOTAL: 'Total',
        MACROS: 'macros',
      },
    },
  },
  rovorizovide: {
    APPLY: 'Aplicar',
  },
  modals: {
    filter: {
      BETWEEN: 'entre',
      AND: 'y',
    },
    foodselector: {
      TITLE: 'Añadir alimentos',
      CREATENEW: 'Nuevo alimento',
      VALUES: 'Valores por __amount__',
      ADD: 'Añadir __name__',
      ADDED: 'Añadido: __name__',
      DONE: 'Listo',
    },
    newfood: {
      EDIT: 'Editar alimento',
      OLD_VALUES:
        'Si corriges este alimento, los planes y recetas que ya lo tienen conservan los valores anteriores.',
      LINK: 'Enlace a una página sobre el alimento',
      LIST: 'Equivalencias',
      EXAMPLE: 'P. ej., pera',
      MEASURES_HINT: 'Con ellas, un plan puede decir «2 rebanadas» en lugar de un peso.',
      EQUIVALENCES_HINT: 'Lo que se puede comer en lugar de __amount__ de este alimento.',
      NO_EQUIVALENCES: 'Este alimento no tiene equivalencias.',
      ABOVE_ZERO: 'Escribe un peso mayor que 0.',
      VALIDATEOK: 'El alimento ya está en la biblioteca.',
    },
  },
  errors: {
    'food-service-unavailable': 'La base de datos externa de alimentos no responde.',
    'food-not-found': 'Este alimento ya no existe.',
  },
} satisfies Texts<typeof en>
